/*
 * Checks the plain functions that turn a draft and its districts into a fault or a request,
 * without rendering the form. `place` is itself built by `areasAround`, and the table changes a
 * few fields of `complete` per row.
 */
import type { CommunityFeed } from '../socialService';
import { areasAround, draftOf, faultOf, type PostAreas, type PostDraft, requestOf } from './PostDraft';

const topics = [
  { id: 1, title: '邻里互助' },
  { id: 2, title: '美食探店' },
];
const districts = [
  { id: 430102, name: '芙蓉区' },
  { id: 430103, name: '天心区' },
];
/**
 * `districtId` is a string while the district ids are numbers. `areasAround` compares them as
 * strings, so 430103 is selected.
 */
const located = {
  cityId: 430100,
  cityName: '长沙市',
  districtId: '430103',
  districtName: '天心区',
  latitude: 28,
  longitude: 112,
};
const place = areasAround(located, districts);
const complete: PostDraft = {
  content: ' ',
  image: ['a.jpg'],
  video: [],
  topic: topics[0],
  mobile: '',
  isAgreed: true,
};
const nowhere: PostAreas = { cityId: '', areas: [] };

// The middle rows carry later faults too, which proves the order: the second lacks text, topic and
// district, yet only the text is told.
test.each([
  [undefined, {}, place],
  ['请输入动态内容', { content: '', topic: undefined }, nowhere],
  ['请选择服务标签', { topic: undefined, isAgreed: false }, nowhere],
  ['请选择显示区域', { isAgreed: false }, nowhere],
  ['请阅读并同意发布须知', { isAgreed: false }, place],
])('the first fault is told: %s', (fault, fields, areas) => {
  expect(faultOf({ ...complete, ...fields }, areas)).toBe(fault);
});

test('a corrected post is shown where its author is now, and without a topic that is gone', () => {
  const post = { topic_id: 3, content: '旧书交换', image: [], video: 'a.mp4', mobile: '138' } as unknown as CommunityFeed;
  const draft = draftOf(topics, post);
  expect(faultOf(draft, place)).toBe('请选择服务标签');
  expect(requestOf({ ...draft, topic: topics[1] }, place)).toEqual({
    content: '旧书交换',
    topic_id: 2,
    image: [],
    video: 'a.mp4',
    mobile: '138',
    city_id: 430100,
    district_id: [430103],
  });
  // Asked apart because `toEqual` would let a `video` key with the value undefined pass.
  expect(requestOf(complete, place)).not.toHaveProperty('video');
});
