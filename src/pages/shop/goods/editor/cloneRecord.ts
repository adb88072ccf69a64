import type { EditedGoods, MerchantGoods } from '~/services/shopGoodsService';
import type { EditorKind } from './editorKinds';

/** Regular goods as the start of activity goods. Those of a timed sale keep all, lucky ones begin their activity anew. */
export function cloneRecord(goods: MerchantGoods, { source_type }: EditorKind, spec_list: MerchantGoods['spec_list'] = []): EditedGoods {
  if (source_type !== 2) return { ...goods, source_type };
  return {
    ...goods,
    source_type,
    spec_list,
    discount_int: 1,
    freight_id: 0,
    is_sale: 1,
    is_recommend: 0,
    publish_start_at: 0,
    publish_end_at: 0,
    publish_activated_at: 0,
    publish_expired_at: 0,
    publish_send_expired_time: 0,
    publish_area: '[]',
    return_info: '',
    lucky_rule: '',
    lucky_buy_num: '',
    lucky_group_num_total: '',
    lucky_after_sale: 1,
    lucky_source: 2,
  };
}
