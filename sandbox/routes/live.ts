/*
 * Answers the list of live rooms with rooms made up anew for each request, then cut by `start` and
 * `limit`.
 */
import type { Routes } from '../call';
import { picture } from '../pictures/address';
import { now } from '../time';

const titles = [
  '春茶上新专场，前 100 单送试饮装',
  '主播试吃：湘味小吃一口气推荐 20 款',
  '换季穿搭直播间',
  '厨房好物清仓，最后两小时全场五折起，错过再等一年',
];
const hour = 3600;

/** Thirteen rooms, so that the second page is a short one; every state is among the first. */
const rooms = () =>
  Array.from({ length: 13 }, (_, index) => {
    // Whole hours keep the times steady between requests. At 25 past, the first room began 25
    // minutes ago, the second begins in 2 hours 35, and the third ended 25 minutes ago.
    const start = Math.floor(now() / hour) * hour + (index === 1 ? 3 : -index) * hour;
    return {
      roomid: 801 + index,
      name: titles[index % titles.length],
      cover_img: picture.live(index + 1),
      live_status: index < 8 ? 101 + index : 103,
      start_time: start,
      end_time: start + 2 * hour,
    };
  });

export const liveRoutes: Routes = {
  open: {
    'GET /live-info/get': call => ({
      list: rooms().slice(call.number('start'), call.number('start') + call.number('limit', 10)),
      live_share_btn_image: picture.floating('share-2'),
      mini_app_live_share_image: picture.share('live'),
      mini_share: { page: 'pages/pageA/live_list/index', scene: 'live' },
    }),
  },
};
