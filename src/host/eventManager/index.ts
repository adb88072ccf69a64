/*
 * Connects the app to the phone's native map modules and opens routes in other map apps. Calls
 * common to both systems go through `kit`, while routes are built separately because the two
 * modules take different arguments. Positions and search results don't come back from the calls
 * but through `on`, so a listener has to be there before the result arrives.
 */
import { hostApp } from '~/host/app';
import { nativeModule, onNativeEvent } from '../nativeModule';
import type { EventManager } from './types';

interface MapKit extends Pick<EventManager, 'searchPOI'> {
  startAmapLocation(): void;
  getInstalledMapApps(done: (names?: string[]) => void): void;
}

interface AndroidMapKit extends MapKit {
  openMapApp(route: {
    appName: string;
    startLat: number;
    startLon: number;
    startAddress: string;
    endLat: number;
    endLon: number;
    endAddress: string;
  }): void;
}

interface IphoneMapKit extends MapKit {
  requestAuthorization(): void;
  /**
   * Takes the start as texts but the end as numbers, and its arguments by position, so their order
   * matters.
   */
  openMapApp(type: string, address: string, startLat: string, startLon: string, endLat: number, endLon: number): void;
}

const android = nativeModule<AndroidMapKit>('AmapMethod');
const iphone = nativeModule<IphoneMapKit>('MapDelegateIOS');
/**
 * Chosen anew at each call, not once at loading.
 */
const kit = (): MapKit => (hostApp.os === 'ios' ? iphone : android);

/**
 * Keys are the names users see, values the ones the native side takes. A name outside the table is
 * sent as an empty text.
 */
const androidApps: Record<string, string> = { 高德地图: 'gaode', 百度地图: 'baidu', 腾讯地图: 'tencent' };
const iphoneApps: Record<string, string> = { ...androidApps, 谷歌地图: 'google', 苹果地图: 'iPhone' };

export const eventManager: EventManager = {
  startLocation: () => kit().startAmapLocation(),
  requestAuthorization: () => iphone.requestAuthorization(),
  searchPOI: (...search) => kit().searchPOI(...search),
  // The module may call back without a list; callers then get an empty one.
  mapApps: () => new Promise(resolve => kit().getInstalledMapApps(names => resolve(names ?? []))),

  openRoute({ app, start, end, endAddress }) {
    if (hostApp.os === 'ios') {
      const position = [String(start.latitude), String(start.longitude)] as const;
      iphone.openMapApp(iphoneApps[app] ?? '', endAddress, ...position, end.latitude, end.longitude);
      return;
    }
    android.openMapApp({
      appName: androidApps[app] ?? '',
      startLat: start.latitude,
      startLon: start.longitude,
      startAddress: '我的位置',
      endLat: end.latitude,
      endLon: end.longitude,
      endAddress,
    });
  },

  on: (event, listener) => onNativeEvent('EventManager', event, listener),
};

export { MapView } from './MapView';
