/*
 * Plays the map kit in a browser with made-up places and a sample position. Calls pass through
 * `hostControl`, which records them and lets a set answer replace the standard one. Results of
 * `startLocation` and `searchPOI` travel as events under the same `eventManager.` prefix that `on`
 * listens to, so both sides must build the name alike.
 */
import { hostControl } from '~/host/control';
import { notice } from '../notice';
import { samplePosition } from '../samplePosition';
import type { EventManager, PointOfInterest } from './types';

const places = [
  '五一广场',
  '黄兴路步行街',
  '太平老街',
  '坡子街',
  '解放西路',
  '国金中心',
  '湘江风光带',
  '橘子洲',
  '火宫殿',
  '天心阁',
  '贾谊故居',
  '杜甫江阁',
];

/** The same places around every centre, a few steps apart. */
function findPlaces(keyword: string, pageSize: string, page: string, latitude: string, longitude: string): PointOfInterest[] {
  // Pages count from 1: page 2 with 5 to a page starts at index 5. A page past the end is empty.
  const first = (Number(page) - 1) * Number(pageSize);
  return places
    .map((name, index) => ({
      name,
      province: '湖南省',
      city: '长沙市',
      district: '芙蓉区',
      address: `示例路${index + 1}号`,
      latitude: Number(latitude) + index / 2000,
      longitude: Number(longitude) + index / 3000,
    }))
    .filter(place => place.name.includes(keyword))
    .slice(first, first + Number(pageSize));
}

/** Sends a settable answer as an event, a moment after the call. */
function answer<T>(method: string, args: unknown[], event: string, standard: T) {
  // The answer is fixed during the call, but sent only after the running code has finished, so a
  // listener added right after the call still hears it.
  const payload = hostControl.call(`eventManager.${method}`, args, standard);
  Promise.resolve().then(() => hostControl.emit(`eventManager.${event}`, payload));
}

export const eventManager: EventManager = {
  startLocation: () => answer('startLocation', [], 'amap.location.onLocationResult', { code: 1000, data: samplePosition }),
  requestAuthorization: () => hostControl.call('eventManager.requestAuthorization', [], undefined),
  // Being `async`, it turns an error thrown by a set answer into a rejection.
  mapApps: async () => hostControl.call('eventManager.mapApps', [], ['高德地图', '百度地图']),
  openRoute(route) {
    hostControl.call('eventManager.openRoute', [route], undefined);
    notice(`在${route.app}中打开去“${route.endAddress}”的路线`);
  },
  searchPOI: (...search) => answer('searchPOI', search, 'amap.onPOISearchDone', { data: findPlaces(...search) }),
  on: (event, listener) => hostControl.on(`eventManager.${event}`, listener),
};

export { MapView } from './MapView.web';
