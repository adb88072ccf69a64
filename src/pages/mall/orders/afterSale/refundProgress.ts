/*
 * Turns one after-sale record into plain data for a screen. refundProgress chooses the cards and
 * the buyer's permissions from status, sub_status and is_express, while requestFields lists what
 * was asked for. Both keep no state and take a partial record, so they can be called before one
 * has been loaded: refundProgress then gives no cards.
 */
import { pictureList } from '~/component/pictures/pictureList';
import type { AfterSaleRecord } from '~/services/mallOrderTypes';
import { datefmt } from '~/utils/format';
import { plainMoney } from '~/utils/money';

/** A label with what belongs to it. */
export type Fields = [label: string, value: string][];

export interface ProgressCard {
  title: string;
  lines?: string[];
  fields?: Fields;
}

export interface RefundProgress {
  cards: ProgressCard[];
  canWithdraw?: boolean;
  needsWaybill?: boolean;
  canResubmit?: boolean;
}

/**
 * A missing time and 0 are treated alike, so second 0 never shows up as a date of 1970.
 */
const time = (seconds?: number) => (seconds ? datefmt(seconds) : '');
const isPart = ({ is_part }: Partial<AfterSaleRecord>) => is_part === 1;

const returnParcel = ({ express_name = '', express_code = '' }: Partial<AfterSaleRecord>): ProgressCard => ({
  title: '退货物流信息：',
  fields: [
    ['物流公司', express_name],
    ['快递单号', express_code],
  ],
});

/** How far an after-sale request has come, and what the buyer can do about it. */
export function refundProgress(record: Partial<AfterSaleRecord>): RefundProgress {
  const { status, sub_status, is_express, create_at, agree_at, cancel_at, reason = '', is_group_fail, refund_apply_num = 0 } = record;
  // Without an agree_at, or with 0, the time of the request stands in: create_at 100 and agree_at
  // 0 give 100.
  const decided = time(agree_at || create_at);
  // A missing count is 0 and allows both. At 3 the buyer can still withdraw but not ask again, and
  // at 4 neither is left.
  const canWithdraw = refund_apply_num <= 3;
  const canResubmit = refund_apply_num <= 2;
  const underReview: ProgressCard = { title: '等待平台审核中', lines: [`申请时间：${decided}`] };

  if (status === 1 && sub_status === 0) return { cards: [underReview], canWithdraw };
  // canWithdraw is left out here, so a request with a return parcel under way offers no
  // withdrawal, whatever the count says.
  if (status === 1 && sub_status === 1 && is_express === 1) return { cards: [underReview, returnParcel(record)] };
  if (status === 1 && sub_status === 1 && is_express === 0) {
    const fields: Fields = [
      ['收件人', record.contact_name ?? ''],
      ['联系电话', record.contact_mobile ?? ''],
      ['详细地址', record.contact_address ?? ''],
    ];
    return { cards: [{ title: '退货地址信息：', fields }], canWithdraw, needsWaybill: canWithdraw };
  }
  if (status === 2) {
    const lines = [`申请售后时间：${time(create_at)}`, `撤销时间：${time(cancel_at)}`];
    return { cards: [{ title: '已撤销售后申请', lines }], canResubmit };
  }
  if (status === 5) {
    const lines = [`驳回原因：${reason}`, `驳回时间：${decided}`];
    return { cards: [{ title: '平台已驳回售后申请', lines }], canResubmit };
  }
  if (status === 4) {
    const lines = [
      is_group_fail ? '拼团失败，钱款已返还至您的支付账户' : '平台已同意退款，钱款已返还至您的支付账户',
      `通过时间：${decided}`,
      ...(isPart(record) ? [`实退金额：¥${plainMoney(record.price)}`, `原因描述：${record.part_remark ?? ''}`] : []),
    ];
    const cards: ProgressCard[] = [{ title: '平台同意退款', lines }];
    // The return parcel follows only if there was one and the refund does not come from a failed
    // group.
    return { cards: is_express === 1 && !is_group_fail ? [...cards, returnParcel(record)] : cards };
  }
  // Reached by any other status, and by status 1 with a pair of sub_status and is_express not
  // handled above. All permissions stay undefined.
  return { cards: [] };
}

/** What the buyer has asked for. */
export function requestFields(record: Partial<AfterSaleRecord>): Fields {
  const { status, price, total, content = '', create_at, refund_no = '', remark, images } = record;
  // For an agreed partial refund the amount asked for is in total, because price is then shown as
  // the amount really paid back. The picture field carries a label without text and is there only
  // if pictures were sent.
  return [
    ['退款金额', `¥${plainMoney(status === 4 && isPart(record) ? total : price)}`],
    ['退款原因', content],
    ['申请时间', time(create_at)],
    ['退款编号', refund_no],
    ...(remark ? ([['退款说明', remark]] satisfies Fields) : []),
    ...(pictureList(images).length > 0 ? ([['凭证', '']] satisfies Fields) : []),
  ];
}
