/** How editors read fields that hold more than a plain value. */
import type { PublishArea } from '~/component/area/areaSelection';
import type { EditedGoods } from '~/services/shopGoodsService';
import { datefmt } from '~/utils/format';
import { fromJson, listOf } from '~/utils/replies';
import { specItems } from '../spec/specEdits';

/** All specs in one list. */
export const specsOf = ({ spec_type, spec_list }: EditedGoods) => (spec_type === 0 ? [] : specItems(spec_list));

/** None where the stored text can't be read. */
export const areasOf = ({ publish_area }: EditedGoods) =>
  listOf(fromJson(publish_area)).flatMap(area => (Array.isArray(area) && area.length === 3 ? [area.map(String) as PublishArea] : []));

type Moment = EditedGoods['publish_start_at'];
export type TimeField = 'publish_start_at' | 'publish_end_at' | 'publish_activated_at' | 'publish_expired_at';

/** In seconds; 0 while it is unset. */
export const secondsOf = (moment: Moment) => Number(moment) || 0;

const at = (day: Date, hours: number, minutes: number) =>
  new Date(day.getFullYear(), day.getMonth(), day.getDate(), hours, minutes).getTime() / 1000;

/** Another day at the same time of day, which is midnight while there was none. */
export function withDay(moment: Moment, day: Date) {
  const held = secondsOf(moment) && new Date(secondsOf(moment) * 1000);
  return held ? at(day, held.getHours(), held.getMinutes()) : at(day, 0, 0);
}

/** Another time on the same day, which is today while there was none. */
export const withTime = (moment: Moment, time: Date) =>
  at(secondsOf(moment) ? new Date(secondsOf(moment) * 1000) : new Date(), time.getHours(), time.getMinutes());

export function rangeText(start: Moment, end: Moment) {
  // Where the room is short, the line breaks between the two.
  const texts = [start, end].map(moment => (secondsOf(moment) ? datefmt(secondsOf(moment)).replace(' ', '\u00a0') : ''));
  return texts.some(Boolean) ? texts.join('至') : '';
}
