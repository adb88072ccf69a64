import { compareStructural, makeAutoObservable, observableRef, reaction, runInAction } from 'mobx';
import { failureTeller } from '~/feedback/failureTeller';
import { communityLocationStore as location } from '~/pages/O2O/area/communityLocationStore';
import { PagedStore } from '~/stores/PagedStore';
import type { AppEventPayloads } from '~/utils/appEvents';
import { type CommunityFeed, type CommunityTopic, type FeedPlace, socialPageSize, socialService } from '../socialService';

/** The tab of those whom the user follows, wherever they write. */
export const followedTab = { id: 0, title: '关注' };

/** Filled in by its first page. */
interface FeedQuery {
  /** At the start that of the first topic, once it is known. */
  tab?: number;
  /** Later pages keep to it, wherever the user has gone. */
  place?: FeedPlace;
}

/** Where posts are looked for now: in what the user has chosen, else where the user is. */
function currentPlace(): FeedPlace {
  const { selectDistrict, selectCity, localInfo } = location;
  if (selectDistrict.id) return { district_id: selectDistrict.id, name: selectDistrict.name ?? '' };
  if (selectCity.id) return { city_id: selectCity.id, name: selectCity.name ?? '' };
  return { district_id: localInfo.districtId, name: localInfo.districtName };
}

/** The feed: posts by topic around the user, and those of followed users. */
export class FeedStore {
  topics?: readonly CommunityTopic[] = undefined;
  tab?: number = undefined;
  /** Of the posts of a topic. */
  place?: FeedPlace = undefined;
  counts = { comment_count: 0, fans_count: 0, audit_count: 0 };
  /** From the start on without a position, for opening the feed looks for one. */
  isLocating = !this.isLocated;
  readonly posts = new PagedStore<CommunityFeed, number, FeedQuery>(1, (page, _held, query) => this.load(page, query));

  private query: FeedQuery = {};
  private positioning?: Promise<void> = undefined;
  /** The user was sent to the phone's settings to allow positioning. */
  private isInSettings = false;

  constructor() {
    const inner = { query: false, positioning: false, isInSettings: false } as const;
    makeAutoObservable<this, keyof typeof inner>(
      this,
      { topics: observableRef, place: observableRef, counts: observableRef, posts: false, ...inner },
      { autoBind: true },
    );
  }

  get tabs() {
    return [followedTab, ...(this.topics ?? [])];
  }

  get tabIndex() {
    return this.tab === undefined
      ? 1
      : Math.max(
          0,
          this.tabs.findIndex(({ id }) => id === this.tab),
        );
  }

  get isLocated() {
    return location.localInfo.latitude !== 0;
  }

  get placeName() {
    return (this.place ?? currentPlace()).name;
  }

  /** Nobody knows where to look for posts of a topic. */
  get lacksPosition() {
    return !this.isLocated && !this.isLocating && this.tab !== followedTab.id;
  }

  /** Returns what ends it. */
  open() {
    void this.findPosition();
    void this.ask();
    // A position may come when nobody waits for it any more.
    return reaction(
      () => this.isLocated,
      isLocated => {
        if (isLocated && !this.positioning && this.tab !== followedTab.id) void this.ask(this.tab);
      },
    );
  }

  select(index: number) {
    void this.ask(this.tabs[index]?.id ?? followedTab.id);
  }

  /** From the top, and from where the user is now. */
  refresh() {
    if (this.tab !== followedTab.id) void this.findPosition();
    void this.ask(this.tab);
  }

  /** Looks for a position once more; a topic's posts follow when there is one. */
  async locate() {
    if (this.isLocating) return;
    await this.findPosition();
    if (this.isLocated && this.tab !== followedTab.id) void this.ask(this.tab);
  }

  /** The user is off to allow positioning, and comes back to see the posts. */
  expectPosition() {
    this.isInSettings = true;
  }

  /** Something has changed elsewhere. The reader's place stays, unless there are other posts to show. */
  update(change: AppEventPayloads['UpdateVqCommityPage']) {
    const isBack = this.isInSettings;
    this.isInSettings = false;
    if (change) void this.ask(this.tabs.find(({ id }) => id === Number(change.topic_id))?.id ?? followedTab.id);
    else if (isBack && !this.isLocated) void this.locate();
    else if (this.place && !compareStructural(this.place, currentPlace())) void this.ask(this.tab);
    else void this.posts.renew();
  }

  private findPosition() {
    if (this.isLocated) return undefined;
    this.isLocating = true;
    this.positioning ??= location.getLocalData().then(() =>
      runInAction(() => {
        this.isLocating = false;
        this.positioning = undefined;
      }),
    );
    return this.positioning;
  }

  private ask(tab?: number) {
    this.tab = tab;
    this.place = undefined;
    this.query = { tab };
    return this.posts.reset(this.query);
  }

  private async load(page: number, query: FeedQuery) {
    void this.readCounts();
    const answer = await this.readPage(page, query);
    return { rows: answer.list, next: page < answer.page.page_count ? page + 1 : undefined };
  }

  private async readPage(page: number, query: FeedQuery) {
    const paging = { page, page_size: socialPageSize };
    if (query.tab === undefined) {
      if (!this.topics) await this.readTopics();
      query.tab = this.topics?.[0]?.id ?? followedTab.id;
      if (query === this.query) runInAction(() => (this.tab = query.tab));
    } else this.readTopics().catch(failureTeller());
    if (query.tab === followedTab.id) return socialService.feedFollow(paging);

    await this.positioning;
    if (!this.isLocated) return { list: [], page: { page_count: 0 } };
    const place = query.place ?? currentPlace();
    query.place = place;
    if (query === this.query) runInAction(() => (this.place = place));
    return socialService.feedTopic({ topic_id: query.tab, ...paging, ...place });
  }

  private async readTopics() {
    const topics = await socialService.feedTopics();
    runInAction(() => (this.topics = topics));
    // The operator may have taken the topic away.
    if (this.tab && !topics.some(({ id }) => id === this.tab)) void this.ask(followedTab.id);
  }

  /** The posts don't wait for the counts, nor do these tell of a failure. */
  private async readCounts() {
    const counts = await socialService.getNoticeNum().catch(() => undefined);
    if (counts) runInAction(() => (this.counts = counts));
  }
}
