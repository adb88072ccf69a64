/** Projects that a shop has set up for one customer, who pays them at once or in instalments. */
import { now } from '../time';

const day = 86400;

export interface Project {
  id: number;
  order_no: string;
  shop_id: number;
  /** The customer: whoever signs in with this number has the order. */
  mobile: string;
  name: string;
  district_id: number;
  address: string;
  start_day: number;
  construction_days: number;
  content: string;
  warranty_months: number;
  /** 1 to pay, 2 done, 3 lapsed. */
  status: number;
  /** 1 one sum, 2 instalments. */
  pay_type: number;
  /** One entry for one sum. */
  period_data: { price: number; payed_at: number }[];
  created_at: number;
  payable_time: number;
  finish_at: number;
  cancel_at: number;
  /** When the shop has changed the last instalment. */
  confirm_at: number;
  /** When the shop has confirmed that the work is done. */
  completed_at: number;
  /** The customer has deleted the order. */
  isHidden?: boolean;
}

/** The instalment that is due; none when all are paid. */
export const dueOf = ({ period_data }: Project) => period_data.find(({ payed_at }) => !payed_at);

/** What the shop's form asks for. */
export type NewProject = Omit<
  Project,
  'id' | 'order_no' | 'status' | 'period_data' | 'created_at' | 'payable_time' | 'finish_at' | 'cancel_at' | 'confirm_at' | 'completed_at'
> & { prices: readonly number[] };

export function newProject(id: number, { prices, ...order }: NewProject, created_at = now()): Project {
  return {
    ...order,
    id,
    order_no: `P${100000 + id}`,
    status: 1,
    period_data: prices.map(price => ({ price, payed_at: 0 })),
    created_at,
    payable_time: created_at + day,
    finish_at: 0,
    cancel_at: 0,
    confirm_at: 0,
    completed_at: 0,
  };
}

const works = [
  '厨房翻新：拆除旧橱柜，水电改造，铺贴墙地砖，安装新橱柜',
  '卫生间防水重做，含闭水试验',
  '全屋乳胶漆翻新，墙面修补两遍腻子',
  '阳台封窗，断桥铝双层玻璃',
];

type Sample = [id: number, shop_id: number, customer: number, prices: number[], paid: number, changes?: Partial<Project>];

/** For the first shop: 13 that are open, one for each rule of what its merchant may do, and some that are over. */
const samples = (): Sample[] => {
  const since = Math.round(now() - 2 * day);
  const done = { status: 2, finish_at: since };
  return [
    [1, 501, 0, [680], 0],
    [2, 501, 0, [10000, 12000, 8000], 1],
    [3, 502, 0, [1280], 1, done],
    [11, 501, 1, [6000, 8000, 4000], 0],
    [12, 501, 1, [5000, 9000, 6000.5], 2],
    [13, 501, 1, [5000, 9000, 5500], 2, { confirm_at: since }],
    [14, 501, 1, [8000, 6000, 6000, 4000, 2000], 3],
    [15, 501, 1, [2600], 0],
    [16, 501, 2, [899.9], 0],
    [17, 501, 2, [12000, 12000, 6000], 0],
    [18, 501, 2, [3600], 0],
    [19, 501, 2, [1500], 0],
    [20, 501, 2, [20000, 20000, 10000, 5000], 1],
    [21, 501, 2, [460], 0],
    [23, 501, 1, [3200], 1, done],
    [24, 501, 1, [4000, 3000, 2000], 3, { ...done, completed_at: since }],
    [25, 501, 2, [9000, 9000, 3000], 1, done],
    [26, 501, 1, [2200], 0, { status: 3, cancel_at: since }],
  ];
};

const names = ['测试用户', '周小满', '欧阳建国'];

export const startProjects = (...mobiles: [string, string, string]): Project[] =>
  samples().map(([id, shop_id, customer, prices, paid, changes], index) => {
    const isFresh = paid === 0 && !changes;
    const created_at = Math.round(now() - (isFresh ? index * 1800 + 600 : 4 * day));
    const order = {
      shop_id,
      mobile: mobiles[customer] ?? '',
      name: names[customer] ?? '',
      district_id: 430102,
      address: `文艺路 ${id} 号 3 栋 1202 室`,
      start_day: Math.round(now() + (isFresh ? 5 : -3) * day),
      construction_days: 10 + index,
      content: works[id % works.length] ?? '',
      warranty_months: 24,
      pay_type: prices.length > 1 ? 2 : 1,
      prices,
    };
    const project = newProject(id, order, created_at);
    for (const [place, period] of project.period_data.entries()) period.payed_at = place < paid ? created_at + (place + 1) * 3600 : 0;
    return { ...project, ...changes };
  });
