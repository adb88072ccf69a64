import { useEffect, useRef, useState } from 'react';
import { hostApp } from '~/host/app';
import { eventManager } from '~/host/eventManager';
import type { PointOfInterest } from '~/host/eventManager/types';
import { listOf } from '~/utils/replies';
import type { NearbyStore } from './NearbyStore';

/** Only an iPhone's map finds the places around its centre, and the phone itself. */
export function useMapPlaces(store: NearbyStore) {
  const [places, setPlaces] = useState<readonly PointOfInterest[]>([]);
  /** The map of another screen gets its answers by the same event. */
  const isAsked = useRef(false);
  const { center } = store;

  useEffect(() => {
    if (hostApp.os !== 'ios') return;
    const ends = [
      eventManager.on('amap.location.onLocationResult', ({ code, data }) => {
        if (code === 1000 && !store.center) store.moveTo(data);
      }),
      eventManager.on('amap.onPOISearchDone', ({ data }) => {
        const found = listOf<PointOfInterest>(data);
        if (isAsked.current && found.length > 0) setPlaces(found);
        isAsked.current = false;
      }),
    ];
    eventManager.startLocation();
    return () => {
      for (const end of ends) end();
    };
  }, [store]);

  useEffect(() => {
    if (hostApp.os !== 'ios' || !center) return;
    isAsked.current = true;
    eventManager.searchPOI('', '10', '1', String(center.latitude), String(center.longitude));
  }, [center]);
  return places;
}
