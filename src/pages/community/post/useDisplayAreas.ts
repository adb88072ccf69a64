import { useEffect, useRef, useState } from 'react';
import { communityLocationStore } from '~/pages/O2O/area/communityLocationStore';
import { useStable } from '~/utils/useStable';
import { areasAround } from './PostDraft';

const located = () => areasAround(communityLocationStore.localInfo, communityLocationStore.districtList);

/** The districts of the city where the user is, for a post to be shown in. City and districts are taken together. */
export function useDisplayAreas() {
  const [place, setPlace] = useState(located);
  const isLocating = useRef(false);
  /** Answers why there are none. */
  const locate = async () => {
    if (isLocating.current) return undefined;
    isLocating.current = true;
    const { code, message } = await communityLocationStore.getLocalData();
    isLocating.current = false;
    setPlace(located());
    return code === 200 ? undefined : message;
  };
  const start = useStable(() => {
    if (place.areas.length === 0) void locate();
  });
  useEffect(() => start(), []);
  return { place, setPlace, locate };
}
