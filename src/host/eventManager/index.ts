import { hostApp } from '~/host/app';
import { nativeModule, onNativeEvent } from '../nativeModule';
import type { EventManager } from './types';

interface MapKit extends Pick<EventManager, 'searchPOI'> {
  startAmapLocation(): void;
}

const android = nativeModule<MapKit>('AmapMethod');
const iphone = nativeModule<MapKit>('MapDelegateIOS');
const kit = () => (hostApp.os === 'ios' ? iphone : android);

export const eventManager: EventManager = {
  startLocation: () => kit().startAmapLocation(),
  searchPOI: (...search) => kit().searchPOI(...search),
  on: (event, listener) => onNativeEvent('EventManager', event, listener),
};

export { MapView } from './MapView';
