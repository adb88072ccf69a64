import type { RegionChoice } from '~/component/area/RegionPicker';
import type { ShopServiceArea } from './shopCategoryService';

/** An area in the form. Ids, names and levels are each joined by "-", as the region picker takes them. */
export interface AreaRow {
  /** The server's; empty for a new area. */
  id: number | string;
  /** Empty until the merchant has chosen. */
  addressCode: string;
  addressLabel: string;
  addressLevel: string;
}

export const emptyRow: AreaRow = { id: '', addressCode: '', addressLabel: '', addressLevel: '' };

export const mostRows = 30;

const isSet = (id: unknown) => Boolean(id) && id !== '0';

export function rowOfArea(area: ShopServiceArea): AreaRow {
  const changed = area.audit_status === 1 && area.review_status !== 1 ? area.o2oHomeShopCategory : undefined;
  const { area: names, province_id, city_id, district_id, street_id } = changed ?? area;
  const upper = [province_id, city_id, district_id].filter(isSet).map(id => `${id}-`);
  return {
    id: area.id,
    addressCode: `${upper.join('')}${isSet(street_id) ? street_id : ''}`,
    addressLabel: String(names ?? ''),
    addressLevel: '1-2-3-4',
  };
}

/** The choice may stop above the street. */
export function takeRegion(row: AreaRow, choice: readonly RegionChoice[]): AreaRow {
  const chosen = choice.filter(({ label }) => label);
  const join = (name: keyof RegionChoice) => chosen.map(level => level[name]).join('-');
  return { ...row, addressCode: join('value'), addressLabel: join('label'), addressLevel: join('level') };
}

export function areaToSave({ id, addressCode }: AreaRow) {
  const [province_id = 0, city_id = 0, district_id = 0, street_id = 0] = addressCode.split('-').map(part => part || 0);
  return { id, province_id, city_id, district_id, street_id };
}
