/**
 * Opening a shop. An application is under audit for a minute and then passes; one whose contact name or shop name contains
 * "驳回" is rejected at once.
 */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { areaName } from '../data/areas';
import {
  type Application,
  type EntryRule,
  entryCategories,
  freeShops,
  localPackage,
  mallPackages,
  openShop,
  shopIdOf,
} from '../data/entry';
import { currentLocalOrders, fee, markLocalPaid, newLocalOrder, ordersOfShop, paidFor, unusedVouchers } from '../data/localOrders';
import { currentOrders, markPaid, newMallOrder } from '../data/mallOrders';
import { shopById, shopCategories } from '../data/shops';
import { picture } from '../pictures/address';
import type { State } from '../state';
import { dateText, now, reviewSeconds, startOfDay } from '../time';
import type { User } from '../user';
import { figures } from './merchantData';
import { shopsOf } from './merchantSession';
import { alipayOrder, payByBalance, wechatOrder } from './wallet';

/**
 * Also the keys of `user.entry` and `state.entryRules`: "zy" is the mall, "oto" local life.
 */
type Subject = 'zy' | 'oto';

/**
 * The outcome isn't stored but worked out from the clock at each call; undefined means that no
 * application exists. With a review of 60 seconds, one submitted at 1000 is pending at 1059 and
 * passed at 1060.
 */
export function auditState({ state, user }: { state: State; user: User }, subject: Subject) {
  const { application } = user.entry[subject];
  if (!application) return undefined;
  const { form, submittedAt } = application;
  const { audit } = state.entryRules[subject];
  // Set through the `entry` control. It goes before name and time, so it also changes the outcome
  // of applications decided earlier.
  if (audit) return audit;
  // Missing names become empty text, so an application without them is decided by time.
  if (`${form.contact_name ?? ''}${form.name ?? ''}`.includes('驳回')) return 'rejected';
  return now() - submittedAt < reviewSeconds ? 'pending' : 'passed';
}

/** Of all whose application has passed by now. */
export function openLocalShops(state: State) {
  // Time alone makes an application pass and nothing is triggered by it, so the shops have to be
  // opened by a call of this. A further call hands the same applications to `openShop` again.
  for (const user of state.users.values()) {
    const { application } = user.entry.oto;
    if (application && auditState({ state, user }, 'oto') === 'passed') openShop(user, application);
  }
}

/** The order that no application was made with yet: 1 unpaid, 2 paid. A cancelled one counts for nothing. */
function openOrder({ user }: UserCall, subject: Subject) {
  const { order, application } = user.entry[subject];
  // An application uses its order up. After that the order counts as none here, though it is still
  // paid.
  if (!order || application?.orderId === order.id) return 0;
  // `currentOrders(user)` runs before the status is read; its list is truthy and just lets the
  // expression go on.
  if (subject === 'zy') return currentOrders(user) && [1, 2].includes(Number(order.status)) ? Number(order.status) : 0;
  const { status } = currentLocalOrders(user).find(({ id }) => id === order.id) ?? {};
  // Local orders have codes of their own: "10" is unpaid, "20" paid. An order that isn't found
  // gives undefined and so 0.
  return status === '10' ? 1 : status === '20' ? 2 : 0;
}

/**
 * Steps 1 and 2 come earlier, in `mallMain`: no paid order yet, and paid with the form still to
 * fill in.
 */
const mallSteps = { pending: 3, rejected: 4, passed: 5 };
/**
 * Here the steps before are 1 to 3, and passed and rejected stand the other way round than in the
 * mall.
 */
const localSteps = { pending: 4, passed: 5, rejected: 6 };

/**
 * Gives one name for each field, in the order asked. The form holds raw parameters, so ids are
 * parsed from text and a missing one counts as 0.
 */
const regionNames = (form: Application['form'], fields: string[]) =>
  fields.map(field => areaName(Number.parseInt(String(form[`${field}_id`] ?? 0), 10)));

/**
 * Checks an application and returns it; storing it is up to the caller. It needs a paid order that
 * isn't used up, or an earlier application that was rejected, which may be repeated without paying
 * again.
 */
function submit(call: UserCall, subject: Subject, required: Record<string, string>): Application {
  const state = auditState(call, subject);
  // An existing application that isn't rejected gets the message about submitting twice; without
  // one the user is told to pay first.
  if (openOrder(call, subject) !== 2 && state !== 'rejected') throw new Refusal(422, state ? '请勿重复提交入驻申请' : '请先支付入驻订单');
  // Keeps the messages of those required fields that are empty, keyed by field.
  const errors = Object.fromEntries(Object.entries(required).filter(([field]) => !call.text(field)));
  // The number comes under either of two names, but its error is always keyed `id_card`. An empty
  // one is left to the required fields. It takes 17 digits and then a digit or X.
  const idCard = call.text('id_card', call.text('id_card_num'));
  if (idCard && !/^\d{17}[\dXx]$/.test(idCard)) errors.id_card = '输入身份证号码不合规';
  if (Object.keys(errors).length) throw new Refusal(422, errors);
  // `orderId` is what marks the order as used in `openOrder`; without an order it is 0.
  return { form: call.params, submittedAt: now(), orderId: call.user.entry[subject].order?.id ?? 0 };
}

const account = (call: UserCall) => ({ url: '{origin}/partner/back-office', account: call.user.mobile, pwd: call.user.mobile.slice(-6) });

function mallMain(call: UserCall) {
  const { user } = call;
  const { order, application, passwordSeen } = user.entry.zy;
  // A newly paid order hides the state of an older application, so the user gets back to the form.
  const state = openOrder(call, 'zy') === 2 ? undefined : auditState(call, 'zy');
  // No paid order and no application give 1, a paid order 2, and after that a rejected application
  // gives 4.
  const step = state ? mallSteps[state] : openOrder(call, 'zy') === 2 ? 2 : 1;
  // Without an application the three names are undefined.
  const [province_name, city_name, district_name] = application ? regionNames(application.form, ['province', 'city', 'district']) : [];
  // Relies on `dateText` putting one space between date and time.
  const line = (status: number, title: string, at: number, fail_msg = '') => {
    const [date, time] = dateText(at).split(' ');
    return { status, title, date, time, fail_msg };
  };
  const sold = receivedOrders().filter(({ created_at }) => created_at >= startOfDay(now()));
  // `examine_step` runs from newest to oldest, so the outcome stands above the submission; a
  // pending application shows the submission alone. The shop's figures are filled in once it has
  // passed.
  return {
    type: order?.type ?? 1,
    step,
    admin_account: state === 'passed' ? account(call) : {},
    examine_step: application
      ? [
          ...(state === 'rejected' ? [line(2, '审核驳回', application.submittedAt, '证件照片不清晰，请重新上传')] : []),
          ...(state === 'passed' ? [line(1, '审核通过', application.submittedAt + reviewSeconds)] : []),
          line(3, '提交审核', application.submittedAt),
        ]
      : [],
    data:
      state === 'passed'
        ? {
            name: `${user.nickname}的小店`,
            logo: picture.logo(2),
            shop_id: 1,
            create_date: dateText(application?.submittedAt ?? now()).slice(0, 10),
            wallet_money: '1260.50',
            can_cash_money: '300.00',
            today_income_money: sold.reduce((sum, { payment }) => sum + Number(payment), 0).toFixed(2),
            today_order_count: sold.length,
            today_uv: 128,
          }
        : {},
    info: { ...application?.form, province_name, city_name, district_name, is_see_examine_result: passwordSeen },
  };
}

/**
 * Compares with undefined, so a price of "0.00" counts as set. The offer is copied, and the shared
 * package keeps its own price.
 */
const offerOf = <T extends object>(offer: T, { price }: EntryRule, field: keyof T): T =>
  price === undefined ? offer : { ...offer, [field]: price };

/**
 * Worked out at each call, so a price set by the control applies to the next request.
 */
const mallOffers = ({ state }: Call) => mallPackages.map(item => offerOf(item, state.entryRules.zy, 'price'));
const localOffer = ({ state }: Call) => offerOf(localPackage, state.entryRules.oto, 'real_price');

/** The first call places the order, the second one pays it. A free one is paid when it is placed. */
function mallPlace(call: UserCall) {
  const { user, state } = call;
  const chosen = mallOffers(call).find(item => item.goods_id === call.number('goods_id'));
  // The package must be of the type the app asked for, not merely exist.
  if (!chosen || chosen.type !== call.number('type')) throw new Refusal(422, '入驻套餐不存在');
  const method = call.text('method');
  const price = Number(chosen.price);
  // Method "4" splits the sum between the balance and another way to pay and sends both parts in
  // hundredths: 3000 from the balance and 6900 otherwise make 99. The other methods send the price
  // itself.
  const deduction = method === '4' ? call.number('deduction_amount') / 100 : 0;
  const asked = method === '4' ? call.number('amount') / 100 + deduction : call.number('amount');
  // Allows for rounding, since sums of decimals such as 0.1 + 0.2 aren't exact.
  if (Math.abs(asked - price) > 0.001) throw new Refusal(422, '支付金额不正确');
  const { zy } = user.entry;
  if (!call.text('order_id')) {
    // Refuses as long as there is an order, unpaid or paid, that no application has used.
    if (openOrder(call, 'zy')) throw new Refusal(422, '已有入驻订单，请勿重复提交');
    const line = { goods_id: chosen.goods_id, sku_id: 0, title: chosen.title, logo: picture.logo(3, 'store'), spec: '', num: 1, price };
    zy.order = newMallOrder({
      type: chosen.type,
      shop_id: 0,
      shop_name: '官方自营',
      lines: [{ ...line, post_fee: 0, income: 0, is_upgrade: 0, applied: 0 }],
    });
    // The list and `zy.order` hold the same object, so marking one as paid shows in both.
    user.mallOrders.unshift(zy.order);
    // A free order needs no second call; one would be refused below, as the order is no longer
    // unpaid.
    if (price === 0) markPaid(zy.order, '');
    return { order_id: zy.order.id, order_sn_id: zy.order.id };
  }
  const { order } = zy;
  // The id must be that of the latest entry order, not of some other order of the user.
  if (!order || order.id !== call.number('order_id')) throw new Refusal(404, '订单不存在');
  if (openOrder(call, 'zy') !== 1) throw new Refusal(422, '订单已支付或已关闭');
  // Stands before `markPaid`, so if it throws, the order stays unpaid.
  if (method === '1') payByBalance(user, price, call.text('password'), '商家入驻');
  // Takes the deduction alone; the rest goes into the payment order at the end.
  if (method === '4' && deduction > 0) payByBalance(user, deduction, call.text('password'), '商家入驻');
  const name = method === '1' ? '余额支付' : call.text('pay_type') === '2' ? '微信支付' : '支付宝支付';
  // Payment from the balance arrives at once, while the other ways count as paid only if
  // `paymentsArrive` says so.
  if (method === '1' || state.paymentsArrive) markPaid(order, name);
  if (method === '1') return true;
  return call.text('pay_type') === '2' ? wechatOrder() : alipayOrder(chosen.title, price - deduction);
}

/** What the detail of a mall entry order says of the application made with it. */
export function entryOf(call: UserCall, orderId: number) {
  // Orders other than the one the application was made with get 0 for both fields.
  const isSent = call.user.entry.zy.application?.orderId === orderId;
  return { is_entry: isSent ? 1 : 0, entry_status: isSent && auditState(call, 'zy') === 'passed' ? 1 : 0 };
}

/**
 * Required of people and companies alike; the keys are parameter names, the values the messages
 * shown when they are empty.
 */
const idCardFields = {
  province_id: '请选择所在地区',
  detail_address: '请输入详细地址',
  id_card: '请输入身份证号码',
  contact_name: '请输入姓名',
};

function localInfo(call: UserCall) {
  const { application } = call.user.entry.oto;
  const open = openOrder(call, 'oto');
  const state = auditState(call, 'oto');
  // An order still to be used comes first: unpaid gives 2, paid 3. After that the audit decides,
  // and with neither it is 1.
  const step = open ? open + 1 : state ? localSteps[state] : 1;
  if (!application) return { info: null, step, admin_account: {}, address: '' };
  const { form } = application;
  // The id may be an entry category or a child of a shop category, and it may arrive as text. An
  // unknown one gives an empty title.
  const category = (id: unknown) =>
    [...entryCategories, ...shopCategories.flatMap(item => item.children)].find(item => item.id === Number(id))?.title ?? '';
  // The form is spread first so that the fields below win over raw values of the same name. In
  // `address`, areas without a name drop out and leave no stray dash.
  return {
    info: {
      ...form,
      id: shopIdOf(application),
      parent_cate_name: category(form.parent_category_id),
      cate_name: category(form.category_id),
      certificate_type: Number(form.certificate_type),
    },
    step,
    admin_account: state === 'passed' ? account(call) : {},
    address: regionNames(form, ['province', 'city', 'district', 'street']).filter(Boolean).join('-'),
  };
}

function localCreate(call: UserCall) {
  const { user } = call;
  const { oto } = user.entry;
  if (openOrder(call, 'oto')) throw new Refusal(422, '您已申请入驻，请勿重复提交');
  const offer = localOffer(call);
  const amount = Number(offer.real_price);
  // The way to pay is chosen now and remembered, because `localPay` reads it from the entry and
  // not from its own request.
  oto.payMethod = call.text('pay_method');
  // "0" means that none was chosen, which is accepted for a free package alone.
  if (oto.payMethod === '0' && amount > 0) throw new Refusal(422, '请选择支付方式');
  oto.order = newLocalOrder({
    category: '3',
    shop_id: 0,
    amount,
    lines: [fee(offer.title, amount, offer.primary_image, { goods_id: offer.id })],
  });
  // The same object as `oto.order`, so a payment shows in the user's orders as well.
  user.localOrders.unshift(oto.order);
  if (amount === 0) markLocalPaid(oto.order);
  return { id: oto.order.id };
}

/**
 * Method "3" pays from the balance, "1" by Alipay and "2" by WeChat.
 */
function localPay(call: UserCall) {
  const { order, payMethod } = call.user.entry.oto;
  if (!order || call.number('id') !== order.id) throw new Refusal(404, '订单不存在');
  // `localCreate` has already marked a free order as paid, so there is nothing left to do.
  if (order.amount === 0) return true;
  if (openOrder(call, 'oto') !== 1) throw new Refusal(422, '订单已支付或已关闭');
  if (payMethod === '3') payByBalance(call.user, order.amount, call.text('password'), '商家入驻');
  // Runs before the payment order is returned, so with `paymentsArrive` set the order is paid by
  // the time the app gets its answer.
  if (payMethod === '3' || call.state.paymentsArrive) markLocalPaid(order);
  if (payMethod === '1') return alipayOrder(localPackage.title, order.amount);
  return payMethod === '2' ? wechatOrder() : true;
}

function auditLog(call: UserCall) {
  const { application } = call.user.entry.oto;
  const page = { shop_shield_status: call.state.entryRules.oto.released ? 1 : 0 };
  if (!application) return { page, data: [] };
  const pending = { audit_status: '0', created_at: application.submittedAt, audit_info: '' };
  const rejected = { audit_status: '2', created_at: application.submittedAt, audit_info: '证件照片不清晰，请重新上传' };
  // Newest first: the rejection stands above the submission it answers.
  return { page, data: auditState(call, 'oto') === 'rejected' ? [rejected, pending] : [pending] };
}

/** Shops that are still to be claimed, in a district or a whole city. */
function claimable(call: Call) {
  const area = call.number('district_id');
  // A shop counts as claimed from the application on, whatever its audit says. Applications
  // without a shop give NaN, which equals no id.
  const taken = [...call.state.users.values()].map(({ entry }) => Number(entry.oto.application?.form.shop_id));
  // `released` makes claimed shops available again. The area may be the number of a district or of
  // a city.
  const found = freeShops.filter(
    ({ id, district_id, city_id, name }) =>
      (call.state.entryRules.oto.released || !taken.includes(id)) &&
      [district_id, city_id].includes(area) &&
      name.includes(call.text('shop_name')),
  );
  const size = call.number('page_size', 10);
  return { list: call.page(found, size), total: found.length, page_total: Math.ceil(found.length / size) };
}

/** What the mall shop of any user has sold: 25 orders of today, newest first, and a few of yesterday. */
const receivedOrders = () =>
  Array.from({ length: 30 }, (_, index) => {
    const isToday = index < 25;
    // The orders of today are spread over the time since midnight, so none lies in the future. At
    // noon, 43200 seconds in, the newest is at 41806 seconds and the last of today at 8361.
    const start = startOfDay(now()) - (isToday ? 0 : 86400);
    const length = isToday ? now() - start : 86400;
    return {
      title: ['高山云雾绿茶 250g', '手工陶瓷马克杯', '纯棉印花T恤 夏季薄款宽松圆领短袖上衣男女同款', '冷榨山茶油 2瓶装'][index % 4],
      created_at: start + Math.floor((length * (30 - index)) / 31),
      status: String((index % 8) + 1),
      payment: (19.9 + index * 7.5).toFixed(2),
    };
  });

function shopOrders(call: Call) {
  // Status "0" or none asks for all. Without `end_created` the range runs up to now.
  const found = receivedOrders().filter(
    ({ created_at, status, title = '' }) =>
      created_at >= call.number('start_created') &&
      created_at <= call.number('end_created', now()) &&
      ['0', status].includes(call.text('status', '0')) &&
      title.includes(call.text('keyword')),
  );
  return { list: call.page(found), page_count: Math.ceil(found.length / call.number('page_size', 20)) };
}

/** The shop that the user has opened last. */
function shopCenter({ state, user }: UserCall) {
  const shop = state.merchantShop(shopsOf(state, user.mobile).at(-1) ?? 501);
  const today = figures({ state, shop }, startOfDay(now()), now() + 1);
  // Income still to come: for paid orders, what was paid for the vouchers not used yet. Orders in
  // other states add nothing.
  const unused = ordersOfShop(state, shop.id).flatMap(order =>
    order.status === '20' ? order.lines.map(line => paidFor(order, line, unusedVouchers(line))) : [],
  );
  const { name, logo } = shopById(shop.id);
  return {
    logo,
    shop_name: name,
    pass_time: user.entry.oto.application?.submittedAt ?? now() - 86400,
    today_sales_amount: today.pay.toFixed(2),
    today_order_num: today.order,
    prepare_income_amount: unused.reduce((sum, amount) => sum + amount, 0).toFixed(2),
    balance_amount: shop.wallet.money.toFixed(2),
    mini_qrcode: picture.code(shop.id),
  };
}

export const entryRoutes = {
  open: {
    'GET /o2o/apply-package/index': localOffer,
    'GET /o2o/shop/agreement': () => ({ data: '<p>本地商家入驻协议</p>' }),
    'GET /o2o/shop/category': call => ({
      data: call.page(entryCategories, 10),
      page: { count: Math.ceil(entryCategories.length / call.number('page_size', 10)) },
    }),
    'POST /o2o/shop/index': () => ({ status: 1 }),
    'POST /o2o/shop/shield': claimable,
  },
  signedIn: {
    'POST /maker/shop/main': mallMain,
    'POST /maker/shop/order-list': shopOrders,
    'POST /maker/enter/index': call => mallOffers(call).find(item => item.type === call.number('type')) ?? {},
    'POST /maker/enter/pay': call => {
      // Shows the package and the balance before payment; nothing is ordered or charged here.
      const chosen = mallOffers(call).find(item => item.goods_id === call.number('goods_id'));
      if (!chosen) throw new Refusal(422, '入驻套餐不存在');
      return { goods: chosen, balance: call.user.balance.user.toFixed(2) };
    },
    'POST /maker/enter/place': mallPlace,
    'POST /maker/enter/see-order': call => ({ order: openOrder(call, 'zy') === 1 ? 1 : 0 }),
    'POST /maker/shop/submit-personal': call => {
      // If `submit` throws, the assignment doesn't happen and the earlier application stays.
      call.user.entry.zy.application = submit(call, 'zy', idCardFields);
      return null;
    },
    'POST /maker/shop/submit-enterprice': call => {
      call.user.entry.zy.application = submit(call, 'zy', {
        company_name: '请输入企业名称',
        credit_code: '请输入统一社会信用代码',
        ...idCardFields,
      });
      return null;
    },
    'POST /maker/shop/see-examine-result': ({ user }) => {
      user.entry.zy.passwordSeen = 1;
      return null;
    },
    'POST /maker/upload/image': call => call.upload('image'),

    'GET /o2o/apply-order/pay-method': ({ user }) => ({ balance: { user_balance: user.balance.user } }),
    'POST /o2o/apply-order/see-order': call => ({ order: openOrder(call, 'oto') === 1 ? 1 : 0 }),
    'POST /o2o/apply-order/create': localCreate,
    'POST /o2o/apply-order/pay': localPay,
    'GET /o2o/shop/apply-info': localInfo,
    'GET /o2o/shop/audit-log': auditLog,
    'POST /o2o/shop/add': call => {
      const { oto } = call.user.entry;
      const required = { name: '请输入店铺名称', province_id: '请选择所在地区', address: '请输入详细地址' };
      const application = submit(call, 'oto', required);
      // Has to come before the new application is stored, since `auditState` looks at the stored
      // one. Once true it stays true, so a user whose shop has opened keeps it while another
      // application is under audit.
      oto.ownsShop ||= auditState(call, 'oto') === 'passed';
      oto.application = application;
      return null;
    },
    'GET /o2o/shop/is-shop': call => call.user.entry.oto.ownsShop || auditState(call, 'oto') === 'passed',
    'GET /o2o/shop/shop-center': shopCenter,
  },
  controls: {
    /**
     * For "zy" (the mall) or "oto" (local life): `price` "0.00" makes the packages free, `audit` decides at once, and
     * `released` frees the claimed shop.
     */
    entry: (state: State, { subject, ...rule }: EntryRule & { subject?: Subject }) => {
      // Needed at run time: the control takes its argument from outside, and the types don't check
      // that.
      if (subject !== 'zy' && subject !== 'oto') throw new Refusal(400, 'subject is missing');
      // Adds to the rules set before: a price stays in force when a later call sets `audit` alone.
      Object.assign(state.entryRules[subject], rule);
    },
  },
} satisfies Routes;
