/** What merchants pay people to do: published tasks, and one record for each time that somebody took one. */
import { fanNames } from './account';

const hour = 3600;

export interface DemandTask {
  id: number;
  /** The merchant's mobile number. */
  owner: string;
  shop_name: string;
  /** 10 published; of a taking: 20 taken, 21 to be paid, 22 under review, 30 finished, 40 cancelled. */
  status: 10 | 20 | 21 | 22 | 30 | 40;
  /** 1 for all, 2 for the user with this `mobile`. */
  category: 1 | 2;
  mobile: string;
  title: string;
  content: string;
  amount: number;
  /** Percent that the platform takes on top; 0 where the merchant pays by itself. */
  pay_rate: number;
  task_mode: '1' | '2';
  is_forbidden: boolean;
  is_pay: boolean;
  /** Seconds. */
  sent: number;

  /** Of a taking: which task, and who took it. */
  of?: number;
  taker?: { name: string; mobile: string };
  taken?: number;
  cancelled?: number;
}

export const totalOf = ({ amount, pay_rate }: DemandTask) => Math.floor(Math.round(amount * (100 + pay_rate) * 100) / 100) / 100;

const jobs: [title: string, content: string, amount: number][] = [
  ['发布一条探店短视频', '到店实拍环境与招牌，剪成 30 秒竖屏短视频，发布后保留 30 天。', 88],
  ['转发店铺活动到朋友圈', '转发活动海报并配文，保留 24 小时，完成后联系店家核对。', 12.5],
  ['邀请 5 位好友进店铺群', '好友需为本地用户，入群后停留满 3 天。', 30],
  ['周末试吃并写图文点评', '不少于 200 字并配 6 张实拍图，内容真实。\n到店时出示任务编号。', 45],
  ['帮忙拍摄新品照片', '共 12 件新品，白底与场景图各一张，素材由店里准备。', 160],
];

/** Both merchants publish and wait for many answers; some takings are the other merchant's. */
function tasksOf(owner: string, shop_name: string, other: string, firstId: number, task_mode: '1' | '2', time: number): DemandTask[] {
  const pay_rate = task_mode === '2' ? 6 : 0;
  const task = (index: number, more: Partial<DemandTask> = {}): DemandTask => {
    const [title, content, amount] = jobs[index % jobs.length] as (typeof jobs)[number];
    const round = Math.floor(index / jobs.length) + 1;
    return {
      id: firstId + index,
      owner,
      shop_name,
      status: 10,
      category: 1,
      mobile: '',
      title: round > 1 ? `${title}（第 ${round} 期）` : title,
      content,
      amount,
      pay_rate,
      task_mode,
      is_forbidden: false,
      is_pay: false,
      sent: time - (index + 1) * 5 * hour,
      ...more,
    };
  };
  const published = Array.from({ length: 14 }, (_, index) =>
    task(index, { is_forbidden: index === 1, ...(index === 2 && { category: 2, mobile: other }) }),
  );
  const states = [
    ...Array<20>(45).fill(20),
    ...(task_mode === '2' ? ([21, 21, 22, 22, 22] as const) : []),
    ...Array<30>(6).fill(30),
    40,
    40,
  ] as const;
  const takings = states.map((status, index) => {
    const isOther = index % 8 === 3 || status === 22;
    const of = published[index % 5] as DemandTask;
    return {
      ...of,
      is_forbidden: false,
      id: firstId + 100 + index,
      of: of.id,
      status,
      is_pay: status === 30,
      taker: isOther
        ? { name: '李青禾', mobile: other }
        : { name: fanNames[index % fanNames.length] ?? '', mobile: `139${String(10_000_000 + index * 137)}` },
      taken: time - (index + 1) * hour,
      cancelled: status === 40 ? time - index * 60 : undefined,
    };
  });
  return [...published, ...takings];
}

export const startDemandTasks = (time: number, first: string, second: string) => [
  ...tasksOf(first, '湘味小馆（文艺路店）', second, 80001, '1', time),
  ...tasksOf(second, '甜甜烘焙（蔡锷路店）', first, 81001, '2', time),
];

export const demandTemplates = [
  { id: 1, title: '探店短视频', content: '到店拍摄不少于 30 秒的短视频，展示环境、招牌与价格，发布后保留 30 天。' },
  { id: 2, title: '朋友圈推广', content: '转发店铺活动海报到朋友圈并配文，保留 24 小时以上。' },
  { id: 3, title: '图文点评', content: '到店体验后发布不少于 200 字的真实点评，配 6 张实拍图。' },
];
