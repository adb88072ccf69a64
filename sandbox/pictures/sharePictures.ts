/** The operator's pictures for posters and mini-program cards, and the code that is printed on them. */
import { palettes } from './palettes';
import { gradient, lines, pick, product, stretching, svg } from './svg';
import type { ProductSymbol } from './symbols';

/**
 * Centres of the three eyes. `miniCode` uses them twice, to keep the rays clear of these spots and
 * to draw the eyes there.
 */
const marks = [
  [88, 88],
  [312, 88],
  [88, 312],
] as const;

/** Looks like a mini-program code; it cannot be scanned. */
export function miniCode(id: number): string {
  // 72 rays stand 5 degrees apart, each with up to seven dashes that start 98 to 182 units from
  // the centre, outside the middle disc of radius 78. The outermost ends at 197 with its round
  // cap, just inside the field.
  const rays = Array.from({ length: 72 }, (_, ray) => {
    const angle = (ray * Math.PI) / 36;
    const dots = Array.from({ length: 7 }, (_, ring) => {
      // Depends on ray, ring and id alone, so an id gets the same pattern each time. For id 1 and
      // ray 0, the sum at ring 0 is 7 and the remainder 27, so the dash is drawn; at ring 1 they
      // are 24 and 64, and it is left out.
      const isSet = ((ray * 31 + ring * 17 + id * 7) * 2654435761) % 100 < 56;
      const [x, y] = [200 + Math.cos(angle) * (98 + ring * 14), 200 + Math.sin(angle) * (98 + ring * 14)];
      // The fourth spot is the green disc, which is no eye and so not in `marks`. Distance counts
      // from the dash's inner end: ray 9, ring 4 starts near (309, 309), about 4 units from that
      // spot, and is dropped.
      const isFree = [...marks, [312, 312] as const].every(([markX, markY]) => Math.hypot(x - markX, y - markY) > 46);
      // Drawn along the x axis, then turned and moved to the centre. The turn must stay equal to
      // `angle`, or the test above would check other places than those drawn.
      return isSet && isFree ? `<path d="M${98 + ring * 14} 0h12" transform="translate(200 200) rotate(${ray * 5})"/>` : '';
    });
    return dots.join('');
  }).join('');
  const eyes = marks
    .map(
      ([x, y]) => `<circle cx="${x}" cy="${y}" r="30" fill="none" stroke="#33373D" stroke-width="9"/><circle cx="${x}" cy="${y}" r="13"/>`,
    )
    .join('');
  return svg(
    400,
    400,
    `<rect width="400" height="400" fill="#fff"/><g fill="#33373D" stroke="#33373D" stroke-width="6" stroke-linecap="round">${rays}</g><g fill="#33373D">${eyes}</g>
<circle cx="312" cy="312" r="34" fill="#3CB36B"/>${lines('link', 293, 293, 38, '#fff', 'none', 2.4)}<circle cx="200" cy="200" r="78" fill="#EF5837"/><text x="200" y="231" font-size="86" font-weight="700" fill="#fff" text-anchor="middle">禾</text>`,
  );
}

/** The top of goods and shop posters. */
const band = () =>
  stretching(
    svg(
      750,
      92,
      `<defs>${gradient('g', '#FF8A4C', '#EF4B37', 'x1="0" y1="0" x2="1" y2="0"')}</defs><rect width="750" height="92" fill="url(#g)"/><circle cx="700" cy="10" r="90" fill="#fff" opacity=".1"/><circle cx="40" cy="96" r="60" fill="#fff" opacity=".1"/>
${lines('gift', 196, 24, 44, '#FFE7B0')}<text x="256" y="60" font-size="36" font-weight="700" fill="#fff" letter-spacing="2">好物分享 · 购享红包</text>`,
    ),
  );

/** Lies behind the white box of a card; its words show below the box. */
const card = () =>
  svg(
    800,
    640,
    `<defs>${gradient('g', '#FFB36B', '#EF4B37', 'x1="0" y1="0" x2="0" y2="1"')}</defs><rect width="800" height="640" fill="url(#g)"/><circle cx="720" cy="600" r="120" fill="#fff" opacity=".12"/><circle cx="60" cy="580" r="90" fill="#fff" opacity=".12"/>
<text x="400" y="598" font-size="40" font-weight="700" fill="#fff" text-anchor="middle" letter-spacing="3">好友推荐 · 下单有红包</text>`,
  );

interface Poster {
  title: string;
  text: string;
  colours: [string, string];
  /**
   * Go in order into the three places of `poster`, the largest first; further ones are not drawn,
   * and missing ones leave their place empty.
   */
  products: ProductSymbol[];
}

/** A whole poster; the app prints the code into the corner of its white foot. */
function poster({ title, text, colours, products }: Poster): string {
  // Left, top and size. The first product is centred, as 175 + 400 / 2 = 375, and the other two
  // are painted over its lower corners.
  const places = [
    [175, 420, 400],
    [36, 640, 270],
    [450, 700, 260],
  ] as const;
  // Consecutive numbers give the three products different palettes; the title's length only shifts
  // the start. A title of five characters gives 5, 6 and 7, which `pick` wraps to 5, 0 and 1.
  const drawn = places.map(([x, y, size], index) => {
    const symbol = products[index];
    return symbol ? product(symbol, pick(palettes, index + title.length), x, y, size) : '';
  });
  return svg(
    750,
    1334,
    `<defs>${gradient('g', colours[0], colours[1], 'x1="0" y1="0" x2=".2" y2="1"')}</defs><rect width="750" height="1334" fill="url(#g)"/><circle cx="375" cy="700" r="400" fill="#fff" opacity=".14"/><circle cx="375" cy="700" r="290" fill="#fff" opacity=".2"/>
<text x="375" y="210" font-size="96" font-weight="700" fill="#fff" text-anchor="middle" letter-spacing="4">${title}</text><text x="375" y="290" font-size="38" fill="#fff" text-anchor="middle">${text}</text>
<ellipse cx="375" cy="990" rx="280" ry="26" fill="#000" opacity=".1"/>${drawn.join('')}${foot(1150)}`,
  );
}

/**
 * Fills the picture from `y` down to 1334, the height it takes for granted, and sets two lines
 * around the middle: for 1150 the strip is 184 high, its middle 1242, and the baselines are 1230
 * and 1278.
 */
const foot = (y: number) =>
  `<rect y="${y}" width="750" height="${1334 - y}" fill="#fff"/><text x="44" y="${(y + 1334) / 2 - 12}" font-size="36" font-weight="700" fill="#373737">长按识别小程序码</text><text x="44" y="${(y + 1334) / 2 + 36}" font-size="26" fill="#959595">好物好店，天天有惊喜</text>`;

/** Leaves room for a captured goods list. */
const listGround = () =>
  svg(
    750,
    1334,
    `<defs>${gradient('g', '#FF9A5C', '#EF4B37', 'x1="0" y1="0" x2="0" y2="1"')}</defs><rect width="750" height="1334" fill="url(#g)"/><circle cx="690" cy="60" r="150" fill="#fff" opacity=".12"/>
<text x="375" y="106" font-size="64" font-weight="700" fill="#fff" text-anchor="middle" letter-spacing="4">爆品限时抢</text><text x="375" y="164" font-size="30" fill="#fff" text-anchor="middle">附近好店 手慢无</text><rect x="94" y="190" width="562" height="962" rx="20" fill="#fff"/>${foot(1170)}`,
  );

/** Stands for a goods list that the app captured. */
const goodsList = () => {
  // Titles and prices come from lists of their own by the row's index, so a further symbol needs
  // an entry in both.
  const rows = (['noodles', 'cake', 'orange', 'mug'] as const).map((symbol, index) => {
    // Rows are 208 high with 20 between them, so the fourth starts at 704 and ends at 912 of 930.
    const y = 20 + index * 228;
    return `<rect x="16" y="${y}" width="498" height="208" rx="16" fill="#fff"/><rect x="32" y="${y + 16}" width="176" height="176" rx="12" fill="#FFF4EE"/>${product(symbol, pick(palettes, index), 40, y + 24, 160)}
<text x="228" y="${y + 58}" font-size="28" font-weight="700" fill="#373737">${['招牌牛肉粉套餐', '六寸生日蛋糕', '赣南脐橙五斤装', '手绘马克杯'][index]}</text><text x="228" y="${y + 98}" font-size="22" fill="#959595">已售 ${1286 - index * 217}</text><text x="228" y="${y + 172}" font-size="40" font-weight="700" fill="#EF5837">￥${[19.9, 98, 29.8, 35][index]}</text>`;
  });
  // Centred in the 562 × 962 white box of `listGround`, this size leaves 16 units on each side.
  return svg(530, 930, `<rect width="530" height="930" fill="#F5F5F5"/>${rows.join('')}`);
};

/**
 * With `schoolFoot` below it, 1124 + 210 makes 1334, the height of a whole poster.
 */
const schoolHead = () =>
  svg(
    750,
    1124,
    `<defs>${gradient('g', '#4A7CEB', '#9CC3FF', 'x1="0" y1="0" x2="0" y2="1"')}</defs><rect width="750" height="1124" fill="url(#g)"/><circle cx="650" cy="120" r="170" fill="#fff" opacity=".12"/>${lines('graduation-cap', 60, 76, 96, '#fff', 'none', 1.8)}
<text x="182" y="122" font-size="50" font-weight="700" fill="#fff">商学院</text><text x="184" y="168" font-size="26" fill="#fff">每天十分钟，学会经营</text>`,
  );

const schoolFoot = () =>
  svg(
    750,
    210,
    '<rect width="750" height="210" fill="#fff"/><text x="40" y="100" font-size="34" font-weight="700" fill="#373737">长按识别，阅读全文</text><text x="40" y="146" font-size="25" fill="#959595">好友正在和你一起学习</text>',
  );

const schoolCard = () =>
  svg(
    400,
    320,
    `<defs>${gradient('g', '#4A7CEB', '#9CC3FF')}</defs><rect width="400" height="320" fill="url(#g)"/><circle cx="330" cy="60" r="110" fill="#fff" opacity=".12"/>${lines('graduation-cap', 140, 56, 120, '#fff', 'none', 1.6)}
<text x="200" y="232" font-size="46" font-weight="700" fill="#fff" text-anchor="middle">开店第一课</text><text x="200" y="274" font-size="24" fill="#fff" text-anchor="middle">每天十分钟，学会经营</text>`,
  );

/** Leaves room for a title, a code and a line of text. */
const partnerGround = () =>
  svg(
    562,
    680,
    `<defs>${gradient('g', '#FFE3D3', '#FFF6EF', 'x1="0" y1="0" x2="0" y2="1"')}</defs><rect width="562" height="680" fill="url(#g)"/><circle cx="500" cy="40" r="130" fill="#fff" opacity=".5"/><circle cx="40" cy="640" r="100" fill="#fff" opacity=".6"/>`,
  );

const appIcon = () =>
  svg(
    200,
    200,
    `<defs>${gradient('g', '#FF8A4C', '#EF4B37')}</defs><rect width="200" height="200" fill="url(#g)"/><text x="100" y="142" font-size="120" font-weight="700" fill="#fff" text-anchor="middle">禾</text>`,
  );

/**
 * Holds functions, so a picture is drawn only when called for, and `poster` can use `foot`, which
 * is declared after it. The gradients all have the id `g`, which works as long as each picture is
 * a document of its own.
 */
const pictures = {
  band,
  card,
  page: () =>
    poster({ title: '春日好物季', text: '精选好物 领券立减', colours: ['#7CC9A0', '#2F8F6B'], products: ['tea', 'honey', 'mug'] }),
  live: () =>
    poster({ title: '直播间专享', text: '主播带你逛好店', colours: ['#FFA6B8', '#D9557F'], products: ['bear', 'lipstick', 'serum'] }),
  lucky: () =>
    poster({ title: '幸运拼团', text: '拼中发货 未中得红包', colours: ['#FFB36B', '#E4572E'], products: ['headphones', 'watch', 'pot'] }),
  school: () =>
    poster({ title: '开店第一课', text: '商学院精选课程', colours: ['#86B4FF', '#3F6FE0'], products: ['backpack', 'lamp', 'mug'] }),
  listGround,
  goodsList,
  schoolHead,
  schoolFoot,
  schoolCard,
  partnerGround,
  appIcon,
};

export type SharePicture = keyof typeof pictures;
/**
 * The wider type lets a plain string be looked up and makes callers deal with undefined;
 * `SharePicture` keeps the exact names.
 */
export const sharePictures: Record<string, (() => string) | undefined> = pictures;
