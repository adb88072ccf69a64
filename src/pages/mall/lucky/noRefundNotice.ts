/**
 * Warns that a paid order isn't refunded while the activity runs.
 */
export const noRefundNotice = '注意：幸运拼团订单付款成功后活动期间不予退款。';
