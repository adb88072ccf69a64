/*
 * Tests how place, tab and position decide which posts the feed's store asks for and keeps. Each
 * test opens a store over mocked services, changes an answer or the shared location, acts, lets
 * the promises settle and compares. Post ids tell their origin: topic id times 100 plus the page,
 * so 502 is page 2 of topic 5, while the followed users' post has id 1. The location store is
 * shared by the tests and therefore set anew before each.
 */
import { runInAction } from 'mobx';
import { Toast } from '~/feedback/Toast';
import { communityLocationStore } from '~/pages/O2O/area/communityLocationStore';
import * as areaApi from '~/services/areaApi';
import * as position from '~/stores/position';
import { type CommunityFeed, socialService } from '../socialService';
import { FeedStore } from './FeedStore';

const furong = { districtId: 430102, districtName: '芙蓉区', latitude: 28.2, longitude: 112.9, cityName: '长沙市', cityId: 430100 };
const topics = [
  { id: 5, title: '邻里互助' },
  { id: 6, title: '美食探店' },
];
/**
 * A timer fires only after the pending promise callbacks have run, so awaiting it lets a chain of
 * mocked answers finish.
 */
const settled = () => new Promise(resolve => setTimeout(resolve));
/**
 * Three pages by default, so after page 1 `loadMore` still has something to fetch.
 */
const pageOf = (id: number, page_count = 3) => ({ list: [{ id } as CommunityFeed], page: { page_count, total_count: 30 } });

const topicPosts = jest.spyOn(socialService, 'feedTopic');
const followedPosts = jest.spyOn(socialService, 'feedFollow');
const readTopics = jest.spyOn(socialService, 'feedTopics');
const locate = jest.spyOn(position, 'startRequestLocation');

beforeEach(() => {
  jest.spyOn(Toast, 'errorHandle').mockReturnValue();
  // The counts fail in each test, so the posts have to load without them.
  jest.spyOn(socialService, 'getNoticeNum').mockRejectedValue({ message: '忙' });
  readTopics.mockReset().mockResolvedValue(topics);
  topicPosts.mockReset().mockImplementation(async ({ topic_id, page }) => pageOf(Number(topic_id) * 100 + page));
  followedPosts.mockReset().mockResolvedValue(pageOf(1));
  // Answers at once but without a position, like a failed attempt to locate.
  locate.mockReset().mockImplementation(done => done?.());
  jest.spyOn(areaApi, 'fetchDistrict').mockResolvedValue([]);
  runInAction(() => Object.assign(communityLocationStore, { localInfo: furong, selectDistrict: { id: '', name: '' } }));
});

async function openFeed() {
  const feed = new FeedStore();
  feed.open();
  await settled();
  return feed;
}
/**
 * State first, then the ids, so one comparison covers both, as in `['ready', 501, 502]`.
 */
const shown = ({ posts }: FeedStore) => [posts.state, ...posts.rows.map(({ id }) => id)];

test('later pages keep to the place of the first, and another place begins at the top', async () => {
  const feed = await openFeed();
  // Tab 0 is the followed users, so 1 is the first topic, the one with id 5.
  expect([feed.tabIndex, feed.placeName]).toEqual([1, '芙蓉区']);
  // The place moves while page 1 is held. Page 2 must still ask for the old district, or one list
  // would mix two places.
  runInAction(() => (communityLocationStore.localInfo = { ...furong, districtId: 430104, districtName: '岳麓区' }));
  await feed.posts.loadMore();
  expect(topicPosts).toHaveBeenLastCalledWith({ topic_id: 5, page: 2, page_size: 10, district_id: 430102, name: '芙蓉区' });
  expect([feed.placeName, ...shown(feed)]).toEqual(['芙蓉区', 'ready', 501, 502]);
  feed.update(undefined);
  await settled();
  expect(topicPosts).toHaveBeenLastCalledWith({ topic_id: 5, page: 1, page_size: 10, district_id: 430104, name: '岳麓区' });
  expect([feed.placeName, ...shown(feed)]).toEqual(['岳麓区', 'ready', 501]);
});

test('a topic is known by its id: one that is gone gives way to the followed users', async () => {
  const feed = await openFeed();
  // The new topic comes first, so topic 6 moves from tab 2 to tab 3. The event brings the id as
  // the string '6', which must still match the number.
  readTopics.mockResolvedValue([{ id: 9, title: '新话题' }, ...topics]);
  feed.update({ topic_id: '6' });
  await settled();
  expect([feed.tabIndex, ...shown(feed)]).toEqual([3, 'ready', 601]);
  readTopics.mockResolvedValue([{ id: 9, title: '新话题' }]);
  feed.update(undefined);
  await settled();
  expect([feed.tabIndex, ...shown(feed)]).toEqual([0, 'ready', 1]);
});

test('posts of one tab never stand under another one that failed', async () => {
  const feed = await openFeed();
  topicPosts.mockRejectedValue({ message: '忙' });
  feed.select(2);
  await settled();
  // No id follows the state: 501 from tab 1 is gone.
  expect([feed.tabIndex, ...shown(feed)]).toEqual([2, 'failed']);
});

test('a pull that fails leaves the posts that are held', async () => {
  const feed = await openFeed();
  topicPosts.mockRejectedValue({ message: '忙' });
  feed.refresh();
  await settled();
  // Here the tab is the same, so 501 stays although the state is 'failed'.
  expect([feed.tabIndex, ...shown(feed)]).toEqual([1, 'failed', 501]);
});

test('without a position only the followed users have posts, until the user comes back from the settings', async () => {
  // Latitude 0 is what makes the position count as missing; the last test sets it alone, with the
  // district's name left in place.
  runInAction(() => (communityLocationStore.localInfo = { ...furong, latitude: 0, districtName: '定位失败' }));
  const feed = await openFeed();
  expect([feed.lacksPosition, feed.placeName, topicPosts.mock.calls.length]).toEqual([true, '定位失败', 0]);
  feed.select(0);
  await settled();
  expect([feed.lacksPosition, ...shown(feed)]).toEqual([false, 'ready', 1]);
  feed.select(1);
  feed.update(undefined);
  await settled();
  // One request in all up to here, although the feed was opened, switched between tabs and
  // updated.
  expect(locate).toHaveBeenCalledTimes(1);
  feed.expectPosition();
  locate.mockImplementation(done => done?.(furong));
  feed.update(undefined);
  await settled();
  expect([feed.lacksPosition, ...shown(feed)]).toEqual([false, 'ready', 501]);
});

test('a position that comes late brings the posts', async () => {
  runInAction(() => (communityLocationStore.localInfo = { ...furong, latitude: 0 }));
  const feed = await openFeed();
  expect(feed.lacksPosition).toBe(true);
  // Nothing is called on the feed after this change, so the posts can only come from its watching
  // the location.
  runInAction(() => (communityLocationStore.localInfo = furong));
  await settled();
  expect(shown(feed)).toEqual(['ready', 501]);
});
