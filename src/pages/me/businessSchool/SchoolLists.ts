import { computed, makeAutoObservable, observableRef, runInAction } from 'mobx';
import { failureTeller } from '~/feedback/failureTeller';
import { businessCollegeService, type SchoolContent, type SchoolTab } from '~/services/businessCollegeService';
import type { Amount } from '~/services/userCenterTypes';
import { PagedStore } from '~/stores/PagedStore';
import { newest } from '~/utils/newest';

const pageSize = 5;

interface Query {
  type: Amount;
  page: number;
  page_size: number;
  title: string;
}

type Ask = (query: Query) => Promise<{ list: SchoolContent[]; total_count: number }>;

const listOfTab = (type: Amount, ask: Ask) =>
  new PagedStore<SchoolContent, number, string>(1, async (page, held, title) => {
    const { list, total_count } = await ask({ type, page, page_size: pageSize, title });
    return { rows: list, next: held + list.length < total_count ? page + 1 : undefined };
  });

/** The school's tabs with a list each, of all contents or of those that a word finds. */
export class SchoolLists {
  tabs: readonly SchoolTab[] = [];
  state: 'loading' | 'ready' | 'failed' = 'loading';
  private lists: readonly PagedStore<SchoolContent, number, string>[] = [];
  private readonly turn = newest();

  constructor(
    private readonly ask: Ask,
    /** Of the tab in front. */
    public index = 0,
    /** What is searched for, "" being everything; until there is one no list is asked. */
    public word?: string,
  ) {
    makeAutoObservable<this, 'lists' | 'ask' | 'turn'>(
      this,
      { tabs: observableRef, lists: observableRef, list: computed, ask: false, turn: false },
      { autoBind: true },
    );
  }

  get list() {
    return this.lists[this.index];
  }

  /** Asks for the tabs, and for the list in front once there is a word. What is shown stays until the answer is here. */
  async load(index = this.index) {
    const isNewest = this.turn();
    const tell = failureTeller();
    this.state = 'loading';
    try {
      const tabs = await businessCollegeService.tabList();
      if (!isNewest()) return;
      runInAction(() => {
        this.index = Math.max(0, Math.min(index, tabs.length - 1));
        this.lists = tabs.map(({ type }, place) => {
          const held = place === this.index && this.tabs[place]?.type === type ? this.lists[place] : undefined;
          return held ?? listOfTab(type, this.ask);
        });
        this.tabs = tabs;
        this.state = 'ready';
      });
      await this.show(true);
    } catch (error) {
      if (!isNewest()) return;
      runInAction(() => {
        this.state = 'failed';
      });
      tell(error);
    }
  }

  choose(index: number) {
    this.index = index;
    return this.show();
  }

  search(word: string) {
    this.word = word;
    if (this.list) return this.show(true);
    // Tabs that are on their way bring the list along.
    return this.state === 'loading' ? undefined : this.load();
  }

  /** A list that holds nothing, or what another word has found, is asked again. */
  private async show(isAsked = false) {
    const { list, word } = this;
    if (!list || word === undefined) return;
    if (list.query !== word) list.clear();
    if (isAsked || list.rows.length === 0) await list.reset(word);
  }
}
