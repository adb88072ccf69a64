import type { ShopDataPeriod, ShopDataReport } from '~/services/shopDataService';
import type { Amount } from '~/services/userCenterTypes';

/** In the order of their tabs: the first one is period 1. */
export const periods = ['昨日', '今日', '近7日', '近30日', '本周', '本月'] as const;

export type TrendKey = keyof ShopDataReport['list']['date'];

export interface TrendRow {
  label: string;
  value: Amount;
  /** Against the period before. */
  rate: Amount;
}

export interface ShopDataTrend {
  /** Of the chart's axis, oldest first. */
  labels: readonly string[];
  /** Newest first. */
  values: readonly Amount[];
  rows: readonly TrendRow[];
}

export function trendOf({ list: { time_line, date } }: ShopDataReport, key: TrendKey): ShopDataTrend {
  const { data, rate } = date[key];
  return {
    labels: time_line.title,
    values: data,
    rows: time_line.list.map((label, index) => ({ label, value: data[index] ?? 0, rate: rate[index] ?? 0 })),
  };
}

/** The merchant's role hides a feature by its name. */
type IsHidden = (name: string) => boolean;

export interface Segment {
  title: string;
  key: TrendKey;
  /** Of the table's middle column. */
  valueTitle: string;
}

const segments: Segment[] = [
  { title: '付款金额趋势', key: 'pay', valueTitle: '付款金额' },
  { title: '付款订单趋势', key: 'order', valueTitle: '付款订单' },
  { title: '浏览量趋势', key: 'view', valueTitle: '浏览量' },
];

export const segmentsFor = (isHidden: IsHidden) =>
  segments.filter(({ key }) => (key === 'view' ? !isHidden('FlowList') : !isHidden('surveyList') && !isHidden('SellList')));

export function figuresFor({ pay_amount, pay_order, browse_count }: ShopDataReport, isHidden: IsHidden) {
  const payments: [title: string, figure: Amount][] = [
    ['付款金额(元)', pay_amount],
    ['付款订单数(个)', pay_order],
  ];
  const views: typeof payments = [['浏览量(人)', browse_count]];
  return [...(isHidden('surveyList') ? [] : payments), ...(isHidden('FlowList') ? [] : views)];
}

/** Days are compared with the same time of the day before, longer periods by their growth. */
export const comparesDays = (period: ShopDataPeriod) => period <= 2;

/** How a row of the table reads in a period. */
export function rowTexts({ value, rate }: TrendRow, period: ShopDataPeriod) {
  const change = Number(rate) || 0;
  const arrow = change === 0 ? '' : change > 0 ? '↑' : '↓';
  return {
    value: (Number(value) || 0).toFixed(2),
    comparison: `${change.toFixed(2)}${comparesDays(period) ? '' : `%${arrow}`}`,
    isFall: !comparesDays(period) && change < 0,
  };
}
