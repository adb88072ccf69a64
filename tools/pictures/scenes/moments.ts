/*
 * Composes scenes as SVG strings on one shared 290 × 260 grid and offers them as a table of
 * functions. Small helpers place a backdrop, a figure and an object by absolute coordinates, and
 * `moment` then wraps the joined string and picks the part to show. SVG paints in document order,
 * so the order of the pieces inside a template decides what covers what. A few compositions are
 * strings built once at load, while the rest are put together when their table entry is called.
 */
import { arms, buddy, cloud, coin, ground, halo, prop, scooter, sparkle } from '../parts';
import { type Drawing, label, outline } from '../style';

/**
 * Measured in units of the 290 × 260 grid, not in pixels. A negative `left` or `top` adds margin
 * instead of cutting.
 */
type View = [left: number, top: number, width: number, height: number];

/** Composed on 290 × 260, the size of an empty view; `view` cuts out another part of it. */
function moment(body: string, [left, top, width, height]: View = [0, 0, 290, 260], pixels = 3): Drawing {
  // Shifting by the negated corner brings that corner to the origin: with [18, 30, 254, 198],
  // point (18, 30) lands on (0, 0). The default view at 3 pixels a unit comes to 870 × 780 pixels.
  return { width, height, scale: pixels, body: `<g transform="translate(${-left} ${-top})">${body}</g>` };
}

/**
 * `color` reaches only the halo; the ground keeps its own look.
 */
const stage = (color = 'cream') => `${halo(145, 128, 96, color)}${ground(46, 244, 214)}`;
/**
 * Letters grow from 18 to 29 while they climb to the right. From (166, 112), the later two sit at
 * (181, 95) and (199, 73).
 */
const sleeping = (x: number, y: number) =>
  label('z', x, y, { size: 18, color: 'ink' }) +
  label('z', x + 15, y - 17, { size: 23, color: 'ink' }) +
  label('z', x + 33, y - 39, { size: 29, color: 'ink' });
/**
 * Drawn around its own origin: the body reaches from 22 above `y` to 34 below it, and the open
 * flaps spread 59 to either side. At (206, 179) the bottom edge is therefore at 213.
 */
const box = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})" stroke="#373737" stroke-width="3" stroke-linejoin="round"><path d="M-44-22h88v50a6 6 0 0 1-6 6h-76a6 6 0 0 1-6-6Z" fill="#FFD08A"/><path d="M-44-22-32-34h64l12 12Z" fill="#C98B3C"/><path d="m-44-22-15 17h37l14-17Z" fill="#FFE3B5"/><path d="m44-22 15 17H22L8-22Z" fill="#FFE3B5"/><path d="M14 20h16" stroke-linecap="round"/></g>`;

/**
 * Has its place built in, at the same (210, 178) that the other objects given to `asleep` use, so
 * move them together.
 */
const letter = `<g transform="translate(210 178)" stroke="#373737" stroke-width="3" stroke-linejoin="round"><rect x="-34" y="-24" width="68" height="50" rx="6" fill="#fff"/><path d="M-33-20-4 3a6 6 0 0 0 8 0l29-23" fill="#FFE3B5"/></g>`;
/** A round verdict on the corner of a thing. */
const verdict = (x: number, y: number, good: boolean) =>
  `<circle cx="${x}" cy="${y}" r="15" fill="${good ? '#5CC95A' : '#EF5837'}" stroke="#373737" stroke-width="3"/><path d="${good ? `m${x - 6} ${y}l4.5 5 8-9` : `m${x - 5} ${y - 5}l10 10m0-10l-10 10`}" ${outline('white', 3.4)}/>`;

/**
 * Evaluated while the module loads, as are the next two strings, so `stage` and `box` must already
 * be defined above.
 */
const empty = `${stage()}${cloud(222, 66, 0.8)}${sparkle(62, 78, 8)}${sparkle(82, 58, 5, 'main')}${buddy(106, 162, { mood: 'wonder', arms: arms.reach })}${box(206, 179)}`;
const cart = `${stage()}${sparkle(60, 86, 8)}${sparkle(230, 70, 6, 'main')}${buddy(94, 162, { mood: 'sad', arms: arms.reach })}${prop('shopping-cart', 204, 163, 104)}`;
const pinned = `${stage()}${cloud(70, 74, 0.8)}${sparkle(236, 80, 7)}${prop('map', 196, 176, 84)}${prop('map-pin', 198, 128, 62, { fill: '#FF8A6E' })}${buddy(100, 162, { mood: 'sad' })}`;
/**
 * `thing` is finished markup that brings its own position, unlike in `cheering` and `puzzled`,
 * which take a symbol's name and place it themselves.
 */
const asleep = (thing: string) =>
  `${stage()}${sparkle(60, 82, 7)}${buddy(108, 162, { mood: 'sleep', arms: arms.hold })}${sleeping(166, 112)}${thing}`;
/**
 * The object's place is fixed here, and entries that add a `verdict` or a coin give absolute
 * coordinates to match. Moving the object means moving those too; the same holds for `puzzled`.
 */
const cheering = (thing: string, fill: string) =>
  `${stage()}${sparkle(54, 84, 9)}${sparkle(236, 72, 9)}${sparkle(72, 58, 5, 'theme')}${sparkle(218, 50, 5, 'main')}${buddy(116, 162, { mood: 'happy', arms: arms.cheer })}${prop(thing, 212, 170, 78, { fill })}`;
const puzzled = (thing: string, fill: string) =>
  `${stage()}${cloud(66, 78, 0.7)}${sparkle(232, 76, 7)}${buddy(104, 162, { mood: 'sad' })}${prop(thing, 204, 168, 80, { fill })}`;
/**
 * Three short strokes between x 24 and 56, left of the figure.
 */
const speed = `<path d="M34 132h22M24 150h20M38 168h14" ${outline('deep', 4)}/>`;
/**
 * Leaves out the ground that `stage` would add. Arms go up only for 'happy'; other moods keep them
 * down.
 */
const alone = (mood: 'happy' | 'sad' | 'wonder', thing: string, fill: string) =>
  `${halo(145, 132, 78)}${sparkle(64, 98, 8)}${sparkle(226, 84, 8)}${sparkle(84, 70, 5, 'theme')}${buddy(138, 144, { mood, arms: mood === 'happy' ? arms.cheer : arms.down })}${prop(thing, 196, 172, 54, { fill })}`;

/**
 * Shows x from 45 to 245 and y from 52 to 220, enough for the smaller composition of `alone`.
 */
const tight: View = [45, 52, 200, 168];

export const moments: Record<string, () => Drawing> = {
  // The kit's table picks this entry by its key and casts the result, so after a rename the
  // compiler stays silent and calling the kit's entry fails.
  empty: () => moment(empty),
  pic: () =>
    moment(
      `${stage()}${sparkle(60, 82, 7)}${buddy(104, 162, { mood: 'smile', arms: arms.reach })}${prop('clapperboard', 206, 172, 76, { fill: '#FFD08A' })}`,
      [18, 30, 254, 198],
      1.7,
    ),
  // The exclamation mark must follow the cloud to stay visible on it. The curve runs from (176,
  // 158) through (206, 180) to (232, 188), and the plug is painted after it, over its end.
  net_error: () =>
    moment(
      `${stage()}${cloud(202, 86, 1.3)}${label('!', 203, 84, { size: 30, color: 'theme' })}${sparkle(58, 84, 7)}${buddy(106, 162, { mood: 'sad', arms: arms.reach })}<path d="M176 158q12 34 30 22t26 8" ${outline('ink', 4)}/>${prop('plug', 238, 178, 40, { fill: '#FF8A6E', turn: -60 })}`,
    ),
  msg_empty: () => moment(asleep(letter)),
  fmb: () => moment(asleep(prop('message-square-heart', 210, 178, 72, { fill: '#FFE3B5' }))),
  wurenwu: () => moment(asleep(prop('clipboard-list', 210, 178, 72, { fill: '#FFE3B5' }))),
  wurenwu2: () =>
    moment(
      `${stage()}${sparkle(60, 82, 7)}${buddy(104, 162, { mood: 'smile', arms: arms.reach })}${prop('megaphone', 208, 156, 84, { fill: '#FFB27A' })}`,
    ),
  noCoupon: () => moment(puzzled('ticket', '#FFB27A')),
  hzb: () =>
    moment(
      `${stage()}${sparkle(60, 82, 7)}${buddy(104, 162, { mood: 'wonder', arms: arms.reach })}${coin(206, 186, 25)}${coin(184, 150, 14, -20)}${sparkle(232, 140, 8)}`,
    ),
  verificationEmpty: () => moment(puzzled('receipt-text', '#FFE3B5'), [10, 28, 270, 202], 2.4),
  verificationSucces: () => moment(cheering('badge-check', '#8FDC7E'), [10, 20, 270, 214], 2.4),
  denglu: () =>
    moment(
      `${stage()}${cloud(226, 72, 0.8)}${sparkle(60, 82, 7)}${sparkle(236, 120, 6, 'main')}${buddy(104, 162, { mood: 'smile', arms: arms.reach })}${prop('key-round', 206, 164, 76, { fill: '#FFD873' })}`,
      [10, 28, 270, 202],
      2.4,
    ),
  // Same composition as the next entry in a wider frame: x runs from -17 to 307, which adds 17
  // units on both sides. At 2 pixels a unit this gives 648 × 406.
  dingweishibai: () => moment(pinned, [-17, 28, 324, 203], 2),
  ziying_noaddress: () => moment(pinned),
  ziying_shopempty: () => moment(cart),
  oto_shop_carEmpty: () => moment(cart),
  // Here the object comes before the figure, so the figure stands in front of it where they
  // overlap; `cheering` and `puzzled` do the opposite.
  huobao: () =>
    moment(
      `${stage('#FFE9DA')}${speed}${prop('flame', 210, 166, 92, { fill: '#FF8A3D' })}${sparkle(236, 84, 8)}${buddy(118, 162, { mood: 'wonder', arms: arms.cheer })}`,
    ),
  yichang: () => moment(`${puzzled('package', '#FFD08A')}${verdict(236, 140, false)}`),
  // Coin and verdict come last so that they lie on top of the phone.
  paySuccess: () => moment(`${cheering('smartphone', 'white')}${coin(212, 166, 13)}${verdict(234, 136, true)}`, [10, 20, 270, 214], 2.4),
  o2o_submit_after_sale: () => moment(`${cheering('clipboard-list', '#FFE3B5')}${verdict(240, 140, true)}`),
  back_success: () => moment(`${cheering('package', '#FFD08A')}${verdict(240, 140, true)}`),
  dq_success: () => moment(cheering('badge-check', '#8FDC7E')),
  dq_fail: () => moment(puzzled('file-x', '#FFB9A8')),
  ziying_shtg: () => moment(cheering('badge-check', '#8FDC7E')),
  ziying_shbtg: () => moment(puzzled('file-x', '#FFB9A8')),
  ziying_shz: () =>
    moment(
      `${stage()}${sparkle(60, 82, 7)}${buddy(104, 162, { mood: 'smile', arms: arms.reach })}${prop('hourglass', 206, 172, 74, { fill: '#FFE3B5' })}`,
    ),
  // The scooter is painted after the figure and covers it where they meet; the figure is drawn
  // with `feet: false`.
  oto_psz: () =>
    moment(
      `${stage()}${speed}${cloud(226, 72, 0.8)}${buddy(140, 126, { mood: 'happy', scale: 0.86, arms: arms.reach, feet: false })}${scooter(146, 179, 1.05)}`,
    ),
  // Heart and box share x 206, and the heart's y of 122 lies above the box's upper edge at 145.
  oto_sd: () =>
    moment(
      `${stage()}${sparkle(54, 84, 9)}${sparkle(236, 72, 9)}${buddy(104, 162, { mood: 'happy', arms: arms.cheer })}${box(206, 179)}${prop('heart', 206, 122, 34, { fill: '#FF8A6E' })}`,
    ),
  share_coin: () =>
    moment(
      `${coin(84, 170, 22, -14)}${coin(206, 172, 24, 12)}${coin(178, 186, 16, -8)}${sparkle(60, 120, 9)}${sparkle(228, 116, 10)}${buddy(142, 138, { mood: 'happy', arms: arms.cheer, feet: false })}`,
      [45, 62, 204, 144],
    ),
  // The ribbon covers x 40 to 250 and y 160 to 198, so its centre is (145, 179), exactly where the
  // label goes. It follows the figure to hide its lower part, and the text follows the ribbon to
  // stay readable.
  hzsm: () =>
    moment(
      `${coin(66, 150, 20, -14)}${coin(226, 152, 22, 12)}${sparkle(56, 104, 9)}${sparkle(238, 108, 10)}${buddy(145, 124, { mood: 'happy', arms: arms.cheer, feet: false })}<path d="M40 160h210l-12 19 12 19H40l12-19Z" fill="#EF5837" stroke="#373737" stroke-width="3" stroke-linejoin="round"/>${label('规则说明', 145, 179, { size: 22, spacing: 2 })}`,
      [30, 46, 230, 156],
    ),
  czsm: () =>
    moment(
      `${prop('credit-card', 210, 160, 70, { fill: '#FFB27A', turn: 12 })}${coin(74, 172, 20, -14)}${sparkle(60, 116, 9)}${sparkle(236, 108, 10)}${buddy(138, 138, { mood: 'happy', arms: arms.cheer, feet: false })}`,
      [45, 62, 204, 140],
    ),
  orderDetail_Count: () => moment(alone('wonder', 'alarm-clock', '#FFB27A'), tight, 1.6),
  oto_order_payimg: () => moment(alone('wonder', 'alarm-clock', '#FFB27A'), tight, 1.6),
};
