import type { Amount } from '~/services/userCenterTypes';

const numberOf = (value?: Amount | null) => Number.parseFloat(String(value));

export const genderText = (gender?: Amount) => ['', '男', '女', '未知'][Number(gender)] ?? '';

/** Of a worker's months in the trade. */
export function experienceText(experience?: Amount) {
  const months = numberOf(experience);
  if (Number.isNaN(months)) return '';
  return months < 12 ? `${months}个月` : `${Math.floor(months / 12)}年`;
}

/** How far away a worker is, from metres. */
export function workerDistance(distance?: Amount) {
  const metres = numberOf(distance) || 0;
  return metres > 1000 ? `${(metres / 1000).toFixed(2)}km` : `${metres}m`;
}
