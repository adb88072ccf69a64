import type { EditedGoods, GoodsToSave } from '~/services/shopGoodsService';
import type { EditorKind } from './editorKinds';
import { specsOf } from './goodsFields';

/** What buyers of lucky goods are told about sending them back. */
export function afterSaleText({ type, lucky_after_sale }: EditedGoods) {
  if (lucky_after_sale === 1) return '当前活动商品抢购成功后若需要申请售后，可在订单详情发起售后申请';
  return type === 1
    ? '当前活动商品抢购成功后不可申请售后，请在有效期内使用，过期未使用将自动失效，不再退还订单实付款'
    : '当前活动商品抢购成功后不可申请售后，如有质量问题请电话联系商家';
}

/** What the server gets. Activity goods send all specs as new ones. */
export function payload(
  goods: EditedGoods,
  { source_type }: EditorKind,
  { isNew, isClone }: { isNew: boolean; isClone: boolean },
): GoodsToSave {
  const specs = specsOf(goods);
  const sent = { ...goods, source_type, spec_list: source_type === 0 ? specs : specs.map(spec => ({ ...spec, id: 0 })) };
  if (source_type !== 2) return sent;
  // An update leaves `lucky_source` as it was and is marked under this name.
  const origin = isNew ? { lucky_source: isClone ? 1 : 2 } : { ucky_source: 2 };
  return { ...sent, return_info: afterSaleText(goods), ...origin };
}
