import { action, makeAutoObservable, observableRef, runInAction } from 'mobx';
import { provinceList } from '~/config/provinceList';
import { failureTeller } from '~/feedback/failureTeller';
import { Loading } from '~/feedback/Loading';
import { userAddressService } from '~/services/addressApi';

export interface AreaOption {
  value: number | string;
  label: string;
  /** 1 province, 2 city, 3 district, 4 street. */
  level?: number | string;
}

/** One level of the choice: what is chosen and what is on offer; null until chosen and until open. */
export interface AreaSlot {
  value: number | string | null;
  label: string | null;
  level?: number | string;
  children: readonly AreaOption[] | null;
}

/** A choice as owners keep it: its names, codes and levels, each joined by "-". */
export interface StoredRegion {
  value: string;
  addressCode: string;
  level: string;
}

/** Offered before a city's districts, where a choice may take them all. */
export const wholeCity: AreaOption = { value: 'all', label: '全城' };

const closedSlot: AreaSlot = { value: null, label: null, children: null };

/** The levels of a stored choice down to the deepest chosen one. A street "0" stands for none. */
function readStored({ value, addressCode, level }: StoredRegion, depth: number) {
  if (!value || !addressCode || !level) return [];
  const codes = addressCode.split('-').slice(0, depth);
  const labels = value.split('-');
  const levels = level.split('-');
  const chosen = codes.findLastIndex(code => Number(code)) + 1;
  return codes.slice(0, chosen).map((code, index) => ({ value: code, label: labels[index] ?? null, level: levels[index] }));
}

/** A choice of a place, level by level: province, city, district and, with a depth of 4, street. */
export class RegionStore {
  selectAddress: readonly AreaSlot[];
  /** The level whose list is in front. */
  page = 0;
  /** The area whose list is on its way. */
  pending: AreaOption['value'] | null = null;
  /** The user has turned to another level since the newest choice, so its list doesn't turn the page. */
  hasTurned = false;
  /** As it was before the choices whose lists are on their way. */
  kept: readonly AreaSlot[] = [];
  /** Only the newest choice may change the slots: the answer to an earlier one belongs to another place. */
  turn = 0;

  constructor(
    readonly depth: 3 | 4,
    readonly api: Pick<typeof userAddressService, 'fetchAreaList'> = userAddressService,
    readonly offersWholeCity = false,
  ) {
    this.selectAddress = Array.from({ length: depth }, (_, index) =>
      index === 0 ? { ...closedSlot, children: provinceList } : closedSlot,
    );
    makeAutoObservable(
      this,
      { selectAddress: observableRef, api: false, depth: false, offersWholeCity: false, turn: false, kept: false, hasTurned: false },
      { autoBind: true },
    );
  }

  get isComplete() {
    return this.selectAddress.every(slot => slot.value !== null);
  }

  /** What owners get: one entry a level, without the lists. */
  get result() {
    return this.selectAddress.map(({ value, label, level }) => ({ label, value, level }));
  }

  async initAddress(stored: StoredRegion) {
    const chosen = readStored(stored, this.depth);
    if (chosen.length === 0) return;
    this.selectAddress = this.selectAddress.map((slot, index) => ({ ...slot, ...chosen[index] }));
    const turn = ++this.turn;
    Loading.show();
    try {
      for (let index = 0; index < chosen.length && turn === this.turn; index++) await this.fetchArea(index, turn);
    } finally {
      Loading.hide();
    }
    this.turnPage(chosen.length - 1, turn);
  }

  async pressItem(area: AreaOption, index: number) {
    if (this.pending === null) this.kept = this.selectAddress;
    const turn = ++this.turn;
    this.hasTurned = false;
    const chosen = { value: area.value, label: area.label, level: index === 0 ? 1 : area.level };
    this.selectAddress = this.selectAddress.map((slot, at) => (at < index ? slot : at === index ? { ...slot, ...chosen } : closedSlot));
    await this.fetchArea(index, turn);
    if (turn !== this.turn) return;
    const hasFailed = index + 1 < this.depth && !this.selectAddress[index + 1]?.children;
    // The area chosen before is still a whole one.
    if (hasFailed && this.kept[index]?.value != null) runInAction(() => (this.selectAddress = this.kept));
    else this.turnPage(index, turn);
  }

  /** For the user; the pager also reports the pages that were turned for it. */
  showPage(index: number) {
    if (index !== this.page) this.hasTurned = true;
    this.page = index;
  }

  /** Drops what is still on its way. */
  close() {
    this.turn++;
  }

  /** Opens the level below a chosen one. When its list can't be had, it stays closed. */
  async fetchArea(index: number, turn: number) {
    const parent = this.selectAddress[index];
    if (parent?.value == null || index + 1 >= this.depth) {
      this.pending = null;
      return;
    }
    this.pending = parent.value;
    let children = await this.fetchAddress(parent.value, turn);
    if (turn !== this.turn) return;
    if (children?.length === 0 && index === 2) children = [{ value: 0, label: '暂无街道', level: parent.level }];
    if (this.offersWholeCity && index === 1 && children) children = [wholeCity, ...children];
    runInAction(() => {
      this.pending = null;
      this.selectAddress = this.selectAddress.map((slot, at) => (at === index + 1 ? { ...slot, children } : slot));
    });
  }

  async fetchAddress(parent: number | string, turn: number): Promise<AreaOption[] | null> {
    const tell = failureTeller();
    try {
      const areas = await this.api.fetchAreaList({ parent_id: parent });
      return areas.map(({ id, name, level }) => ({ value: id, label: name, level }));
    } catch (error) {
      if (turn === this.turn) tell(error);
      return null;
    }
  }

  /** Goes on to the level below, a moment later so that the choice is seen. */
  turnPage(index: number, turn: number) {
    const next = this.selectAddress[index + 1]?.children ? index + 1 : index;
    setTimeout(
      action(() => {
        if (turn === this.turn && !this.hasTurned) this.page = next;
      }),
      100,
    );
  }
}
