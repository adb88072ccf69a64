/*
 * Composes three full-screen introduction pages as SVG drawings. The small helpers return markup
 * for a coupon, a friend, a speech bubble or a shop, and page sets a scene made of them on a
 * coloured sky with a title, a line and an optional foot. The exported array is built once, while
 * the module loads, so the const helpers have to be defined before it. Scenes use coordinates that
 * page later moves down by 44, whereas words and foot count from the top of the picture.
 */
import { arms, at, buddy, cloud, coin, prop, scooter, sparkle } from '../parts';
import { type Drawing, gradient, label, outline } from '../style';
import { symbol } from '../symbols';

/**
 * Size of a page. The sky and the scenes repeat 375 and positions derived from it as plain
 * numbers, so these two constants do not resize the artwork by themselves.
 */
const width = 375;
const height = 812;

/** A full-screen page: the scene on a coloured sky, below it the promise in words. */
function page(sky: [string, string], scene: string, title: string, line: string, foot = ''): Drawing {
  const ground = gradient(sky, [0, 0, 0, 1]);
  // The sky ends in a curve with its control point at 612, so its lowest spot is y = 574, halfway
  // between 536 and 612. Scene coordinates are 44 less than those of the page: a scene that wants
  // to follow the curve uses 492 and 568, as the meadow on the third page does. Everything in the
  // foot is placed without that shift.
  return {
    width,
    height,
    scale: 2,
    body: `<defs>${ground.define}</defs><rect width="${width}" height="${height}" fill="#fff"/>
    <path d="M0 0H375V536Q187 612 0 536Z" fill="${ground.fill}"/><circle cx="334" cy="66" r="92" fill="#fff" fill-opacity=".2"/><circle cx="18" cy="392" r="74" fill="#fff" fill-opacity=".2"/>
    <g transform="translate(0 44)">${scene}</g>
    ${label(title, width / 2, 652, { size: 30, color: 'ink', spacing: 1 })}${label(line, width / 2, 694, { size: 16, color: 'grey', weight: 400 })}${foot}`,
  };
}

/**
 * Content counts from the sheet's own corner and is not clipped, so it has to fit into w × h by
 * itself.
 */
const sheet = (x: number, y: number, w: number, h: number, inside: string, fill = '#fff') =>
  `<g transform="translate(${x} ${y})"><rect width="${w}" height="${h}" rx="12" fill="${fill}" stroke="#373737" stroke-width="3"/>${inside}</g>`;

/**
 * Stands for a line of text; half the height as radius rounds the ends fully.
 */
const grey = (x: number, y: number, w: number, h = 6) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${h / 2}" fill="#E2E2E2"/>`;

/**
 * A product card of fixed size. The symbol is centred on the tinted field: 21 + 34 / 2 = 38 is
 * half of 76, and 16 + 17 = 33 is the middle of a field from 7 to 59.
 */
function goods(x: number, y: number, name: string, tint: string, price: string) {
  return sheet(
    x,
    y,
    76,
    104,
    `<rect x="7" y="7" width="62" height="52" rx="7" fill="${tint}"/>${symbol(name, { x: 21, y: 16, side: 34, weight: 1.9 })}${grey(8, 67, 48)}${label(price, 8, 87, { size: 15, color: 'theme', anchor: 'start' })}`,
  );
}

/**
 * The outline runs from -52 to 52 and from -31 to 31, so x and y give the middle of the coupon and
 * not a corner. The dashed line at -14 joins the two notches, which span -20 to -8.
 */
const coupon = (x: number, y: number, amount: string, turn: number, scale = 1) =>
  at(
    x,
    y,
    scale,
    `<path d="M-52-24a7 7 0 0 1 7-7h25a6 6 0 0 0 12 0h53a7 7 0 0 1 7 7v48a7 7 0 0 1-7 7H-8a6 6 0 0 0-12 0h-25a7 7 0 0 1-7-7Z" fill="#EF5837" stroke="#373737" stroke-width="3" stroke-linejoin="round"/><path d="M-14-18v36" stroke="#fff" stroke-width="2" stroke-dasharray="4 4"/>${label('券', -33, 0, { size: 17 })}${label(amount, 20, 0, { size: 22 })}`,
    turn,
  );

/**
 * Evaluated at load, so sheet and grey, being constants, must stand above it. The two cards fill
 * the same column as the bars over them: 108 to 184 and 192 to 268, with a gap of 8, against 108 +
 * 160 = 268.
 */
const phone = `<rect x="92" y="118" width="192" height="336" rx="26" fill="#fff" stroke="#373737" stroke-width="4"/><rect x="164" y="130" width="48" height="8" rx="4" fill="#373737"/>
  <rect x="108" y="152" width="160" height="32" rx="16" fill="#F4F4F4"/>${symbol('search', { x: 118, y: 160, side: 16, color: 'grey', weight: 2.2 })}<rect x="222" y="156" width="42" height="24" rx="12" fill="#FFE000"/>${label('搜索', 243, 168, { size: 11, color: 'ink' })}
  <rect x="108" y="196" width="160" height="48" rx="10" fill="#FFB27A"/>${label('先领券 再下单', 122, 220, { size: 15, anchor: 'start' })}${coin(246, 220, 13, 12)}
  ${goods(108, 256, 'shirt', '#E4F1FF', '¥39')}${goods(192, 256, 'headphones', '#FFE9DA', '¥59')}${grey(112, 378, 70)}${grey(112, 394, 50)}${grey(196, 378, 66)}${grey(196, 394, 44)}`;

/**
 * The tail is drawn first, so the body hides the upper part of its outline. The right tail mirrors
 * the left one: for w = 112 its tip is at 106 where the other has 6. The width is not measured
 * from the text, so a longer text needs a larger w.
 */
const bubble = (x: number, y: number, w: number, text: string, tail: 'left' | 'right', fill: string) =>
  `<g transform="translate(${x} ${y})"><path d="${tail === 'left' ? `M18 38l-12 18 30-18` : `M${w - 18} 38l12 18-30-18`}" fill="${fill}" stroke="#373737" stroke-width="3" stroke-linejoin="round"/><rect width="${w}" height="42" rx="21" fill="${fill}" stroke="#373737" stroke-width="3"/><rect x="${tail === 'left' ? 19 : w - 37}" y="34" width="17" height="6" fill="${fill}"/>${label(text, w / 2, 21, { size: 15, color: 'ink' })}</g>`;

/**
 * Built from back to front: long hair, shoulders, face, fringe, eyes and mouth. Long hair has to
 * come first, or it would cover the face. The circle of the face gives no cx and so sits at 0, in
 * the middle of the figure.
 */
const friend = (x: number, y: number, tint: string, longHair = false) =>
  at(
    x,
    y,
    1,
    `${longHair ? '<path d="M-27-14a27 27 0 0 1 54 0v34h-54Z" fill="#373737" stroke="#373737" stroke-width="3" stroke-linejoin="round"/>' : ''}<path d="M-34 44a34 34 0 0 1 68 0Z" fill="${tint}" stroke="#373737" stroke-width="3" stroke-linejoin="round"/><circle cy="-14" r="24" fill="#FFE3CC" stroke="#373737" stroke-width="3"/><path d="M-24-16Q-20-40 2-38 24-36 24-14 8-16 2-26-8-16-24-16Z" fill="#373737"/><circle cx="-8" cy="-9" r="2.8" fill="#373737"/><circle cx="10" cy="-9" r="2.8" fill="#373737"/><path d="M-4 0q5 5 10 0" ${outline('ink', 2.6)}/>`,
  );

/** A shop front with a striped awning. */
function shop(x: number, y: number, w: number, h: number, wall: string, stripe: string, sign: string) {
  // Five stripes in which even ones are coloured, so both ends of the awning show the colour. For
  // w = 128 a stripe is 25.6 wide, and its scallop, a half circle of 12.8, hangs down to y = 34.8.
  const stripes = Array.from({ length: 5 }, (_, i) => {
    const step = w / 5;
    return `<path d="M${i * step} 0h${step}v22a${step / 2} ${step / 2} 0 0 1-${step} 0Z" fill="${i % 2 ? '#fff' : stripe}"/>`;
  }).join('');
  // The group hands its dark stroke to all shapes within. The sign is written after the group
  // closes, since its letters would take on that stroke too; it therefore needs x and y added, and
  // y - 17 is the middle of the 34 units of wall above the awning. Door and window hang from h, so
  // they stay on the ground in a taller shop.
  return `<g transform="translate(${x} ${y})" stroke="#373737" stroke-width="3" stroke-linejoin="round"><rect x="6" y="-34" width="${w - 12}" height="${h + 34}" rx="6" fill="${wall}"/><rect x="18" y="${h - 54}" width="${w * 0.36}" height="54" fill="#fff"/><path d="M${18 + w * 0.28} ${h - 28}v4" stroke-linecap="round"/><rect x="${w * 0.56}" y="${h - 54}" width="${w * 0.3}" height="34" rx="3" fill="#DDF0FF"/>${stripes}</g>${label(sign, x + w / 2, y - 17, { size: 17, color: 'ink', spacing: 2 })}`;
}

/**
 * The order within a scene decides what overlaps. On the third page the middle shop comes last of
 * the three, because it spans 122 to 254 and covers the inner edges of its neighbours, which end
 * at 148 and start at 228. That page alone passes a foot.
 */
export const guide: Drawing[] = [
  page(
    ['#FFE94A', '#FFD21F'],
    `${phone}${coupon(62, 172, '¥20', -14)}${coupon(306, 330, '¥50', 12, 0.94)}${buddy(92, 424, { scale: 1.02, mood: 'happy', arms: arms.cheer })}${sparkle(46, 130, 12, 'white')}${sparkle(322, 214, 12)}${sparkle(58, 292, 9)}${coin(304, 440, 20, 12)}`,
    '先领券 再下单',
    '搜一搜商品，隐藏优惠马上到手',
  ),
  page(
    ['#FFC07A', '#FF9A5A'],
    `${friend(76, 268, '#8FC7F5', true)}${friend(302, 262, '#9ADB8C')}${bubble(36, 150, 118, '这个好划算', 'left', '#fff')}${bubble(226, 140, 112, '我也要买', 'right', '#fff')}
    <path d="M122 286Q140 300 146 322M256 282Q238 298 232 322" ${outline('white', 4)} stroke-dasharray="2 11"/>
    ${buddy(188, 392, { scale: 1.5, mood: 'happy', arms: arms.cheer })}${coin(66, 432, 24, -14)}${coin(104, 470, 16, 10)}${coin(312, 436, 26, 12)}${coin(274, 474, 15, -12)}${coin(188, 258, 18, 8)}${sparkle(188, 206, 12, 'white')}${sparkle(44, 372, 11, 'white')}${sparkle(334, 366, 11, 'white')}`,
    '好物分享 边逛边赚',
    '分享给好友，省钱的同时还有收益',
  ),
  page(
    ['#BFE6FF', '#8FD0F7'],
    `${cloud(70, 138, 1.2)}${cloud(306, 108, 1.5)}${prop('map-pin', 188, 156, 96, { fill: '#FF8A6E' })}
    ${shop(20, 288, 128, 140, '#FFE3B5', '#FF8A4C', '美食')}${shop(228, 288, 128, 140, '#E9DDFB', '#8E7BF2', '服务')}${shop(122, 268, 132, 160, '#FFF5C7', '#EF5837', '生活馆')}
    <path d="M0 430H375V492Q187 568 0 492Z" fill="#7CC98A"/><path d="M0 430H375" stroke="#373737" stroke-width="3"/>
    ${buddy(108, 416, { scale: 0.94, mood: 'happy', arms: arms.reach })}${scooter(268, 440, 0.8)}${sparkle(112, 208, 10, 'white')}${sparkle(270, 206, 10, 'white')}`,
    '吃喝玩乐 就在身边',
    '附近好店、到家服务，一站享优惠',
    (() => {
      // The function is called on the spot, so that the define and the fill of one gradient can
      // both be used inside an argument.
      const fill = gradient(['#FF8A4C', 'theme']);
      // Centred with 82 on both sides of 211; the text lies at 752, halfway between 726 and 778.
      return `<defs>${fill.define}</defs><rect x="82" y="726" width="211" height="52" rx="26" fill="${fill.fill}"/>${label('立即体验', width / 2, 752, { size: 20, spacing: 2 })}`;
    })(),
  ),
];
