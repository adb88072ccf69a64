import type { MapPoint } from '~/services/areaApi';
import { coordinateOf } from './NearbyStore';

export const fullName = ({ province = '', city = '', district = '', name }: MapPoint) => `${province}${city}${district}${name}`;

/** Answers of the server's search carry one text, longitude first; those of a map two fields. */
export function positionOf({ location, latitude, longitude }: MapPoint) {
  if (!location) return coordinateOf(latitude, longitude);
  const [lon, lat] = location.split(',');
  return coordinateOf(lat, lon);
}

/** A text before, at and after the first occurrence of a word. */
export function cutAt(text: string, word: string): [before: string, match: string, after: string] {
  const start = text.indexOf(word);
  if (start < 0) return [text, '', ''];
  const end = start + word.length;
  return [text.slice(0, start), text.slice(start, end), text.slice(end)];
}
