import { appStore } from '~/core/appStore';
import type { Worker } from '~/services/nearbyWorkerService';

/** What distances refer to; nothing while the user isn't located. */
export function ownPosition() {
  const { latitude, longitude } = appStore.userLocalInfo;
  return latitude === null || longitude === null ? undefined : { lat: latitude, lon: longitude };
}

/** Asked for without a position, a worker's distance means nothing. */
export const withDistance = (worker: Worker, position: object | undefined): Worker =>
  position ? worker : { ...worker, distance: undefined as unknown as Worker['distance'] };
