import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { appStore } from '~/core/appStore';
import { eventManager, MapView } from '~/host/eventManager';
import type { Coordinate, PointOfInterest } from '~/host/eventManager/types';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Image } from './image/Image';

/** What a result answers: a new list around the centre or for a keyword, or a further page. */
export type PoiKind = 'normal' | 'search' | 'loadMore';

export interface GaodeMapHandle {
  loadMore(page: number, keyword: string): void;
  searchBykeyword(keyword: string): void;
}

export interface GaodeMapProps {
  /** In layout units. */
  height?: number;
  /** `list` is no list when the search failed. */
  onPOISearchDone?: (list: PointOfInterest[], kind: PoiKind) => void;
  /** The user has moved the map: the owner starts again at the first page. */
  dealPages: () => void;
  /** The phone was not found, and nothing is searched until the user moves the map or types. */
  onNoPosition?: () => void;
  ref?: Ref<GaodeMapHandle>;
}

/** Where the app last knew the user. */
function lastPosition(): Coordinate | undefined {
  const { latitude, longitude } = appStore.userLocalInfo;
  return latitude && longitude ? { latitude: Number(latitude), longitude: Number(longitude) } : undefined;
}

/** A map with a fixed pin at its centre, which searches the places around it. */
export function GaodeMap({ height = 220, onPOISearchDone, dealPages, onNoPosition, ref }: GaodeMapProps) {
  const [center, setCenter] = useState<Coordinate>(() => lastPosition() ?? { latitude: 0, longitude: 0 });
  const kind = useRef<PoiKind>('normal');
  /** The user has moved the map or searched: a late position must not take that away. */
  const isUsed = useRef({ map: false, search: false });
  const latest = useRef({ onPOISearchDone, onNoPosition });
  useEffect(() => {
    latest.current = { onPOISearchDone, onNoPosition };
  });

  useEffect(() => {
    const ends = [
      eventManager.on('amap.location.onLocationResult', ({ code, data }) => {
        const position = code === 1000 ? data : lastPosition();
        if (!position) latest.current.onNoPosition?.();
        else if (!isUsed.current.map) {
          if (!isUsed.current.search) search('', 1, position);
          setCenter(position);
        }
      }),
      eventManager.on('amap.onPOISearchDone', ({ data }) => latest.current.onPOISearchDone?.(data as PointOfInterest[], kind.current)),
    ];
    eventManager.startLocation();
    return () => {
      for (const end of ends) end();
    };
  }, []);

  useImperativeHandle(ref, () => ({
    loadMore(page, keyword) {
      kind.current = 'loadMore';
      search(keyword, page, center);
    },
    searchBykeyword(keyword) {
      kind.current = 'search';
      isUsed.current.search = true;
      search(keyword, 1, center);
    },
  }));

  const moved = (next: Coordinate) => {
    kind.current = 'normal';
    isUsed.current.map = true;
    search('', 1, next);
    setCenter(next);
    dealPages();
  };

  return (
    <View style={[styles.box, { height }]}>
      <MapView center={center} zoomLevel={13} onMoveEnd={moved} style={{ height }} />
      <View pointerEvents="none" style={styles.pin}>
        <Image source={Images.ziying_part_2} style={styles.picture} />
      </View>
    </View>
  );
}

const search = (keyword: string, page: number, { latitude, longitude }: Coordinate) =>
  eventManager.searchPOI(keyword, '10', String(page), String(latitude), String(longitude));

const styles = StyleSheet.create(
  px2dp(
    {
      box: { width: '100%' },
      pin: { position: 'absolute', left: 175.5, top: 94, width: 24, height: 32 },
      picture: { width: '100%', height: '100%' },
    },
    { uiWidthPx: 375 },
  ),
);
