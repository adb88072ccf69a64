import type { Amount } from '~/services/userCenterTypes';

const numberOf = (value?: Amount | null) => Number.parseFloat(String(value));

export const genderText = (gender?: Amount) => ['', '男', '女', '未知'][Number(gender)] ?? '';

/** Of a worker's months in the trade. Searches for workers name the months shortly. */
export function experienceText(experience?: Amount, monthName: '个月' | '月' = '个月') {
  const months = numberOf(experience);
  if (Number.isNaN(months)) return '';
  return months < 12 ? `${months}${monthName}` : `${Math.floor(months / 12)}年`;
}

/** How far away a worker is, from metres. */
export function workerDistance(distance?: Amount, decimals: 1 | 2 = 2) {
  const metres = numberOf(distance) || 0;
  return metres > 1000 ? `${(metres / 1000).toFixed(decimals)}km` : `${metres}m`;
}
