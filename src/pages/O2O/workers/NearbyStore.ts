/*
 * Keeps the state of a worker map: its centre, the kinds of work, the workers found and the chosen
 * one. Moving and choosing a tag both change their field first and then call `load`, which reads
 * the fields afresh. Loads may overlap, and `turn` lets only the newest write its answer.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type { Coordinate } from '~/host/eventManager/types';
import { nearbyWorkerService, type Worker, type WorkerTag } from '~/services/nearbyWorkerService';
import type { Amount } from '~/services/userCenterTypes';
import { newest } from '~/utils/newest';

export type PlacedWorker = Worker & Coordinate;

/** Nothing for a place that a server or a map left unset. */
export function coordinateOf(latitude: Amount | undefined, longitude: Amount | undefined): Coordinate | undefined {
  // A missing value becomes NaN and an unset one 0, and both are falsy. One bad half is enough:
  // latitude 31.2 with longitude 0 gives undefined.
  const place = { latitude: Number(latitude), longitude: Number(longitude) };
  return place.latitude && place.longitude ? place : undefined;
}

/**
 * An array of one or none, so that `flatMap` drops workers who can't be put on the map.
 */
const placed = (worker: Worker): PlacedWorker[] => {
  const place = coordinateOf(worker.location.lat, worker.location.lon);
  return place ? [{ ...worker, ...place }] : [];
};

/** The workers around a place, by one kind of work at a time. */
export class NearbyStore {
  center: Coordinate | undefined = undefined;
  tags: readonly WorkerTag[] = [];
  tagIndex = 0;
  workers: readonly PlacedWorker[] = [];
  state: 'idle' | 'loading' | 'ready' | 'failed' = 'idle';
  /** Whose card is up. */
  chosen: PlacedWorker | undefined = undefined;
  private readonly turn = newest();

  constructor(private readonly api = nearbyWorkerService) {
    makeAutoObservable<this, 'api' | 'turn'>(
      this,
      { center: observableRef, tags: observableRef, workers: observableRef, chosen: observableRef, api: false, turn: false },
      { autoBind: true },
    );
  }

  moveTo({ latitude, longitude }: { latitude?: Amount; longitude?: Amount }) {
    const center = coordinateOf(latitude, longitude);
    // An unusable place keeps the old centre and its workers, and starts no load.
    if (!center) return;
    this.center = center;
    void this.load();
  }

  chooseTag(index: number) {
    // Whoever does other work must not stay on the map if the answer fails.
    if (index !== this.tagIndex) this.workers = [];
    this.tagIndex = index;
    void this.load();
  }

  choose(id: Worker['id']) {
    this.chosen = this.workers.find(worker => worker.id === id);
  }

  hideCard() {
    this.chosen = undefined;
  }

  /** A failure leaves the workers that are on the map. */
  async load() {
    const { center } = this;
    if (!center) return;
    const isNewest = this.turn();
    this.state = 'loading';
    try {
      // The tags are fetched until a non-empty list has come. If that fails, the list stays empty
      // and the next load tries again.
      if (this.tags.length === 0) {
        const { tag_list } = await this.api.fetchWorkTags();
        if (!isNewest()) return;
        runInAction(() => (this.tags = tag_list));
      }
      this.hideCard();
      // Undefined when the index has no tag; the search then goes out without `tag_id`.
      const tag_id = this.tags[this.tagIndex]?.id;
      const { list } = await this.api.searchWorkers({
        lat: center.latitude,
        lon: center.longitude,
        ...(tag_id !== undefined && { tag_id }),
      });
      if (!isNewest()) return;
      // Code after an await is outside the action, so the writes are wrapped; workers and state
      // then reach observers together.
      runInAction(() => {
        this.workers = list.flatMap(placed);
        this.state = 'ready';
      });
    } catch {
      if (isNewest()) runInAction(() => (this.state = 'failed'));
    }
  }
}
