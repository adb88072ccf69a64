/*
 * Tests the form rule by rule and returns the first fault's message, or undefined when it may be
 * saved, so the order decides what the user reads first.
 */
import type { AddressStore } from '~/stores/addressStore';
import { isMobile } from '~/utils/isMobile';

type Form = Pick<AddressStore, 'addressName' | 'addressPhone' | 'addressAds' | 'addressDelAds' | 'street_name'>;

/** What keeps an address from being saved. */
export function addressFault({ addressName, addressPhone, addressAds, addressDelAds, street_name }: Form) {
  if (!addressName) return '请填写联系人姓名～';
  // `length` counts UTF-16 units, so an emoji can take two of the 20.
  if (addressName.length > 20) return '联系人姓名最多输入20个～';
  if (!isMobile(addressPhone)) return '请填写正确的手机号～';
  if (!addressAds || !addressDelAds || !street_name) return '请编辑详细地址～';
  if (addressDelAds.length > 50) return '详细地址需要在50个字内～';
  return undefined;
}
