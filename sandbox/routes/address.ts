/*
 * Keeps the address book of the signed-in user and answers an open lookup of child areas. The
 * handlers work straight on `call.user.addresses`, where the stored records hold area ids but no
 * area names. `detail` adds the names and the joined text whenever an address is read.
 * `orderAddress` uses the same text for the snapshot that an order keeps.
 */
import { Refusal, type Routes } from '../call';
import { areaName, childrenOf } from '../data/areas';
import type { Address } from '../user';

/**
 * The order counts: `show_address` joins the names in this sequence, province first.
 */
const regionFields = ['province', 'city', 'district', 'street'] as const;

/**
 * The derived fields go into a new object, so the stored address stays as it was saved.
 */
function detail(address: Address) {
  const names = regionFields.map(field => [`${field}_name`, areaName(address[`${field}_id`])]);
  return {
    ...address,
    ...Object.fromEntries(names),
    show_address: names.map(([, name]) => name).join('') + address.detail_address,
    is_complete: address.detail_address !== '',
  };
}

/** What an order keeps of an address. */
export function orderAddress(address: Address) {
  // `street_id` is left out, so the street survives in an order as part of the `info` text alone.
  const { name, phone, gender, province_id, city_id, district_id, detail_address } = address;
  return { name, phone, gender, info: detail(address).show_address, province_id, city_id, district_id, detail_address };
}

/**
 * Compares by identity, so `chosen` must be the very object in the list and not a copy. At most
 * one address ends up with 1.
 */
function makeOnlyDefault(addresses: Address[], chosen: Address) {
  for (const address of addresses) address.is_default = address === chosen ? 1 : 0;
}

export const addressRoutes: Routes = {
  open: { 'POST /maker/area/list': call => childrenOf(call.number('parent_id')) },
  signedIn: {
    'POST /maker/user-address/list': ({ user }) => user.addresses.map(detail),
    'POST /maker/user-address/get': call => {
      const address = call.user.addresses.find(item => item.address_id === call.number('address_id'));
      if (!address) throw new Refusal(404, '地址不存在');
      return detail(address);
    },
    'POST /maker/user-address/default': ({ user }) => {
      const address = user.addresses.find(item => item.is_default);
      return address ? detail(address) : null;
    },
    'POST /maker/user-address/set': call => {
      const errors: Record<string, string> = {};
      if (!call.text('name')) errors.name = '请输入联系人';
      if (!/^1\d{10}$/.test(call.text('phone'))) errors.phone = '请输入正确的手机号';
      if (!areaName(call.number('city_id'))) errors.city_id = '请选择所在地区';
      if (!call.text('detail_address')) errors.detail_address = '请输入详细地址';
      // The faults are gathered first, so one answer names all wrong fields.
      if (Object.keys(errors).length) throw new Refusal(422, errors);
      const { addresses } = call.user;
      // An `address_id` that matches nothing isn't refused; it leads to a new address.
      const old = addresses.find(item => item.address_id === call.number('address_id'));
      // A new id is one above the highest: ids 3 and 7 give 8, and an empty list gives 1 because
      // of the 0 in `Math.max`.
      const address: Address = {
        address_id: old?.address_id ?? Math.max(0, ...addresses.map(item => item.address_id)) + 1,
        name: call.text('name'),
        phone: call.text('phone'),
        gender: call.number('gender', 1),
        tag: call.list('tag').map(String),
        is_default: old?.is_default ?? 0,
        province_id: call.number('province_id'),
        city_id: call.number('city_id'),
        district_id: call.number('district_id'),
        street_id: call.number('street_id'),
        detail_address: call.text('detail_address'),
      };
      // Replacing in place keeps the position in the list. It has to happen before
      // `makeOnlyDefault`, which looks for this object there.
      if (old) addresses[addresses.indexOf(old)] = address;
      else addresses.push(address);
      if (call.text('is_default') === '1') makeOnlyDefault(addresses, address);
      else address.is_default = 0;
      return { address_id: address.address_id };
    },
    'POST /maker/user-address/del': call => {
      // An unknown id leaves the same addresses and still answers null.
      call.user.addresses = call.user.addresses.filter(item => item.address_id !== call.number('address_id'));
      return null;
    },
  },
};
