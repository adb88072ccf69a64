/** Projects that a shop has set up for one customer, who pays them at once or in instalments. */
import { now } from '../time';

const day = 86400;

export interface Project {
  id: number;
  order_no: string;
  category: 7;
  /** 1 to pay, 2 done, 3 lapsed. */
  status: number;
  /** 1 one sum, 2 instalments. */
  pay_type: number;
  price: number;
  period_data: { price: number; payed_at: number }[];
  shop_id: number;
  created_at: number;
}

/** One sum to pay, a renovation whose first instalment is paid, and one that is done. */
export const startProjects = (): Project[] =>
  (
    [
      [1, 1, [680], 0, 501],
      [2, 1, [10000, 12000, 8000], 1, 501],
      [3, 2, [1280], 1, 502],
    ] as const
  ).map(([id, status, prices, paid, shop_id]) => ({
    id,
    order_no: `P${100000 + id}`,
    category: 7,
    status,
    pay_type: prices.length > 1 ? 2 : 1,
    price: prices.reduce<number>((sum, price) => sum + price, 0),
    period_data: prices.map((price, index) => ({ price, payed_at: index < paid ? Math.round(now() - 3 * day) : 0 })),
    shop_id,
    created_at: Math.round(now() - 4 * day),
  }));

/** The instalment that is due; none when all are paid. */
export const dueOf = ({ period_data }: Project) => period_data.find(({ payed_at }) => !payed_at);
