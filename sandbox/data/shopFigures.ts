/** What a shop takes in hour by hour, the same at every look. */
const hour = 3600;

/** Orders by the hour of the day in China. */
const orders = [0, 0, 0, 0, 0, 0, 0, 1, 2, 1, 2, 5, 6, 3, 1, 1, 2, 5, 7, 5, 3, 2, 1, 0];
/** Two neighbouring days are alike. */
const days = [1, 1.4, 0.8, 0.8, 1.2, 1.8, 1.6];

export interface ShopFigures {
  pay: number;
  order: number;
  view: number;
}

export const addFigures = (a: ShopFigures, b: ShopFigures): ShopFigures => ({
  pay: a.pay + b.pay,
  order: a.order + b.order,
  view: a.view + b.view,
});

/** Of the whole hours that begin in this time. */
export function sampleFigures(shop_id: number, start: number, end: number): ShopFigures {
  let sum: ShopFigures = { pay: 0, order: 0, view: 0 };
  for (let at = Math.ceil(start / hour) + 8; (at - 8) * hour < end; at += 1) {
    const busy = (orders[at % 24] ?? 0) * (days[Math.floor(at / 24) % 7] ?? 1);
    const order = Math.round(shop_id === 502 ? busy / 2 : busy);
    sum = addFigures(sum, { pay: order * (shop_id === 502 ? 46.5 : 68), order, view: Math.round(busy * 13) });
  }
  return sum;
}
