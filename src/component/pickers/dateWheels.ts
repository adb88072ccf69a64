/*
 * Turns a date into wheel columns and a turned wheel back into a date. The wheels are a snapshot:
 * their items and index come from the date they were built with, so they must be built again after
 * each turn. Day turns clamp first to the length of the month, then to the bounds; time turns
 * change the hours and minutes alone. Dates that are passed in stay unchanged.
 */
import { twoDigits } from '~/utils/format';

export interface DateBounds {
  min: Date;
  max: Date;
}

export interface DateWheel {
  key: string;
  items: string[];
  index: number;
  /** The date with this wheel's part taken from one of its items. */
  turn: (date: Date, index: number) => Date;
}

/**
 * Both ends are included, and an end before the start gives an empty list.
 */
const range = (from: number, to: number) => Array.from({ length: Math.max(0, to - from + 1) }, (_, index) => from + index);
/**
 * Orders dates by day alone: 20 May 2024 gives 20240420, whatever the hour. Months count from 0,
 * so this is for comparing, not for display.
 */
const dayNumber = (date: Date) => date.getFullYear() * 10000 + date.getMonth() * 100 + date.getDate();
/**
 * Day 0 of the next month is the last day of this one.
 */
const daysIn = (year: number, month: number) => new Date(year, month + 1, 0).getDate();

/**
 * Without the clamp, 31 March turned to February 2026 would run over to 3 March.
 */
function withDay(date: Date, year: number, month: number, day: number) {
  const changed = new Date(date);
  changed.setFullYear(year, month, Math.min(day, daysIn(year, month)));
  return changed;
}

function withTime(date: Date, hours: number, minutes = date.getMinutes()) {
  const changed = new Date(date);
  changed.setHours(hours, minutes);
  return changed;
}

/** Moves a date to the nearest day within the bounds; its time of day stays. */
export function withinBounds(date: Date, bounds?: DateBounds) {
  if (!bounds) return date;
  const { min, max } = bounds;
  const nearest = dayNumber(date) < dayNumber(min) ? min : dayNumber(date) > dayNumber(max) ? max : undefined;
  // A date within the bounds comes back as the same object, not as a copy.
  return nearest ? withDay(date, nearest.getFullYear(), nearest.getMonth(), nearest.getDate()) : date;
}

const anyDay: DateBounds = { min: new Date(1900, 0, 1), max: new Date(2100, 11, 31) };

/** Year, month and day, each with only what the bounds leave of it. */
export function dayWheels(date: Date, bounds: DateBounds = anyDay): DateWheel[] {
  const { min, max } = bounds;
  const [year, month, day] = [date.getFullYear(), date.getMonth(), date.getDate()];
  const inFirstYear = year === min.getFullYear();
  const inLastYear = year === max.getFullYear();
  const inFirstMonth = inFirstYear && month === min.getMonth();
  const inLastMonth = inLastYear && month === max.getMonth();

  const years = range(min.getFullYear(), max.getFullYear());
  const months = range(inFirstYear ? min.getMonth() : 0, inLastYear ? max.getMonth() : 11);
  const days = range(inFirstMonth ? min.getDate() : 1, inLastMonth ? max.getDate() : daysIn(year, month));
  return [
    {
      key: 'year',
      items: years.map(value => `${value}年`),
      index: years.indexOf(year),
      // An index outside the list falls back to the year the wheels were built with.
      turn: (from, index) => withinBounds(withDay(from, years[index] ?? year, from.getMonth(), from.getDate()), bounds),
    },
    {
      key: 'month',
      items: months.map(value => `${value + 1}月`),
      index: months.indexOf(month),
      turn: (from, index) => withinBounds(withDay(from, from.getFullYear(), months[index] ?? month, from.getDate()), bounds),
    },
    {
      key: 'day',
      items: days.map(value => `${value}日`),
      index: days.indexOf(day),
      turn: (from, index) => withinBounds(withDay(from, from.getFullYear(), from.getMonth(), days[index] ?? day), bounds),
    },
  ];
}

/** Hour and minute, with the half of the day before them on a 12-hour clock. */
export function timeWheels(date: Date, hour12: boolean): DateWheel[] {
  const hour = date.getHours();
  const minute: DateWheel = {
    key: 'minute',
    items: range(0, 59).map(twoDigits),
    index: date.getMinutes(),
    turn: (from, index) => withTime(from, from.getHours(), index),
  };
  if (!hour12) {
    return [{ key: 'hour', items: range(0, 23).map(twoDigits), index: hour, turn: (from, index) => withTime(from, index) }, minute];
  }
  return [
    {
      key: 'half',
      items: ['上午', '下午'],
      index: hour < 12 ? 0 : 1,
      // The hour modulo 12 drops the old half: 23 becomes 11 for the first item and 11 + 12 = 23
      // for the second.
      turn: (from, index) => withTime(from, (from.getHours() % 12) + 12 * index),
    },
    {
      key: 'hour',
      items: range(0, 11).map(value => String(value || 12)),
      index: hour % 12,
      // The half comes from the date being turned, so item 0, shown as 12, gives hour 0 in the
      // morning and 12 after noon.
      turn: (from, index) => withTime(from, from.getHours() < 12 ? index : index + 12),
    },
    minute,
  ];
}
