/*
 * Makes up the lessons of the business school from short lists of titles, authors and pictures,
 * chosen by position. `content` builds one lesson, and `schoolContents` calls it while the module
 * loads, so the dates count back from that moment.
 */
import { picture } from '../pictures/address';
import { now } from '../time';

/** The third tab is still empty. */
export const schoolTabs = [
  { type: '1', title: '新手入门' },
  { type: '2', title: '选品技巧' },
  { type: '3', title: '直播公开课' },
];

const subjects = [
  '三分钟看懂佣金怎么算',
  '第一单怎么来：从分享给家人开始',
  '优惠券这样发，朋友更愿意点开',
  '朋友圈文案的五个模板',
  '如何挑出复购率高的日用品',
  '社群开团前要准备的清单',
  '售后问题这样回答更安心',
  '本地生活好店怎么推荐',
];
const authors = ['小禾老师', '运营阿岚', '金牌店主周姐'];
const text = `<p>很多新朋友问，怎样才能让分享的商品真正帮到别人？我们整理了三个容易上手的办法。</p>
<p><br/></p><p><strong>一、只分享自己用过的。</strong>写下一句真实的感受，比十句广告语都有用。</p>
<p><strong>二、把优惠说清楚。</strong>原价、券后价和到期时间放在一起，大家一眼就能看懂。</p>
<p><img src="${picture.banner(3)}"/></p>
<p><strong>三、及时回应。</strong>有人问起尺码、口味或者发货时间，尽快回复。</p>`;

function content(id: number, tab: string, index: number) {
  const type = String((index % 3) + 1);
  // Index 8 starts the second round, marked （二）, and index 16 the third, marked （三）. There are no
  // marks beyond that, so the index must stay below 24.
  const round = Math.floor(index / subjects.length);
  const title = `${subjects[index % subjects.length]}${round > 0 ? `（${['二', '三'][round - 1]}）` : ''}`;
  return {
    id,
    tab,
    type,
    title,
    cover_image: picture.lesson((id % 8) + 1),
    video_duration: type === '3' ? 0 : '60.4',
    is_top: index === 0 ? '1' : '0',
    virtual_play_times: String(100 + ((id * 37) % 900)),
    play_times: (id * 7) % 60,
    avatar: picture.avatar((id % 6) + 1),
    author: authors[index % authors.length] ?? '',
    created_at: now() - index * 86_400 * 3,
    content: type === '3' ? text : '',
    file_path: { 1: picture.longFilm, 2: picture.sound }[type] ?? '',
    share_content: index % 4 === 3 ? '' : `【${title}】我在商学院学到的小技巧，分享给你，一起省钱又赚钱～`,
  };
}

/**
 * The second tab starts at index 4: it opens with the fifth title, and none of its lessons is on
 * top.
 */
export const schoolContents = [
  ...Array.from({ length: 23 }, (_, index) => content(index + 1, '1', index)),
  ...Array.from({ length: 4 }, (_, index) => content(index + 101, '2', index + 4)),
];
