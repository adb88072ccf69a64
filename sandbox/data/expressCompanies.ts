/*
 * Builds the list of couriers, where a name's position fixes its type and logo, so new names
 * belong at the end.
 */
import { picture } from '../pictures/address';

const names = [
  '顺丰速运',
  '中通快递',
  '圆通速递',
  '申通快递',
  '韵达快递',
  '极兔速递',
  '京东物流',
  '邮政快递包裹',
  'EMS',
  '德邦快递',
  '百世快递',
  '优速快递',
  '安能物流',
  '宅急送',
  '丹鸟',
  'DHL',
  'FedEx',
  'UPS',
  '天天快递',
  '跨越速运',
  '壹米滴答',
  '中铁快运',
];

export const expressCompanies = names.map((title, index) => ({ title, img: picture.logo(index + 1, 'truck'), type: String(101 + index) }));
