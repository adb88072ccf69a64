/**
 * Shared by the search heads and the search field, so that both promise the same.
 */
export const searchHint = '输入订单编号/收货人/手机号搜索订单';
