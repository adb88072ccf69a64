import type { SpecField } from './specEdits';

export interface SpecNumber {
  field: SpecField;
  title: string;
  isInteger?: boolean;
}

const weight: SpecNumber = { field: 'scale', title: '重量(kg)' };

/** The amounts of a spec, two in a row. Only delivered goods have a weight. */
export const specRows = (type: number): SpecNumber[][] => [
  [
    { field: 'price', title: '原价(元)' },
    { field: 'sales_price', title: '实际价格(元)' },
  ],
  [{ field: 'stock', title: '库存(个)', isInteger: true }, ...(type === 2 ? [weight] : [])],
];

/** The same in the sheet that sets them for all specs. */
export const bulkRows = (type: number) =>
  specRows(type).map(row => row.map(entry => (entry === weight ? entry : { ...entry, title: entry.title.replace(')', '）') })));
