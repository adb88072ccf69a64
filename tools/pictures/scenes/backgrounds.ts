/*
 * Builds the backdrops of headers, banners, bars and dialogs as SVG markup, each wrapped in a
 * Drawing with its width, height and scale. The exported record holds functions, so a picture is
 * put together when its entry is called. Many entries pass size, colour stops and extra markup to
 * ground, which paints the gradient, then its discs, then the extras, and clips the result to one
 * frame; banner adds a fixed layout on top of that. The others write their body themselves or use
 * upgradeBar. Later markup covers earlier markup, so the order inside a body decides what is seen.
 */
import { arms, buddy, coin, halo, prop, sparkle } from '../parts';
import { type Drawing, gradient, label, outline } from '../style';
import { symbol } from '../symbols';

/**
 * Holds four numbers, not an x and a y; ground passes them unchanged to gradient as its direction.
 */
type Point = [number, number, number, number];

/** A gradient with large soft discs, the ground of most headers. */
function ground(
  width: number,
  height: number,
  stops: string[],
  direction: Point = [0, 0, 1, 1],
  extra = '',
  radius = 0,
  glow = 'white',
): Drawing {
  // One gradient gives two pieces that belong together: define has to land in the defs of the same
  // body in which fill is used as a colour.
  const fill = gradient(stops, direction);
  // Position is a fraction of width and height, but the radius is a fraction of the width alone,
  // so discs stay round in any format. At 375 × 150 the first one gets its centre at (345, 3) and
  // a radius of 97.5, which reaches past the frame and is cut by the clip. A glow other than white
  // goes into the attribute as it is, so it has to be a colour SVG understands, not a palette
  // name.
  const disc = (x: number, y: number, r: number, opacity: number) =>
    `<circle cx="${width * x}" cy="${height * y}" r="${width * r}" fill="${glow === 'white' ? '#fff' : glow}" fill-opacity="${opacity}"/>`;
  return {
    width,
    height,
    scale: 2,
    body: `<defs>${fill.define}<clipPath id="frame"><rect width="${width}" height="${height}" rx="${radius}"/></clipPath></defs><g clip-path="url(#frame)"><rect width="${width}" height="${height}" fill="${fill.fill}"/>${disc(0.92, 0.02, 0.26, 0.09)}${disc(1.02, 0.42, 0.2, 0.08)}${disc(0.04, 1.02, 0.24, 0.07)}${extra}</g>`,
  };
}

/**
 * Shared by three grounds and by upgradeBar, so a change here recolours all of them.
 */
const night: [string, string] = ['#4B443B', '#2C2A28'];
const warm = ['#FFA24A', 'theme'];

/**
 * Wedges around (x, y), with a gap as wide as a wedge after each. With 18 of them a wedge starts
 * every 20° and is 10° wide. The outer edge is a straight chord, which stays out of sight as long
 * as the radius reaches beyond the frame. Joining with an empty string matters, since an array put
 * into a template would bring commas along.
 */
const rays = (x: number, y: number, radius: number, count: number, color: string, opacity: number) =>
  Array.from({ length: count }, (_, i) => {
    const point = (turn: number) => `${x + radius * Math.cos(turn)} ${y + radius * Math.sin(turn)}`;
    // The share of a full turn, in radians; the first wedge starts at 0, pointing right, and since
    // y grows downwards the others follow clockwise.
    const start = (i / count) * 2 * Math.PI;
    return `<path d="M${x} ${y}L${point(start)}L${point(start + Math.PI / count)}Z" fill="${color}" fill-opacity="${opacity}"/>`;
  }).join('');

/** A bar that invites to a higher level: its message lies on the dark part, its action on the golden one. */
function upgradeBar(width: number, height: number, split: number, radius: number): Drawing {
  const dark = gradient(night);
  const gold = gradient(['#FBE9BF', '#E2BF7A']);
  // Slants the border between the two parts: the golden one starts at split plus lean on the upper
  // edge and at split minus half a lean on the lower one. For 345 × 34 and a split of 0.78 that is
  // 279.3 above and 264 below, around 269.1. A split of 1 leaves the golden part out.
  const lean = height * 0.3;
  return {
    width,
    height,
    scale: 3,
    body: `<defs>${dark.define}${gold.define}<clipPath id="frame"><rect width="${width}" height="${height}" rx="${radius}"/></clipPath></defs><g clip-path="url(#frame)"><rect width="${width}" height="${height}" fill="${dark.fill}"/><circle cx="${width * 0.12}" cy="${height * 1.3}" r="${height}" fill="#E2BF7A" fill-opacity=".12"/>${split < 1 ? `<path d="M${width * split + lean} 0H${width}V${height}H${width * split - lean / 2}Z" fill="${gold.fill}"/>` : ''}</g>`,
  };
}

/**
 * The plate behind the line is sized by counting, not by measuring: 14 for each character at text
 * size 14, a space included, plus 12 of padding on both sides. Nine characters give 150. The
 * longest line here has eleven, so its plate is 178 wide and ends at x = 206, left of the figure.
 * Narrower letters would leave the plate too wide.
 */
function banner(title: string, line: string, stops: string[], thing: string): Drawing {
  return ground(
    375,
    150,
    stops,
    [0, 0, 1, 0.4],
    `${label(title, 28, 60, { size: 38, anchor: 'start', spacing: 3 })}<rect x="28" y="92" width="${line.length * 14 + 24}" height="26" rx="13" fill="#fff" fill-opacity=".24"/>${label(line, 40, 105, { size: 14, anchor: 'start', weight: 400 })}
    ${halo(290, 84, 58, '#FFF5C7')}${buddy(278, 92, { scale: 0.82, mood: 'happy', arms: arms.cheer })}${prop(thing, 336, 112, 46, { fill: '#FFB27A' })}${sparkle(222, 44, 8, 'white')}${sparkle(352, 34, 8, 'white')}`,
  );
}

/**
 * Every entry takes no arguments and returns a new Drawing on each call.
 */
export const backgrounds: Record<string, () => Drawing> = {
  CopyJump: () => {
    const picture = ground(
      275,
      153,
      ['#FFE94A', '#FFD000'],
      [0, 0, 0, 1],
      `${halo(137, 92, 62, '#FFF5C7')}${buddy(118, 98, { mood: 'happy', scale: 0.94, arms: arms.reach })}${prop('search', 194, 92, 58, { fill: '#E4F3FF' })}${sparkle(62, 50, 9)}${sparkle(222, 46, 8, 'white')}${sparkle(44, 104, 6, 'white')}`,
    );
    // The scale has to follow the spread, otherwise the 2 set by ground would win over the 3.
    return { ...picture, scale: 3 };
  },
  // This entry and the next three share one layout; title, line, colours and the object beside the
  // figure are what differs.
  banner_demo: () => banner('今日好物', '精选优惠 每天上新', ['#FFB03A', 'theme'], 'gift'),
  shi_shi_qiang: () => banner('实时抢', '大家都在买的热卖好物', ['#FF8A4C', '#E8432B'], 'flame'),
  quan_tian_qiang: () => banner('全天抢', '全天热销 低价不断', ['#FFB52E', '#FF7A2E'], 'alarm-clock'),
  pai_hang_bang: () => banner('排行榜', '跟着榜单买 省心又省钱', ['#8E7BF2', '#5E63E0'], 'trophy'),
  // Memberships and money
  wd_bg: () =>
    ground(
      375,
      170,
      night,
      [0, 0, 1, 1],
      `<path d="M-10 150Q110 96 200 128T390 70" ${outline('gold', 1)} stroke-opacity=".5"/><path d="M-10 164Q120 108 214 138T390 88" ${outline('gold', 1)} stroke-opacity=".3"/>`,
      0,
      '#CBAA6B',
    ),
  // The rays are 320 long while the farthest corner is about 222 from their centre, so their
  // straight ends fall outside the frame on every side.
  grade_bg: () =>
    ground(
      375,
      234,
      night,
      [0, 0, 0, 1],
      `${rays(187, 118, 320, 18, '#E2BF7A', 0.06)}<circle cx="187" cy="124" r="78" fill="#E2BF7A" fill-opacity=".12"/>${sparkle(96, 84, 7, 'gold')}${sparkle(286, 96, 9, 'gold')}${sparkle(270, 54, 5, 'gold')}${sparkle(110, 168, 5, 'gold')}`,
      0,
      '#CBAA6B',
    ),
  // The upright line at 178 divides the width of 355 in half. The symbol ends at x = 366 and y =
  // 134, so the frame cuts it at the right and at the bottom on purpose of the layout, and it
  // needs the clip of ground.
  mine_jifenbg: () =>
    ground(
      355,
      110,
      night,
      [0, 0, 1, 1],
      `<path d="M178 22V88" stroke="#CBAA6B" stroke-opacity=".28"/><g opacity=".2">${symbol('yuan', { x: 262, y: 30, side: 104, color: 'gold' })}</g><path d="M-10 96Q90 54 178 84T365 40" ${outline('gold', 1)} stroke-opacity=".4"/>`,
      8,
      '#CBAA6B',
    ),
  // No glow is given, so the discs stay white here. The symbol again runs over the edge, to 350 of
  // 345 and 154 of 140.
  mywallet_bg: () =>
    ground(
      345,
      140,
      warm,
      [0, 0, 1, 1],
      `<g opacity=".16">${symbol('wallet', { x: 246, y: 50, side: 104, color: 'white', weight: 1.4 })}</g>`,
      10,
    ),
  upgrad_vip: () => upgradeBar(345, 34, 0.78, 6),
  // Same split as the bar above, but the slant grows with the height: 44 gives a lean of 13.2, so
  // gold starts at 282.3 above and 262.5 below.
  detail_upgrad_vip: () => upgradeBar(345, 44, 0.78, 8),
  // With a split of 1 and no radius the whole bar is dark and its corners are square.
  upgrade_earn_bg: () => upgradeBar(375, 35, 1, 0),
  // Sales
  super_search: () =>
    ground(
      375,
      230,
      warm,
      [0, 0, 1, 1],
      `${sparkle(46, 118, 8, 'white')}${sparkle(330, 108, 9, 'white')}<g opacity=".16">${symbol('search', { x: 268, y: 14, side: 96, color: 'white', weight: 1.6 })}</g>`,
    ),
  // Both bolts are one outline, the second moved by 278 to the right and 18 down; a change to the
  // shape has to be made in both strings.
  flashDetailBg: () =>
    ground(
      375,
      270,
      ['#FFB52E', '#F2542D'],
      [0, 0, 0, 1],
      `${rays(187, 130, 360, 20, '#fff', 0.07)}${['M40 150l26-40h-14l14-30-34 44h16Z', 'M318 168l26-40h-14l14-30-34 44h16Z'].map(d => `<path d="${d}" fill="#FFE000"/>`).join('')}`,
    ),
  // A groove inside a bar, inset by 7 at the ends and by 6 above and below (6 + 8 + 6 = 20). It
  // skips ground because it needs neither gradient nor discs.
  flashDetail001: () => ({
    width: 355,
    height: 20,
    scale: 2.5,
    body: `<rect width="355" height="20" rx="10" fill="#C8401F"/><rect x="7" y="6" width="341" height="8" rx="4" fill="#8F2A12"/>`,
  }),
  // The slanted stripes run from y = -10 to 60 on a height of 50, so the frame trims them flush at
  // both edges.
  oto_count_down_bg: () =>
    ground(
      375,
      50,
      ['#FF9A45', 'theme'],
      [0, 0, 1, 0],
      '<path d="M150 60 196-10h26l-46 70ZM210 60 256-10h12L222 60Z" fill="#fff" fill-opacity=".12"/>',
    ),
  // Repeats the stripes of oto_count_down_bg in grey; equal size and path keep the two
  // interchangeable.
  oto_count_down_end_bg: () =>
    ground(
      375,
      50,
      ['#C9C9C9', '#A3A3A3'],
      [0, 0, 1, 0],
      '<path d="M150 60 196-10h26l-46 70ZM210 60 256-10h12L222 60Z" fill="#fff" fill-opacity=".12"/>',
    ),
  // Sharing and material
  invitebg: () =>
    ground(
      375,
      667,
      ['#FFE94A', '#FF9A2E'],
      [0, 0, 0, 1],
      `${rays(187, 300, 520, 22, '#fff', 0.12)}${halo(187, 300, 128, '#FFF5C7')}${buddy(187, 312, { scale: 1.5, mood: 'happy', arms: arms.cheer })}${coin(74, 402, 22, -14)}${coin(306, 398, 26, 12)}${sparkle(70, 212, 14, 'white')}${sparkle(306, 196, 12, 'white')}${label('邀请好友 一起省钱', 187, 112, { size: 34, color: 'ink', spacing: 2 })}`,
    ),
  sucai_page: () =>
    ground(375, 200, ['#FFE94A', '#FFC400'], [0, 0, 0, 1], `${sparkle(60, 70, 10, 'white')}${sparkle(318, 96, 12, 'white')}`),
  // Tasks
  task_bg: () => ground(375, 200, warm, [0, 0, 1, 1], `${sparkle(60, 90, 9, 'white')}${sparkle(318, 76, 11, 'white')}`),
  everytask_bg: () => {
    // Goes from the see-through to the full tone of one grey, so the picture can run out into a
    // page of that colour.
    const fade = gradient(['#F4F4F4/0', '#F4F4F4'], [0, 0, 0, 1]);
    // The fading strip covers y = 236 to 326, the lowest 90, and stands last in the extras,
    // because it has to lie over the discs and rays as well as the gradient.
    return ground(
      375,
      326,
      ['#FF8A3D', '#F2603A', '#FFB27A'],
      [0, 0, 0, 1],
      `${rays(187, 130, 330, 20, '#fff', 0.06)}${coin(44, 128, 15, -16)}${coin(334, 108, 18, 14)}${coin(316, 196, 10, -8)}${coin(62, 206, 9, 10)}${sparkle(78, 78, 9, 'white')}${sparkle(300, 62, 8, 'white')}<defs>${fade.define}</defs><rect y="236" width="375" height="90" fill="${fade.fill}"/>`,
    );
  },
  // The sheet starts at y = 8, not 0, which leaves room for the two pegs to stick out above it.
  // They sit at 56 and 289, each 56 from its side of the 345.
  everytask_qd: () => ({
    width: 345,
    height: 200,
    scale: 3,
    body: `<rect y="8" width="345" height="192" rx="12" fill="#fff"/><path d="M0 20a12 12 0 0 1 12-12h321a12 12 0 0 1 12 12v16H0Z" fill="#FFF3E3"/>${[56, 289].map(x => `<circle cx="${x}" cy="22" r="5" fill="#F2C9A0"/><rect x="${x - 3}" width="6" height="22" rx="3" fill="#FF950E"/>`).join('')}`,
  }),
  dt_qd: () => {
    const ribbon = gradient(['#FF8A4C', 'theme', '#FF8A4C']);
    // Nothing clips here, so the rays have to fit: centred at y = 118 with a radius of 118, they
    // just touch the upper edge. The order builds the depth: figure first, then the ribbon's
    // tails, then its front, which runs from 26 to 312 and so hides the inner ends of the tails at
    // 28 and 310.
    return {
      width: 338,
      height: 270,
      scale: 3,
      body: `<defs>${ribbon.define}</defs>${rays(169, 118, 118, 16, '#FFE000', 0.3)}${halo(169, 120, 84, '#FFF5C7')}
      ${coin(64, 176, 19, -14)}${coin(276, 172, 21, 12)}${coin(44, 122, 10, 16)}${coin(296, 120, 11, -10)}${sparkle(74, 74, 11)}${sparkle(268, 66, 12)}
      ${label('签到成功', 169, 22, { size: 28, color: 'main', spacing: 4 })}
      ${buddy(169, 134, { mood: 'happy', scale: 1.2, arms: arms.cheer, feet: false })}
      <path d="M28 204 4 196l14 26-14 24 40-6ZM310 204l24-8-14 26 14 24-40-6Z" fill="#B93A1E" stroke="#373737" stroke-width="3" stroke-linejoin="round"/>
      <rect x="26" y="186" width="286" height="54" rx="12" fill="${ribbon.fill}" stroke="#373737" stroke-width="3"/>`,
    };
  },
  dt_lq: () => {
    const packet = gradient(['#FF7A52', '#E8432B'], [0, 0, 0, 1]);
    // The figure is drawn before the packet, so that it seems to look out from behind it; the flap
    // follows over the packet's front. The dark shape at the bottom is inset by 1.5, half the
    // stroke, with corners of 14.5 instead of 16, so it meets the inner side of the outline
    // without covering it.
    return {
      width: 225,
      height: 315,
      scale: 3,
      body: `<defs>${packet.define}</defs>${sparkle(22, 54, 10)}${sparkle(204, 44, 12)}${coin(34, 92, 13, -16)}${coin(194, 96, 15, 14)}
      ${buddy(112, 74, { mood: 'happy', scale: 1, arms: arms.cheer, feet: false })}
      <path d="M20 112a12 12 0 0 1 12-12h161a12 12 0 0 1 12 12v176a16 16 0 0 1-16 16H36a16 16 0 0 1-16-16Z" fill="${packet.fill}" stroke="#373737" stroke-width="3"/>
      <path d="M20 112a12 12 0 0 1 12-12h161a12 12 0 0 1 12 12v8Q112 172 20 120Z" fill="#FF9468" stroke="#373737" stroke-width="3" stroke-linejoin="round"/>
      <path d="M21.5 258q91-34 182 0v30a14.5 14.5 0 0 1-14.5 14.5H36A14.5 14.5 0 0 1 21.5 288Z" fill="#C9351D" fill-opacity=".55"/>${sparkle(112, 274, 9, 'main')}${sparkle(88, 280, 5, 'main')}${sparkle(136, 280, 5, 'main')}`,
    };
  },
};
