/*
 * Checks that letters are sorted, that small and capital letters share a heading, and that
 * companies below one keep the order they came in.
 */
import { companyRows } from './companyRows';

it('sorts express companies by the letters of their names', () => {
  const company = (title: string) => ({ title, img: '', type: title });
  const rows = companyRows(['中通快递', 'EMS', '圆通速递', '顺丰速运', '韵达快递', 'eParcel', '申通快递'].map(company));
  expect(rows.map(row => (typeof row === 'string' ? row : row.title)).join(' ')).toBe(
    'E EMS eParcel S 顺丰速运 申通快递 Y 圆通速递 韵达快递 Z 中通快递',
  );
});
