/*
 * Holds the state of the project form as plain data, with the steps that take it from blank, or
 * from an existing order, to a request. Edits leave the given draft untouched and return a new
 * one, or the same object when there is nothing to change. requestOf only converts, so faultOf has
 * to return undefined before its result is fit to send. Amounts live in price for one sum and in
 * instalments for a plan, and pay_type decides which of them is checked.
 */
import type { RegionChoice } from '~/component/area/RegionPicker';
import type { Amount } from '~/services/userCenterTypes';
import { isRecord } from '~/utils/checks';
import { sumMoney } from '~/utils/money';
import type { ProjectOrder, ProjectShareRequest } from './projectOrderApi';
import { instalmentLabel } from './projectRules';

type Id = number | string;

/** What the form shows, typed by the merchant or read from an order. */
export interface ProjectDraft {
  name: string;
  mobile: string;
  /** Names and ids of province, city and district, each joined by "-". */
  addressName: string;
  addressCode: string;
  address: string;
  /** Seconds. */
  start_day: number;
  construction_days: Id;
  content: string;
  /** 1 one sum, 2 instalments. */
  pay_type: number;
  /** Of one sum. */
  price: Amount;
  /** Amounts in order; empty for one sum. */
  instalments: Amount[];
  warranty_months: Id;
}

export const newDraft = (): ProjectDraft => ({
  name: '',
  mobile: '',
  addressName: '',
  addressCode: '',
  address: '',
  start_day: Math.floor(Date.now() / 1000),
  construction_days: '',
  content: '',
  pay_type: 1,
  price: '',
  instalments: [],
  warranty_months: '',
});

/**
 * A text stands as it is. From a record the names that exist are joined, so a missing district
 * leaves no trailing "-".
 */
const areaText = (area: unknown) => {
  if (!isRecord(area)) return typeof area === 'string' ? area : '';
  return [area.province_name, area.city_name, area.district_name].filter(Boolean).join('-');
};

/**
 * The region codes start empty, so such a draft fails the check of addressCode until withRegion
 * sets them.
 */
export const draftOf = (order: ProjectOrder): ProjectDraft => ({
  ...order,
  addressName: areaText(order.area),
  addressCode: '',
  instalments: order.pay_type === 1 ? [] : order.period_data.map(({ price }) => price),
});

/**
 * A count of 1 needs a case of its own, as instalmentLabel would call index 0 首期款.
 */
export const formLabel = (index: number, count: number) => (count === 1 ? '金额' : instalmentLabel(index, count));

const fewest = 3;
export const mostInstalments = 5;

export const withPayType = (draft: ProjectDraft, pay_type: number): ProjectDraft =>
  pay_type === draft.pay_type ? draft : { ...draft, pay_type, instalments: pay_type === 2 ? Array(fewest).fill('') : [] };

/** Another middle instalment, before the last one. */
export const withMoreInstalments = (draft: ProjectDraft): ProjectDraft => {
  const { instalments } = draft;
  // ['1', '2', '3'] becomes ['1', '2', '', '3'], so the final amount stays last.
  return instalments.length < mostInstalments
    ? { ...draft, instalments: [...instalments.slice(0, -1), '', ...instalments.slice(-1)] }
    : draft;
};

export const canDropInstalment = ({ instalments }: ProjectDraft) => instalments.length > fewest;
/**
 * Drops the last but one with whatever was typed in it; the first and the last keep their amounts.
 */
export const withFewerInstalments = (draft: ProjectDraft): ProjectDraft =>
  canDropInstalment(draft) ? { ...draft, instalments: [...draft.instalments.slice(0, -2), ...draft.instalments.slice(-1)] } : draft;

export const withRegion = (draft: ProjectDraft, region: readonly RegionChoice[]): ProjectDraft => ({
  ...draft,
  addressName: region.map(({ label }) => label).join('-'),
  addressCode: region.map(({ value }) => value).join('-'),
});

/**
 * sumMoney gives a decimal object, not a number, so toFixed without places keeps the cents, as in
 * 10837.23.
 */
export const totalOf = ({ instalments }: ProjectDraft) => sumMoney(instalments).toFixed();

export const digitsOnly = (text: string) => text.replace(/\D/g, '');

/** An amount as it may stand while it is typed. */
export function amountText(text: string) {
  let amount = text.replace(/[^\d.]/g, '');
  // A leading point, two leading zeros or a second point blanks the field instead of being
  // repaired. Stripping comes first, so that "￥.5" is caught as well.
  if (amount.startsWith('.') || amount.startsWith('00') || amount.split('.').length > 2) return '';
  amount = amount.replace(/(\.\d\d)\d+$/, '$1');
  // Cuts from the right until the value is below the limit: 12345678901 loses three digits and
  // stands as 12345678.
  while (Number(amount) >= 100_000_000) amount = amount.slice(0, -1);
  return amount;
}

/**
 * A blank counts as 0 and other text as NaN, so neither is positive.
 */
const isPositive = (value: unknown) => Number(value) > 0;

/** Why the project can't be shared yet. */
export function faultOf(draft: ProjectDraft, shop_id: Id | undefined) {
  const { construction_days, warranty_months, pay_type, price, instalments } = draft;
  // The first wrong rule gives the message, so the order matters. A check for '' has to precede
  // isPositive, which a blank fails too; the other way round, the message for a missing value
  // would never show.
  const rules: [isWrong: boolean, fault: string][] = [
    [!shop_id, '未找到商家'],
    [!draft.name, '请输入客户姓名'],
    [!draft.mobile, '请输入客户手机号码'],
    [!draft.addressCode, '请选择项目地址区域'],
    [!draft.address, '请输入项目地址'],
    [!draft.start_day, '请选择开工日期'],
    [construction_days === '', '请输入工期时长'],
    [!isPositive(construction_days), '工期必须大于等于1天'],
    [!draft.content, '请输入施工具体内容'],
    [pay_type === 1 && !isPositive(price), '请输入金额且金额大于0'],
    [pay_type === 2 && !instalments.every(isPositive), '请完善分期金额,且金额大于0'],
    [warranty_months === '', '请输入保修时长'],
    [!isPositive(warranty_months), '保修时长需大于0'],
  ];
  return rules.find(([isWrong]) => isWrong)?.[1];
}

export function requestOf(draft: ProjectDraft, shop_id: Id): ProjectShareRequest {
  const { name, mobile, address, start_day, content, pay_type } = draft;
  // An empty addressCode splits into one empty text, and the defaults then make city and district
  // empty too.
  const [province_id = '', city_id = '', district_id = ''] = draft.addressCode.split('-');
  return {
    name,
    mobile,
    province_id,
    city_id,
    district_id,
    address,
    start_day,
    construction_days: String(draft.construction_days),
    content,
    pay_type,
    // What was typed before the choice of instalments would contradict their sum.
    price: pay_type === 1 ? String(draft.price) : '',
    period_data: draft.instalments.map(String),
    warranty_months: String(draft.warranty_months),
    shop_id,
  };
}
