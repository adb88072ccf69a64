import type { OtoApplication } from '~/services/enterTypes';

export interface EnterTextField {
  value: string;
  /** The user left it empty. */
  empty: boolean;
  autoFouces: boolean;
}

export type EnterTextName = 'companyName' | 'companyCode' | 'perName' | 'idCard' | 'detailsAdd' | 'shopName';
export type EnterPictureName = 'licenseImg' | 'idCardz' | 'idCardf' | 'id_card_hold' | 'hold_book';

/** One cell of a picture grid. */
export interface PictureSlot {
  url: string;
  key: string | number;
  title?: string;
  type?: 'industry';
}

/** A region as the picker gives it: names, ids and area levels, each joined by "-". */
export interface EnterRegion {
  label: string;
  code: string;
  level: string;
}

export interface EnterCategory {
  label: string;
  code: string | number;
  /** Position in the picker, −1 for none. */
  index: number;
}

export const textField = (autoFouces = false): EnterTextField => ({ value: '', empty: false, autoFouces });
export const noRegion = (): EnterRegion => ({ label: '', code: '', level: '' });
export const noPlace = () => ({ label: '', longitude: '' as string | number, latitude: '' as string | number });
export const noCategory = (): EnterCategory => ({ label: '', code: '0', index: -1 });

/** The place of a saved application of local life; `addressInfo` has its names, joined by "-". */
export function storedRegion({ addressInfo = '', ...ids }: OtoApplication & { addressInfo?: string }): EnterRegion {
  const { province_id, city_id, district_id, street_id } = ids;
  const [province, city, district, street] = addressInfo.split('-');
  if (!hasDistrict(district_id)) {
    return {
      label: addressInfo && [province, city, street || district || '暂无街道'].join('-'),
      code: [province_id, city_id, street_id || '0'].join('-'),
      level: '1-2-4',
    };
  }
  return {
    label: addressInfo && [province, city, district || '暂无区县', street || '暂无街道'].join('-'),
    code: [province_id, city_id, district_id, street_id || '0'].join('-'),
    level: `1-2-3-${street_id ? '4' : ''}`,
  };
}

/** How `regionIds` writes that a city has no districts. */
export const hasDistrict = (district_id: unknown) => !/^\d+-0$/.test(String(district_id));

/** A city without districts has its streets at the third place; the server then takes the city id and "-0" as district. */
export function regionIds({ code, level }: EnterRegion) {
  const [province_id = '', city_id = '', third = '', fourth = ''] = code.split('-');
  const [, , thirdLevel, fourthLevel] = level.split('-');
  const district_id = thirdLevel === '3' ? third : `${city_id}-0`;
  const street_id = thirdLevel === '4' ? third : fourthLevel === '4' ? fourth : 0;
  return { province_id, city_id, district_id, street_id };
}
