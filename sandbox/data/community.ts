import { picture } from '../pictures/address';

export interface Post {
  id: number;
  user_id: number;
  created: number;
  content: string;
  image: string[] | null;
  video: string;
  mobile: string;
  topic_id: number;
  city_id: number;
  district_id: number[];
  /** 0 in review, 1 approved, 2 rejected. */
  audit_status: number;
  audit_reason: string;
  /** When the review was decided. */
  decided: number;
  /** The author has read that it was rejected. */
  isSeen: boolean;
  /** Likes beside those of `likedBy`. */
  likes: number;
  likedBy: number[];
}

export interface Comment {
  id: number;
  post_id: number;
  user_id: number;
  created: number;
  content: string;
  /** The comment that a reply stands below; 0 for a comment on the post. */
  below: number;
  /** What a reply answers: that comment, or another reply below it. */
  answers: number;
  /** Whoever it answers has read of it. */
  isSeen: boolean;
}

interface Follow {
  id: number;
  from: number;
  to: number;
  isSeen: boolean;
}

export const topics = [
  { id: 1, title: '邻里互助' },
  { id: 2, title: '美食探店' },
  { id: 3, title: '闲置转让' },
  { id: 4, title: '周末去哪儿' },
];

const nicknames = ['阿岚的小厨房', '南门口老张', '橘子洲头跑步的人', '一只爱晒太阳也爱在小区里到处交朋友的橘猫', '木木', '湘江边的咖啡馆'];
const lastNames = ['小陈', '小林', '小何', '小谢', '小罗', '小唐', '小邓'];

/** Others in the community, who are no users of the app here. The last but one lets only those comment whom it follows, the last one nobody. */
export const members = Array.from({ length: 27 }, (_, index) => ({
  id: 101 + index,
  nickname: nicknames[index] ?? `${lastNames[index % lastNames.length]}${index}`,
  avatar: picture.avatar(index + 3),
  comment_policy: { 25: 1, 26: 2 }[index] ?? 0,
}));

const texts = [
  '小区东门的桂花开了，下班回来整条路都是香的。晚饭后有一起散步的邻居吗？',
  '捡到一串钥匙，上面挂着小熊，放在物业前台了，请失主去领。',
  '客厅的灯突然不亮了，有没有靠谱的电工师傅推荐？最好今天就能上门。',
  '周六上午在文化广场组织旧书交换，带上看完的书来换一本新的吧！',
  '新开的米粉店味道不错，汤是现熬的，早上七点开门，去晚了要排队。',
  '有没有顺路去高铁南站的？明早八点出发，可以带两位。',
  '阳台的小番茄终于红了，给隔壁奶奶送了一小碗。',
];
const places = ['岳麓山', '橘子洲', '湖南省博物馆', '后湖艺术区', '松雅湖'];
const reasons = ['内容包含联系方式以外的广告信息，请修改后重新发布。', '图片不清晰，请更换后再提交。', '发布的内容与所选标签不符。'];
const long = `${texts.join('')}`.repeat(6).slice(0, 1000);

/** What each text speaks of. */
const subjects = ['plant', 'bear', 'lamp', 'book', 'noodles', 'backpack', 'plant'] as const;
const photos = (count: number, text = 0) =>
  Array.from({ length: count }, (_, index) => picture.goods(subjects[text % subjects.length] ?? 'plant', text + index + 1));

/** What stands out among the first topic's posts, newest first. */
const special: Partial<Post>[] = [
  { image: photos(1), user_id: 101 },
  { image: photos(7, 1), user_id: 102, mobile: '13900000102' },
  { image: photos(9, 2), user_id: 101 },
  { video: picture.longFilm, image: null, user_id: 103 },
  { content: long, image: [], user_id: 104 },
  { video: picture.film, image: photos(2, 5), user_id: 105 },
  { user_id: 126 },
  { user_id: 127 },
  { user_id: 2, image: photos(3, 1) },
  { user_id: 1, image: photos(2, 2) },
];

const changsha = 430100;
const [furong, tianxin, yuelu] = [430102, 430103, 430104];

function startPosts(since: number): Post[] {
  let id = 0;
  const post = (topic_id: number, index: number, details: Partial<Post> = {}): Post => {
    id += 1;
    return {
      id,
      user_id: 101 + ((index * 5 + topic_id) % 25),
      created: since - (index + 1) * 5400 - topic_id * 600,
      content: topic_id === 4 ? `周末去了${places[index % places.length]}，人不多，很适合带孩子。` : (texts[index % texts.length] ?? ''),
      image: index % 3 === 0 ? photos((index % 4) + 1, topic_id === 4 ? 5 : index) : null,
      video: '',
      mobile: '',
      topic_id,
      city_id: changsha,
      district_id: index % 4 === 0 ? [furong, yuelu] : [furong],
      audit_status: 1,
      audit_reason: '',
      decided: since - index * 5400,
      isSeen: true,
      likes: (index * 7) % 23,
      likedBy: index % 6 === 4 ? [1] : [],
      ...details,
    };
  };
  const many = (count: number, topic: number, details: (index: number) => Partial<Post> = () => ({})) =>
    Array.from({ length: count }, (_, index) => post(topic, index, details(index)));
  return [
    ...many(25, 1, index => special[index] ?? {}),
    ...many(3, 2),
    ...many(12, 4),
    // The test user's own, for another district.
    ...many(24, 1, index => ({ user_id: 1, district_id: [tianxin], created: since - 86_400 * (index + 2) })),
    ...many(12, 2, index => ({
      user_id: 1,
      audit_status: 2,
      audit_reason: reasons[index % reasons.length] ?? '',
      isSeen: index > 1,
      created: since - 86_400 * (index + 1),
      decided: since - 43_200 * (index + 1),
      ...(index === 0 && { image: photos(2), mobile: '13800000000' }),
    })),
    post(1, 0, { user_id: 1, audit_status: 0 }),
  ];
}

const remarks = [
  '同楼栋的举个手～',
  '谢谢分享！',
  '我也在找，求推荐',
  '周末一起去吧',
  '收藏了，下次试试',
  '好热心的邻居👍',
  '请问还在吗？',
];

function startComments(since: number, posts: Post[]): Comment[] {
  const comments: Comment[] = [];
  const add = (post_id: number, user_id: number, content: string, answers = 0, isSeen = true) => {
    const answered = comments.find(({ id }) => id === answers);
    const id = comments.length + 1;
    comments.push({
      id,
      post_id,
      user_id,
      created: since - 7200 + id * 60,
      content,
      below: answered ? answered.below || answered.id : 0,
      answers,
      isSeen,
    });
    return id;
  };
  const remark = (index: number) => remarks[index % remarks.length] ?? '';
  const first = posts[0]?.id ?? 1;
  for (let index = 0; index < 24; index += 1) add(first, index % 8 === 3 ? 1 : 106 + (index % 18), remark(index));
  const head = add(first, 107, '这条路晚上有路灯吗？想带老人一起去走走。');
  let last = add(first, 101, '有的，一直亮到十点半。', head);
  for (let index = 1; index < 12; index += 1) {
    last = add(first, [1, 107, 110][index % 3] ?? 1, remark(index + 2), index % 3 === 0 ? head : last, index < 10);
  }
  const own = posts.filter(({ user_id, audit_status }) => user_id === 1 && audit_status === 1);
  for (const [index, post] of own.slice(0, 12).entries()) add(post.id, 108 + index, remark(index + 1), 0, index > 1);
  return comments;
}

/** 25 fans of the test user, who follows some of them back, and 12 whom the test user follows. */
function startFollows(): Follow[] {
  const fans = members.slice(0, 25).map(({ id }, index) => ({ from: id, to: 1, isSeen: index > 2 }));
  const followed = members.filter((_, index) => index % 2 === 1 && index < 25).map(({ id }) => ({ from: 1, to: id, isSeen: true }));
  return [...fans, ...followed].map((follow, index) => ({ id: index + 1, ...follow }));
}

export interface CommentSettings {
  comment_policy: number;
  comment_count_show: number;
}

/** All that users share, so that they see each other. */
export function startCommunity(since: number) {
  const posts = startPosts(since);
  return { posts, comments: startComments(since, posts), follows: startFollows(), settings: new Map<number, CommentSettings>() };
}
