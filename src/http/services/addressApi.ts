import { apiClient } from '../apiClient';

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
  /** The address being edited. */
  address_id?: number | string;
  name: string;
  phone: string;
  is_default: 0 | 1;
  detail_address: string;
  province_id: number | string;
  city_id: number | string;
  district_id: number | string;
  street_id?: number | string;
  gender?: number | string;
  tag?: string;
}

export interface ShippingAddress extends ShippingAddressInput {
  address_id: number | string;
  province_name: string;
  city_name: string;
  district_name: string;
  street_name?: string;
}

export const userAddressService = {
  fetchAreaList: (params: { parent_id: number | string }) => apiClient.post<AreaNode[]>('/maker/area/list', params),
  fetchAddressList: () => apiClient.post<ShippingAddress[]>('/maker/user-address/list', {}, { loading: true }),
  fetchAddressDetails: (params: { address_id: number | string }) => apiClient.post<ShippingAddress>('/maker/user-address/get', params),
  /** A failure means that there is none. */
  fetchDefaultAddress: () => apiClient.post<ShippingAddress>('/maker/user-address/default'),
  /** Saves a new or a changed address. */
  addAddress: (params: ShippingAddressInput) => apiClient.post('/maker/user-address/set', params),
  delAddress: (params: { address_id: number | string }) => apiClient.post('/maker/user-address/del', params),
};
