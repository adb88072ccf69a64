import { appStore } from './appStore';

/** A count; from 9999 on in units of ten thousand when the server switched that on. Cut to two decimals, not rounded. */
export function GetPrices(value: number | string = 0): number | string {
  const count = Number(value);
  if (appStore.appConfig.goods_unit_conversion !== '1' || !(count >= 9999)) return count;
  return `${Math.floor(count / 100) / 100}万`;
}
