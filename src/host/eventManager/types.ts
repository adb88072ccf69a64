import type { ComponentType, ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface Coordinate {
  latitude: number;
  longitude: number;
}

export interface PointOfInterest extends Coordinate {
  name: string;
  address: string;
  province?: string;
  city?: string;
  district?: string;
}

export interface MapMarker extends Coordinate {
  id: number | string;
  title: string;
  /** Lies above the others. */
  isActive?: boolean;
  /** Its lower edge marks the place. */
  picture: ReactElement;
}

export interface MapEvents {
  /** `code` 1000: located. */
  'amap.location.onLocationResult': { code: number; data: Coordinate };
  /** An iPhone's user has changed whether the app may know the position. */
  'amap.authorizationStatus': unknown;
  /** `data` is no list when the search failed. */
  'amap.onPOISearchDone': { data: unknown };
}

export interface MapViewProps {
  center: Coordinate;
  /** 3 (the country) to 19 (a house). */
  zoomLevel: number;
  showsUserLocation?: boolean;
  showsCompass?: boolean;
  /** A place to show, with its name. */
  marker?: Coordinate & { title: string };
  markers?: readonly MapMarker[];
  onMarkerPress?(id: MapMarker['id']): void;
  /** Beside the markers. */
  onPress?(): void;
  /** The user has moved the map; called when it rests. */
  onMoveEnd?(center: Coordinate): void;
  style?: StyleProp<ViewStyle>;
}

export interface MapRoute {
  /** One of the names of `mapApps`. */
  app: string;
  start: Coordinate;
  end: Coordinate;
  endAddress: string;
}

/** The map kit: single fixes and the search for places. Their results come as events. */
export interface EventManager {
  startLocation(): void;
  /** Asks an iPhone's user for the position. */
  requestAuthorization(): void;
  /** Names of the map apps on the phone. */
  mapApps(): Promise<string[]>;
  /** Shows the way in one of them. */
  openRoute(route: MapRoute): void;
  searchPOI(keyword: string, pageSize: string, page: string, latitude: string, longitude: string): void;
  on<E extends keyof MapEvents>(event: E, listener: (payload: MapEvents[E]) => void): () => void;
}

export type MapView = ComponentType<MapViewProps>;
