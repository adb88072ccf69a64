/*
 * Converts a promotion task between the form being edited, the detail the server returns and the
 * request that saves it. formOfDraft and formOfTask lead in, both reading the tiers through
 * readTiers; taskOfForm leads out and checks nothing itself, so formFault has to pass before it.
 * Start and end are each kept as two values in seconds, one for the day and one for the time, and
 * are joined just before saving. Two forms are compared by their displayed texts, not by the raw
 * values.
 */
import { compareStructural } from 'mobx';
import type { MerchantGoods } from '~/services/shopGoodsService';
import { datefmt } from '~/utils/format';
import { recordOf } from '~/utils/replies';
import { baseLevel, levelId } from './levels';
import type { PromoteLevelOption, PromoteTaskDetail, SavedPromoteTask } from './promoteService';
import { enoughTiers, readTiers, type TypedTier, tierFault } from './tierRules';

/** What the editor holds, and what a draft keeps of it. */
export interface TaskForm {
  status: '启用' | '停用';
  title: string;
  /** -1 while no goods are chosen. */
  goods_id: number | string;
  /**
   * For display: the request takes goods_id alone, and isSameForm leaves this out.
   */
  selectData: Partial<MerchantGoods>;
  gradeDatas: readonly TypedTier[];
  /** Empty for the base level. */
  level_name: string;
  /** In seconds, 0 for none. Of the first only the day counts, of the second only the time, and so with the end. */
  publish_start_at_date: number;
  publish_start_at_time: number;
  publish_end_at_date: number;
  publish_end_at_time: number;
}

/**
 * Also the fallback for fields that a draft lacks. Its three empty tiers are one and the same
 * object, so a tier must be replaced, not changed in place.
 */
export const emptyForm: TaskForm = {
  status: '启用',
  title: '',
  goods_id: -1,
  selectData: {},
  gradeDatas: enoughTiers([]),
  level_name: '',
  publish_start_at_date: 0,
  publish_start_at_time: 0,
  publish_end_at_date: 0,
  publish_end_at_time: 0,
};

export const formOfDraft = (draft: object): TaskForm => {
  const form = recordOf<TaskForm>(draft, emptyForm);
  // Tiers are read again one by one, since a draft may hold broken ones, and then filled up to
  // three.
  return { ...form, gradeDatas: enoughTiers(readTiers(form.gradeDatas)) };
};

/**
 * Both halves of the start get the same instant, and so with the end. An untouched task therefore
 * keeps its minute when saved, though 09:05:30 becomes 09:05:00. For editing, one saved tier is
 * followed by two empty ones; read-only, it stands alone.
 */
export const formOfTask = (task: PromoteTaskDetail, isReadOnly: boolean): TaskForm => {
  const { goods_id, publish_start_at, publish_end_at } = task;
  const tiers = readTiers(task.rules);
  return {
    status: task.status === 1 ? '启用' : '停用',
    title: task.title,
    goods_id,
    selectData: {
      id: Number(goods_id),
      title: task.goods_name,
      image_list: [task.goods_logo],
      sales_price: task.goods_price,
      price: task.goods_origin_price,
      stock: task.goods_stock,
    },
    gradeDatas: isReadOnly ? tiers : enoughTiers(tiers),
    level_name: task.level_name,
    publish_start_at_date: publish_start_at,
    publish_start_at_time: publish_start_at,
    publish_end_at_date: publish_end_at,
    publish_end_at_time: publish_end_at,
  };
};

/**
 * 0 means not set and gives an empty text, where formatting it would show a day in 1970.
 */
export const dayText = (seconds: number) => (seconds ? datefmt(seconds, 'yyyy-MM-dd') : '');
export const timeText = (seconds: number) => (seconds ? datefmt(seconds, 'hh:mm') : '');

/** What the user sees of it. */
const shown = ({ selectData, ...form }: TaskForm) => ({
  ...form,
  goods_id: String(form.goods_id),
  level_name: form.level_name || baseLevel,
  publish_start_at_date: dayText(form.publish_start_at_date),
  publish_start_at_time: timeText(form.publish_start_at_time),
  publish_end_at_date: dayText(form.publish_end_at_date),
  publish_end_at_time: timeText(form.publish_end_at_time),
});

/**
 * Structural, because shown builds new objects on each call. A goods_id of 7 equals '7', and a
 * shift of seconds within the same minute is no change.
 */
export const isSameForm = (one: TaskForm, other: TaskForm) => compareStructural(shown(one), shown(other));

/** Why the task can't be saved yet. */
export function formFault(form: TaskForm) {
  // The checks follow the order of the rows on the screen, so the topmost gap is told first. The
  // level isn't among them, as an empty one stands for the base level.
  if (!form.title) return '请输入任务名称！';
  if (form.goods_id === -1) return '请选择推广商品！';
  const fault = tierFault(form.gradeDatas);
  if (fault) return fault;
  if (!form.publish_start_at_date) return '请设置开始日期！';
  if (!form.publish_start_at_time) return '请设置开始时间！';
  if (!form.publish_end_at_date) return '请设置结束日期！';
  if (!form.publish_end_at_time) return '请设置结束时间！';
  return undefined;
}

/**
 * Takes the date from day and the hour and minute from time, both in the device's time zone: March
 * 12 18:20:30 with January 1 09:05:59 gives March 12 09:05:00.
 */
function instantOf(day: number, time: number) {
  const [date, clock] = [new Date(day * 1000), new Date(time * 1000)];
  // setHours returns milliseconds; with seconds and milliseconds set to 0, the division gives
  // whole seconds.
  return date.setHours(clock.getHours(), clock.getMinutes(), 0, 0) / 1000;
}

/**
 * promote_id is left out entirely for a new task, not sent as undefined. Levels may be empty when
 * no level name is set, as the id is then 0; with a name they must be loaded, or levelId finds
 * nothing and gives -1.
 */
export const taskOfForm = (
  form: TaskForm,
  levels: readonly PromoteLevelOption[],
  promote_id?: SavedPromoteTask['promote_id'],
): SavedPromoteTask => ({
  ...(promote_id === undefined ? {} : { promote_id }),
  title: form.title,
  status: form.status === '启用' ? 1 : 0,
  goods_id: form.goods_id,
  rules: JSON.stringify(form.gradeDatas.map(({ goods_num, red_packet }) => ({ goods_num, red_packet }))),
  publish_start_at: instantOf(form.publish_start_at_date, form.publish_start_at_time),
  publish_end_at: instantOf(form.publish_end_at_date, form.publish_end_at_time),
  level_id: form.level_name ? levelId(levels, form.level_name) : 0,
});
