/** A shop's figures, its configuration and what the merchant server holds about it. */
import type { MerchantCall, Routes } from '../call';
import { type LocalOrder, ordersOfShop } from '../data/localOrders';
import { addFigures, sampleFigures } from '../data/shopFigures';
import { shopInfo } from '../data/shopPages';
import { openedShops, shopById, shopCategories } from '../data/shops';
import { picture } from '../pictures/address';
import { dateText, now, startOfDay, startOfMonth } from '../time';

/**
 * Lengths are in seconds, like the times of `now()`.
 */
const hour = 3600;
const day = 24 * hour;

/** Those of many other customers, and what the users of this server have paid. */
export function figures({ state, shop }: Pick<MerchantCall, 'state' | 'shop'>, start: number, end: number) {
  // The start belongs to the period and the end doesn't, so an order paid at midnight counts for
  // one day and not for two.
  const paid = ordersOfShop(state, shop.id).filter(({ payment_at }) => payment_at >= start && payment_at < end);
  // Each paid order also counts as one view, so that views never fall below orders here.
  const own = { pay: paid.reduce((sum, { amount }) => sum + amount, 0), order: paid.length, view: paid.length };
  // A shop opened on this server shows its own figures alone; the others have theirs added to the
  // sample.
  return openedShops.has(shop.id) ? own : addFigures(sampleFigures(shop.id, start, end), own);
}

/** `source_type`: 0 regular orders, 1 hot ones, 2 none, 3 all. */
function badges(call: MerchantCall) {
  const source = call.number('source_type', 3);
  // The remainder maps 0 to 0 and 1 to 1. It would turn 2 into 0 as well, which is why `count`
  // answers 0 for source 2 without looking at the orders.
  const orders = ordersOfShop(call.state, call.shop.id).filter(order => source === 3 || Number(order.source_type) === source % 2);
  const count = (matches: (order: LocalOrder) => boolean) => (source === 2 ? 0 : orders.filter(matches).length);
  // Without a category, orders of that status count whatever their category is.
  const inState = (status: string, category?: string) =>
    count(order => order.status === status && (!category || order.category === category));
  return {
    status_10_0: inState('10'),
    status_11_0: inState('11'),
    status_20_1: inState('20', '1'),
    status_20_2: inState('20', '2'),
    status_30_2: inState('30', '2'),
    after_sale: count(({ lines }) => lines.some(({ refund }) => refund?.status === 0 || refund?.status === 3)),
    status_20_8: inState('20', '8'),
    status_30_8: inState('30', '8'),
  };
}

function general(call: MerchantCall) {
  const today = startOfDay(now());
  const month = startOfMonth(now());
  // Today and this month run up to now, while yesterday and last month are whole. `month - 1` is
  // the last second of the previous month, from which `startOfMonth` finds where that month began.
  const [ofToday, ofYesterday, ofMonth, ofLastMonth] = [
    figures(call, today, now()),
    figures(call, today - day, today),
    figures(call, month, now()),
    figures(call, startOfMonth(month - 1), month),
  ] as const;
  const { id, name, logo } = shopById(call.shop.id);
  // The fields starting with `tomorrow_` and `yestoday` carry yesterday's figures, and those
  // starting with `last_` carry last month's. Amounts go out as text with two decimals, counts as
  // numbers.
  return {
    pay_amount: ofToday.pay.toFixed(2),
    tomorrow_pay_amount: ofYesterday.pay.toFixed(2),
    pay_order: ofToday.order,
    tomorrow_pay_order: ofYesterday.order,
    today: ofToday.view,
    yestoday: ofYesterday.view,
    month_pay_amount: ofMonth.pay.toFixed(2),
    last_pay_amount: ofLastMonth.pay.toFixed(2),
    month_order: ofMonth.order,
    last_order: ofLastMonth.order,
    ...badges(call),
    money: call.shop.wallet.money.toFixed(2),
    shop_name: name,
    shop_logo: logo,
    mini_qrcode: picture.code(id),
    shop_id: id,
  };
}

/** Where each period begins and ends, and the length of its parts. */
function periodOf(type: number): [start: number, end: number, step: number] {
  const today = startOfDay(now());
  // Days since Monday. Adding 8 hours before reading the UTC day gives the weekday at UTC+8;
  // adding 6 modulo 7 then turns Sunday's 0 into 6 and Wednesday's 3 into 2.
  const weekday = (new Date((today + 8 * hour) * 1000).getUTCDay() + 6) % 7;
  // The end of today, so the periods of days include the current one: type 3 is today and the six
  // days before it.
  const end = today + day;
  switch (type) {
    case 1:
      return [today - day, today, hour];
    case 3:
      return [end - 7 * day, end, day];
    case 4:
      return [end - 30 * day, end, day];
    case 5:
      // On a Wednesday this goes back two days to Monday and yields three parts.
      return [today - weekday * day, end, day];
    case 6:
      return [startOfMonth(now()), end, day];
    default:
      // Type 2, which `report` takes when none is sent, ends up here: today by the hour.
      return [today, end, hour];
  }
}

/** Hours come with the figure of the day before, days with their growth. The newest stands first, but for the chart's titles. */
function report(call: MerchantCall) {
  const [start, end, step] = periodOf(call.number('type', 2));
  // Keeps a part that is still running from reaching into the future. For an hour yet to come the
  // end falls before its start, so no local order matches.
  const untilNow = (from: number, to: number) => figures(call, from, Math.min(to, now()));
  // The step divides the period evenly: yesterday gives 24 hours, type 3 gives 7 days.
  const parts = Array.from({ length: (end - start) / step }, (_, index) => {
    const at = start + index * step;
    const title = step === hour ? dateText(at).slice(11, 16) : dateText(at).slice(5, 10);
    // `before` is the same stretch one day earlier, the same hour for hours and the previous day
    // for days. It covers the full step even while `now` covers only the part gone by.
    return { title, now: untilNow(at, at + step), before: figures(call, at - day, at - day + step) };
  });
  // Asked for over the whole period at once, not summed from the parts.
  const total = untilNow(start, end);
  // `toReversed` copies, so `parts` stays oldest first for the chart's titles. `data` and `rate`
  // both follow `newest` and must keep the same order as `time_line.list`.
  const newest = parts.toReversed();
  const trend = (key: keyof typeof total) => ({
    data: newest.map(part => part.now[key].toFixed(2)),
    rate: newest.map(part => {
      if (step === hour) return part.before[key].toFixed(2);
      // From 200 to 250 the growth is 50 / 200, sent as '25.00'. A day before with nothing would
      // divide by zero, so it gives '0.00'.
      return part.before[key] ? (((part.now[key] - part.before[key]) / part.before[key]) * 100).toFixed(2) : '0.00';
    }),
  });
  return {
    pay_amount: total.pay.toFixed(2),
    pay_order: total.order,
    browse_count: total.view,
    list: {
      time_line: { list: newest.map(({ title }) => title), title: parts.map(({ title }) => title) },
      date: { pay: trend('pay'), order: trend('order'), view: trend('view') },
    },
  };
}

function profile({ shop }: MerchantCall) {
  const { id, name, logo, image, category_id, category_name, average_spend, street_name, address } = shopById(shop.id);
  const { latitude, longitude, contact_mobile, description, notice } = shopInfo(shopById(shop.id));
  // Shop 502 is the one run by somebody authorised. The flag decides several fields together: the
  // refund address, the related licences, the certificate type and the authorisation photo.
  const isOwner = id !== 502;
  // The name given when a shop was opened here comes first; the fixed names serve the shops
  // without one.
  const owner = openedShops.get(id)?.ownerName ?? (isOwner ? '李青禾' : '陈山野');
  // The parent category isn't stored with the shop but found through its children, and is
  // undefined if none matches. The second image follows from the id: shop 502 gets picture 16.
  return {
    id,
    name,
    logo,
    parent_category_text: shopCategories.find(({ children }) => children.some(child => child.id === category_id))?.title,
    category_text: category_name,
    image: [image, picture.shop(id - 486)],
    video: picture.film,
    shop_address: '湖南省长沙市芙蓉区',
    street_name,
    address,
    latitude,
    longitude,
    contact_mobile,
    average_spend: average_spend.toFixed(2),
    commission_rate: '10.00',
    bill_rate: '5.00',
    refound_address: isOwner ? { name: owner, phone: '13800000000', show_address: `湖南省长沙市芙蓉区${street_name}${address}` } : '',
    description,
    notice,
    business_license: picture.licence,
    related_license: isOwner ? [picture.licence, picture.licence] : [],
    /** 1 the owner's papers, 2 those of somebody whom the owner authorised. */
    certificate_type: isOwner ? 1 : 2,
    legal_person: owner,
    id_card_num: '430102199001011234',
    id_card_positive: picture.licence,
    id_card_reverse: picture.licence,
    auth_photo: isOwner ? '' : picture.licence,
    mini_app: { mini_app_qrcode: picture.code(id), mini_app_logo: picture.logo(1), mini_app_name: '禾享生活', shop_logo: logo },
  };
}

/**
 * The task fields of the common configuration come from the signed-in user's `demand`, not from
 * the shop.
 */
export const merchantDataRoutes: Routes = {
  merchant: {
    'POST /api/record/general': general,
    'POST /api/record/app-data-general': report,
    'GET /api/setting/item': profile,
    'GET /api/common/config': ({ user: { demand } }) => ({
      credit: { credit_name: '禾珠', credit_unit: '个', exchange_need_credit: '100', exchange_to_yuan: '1' },
      credit_range: { credit_deduct_rate_min: '10', credit_deduct_rate_max: '50' },
      bill_credit_range: { credit_deduct_rate_min: '5', credit_deduct_rate_max: '50' },
      audit_goods: '1',
      check_bill_rate: '5',
      task_mode: demand.mode,
      task_pay_rate: String(demand.rate),
      is_master: demand.isMaster,
    }),
  },
};
