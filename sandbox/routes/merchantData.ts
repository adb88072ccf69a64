/** A shop's figures, its configuration and what the merchant server holds about it. */
import type { Routes } from '../call';
import { shops } from '../data/shops';
import { picture } from '../pictures/address';

export const merchantDataRoutes: Routes = {
  merchant: {
    'POST /api/shop-wallet-encash/main': () => ({
      alipay: '138****0000',
      alipay_name: '李青禾',
      money: 3268.5,
      frozen_money: 120,
      shop_minimum_withdrawal: 100,
      shop_settlement_encash_desc: '提现将在 3 个工作日内到账',
      shop_settlement_poundage: 0.6,
      status_examine_count: 1,
      status_fail_count: 0,
      status_success_count: 8,
    }),
    'POST /api/record/general': () => ({
      pay_amount: '1286.00',
      tomorrow_pay_amount: '986.50',
      pay_order: 18,
      tomorrow_pay_order: 15,
      today: 236,
      yestoday: 198,
      month_pay_amount: '21630.80',
      last_pay_amount: '35210.40',
      month_order: 312,
      last_order: 498,
      status_10_0: 2,
      status_11_0: 0,
      status_20_1: 5,
      status_20_2: 3,
      status_30_2: 4,
      after_sale: 1,
      status_20_8: 0,
      status_30_8: 0,
      money: '3268.50',
      shop_name: shops[0]?.name,
      shop_logo: picture.logo(1),
      mini_qrcode: picture.code(1),
      shop_id: shops[0]?.id,
    }),
    'GET /api/common/config': ({ user: { demand } }) => ({
      credit: { credit_name: '禾珠', credit_unit: '个', exchange_need_credit: '100', exchange_to_yuan: '1' },
      credit_range: { credit_deduct_rate_min: '0', credit_deduct_rate_max: '50' },
      bill_credit_range: { credit_deduct_rate_min: '0', credit_deduct_rate_max: '50' },
      audit_goods: '1',
      check_bill_rate: '5',
      task_mode: demand.mode,
      task_pay_rate: String(demand.rate),
      is_master: demand.isMaster,
    }),
  },
};
