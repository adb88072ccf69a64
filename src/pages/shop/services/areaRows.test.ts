/*
 * Checks the conversions between the server's areas, the form's rows and the region picker's
 * choices, above all for regions that stop before the street.
 */
import { areaToSave, emptyRow, rowOfArea, takeRegion } from './areaRows';

const hunan = { province_id: 430000, city_id: 430100, district_id: 430102, street_id: 430102001 };
const area = { id: 7, area: '湖南省-长沙市-芙蓉区-文艺路街道', audit_status: 1, review_status: 1, ...hunan };
/**
 * Here the ids are strings, and '0' and '' both stand for a level that wasn't chosen.
 */
const wider = { area: '湖南省-长沙市', province_id: '430000', city_id: '430100', district_id: '0', street_id: '' };

test('an area goes through the form unchanged, down to whatever level it reaches', () => {
  expect(areaToSave(rowOfArea(area))).toEqual({
    id: 7,
    province_id: '430000',
    city_id: '430100',
    district_id: '430102',
    street_id: '430102001',
  });
  const cityWide = rowOfArea({ ...area, ...wider });
  // Both unset levels drop out, leaving a trailing hyphen; on saving, the empty part after it
  // becomes 0.
  expect(cityWide).toMatchObject({ addressCode: '430000-430100-', addressLabel: '湖南省-长沙市' });
  expect(areaToSave(cityWide)).toEqual({ id: 7, province_id: '430000', city_id: '430100', district_id: 0, street_id: 0 });
});

test('an approved area shows the change that is under review', () => {
  const labelOf = (change: object) => rowOfArea({ ...area, o2oHomeShopCategory: wider, ...change }).addressLabel;
  expect(labelOf({ review_status: 0 })).toBe('湖南省-长沙市');
  expect(labelOf({ review_status: 1 })).toBe(area.area);
  // A pending change counts only for an approved area.
  expect(labelOf({ review_status: 0, audit_status: 0 })).toBe(area.area);
  expect(labelOf({ review_status: 0, o2oHomeShopCategory: null })).toBe(area.area);
});

test('a choice may stop above the street, or name a district without streets', () => {
  const levels = [
    { label: '湖南省', value: 430000, level: 1 },
    { label: '长沙市', value: 430100, level: 2 },
  ];
  // A level left open has a null label, by which takeRegion filters it out.
  const open = { label: null, value: null };
  const cityWide = takeRegion({ ...emptyRow, id: 3 }, [...levels, open, open]);
  expect(cityWide).toEqual({ id: 3, addressCode: '430000-430100', addressLabel: '湖南省-长沙市', addressLevel: '1-2' });
  expect(areaToSave(cityWide)).toMatchObject({ district_id: 0, street_id: 0 });

  const noStreet = [...levels, { label: '芙蓉区', value: 430102, level: 3 }, { label: '暂无街道', value: 0, level: 3 }];
  expect(takeRegion(emptyRow, noStreet).addressLabel).toBe('湖南省-长沙市-芙蓉区-暂无街道');
  // The picker's 0 is joined into the code and comes back as the string '0', hence the Number().
  expect(Number(areaToSave(takeRegion(emptyRow, noStreet)).street_id)).toBe(0);
  expect(takeRegion(emptyRow, [open, open, open, open]).addressCode).toBe('');
});
