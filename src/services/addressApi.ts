import { apiClient } from '~/http/apiClient';
import { isRecord } from '~/utils/checks';
import { listOf, recordOf } from '~/utils/replies';

/** A node of the country's area tree. */
export interface AreaNode {
  /** At the first level the six-digit division code. */
  id: number;
  name: string;
  /** 1 province, 2 city, 3 district, 4 street. A city without districts has streets below it. */
  level: number;
}

/** What saving an address sends. */
export interface ShippingAddressInput {
  /** The address being edited; 0 makes a new one. */
  address_id: number | string;
  name: string;
  phone: string;
  is_default: 0 | 1;
  detail_address: string;
  province_id: number | string;
  city_id: number | string;
  district_id: number | string;
  /** 0 in a district without streets. */
  street_id: number | string;
  /** 1 "先生", 2 "女士". */
  gender: number;
  /** At most one label, such as "家". */
  tag: string[];
}

/** An address as lists show it. */
export interface ShippingAddress {
  address_id: number;
  name: string;
  phone: string;
  gender?: number;
  tag?: string[];
  is_default?: number;
  /** All of it on one line. */
  show_address: string;
  /** False: it must be edited before it can be used. */
  is_complete?: boolean;
}

/** An address as its editor needs it. */
export interface ShippingAddressDetails extends Omit<ShippingAddress, 'show_address' | 'is_complete'> {
  province_id: number;
  city_id: number;
  district_id: number;
  street_id: number;
  province_name: string;
  city_name: string;
  district_name: string;
  street_name: string;
  detail_address: string;
}

const noDetails: Partial<ShippingAddressDetails> = {
  name: '',
  phone: '',
  gender: 1,
  tag: [],
  province_id: 0,
  city_id: 0,
  district_id: 0,
  street_id: 0,
  province_name: '',
  city_name: '',
  district_name: '',
  street_name: '',
  detail_address: '',
};

export const userAddressService = {
  fetchAreaList: (params: { parent_id: number | string }) => apiClient.post('/maker/area/list', params).then(listOf<AreaNode>),
  fetchAddressList: ({ loading = true } = {}) => apiClient.post('/maker/user-address/list', {}, { loading }).then(listOf<ShippingAddress>),
  fetchAddressDetails: (params: { address_id: number | string }) =>
    apiClient.post('/maker/user-address/get', params).then(answer => recordOf<ShippingAddressDetails>(answer, noDetails)),
  /** Null: the user has none. */
  fetchDefaultAddress: () =>
    apiClient.post<ShippingAddress>('/maker/user-address/default').then(answer => (isRecord(answer) && answer.address_id ? answer : null)),
  /** Saves a new or a changed address. */
  addAddress: (params: ShippingAddressInput) => apiClient.post('/maker/user-address/set', params),
  delAddress: (params: { address_id: number | string }) => apiClient.post('/maker/user-address/del', params),
};
