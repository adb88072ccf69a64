import type { PointsRecordDetail } from '~/services/userCenterTypes';

type Fact = [label: string, value: unknown];
type Layout = (record: PointsRecordDetail, category: number) => Fact[];

const reason = ({ description }: PointsRecordDetail): Fact => ['调整原因', description];

/** What stands between the status and the time. The first of these words that a status holds names the kind. */
const middles: Record<string, Layout> = {
  返还: ({ mode, order_id }) => [
    ['返还方式', mode],
    ['订单编号', order_id],
  ],
  扣减: (record, category) =>
    category === 12
      ? [['扣减方式', record.mode], reason(record)]
      : [
          ['扣减方式', record.status_mode],
          ['扣减来源', record.mode],
        ],
  新增: (record, category) => {
    const way: Fact = ['新增方式', record.mode];
    if (category === 12) return [way, reason(record)];
    return category === 10 || record.mode === '订单取消' ? [way, ['订单号', record.order_id]] : [way];
  },
  充值: ({ mode, order_id }) => [
    ['充值方式', mode],
    ['充值卡号', order_id],
  ],
};

/** The title of a movement of points and all that is told of it; nothing for a kind that isn't known. */
export function recordFacts(record: PointsRecordDetail, unit: string): { title: string; facts: Fact[] } {
  const kind = Object.keys(middles).find(word => String(record.status ?? '').includes(word));
  const category = Number(record.category);
  if (!kind || (kind === '返还' && category !== 13 && category !== 14)) return { title: '', facts: [] };
  const order: Fact[] =
    kind === '扣减' && category !== 12
      ? [
          ['扣减金额', record.credit_amount],
          ['订单号', record.order_sn],
        ]
      : [];
  return {
    title: `${kind}详情`,
    facts: [
      [`${kind}状态`, record.status],
      ...(middles[kind]?.(record, category) ?? []),
      [`${kind}${unit}数`, record.add],
      ...order,
      [`${kind}时间`, record.time],
    ],
  };
}
