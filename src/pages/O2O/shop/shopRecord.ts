/** What the texts in a shop's record stand for. */
import type { MediaEntry } from '~/component/pictures/MediaViewer';
import type { OtoGoodsDetail } from '~/services/otoGoodsTypes';
import type { OtoShopInfo } from '~/services/otoShopApi';
import type { Amount } from '~/services/userCenterTypes';
import { isRecord } from '~/utils/checks';
import { fromJson, listOf } from '~/utils/replies';

const isAddress = (value: unknown): value is string => typeof value === 'string' && value.includes('http');

/** Videos first. `video`: addresses joined by ",". */
export const mediaOf = (video: string, pictures: readonly unknown[]): MediaEntry[] => [
  ...String(video)
    .split(',')
    .filter(isAddress)
    .map(url => ({ type: 'video' as const, url })),
  ...pictures.filter(isAddress).map(url => ({ type: 'img' as const, url })),
];

const absolute = (address: string) => (address.startsWith('//') ? `https:${address}` : address);

/** Those of a goods. Their addresses may come without "https:". */
export const goodsMedia = ({ video, image_list }: Pick<OtoGoodsDetail, 'video' | 'image_list'>) =>
  mediaOf(
    String(video).split(',').map(absolute).join(),
    image_list.map(picture => absolute(String(picture ?? ''))),
  );

/** A shop has a list of phones to choose from, or one number, or none. */
export function contactOf(contact: Amount | null = '') {
  const text = String(contact ?? '').trim();
  const list = fromJson(text);
  if (!Array.isArray(list)) return { phones: [], number: text };
  const phones = list.flatMap(entry => (isRecord(entry) && entry.phone ? [String(entry.phone)] : []));
  return { phones, number: '' };
}

/** The days, 1 Monday to 7 Sunday, as a list or a text; and the hours as text. */
export function openTimesOf(openTimeRange: string): { week?: string | number[]; hours: string } {
  const range = fromJson(openTimeRange);
  if (!isRecord(range)) return { hours: '' };
  const { single, double } = isRecord(range.hour_range) ? range.hour_range : {};
  const hours = listOf(single).length > 0 ? listOf(single) : listOf(double);
  const week = Array.isArray(range.week) || typeof range.week === 'string' ? range.week : undefined;
  return { week, hours: hours.join(',') };
}

export function shopDistance(distance: Amount) {
  const metres = Number(distance) || 0;
  return metres > 1000 ? `${(metres / 1000).toFixed(1)}km` : `${metres.toFixed(1)}m`;
}

export const shopMedia = ({ video, image }: OtoShopInfo) => mediaOf(video, listOf(fromJson(image)));
