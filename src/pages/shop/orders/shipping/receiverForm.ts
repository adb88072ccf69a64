/*
 * Joins a receiver's area into the form's two texts, and finds the first fault of a filled form.
 */
import { isMobile } from '~/utils/isMobile';
import type { ShopOrderReceiver } from '../shopOrderTypes';

interface ReceiverForm {
  name: string;
  phone: string;
  /** The area's names and ids, each joined by "-"; both empty until all three levels are known. */
  address: string;
  addressCode: string;
  addressInfo: string;
}

export function areaOf(receiver?: Partial<ShopOrderReceiver>): Pick<ReceiverForm, 'address' | 'addressCode'> {
  const { province_id, city_id, district_id, province_name, city_name, district_name } = receiver ?? {};
  const ids = [province_id, city_id, district_id];
  const names = [province_name, city_name, district_name];
  // One gap among the six values empties both texts. `Number` lets "430100" through, but turns
  // down undefined, 0, an empty text and letters.
  const isKnown = ids.every(Number) && names.every(Boolean);
  return { address: isKnown ? names.join('-') : '', addressCode: isKnown ? ids.join('-') : '' };
}

/**
 * Gives the message of the first failing check, in the order name, phone, address, and undefined
 * when the form may be sent.
 */
export function receiverFault({ name, phone, address, addressInfo }: ReceiverForm) {
  if (!name) return '请填写收货人姓名';
  if (!isMobile(phone)) return '请填写正确的手机号';
  return address && addressInfo ? undefined : '请编辑详细收货地址';
}
