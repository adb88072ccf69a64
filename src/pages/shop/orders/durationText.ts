export const durationUnits = {
  card: ['天', '小时', '分钟', '秒'],
  /** At the top of an order's detail. */
  head: ['天', '时', '钟', '秒'],
} as const;

/** A time in its days, hours and minutes, without those that are 0, and its seconds. */
export function durationText(seconds: number, units: keyof typeof durationUnits) {
  const parts = [Math.floor(seconds / 86400), Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60];
  return parts.map((part, index) => (part > 0 || index === 3 ? `${part}${durationUnits[units][index]}` : '')).join('');
}
