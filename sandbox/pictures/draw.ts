/** Draws the sample pictures, so that the app looks real without any photograph. */
import { goodsPoster } from './goodsPoster';
import { palettes } from './palettes';
import { miniCode, sharePictures } from './sharePictures';
import { gradient, lines, pick, product, stretching, svg } from './svg';
import { type ProductSymbol, productSymbols } from './symbols';

/**
 * Takes a name like "tea-2", a symbol and a variant. It is also the fallback of `share` and of
 * `drawPicture`, so it must give a picture for names that hold no symbol.
 */
function goods(name: string): string {
  // The first symbol that the name starts with wins, so order matters if one symbol begins with
  // another. Without a match the length of the name serves as index, which gives the same name the
  // same product again.
  const symbol = productSymbols.find(item => name.startsWith(item)) ?? pick(productSymbols, name.length);
  // A name without a hyphen counts as variant 1.
  const variant = Number(name.split('-')[1] ?? 1);
  // Variants of one symbol take neighbouring palettes: a symbol at place 4 has index 4 as variant
  // 1 and index 5 as variant 2. The sum is not limited here, so `pick` has to cope with an index
  // past the end.
  const palette = pick(palettes, productSymbols.indexOf(symbol) + variant - 1);
  const [centre, edge] = palette.ground;
  // The product fills 432 of 600 units with 84 left on both sides. Its shadow is painted first,
  // because SVG paints in document order. Odd variants have the pale circle at the right, even
  // ones at the left.
  return svg(
    600,
    600,
    `<defs><radialGradient id="g" cx=".5" cy=".42" r=".75"><stop stop-color="${centre}"/><stop offset="1" stop-color="${edge}"/></radialGradient></defs>
<rect width="600" height="600" fill="url(#g)"/><circle cx="${variant % 2 ? 480 : 120}" cy="130" r="150" fill="#fff" opacity=".4"/>
<ellipse cx="300" cy="503" rx="190" ry="22" fill="${palette.dark}" opacity=".16"/>${product(symbol, palette, 84, 76, 432)}`,
  );
}

/**
 * One set of words, colours and products that banners, posters and film covers share, so a change
 * here shows in all three. SVG text does not wrap: a title has to fit beside the products, which
 * begin at x 412 on a banner.
 */
interface Headline {
  title: string;
  text: string;
  action: string;
  /**
   * Both ends of the ground's gradient. The first also colours the action's words on the white
   * button, so it must be dark enough to read there.
   */
  colours: [string, string];
  /**
   * The first is drawn large; the second is smaller and painted after it, so it lies on top where
   * they overlap.
   */
  products: [ProductSymbol, ProductSymbol];
}

/**
 * The place in this list is the id less one: banner 1, poster 1 and live cover 1 all take the
 * first entry. Reordering changes those pictures and the order of `bannerColours` together.
 */
const headlines: Headline[] = [
  { title: '春茶上新季', text: '明前好茶 领券立减 50 元', action: '立即抢购', colours: ['#2F8F6B', '#7CC9A0'], products: ['tea', 'mug'] },
  {
    title: '数码焕新周',
    text: '精选耳机手表 低至 5 折',
    action: '去逛逛',
    colours: ['#3F6FE0', '#86B4FF'],
    products: ['headphones', 'watch'],
  },
  {
    title: '美妆护肤节',
    text: '大牌小样 满 199 减 40',
    action: '领券购买',
    colours: ['#D9557F', '#FFA6B8'],
    products: ['serum', 'lipstick'],
  },
  {
    title: '本地美食节',
    text: '附近好店 到店立享 7 折',
    action: '看看附近',
    colours: ['#E4572E', '#FFA25C'],
    products: ['noodles', 'cake'],
  },
  { title: '居家好物', text: '厨房焕新 每件都实用', action: '马上选购', colours: ['#E08A1E', '#FFCB6B'], products: ['pot', 'lamp'] },
  { title: '粮油专场', text: '产地直发 48 小时送达', action: '囤货去', colours: ['#5C8A2E', '#B5D56A'], products: ['rice', 'honey'] },
];

/** Colours of the three slides of the main banner, for the gradient behind the page head. */
export const bannerColours = headlines.map(({ colours }) => colours);

/** A carousel slide: a rounded card with clear margins, so that the page's own colour shows around it. */
function banner(id: number): string {
  // Ids start at 1, list places at 0.
  const { title, text, action, colours, products } = pick(headlines, id - 1);
  // The large product uses index id + 2 and the small one index id, so banner 1 asks for palettes
  // 3 and 1 and the two products need not share a colour.
  const palette = pick(palettes, id + 2);
  // The clip leaves 20 units free at the left and right and also cuts the circles that reach past
  // the card. The small product spans x 412 to 552 and so covers a part of the large one, which
  // begins at 500.
  return svg(
    750,
    300,
    `<defs>${gradient('g', colours[0], colours[1], 'x1="0" y1="0" x2="1" y2=".3"')}<clipPath id="c"><rect x="20" width="710" height="300" rx="24"/></clipPath></defs>
<g clip-path="url(#c)"><rect width="750" height="300" fill="url(#g)"/><circle cx="610" cy="150" r="170" fill="#fff" opacity=".16"/><circle cx="610" cy="150" r="118" fill="#fff" opacity=".2"/><circle cx="90" cy="300" r="90" fill="#fff" opacity=".08"/>
${product(products[0], palette, 500, 36, 210)}${product(products[1], pick(palettes, id), 412, 132, 140)}</g>
<text x="60" y="104" font-size="52" font-weight="700" fill="#fff">${title}</text><text x="60" y="152" font-size="25" fill="#fff" opacity=".92">${text}</text>
<rect x="60" y="186" width="156" height="52" rx="26" fill="#fff"/><text x="138" y="221" font-size="24" font-weight="700" fill="${colours[0]}" text-anchor="middle">${action}</text>`,
  );
}

/**
 * Title, text and product of a tile, found by the tile's number less one. The words are set at
 * fixed sizes without wrapping, so they must stay short enough for the narrowest column in use.
 */
const boxes: [string, string, ProductSymbol][] = [
  ['限时秒杀', '每日低价好物', 'sneaker'],
  ['新人专享', '首单立减 10 元', 'bear'],
  ['品牌特卖', '大牌直降', 'backpack'],
  ['领券中心', '超值好券天天领', 'cake'],
  ['到店优惠', '附近美食 7 折起', 'noodles'],
  ['产地直供', '新鲜到家', 'orange'],
];

/**
 * Free space between two neighbouring tiles, in units of a page 750 wide.
 */
const gutter = 12;

/**
 * A rounded tile for picture boxes, named like "3-200-1of2": number, height, and its place among the columns of the
 * box. Neighbouring tiles stand evenly apart and end where the other cards of a page end.
 */
function box(name: string): string {
  // Reads the digits in order, so "3-200-1of2" gives 3, 200, 1 and 2. Numbers missing at the end
  // take the defaults; a name without digits becomes tile 1, 200 high, first of two columns.
  const [id = 1, height = 200, column = 1, columns = 2] = (name.match(/\d+/g) ?? []).map(Number);
  const [title, text, symbol] = pick(boxes, id - 1);
  const palette = pick(palettes, id - 1);
  // The picture covers its whole column, margins included: 375 for two columns. The page can then
  // set the pictures side by side without gaps of its own.
  const full = 750 / columns;
  // The visible card. The columns share the 710 units that remain between page margins of 20, less
  // the gutters: (710 - 12) / 2 = 349 for two.
  const width = (710 - gutter * (columns - 1)) / columns;
  // Shifts the card inside its own picture so that the gaps come out even. With two columns, the
  // first card starts at 20 and ends at 369; the second has x = 20 + 349 + 12 - 375 = 6, which is
  // 381 on the page. That leaves a gap of 12, and the card ends at 730, 20 short of the edge.
  const x = 20 + (column - 1) * (width + gutter - full);
  // The smallest limit wins. At height 200 with two columns that is 134, from 134, about 216 and
  // 230. Taking 66 off the height puts the product's top at 56, just under the title's baseline at
  // 54, whenever the height is the limit.
  const size = Math.min(height - 66, width * 0.62, 230);
  // The card stays 6 units away from the top and bottom, so two tiles stacked directly stand 12
  // apart, as much as the gutter between columns.
  return svg(
    full,
    height,
    `<defs>${gradient('g', palette.ground[0], palette.ground[1])}</defs><rect x="${x}" y="6" width="${width}" height="${height - 12}" rx="18" fill="url(#g)"/>
<circle cx="${x + width - size * 0.5}" cy="${height - size * 0.52}" r="${size * 0.5}" fill="#fff" opacity=".45"/>${product(symbol, palette, x + width - size - 6, height - size - 10, size)}
<text x="${x + 22}" y="54" font-size="30" font-weight="700" fill="#373737">${title}</text><text x="${x + 22}" y="86" font-size="19" fill="${palette.dark}">${text}</text>`,
  );
}

/**
 * Unlike the headlines, these carry the name of a line icon instead of products. The first colour
 * also writes the words on the button.
 */
const offers: [title: string, text: string, icon: string, colours: [string, string]][] = [
  ['会员日', '每月 18 日 全场再享 9 折', 'crown', ['#4A3A2A', '#8A6A45']],
  ['邀请好友', '最高得 188 元现金红包', 'gift', ['#E5432D', '#FF8A5C']],
  ['新人礼包', '注册即领 50 元优惠券', 'ticket-percent', ['#7A4FD6', '#B391F5']],
];

/** A low slide for the ad carousel. */
function strip(id: number): string {
  // `symbol` is an icon name here and goes to `lines`, not to `product`.
  const [title, text, symbol, colours] = pick(offers, id - 1);
  // The circles reach beyond the card and are cut by the clip. Icon, words and button stand
  // outside the clipped group, as they lie within the card anyway.
  return svg(
    750,
    160,
    `<defs>${gradient('g', colours[0], colours[1], 'x1="0" y1="0" x2="1" y2="0"')}<clipPath id="c"><rect x="20" width="710" height="160" rx="18"/></clipPath></defs>
<g clip-path="url(#c)"><rect width="750" height="160" fill="url(#g)"/><circle cx="640" cy="40" r="130" fill="#fff" opacity=".1"/><circle cx="560" cy="170" r="90" fill="#fff" opacity=".08"/></g>
${lines(symbol, 56, 42, 76, '#FFE3A8', 'rgba(255,227,168,.25)', 1.6)}<text x="162" y="76" font-size="38" font-weight="700" fill="#fff">${title}</text><text x="162" y="114" font-size="23" fill="#fff" opacity=".88">${text}</text>
<rect x="566" y="54" width="130" height="52" rx="26" fill="#FFE3A8"/><text x="631" y="89" font-size="24" font-weight="700" fill="${colours[0]}" text-anchor="middle">去看看</text>`,
  );
}

/** By the ids of the guide's categories. */
const categoryProducts: Record<number, ProductSymbol> = {
  356: 'shirt',
  375: 'noodles',
  391: 'lipstick',
  411: 'lamp',
  424: 'shirt',
  439: 'sneaker',
  452: 'headphones',
  465: 'bear',
  475: 'backpack',
  486: 'umbrella',
  495: 'watch',
  505: 'shirt',
  514: 'pot',
  525: 'sneaker',
};

function category(id: number): string {
  // Ids that the table does not hold still get a product, chosen by the id itself, so a new
  // category needs no entry to have a picture.
  const symbol = categoryProducts[id] ?? pick(productSymbols, id);
  // The id is used as it comes, 356 for example, so `pick` must accept an index far beyond the end
  // of a list.
  const palette = pick(palettes, id);
  return svg(200, 200, `<circle cx="100" cy="100" r="96" fill="${palette.ground[1]}"/>${product(symbol, palette, 30, 28, 140)}`);
}

/**
 * The keys are the two icon names that `picture.floating` accepts. Another icon is drawn without a
 * label.
 */
const floatingLabels: Record<string, string> = { headset: '客服', 'share-2': '分享' };

/** A round button that floats over a page, named by its icon. */
function floating(symbol: string): string {
  // The faint circle sits 4 units lower than the button and is 2 wider, which makes a soft shadow.
  // It ends at y 118, still inside the 120 of the picture.
  return svg(
    120,
    120,
    `<defs>${gradient('g', '#FF8A6B', '#EF5837')}</defs><circle cx="60" cy="62" r="56" fill="#EF5837" opacity=".18"/><circle cx="60" cy="58" r="54" fill="url(#g)" stroke="#fff" stroke-width="4"/>${lines(symbol, 40, 20, 40, '#fff', 'rgba(255,255,255,.25)', 2)}<text x="60" y="88" font-size="20" font-weight="700" fill="#fff" text-anchor="middle">${floatingLabels[symbol] ?? ''}</text>`,
  );
}

/** Stands at the end of a row of lucky goods. */
const luckyMore = () =>
  svg(
    90,
    330,
    `<rect width="90" height="330" fill="#FFE9E2"/>${[...'查看更多'].map((sign, index) => `<text x="45" y="${112 + index * 38}" font-size="28" fill="#EF5837" text-anchor="middle">${sign}</text>`).join('')}${lines('circle-chevron-right', 29, 250, 32, '#EF5837')}`,
  );

const skins = ['#F9D2B4', '#F3C09A', '#FFDFC4', '#E8B088'];
const hairs = ['#3B2A25', '#5A3A2B', '#22252E', '#7A4B32'];

/**
 * Puts a face together from features derived from the id alone, so a person keeps the same face on
 * whatever page the id is used.
 */
function avatar(id: number): string {
  const palette = pick(palettes, id);
  const skin = pick(skins, id);
  // The factor makes hair step through its list differently from skin: id 2 asks for skin 2 and
  // hair 7, id 3 for skin 3 and hair 10.
  const hair = pick(hairs, id * 3 + 1);
  // Even ids have long hair, which needs two shapes: one behind the body and a fringe over the
  // forehead. Short hair has the fringe alone.
  const long = id % 2 === 0;
  const back = long ? `<path d="M54 100C48 40 152 40 146 100L152 164H48Z" fill="${hair}"/>` : '';
  const fringe = long
    ? `<path d="M60 98C56 52 86 40 108 44C136 48 146 70 140 100C130 92 118 84 112 68C100 86 78 92 60 98Z" fill="${hair}"/>`
    : `<path d="M60 92C50 50 84 34 112 40C144 42 150 70 140 94C136 80 130 74 122 72C104 80 80 78 70 72C64 78 62 84 60 92Z" fill="${hair}"/>`;
  // Ids that leave 3 when divided by 5 wear glasses: 3, 8, 13. The rims are centred one unit above
  // the eyes.
  const glasses =
    id % 5 === 3
      ? '<g fill="none" stroke="#3B2F2A" stroke-width="3"><circle cx="84" cy="100" r="11"/><circle cx="116" cy="100" r="11"/><path d="M95 99H105"/></g>'
      : '';
  // The order is what builds the figure: back hair, shoulders, neck with its shade, face, fringe,
  // eyes, glasses. Moving the back hair later would cover the face, moving the fringe earlier
  // would hide it under the face.
  return svg(
    200,
    200,
    `<rect width="200" height="200" fill="${palette.ground[1]}"/>${back}<path d="M36 204C38 164 66 152 100 152S162 164 164 204Z" fill="${palette.main}"/><path d="M86 132H114V156C108 166 92 166 86 156Z" fill="${skin}"/><path d="M86 140C94 150 106 150 114 140V148C106 156 94 156 86 148Z" fill="#000" opacity=".08"/>
<ellipse cx="100" cy="100" rx="39" ry="43" fill="${skin}"/>${fringe}<circle cx="84" cy="101" r="4.5" fill="#3B2F2A"/><circle cx="116" cy="101" r="4.5" fill="#3B2F2A"/>${glasses}<path d="M88 119C94 127 106 127 112 119" stroke="#B5553C" stroke-width="4" stroke-linecap="round" fill="none"/><circle cx="73" cy="114" r="7" fill="#FF8F7C" opacity=".4"/><circle cx="127" cy="114" r="7" fill="#FF8F7C" opacity=".4"/>`,
  );
}

/**
 * Name and line icon by shop id less one. Both the shop front and the logo read this list through
 * `tradeOf`, so moving an entry changes the two together; add new trades at the end.
 */
const trades: [string, string][] = [
  ['湘味小馆', 'soup'],
  ['山野咖啡', 'coffee'],
  ['甜甜烘焙', 'cake-slice'],
  ['一剪美发', 'scissors'],
  ['鲜果工坊', 'cherry'],
  ['邻里超市', 'shopping-basket'],
  ['暖心花店', 'flower-2'],
  ['悦动健身', 'dumbbell'],
  ['老街虾馆', 'shrimp'],
  ['津市牛肉粉', 'soup'],
  ['云上火锅', 'flame'],
  ['慢时光瑜伽', 'flower'],
  ['邻家到家', 'house'],
  ['街角书吧', 'book-open'],
];

/** A shop that has just opened is of no known trade. */
const tradeOf = (id: number): [string, string] => (id > 100 ? ['欢迎光临', 'store'] : pick(trades, id - 1));

/** The front of a shop: sign, awning, window and door. */
function shop(id: number): string {
  // An id above 100 gives the welcome sign and a plain store icon instead of a trade.
  const [name, symbol] = tradeOf(id);
  const palette = pick(palettes, id - 1);
  // Ten strips of 56 units make 560, from x 95 to 655, exactly the width of the sign above.
  // Changing the number or the width of the strips means changing the other as well. The arc at
  // the foot of a strip has a radius of 28, half its width, and hangs 24 down.
  const stripes = Array.from({ length: 10 }, (_, index) => {
    const x = 95 + index * 56;
    return `<path d="M${x} 150H${x + 56}V206A28 24 0 0 1 ${x} 206Z" fill="${index % 2 ? '#fff' : palette.main}"/>`;
  }).join('');
  // The name is centred at 399, not at the sign's middle of 375, to make room for the icon that
  // ends at 268. Four characters of 48 with a spacing of 6 take about 216 units and so begin near
  // 291. The awning comes after the sign and covers its lowest 4 units.
  return svg(
    750,
    420,
    `<defs>${gradient('g', '#DDF0FF', '#FFF7EC', 'x1="0" y1="0" x2="0" y2="1"')}${gradient('w', '#CFE9F7', '#F4FBFF')}</defs><rect width="750" height="420" fill="url(#g)"/><circle cx="650" cy="70" r="34" fill="#FFD873"/><g fill="#fff" opacity=".9"><circle cx="70" cy="74" r="24"/><circle cx="100" cy="62" r="30"/><circle cx="132" cy="76" r="22"/></g>
<rect y="372" width="750" height="48" fill="#E3DACB"/><rect x="105" y="70" width="540" height="306" fill="#FFF6E8"/><rect x="95" y="62" width="560" height="92" rx="10" fill="${palette.dark}"/><text x="${375 + 24}" y="126" font-size="48" font-weight="700" fill="#fff" text-anchor="middle" letter-spacing="6">${name}</text>${lines(symbol, 222, 86, 46, '#FFE7B0')}
${stripes}<rect x="140" y="244" width="260" height="104" rx="6" fill="url(#w)" stroke="${palette.dark}" stroke-width="8"/><path d="M180 344L248 248H284L216 344Z" fill="#fff" opacity=".55"/>${lines(symbol, 310, 268, 56, palette.main)}<rect x="450" y="236" width="140" height="140" rx="6" fill="${palette.dark}"/><rect x="464" y="250" width="112" height="92" fill="url(#w)"/><circle cx="476" cy="356" r="6" fill="#FFE7B0"/>
<g><path d="M612 336H660L652 376H620Z" fill="${palette.main}"/><circle cx="636" cy="306" r="32" fill="#6DAE5C"/><circle cx="618" cy="322" r="18" fill="#5A9A4B"/></g>`,
  );
}

/** `id` or `icon-id`. */
function logo(name: string): string {
  // Icon names can contain hyphens themselves, so the last one separates the id: "flower-2-7" is
  // the icon "flower-2" of shop 7.
  const split = name.lastIndexOf('-');
  // Without a hyphen `split` is -1 and the slice starts at 0, so the whole name is read as the id.
  // Zero or something that is no number becomes 1.
  const id = Math.trunc(Number(name.slice(split + 1))) || 1;
  // `Math.max` matters for a bare id: slice(0, -1) would take "1" from "12" as an icon. With 0 the
  // slice is empty and the icon of the shop's trade steps in.
  const symbol = name.slice(0, Math.max(split, 0)) || tradeOf(id)[1];
  const palette = pick(palettes, id - 1);
  return svg(
    200,
    200,
    `<defs>${gradient('g', palette.main, palette.dark)}</defs><rect width="200" height="200" fill="url(#g)"/><circle cx="100" cy="100" r="72" fill="#fff"/>${lines(symbol, 58, 58, 84, palette.dark, palette.light, 1.6)}`,
  );
}

/** Bottom-tab icons: grey lines, or filled in the app's own colour while the tab is chosen. */
function tab(name: string): string {
  // "house-on" is the chosen state; a name without that ending is drawn in grey.
  const on = name.endsWith('-on');
  // Takes off the state at the end alone, so hyphens within the icon's name survive.
  const symbol = name.replace(/-(on|off)$/, '');
  // Both states use the same box, 68 units with a margin of 10, so the icon does not jump when its
  // tab is chosen.
  return svg(88, 88, on ? lines(symbol, 10, 10, 68, '#EF5837', '#FFD9CC', 2) : lines(symbol, 10, 10, 68, '#80848C', 'none', 1.8));
}

/**
 * Light and deep end of a gradient. Entry icons, level shields and the benefits picture all index
 * this list directly, without taking 1 off, so reordering recolours the three.
 */
const entryColours: [string, string][] = [
  ['#FF8A6B', '#EF5837'],
  ['#FFC155', '#F39A1E'],
  ['#6CCBA4', '#35A177'],
  ['#7FAEFF', '#4A7CEB'],
  ['#B79BF5', '#8661DB'],
  ['#FF9AB8', '#E55F8A'],
  ['#6FD0DE', '#2FA5B8'],
  ['#FFA36B', '#EE7430'],
];

function entry(name: string): string {
  // "clipboard-list-2" splits at the last hyphen into the icon "clipboard-list" and colour index
  // 2, the green pair. The name has to end in a hyphen and a number, as there is no default here.
  const split = name.lastIndexOf('-');
  const [from, to] = pick(entryColours, Number(name.slice(split + 1)));
  return svg(
    96,
    96,
    `<defs>${gradient('g', from, to)}</defs><circle cx="48" cy="48" r="48" fill="url(#g)"/><circle cx="30" cy="22" r="34" fill="#fff" opacity=".12"/>${lines(name.slice(0, split), 24, 24, 48, '#fff', 'rgba(255,255,255,.22)', 1.9)}`,
  );
}

/** Full-screen pictures: the splash ad and, with words of their own, the invitation posters. */
function poster(id: number, words: { title?: string; text?: string; action?: string } = {}): string {
  // Words that are passed in replace those of the headline, the rest stays. A caller should leave
  // a key out rather than pass undefined, which would overwrite the headline's own text.
  const { title, text, action, colours, products } = { ...pick(headlines, id - 1), ...words };
  // The gradient runs the other way round than on a banner: the second, lighter colour is at the
  // top and the first at the bottom. The products are painted after the shadow, the small one in
  // front.
  return svg(
    750,
    1334,
    `<defs>${gradient('g', colours[1], colours[0], 'x1="0" y1="0" x2=".2" y2="1"')}</defs><rect width="750" height="1334" fill="url(#g)"/><circle cx="375" cy="740" r="420" fill="#fff" opacity=".13"/><circle cx="375" cy="740" r="300" fill="#fff" opacity=".18"/>
<text x="375" y="270" font-size="104" font-weight="700" fill="#fff" text-anchor="middle" letter-spacing="4">${title}</text><text x="375" y="340" font-size="38" fill="#fff" text-anchor="middle">${text}</text>
<ellipse cx="375" cy="985" rx="250" ry="30" fill="#000" opacity=".1"/>${product(products[0], pick(palettes, id + 2), 120, 470, 520)}${product(products[1], pick(palettes, id), 60, 760, 260)}
<rect x="205" y="1100" width="340" height="96" rx="48" fill="#fff"/><text x="375" y="1162" font-size="40" font-weight="700" fill="${colours[0]}" text-anchor="middle">${action}</text>`,
  );
}

/**
 * Title and text by invitation number less one. Colours and products are not given here; they come
 * from the headline with the same number.
 */
const invitations: [title: string, text: string][] = [
  ['邀你一起省', '注册就送新人礼包 首单立减 10 元'],
  ['好物一起买', '先领券再下单 每一单都更划算'],
  ['分享也能赚', '把喜欢的推荐给朋友 收益直接到钱包'],
  ['吃喝玩乐省', '附近好店 到店立享优惠'],
];

function invitation(id: number): string {
  const [title, text] = pick(invitations, id - 1);
  // Invitation 2, for example, shows its own words over the colours, headphones and watch of the
  // second headline. The button's words are the same for the whole series.
  return poster(id, { title, text, action: '立即加入' });
}

function level(id: number): string {
  // The id is the index itself, just as in `benefits`, so a level's shield and the picture of what
  // it brings have the same colours.
  const [from, to] = pick(entryColours, id);
  return svg(
    80,
    80,
    `<defs>${gradient('g', from, to)}</defs><path d="M40 4L72 20V46C72 62 56 72 40 77C24 72 8 62 8 46V20Z" fill="url(#g)"/>${lines('crown', 20, 18, 40, '#fff', '#fff', 1.5)}`,
  );
}

/** The opened envelope over the dimmed page. The app writes the amount on the card and takes presses on the golden button. */
function redEnvelope(): string {
  // Centre and radius of the coins, which lie near the left and right edges beside the envelope.
  const coins: [number, number, number][] = [
    [86, 640, 34],
    [668, 560, 26],
    [676, 1010, 38],
    [70, 1090, 24],
  ];
  // A coin is a dark disc, a lighter one that is 4 smaller and 3 higher, and a square hole half a
  // radius wide. For a radius of 34 the lighter disc has 30 and the hole measures 17.
  const gold = coins
    .map(
      ([x, y, r]) =>
        `<circle cx="${x}" cy="${y}" r="${r}" fill="#F5A623"/><circle cx="${x}" cy="${y - 3}" r="${r - 4}" fill="#FFD873"/><rect x="${x - r / 4}" y="${y - 3 - r / 4}" width="${r / 2}" height="${r / 2}" fill="#F5A623"/>`,
    )
    .join('');
  // The order makes the card stick out of the envelope: dimmed page, glow, coins, envelope back,
  // card, then the front, which covers the card's lower part. The card stays blank between the
  // dashed line at 584 and the front's edge at 850, which leaves the space for the amount. Moving
  // card or button here means moving what the app lays over them.
  return stretching(
    svg(
      750,
      1624,
      `<defs>${gradient('b', '#D93A22', '#B92A16', 'x1="0" y1="0" x2="0" y2="1"')}${gradient('f', '#FF6B4E', '#E23F26', 'x1="0" y1="0" x2="0" y2="1"')}${gradient('c', '#FFFBF1', '#FFE9C6', 'x1="0" y1="0" x2="0" y2="1"')}${gradient('k', '#FFF0B8', '#FFC24B', 'x1="0" y1="0" x2="0" y2="1"')}<radialGradient id="l"><stop stop-color="#FFC46B" stop-opacity=".5"/><stop offset="1" stop-color="#FFC46B" stop-opacity="0"/></radialGradient></defs>
<rect width="750" height="1624" fill="#000" opacity=".62"/><circle cx="375" cy="800" r="600" fill="url(#l)"/>${gold}
<rect x="105" y="560" width="540" height="660" rx="40" fill="url(#b)"/><rect x="145" y="420" width="460" height="640" rx="28" fill="url(#c)"/>
<text x="375" y="540" font-size="46" font-weight="700" fill="#C9432A" text-anchor="middle">恭喜获得红包</text><path d="M215 584H535" stroke="#F3CFA0" stroke-width="3" stroke-dasharray="10 8"/>
<path d="M105 850C200 930 550 930 645 850V1180A40 40 0 0 1 605 1220H145A40 40 0 0 1 105 1180Z" fill="url(#f)"/><path d="M105 850C200 930 550 930 645 850" stroke="#FFB59F" stroke-width="5" fill="none"/>
<rect x="175" y="982" width="400" height="92" rx="46" fill="#B92A16" opacity=".45"/><rect x="175" y="972" width="400" height="92" rx="46" fill="url(#k)"/><text x="375" y="1032" font-size="38" font-weight="700" fill="#A5341C" text-anchor="middle">收下并分享</text>`,
    ),
  );
}

const closeSign = () =>
  svg(
    72,
    72,
    '<circle cx="36" cy="36" r="33" fill="#000" fill-opacity=".25" stroke="#fff" stroke-width="4"/><path d="M25 25L47 47M47 25L25 47" stroke="#fff" stroke-width="5" stroke-linecap="round"/>',
  );

/** Of a live room or of a lesson. */
const filmCover = (height: number, text: string) => (id: number) => {
  // The id chooses the headline as for a banner, so a cover and the banner of the same number
  // match in title and colours.
  const { title, colours, products } = pick(headlines, id - 1);
  // The scene is laid out for a height of 568. A lower cover shifts it up by half the difference,
  // 84 units at 400, so the middle stays visible and the products still fit. The ground is not
  // shifted and stays 568 high, so a height above that would leave a bare strip below.
  return svg(
    710,
    height,
    `<defs>${gradient('g', colours[0], colours[1])}</defs><rect width="710" height="568" fill="url(#g)"/><g transform="translate(0 ${(height - 568) / 2})"><circle cx="500" cy="300" r="230" fill="#fff" opacity=".18"/>
${product(products[0], pick(palettes, id + 2), 330, 110, 340)}${product(products[1], pick(palettes, id), 240, 290, 190)}<text x="48" y="210" font-size="62" font-weight="700" fill="#fff">${title}</text><text x="48" y="262" font-size="28" fill="#fff" opacity=".92">${text}</text></g>`,
  );
};

/**
 * Keyed by the state number that stands in the address, as in "liveBadge/101.svg".
 */
const liveStates: Record<number, [name: string, colour: string]> = {
  101: ['直播中', '#EF5837'],
  102: ['未开始', '#4A90D9'],
  103: ['已结束', '#8A8A8A'],
  104: ['禁播', '#8A8A8A'],
  105: ['暂停中', '#F5A623'],
  106: ['异常', '#8A8A8A'],
  107: ['已过期', '#8A8A8A'],
};

function liveBadge(state: number): string {
  // A state outside the table gets a neutral grey badge instead of failing.
  const [name, colour] = liveStates[state] ?? ['直播', '#8A8A8A'];
  // The lower right corner is the round one; the other three are square.
  return svg(
    140,
    48,
    `<path d="M0 0H140V24A24 24 0 0 1 116 48H0Z" fill="${colour}"/><circle cx="24" cy="24" r="7" fill="#fff"/><text x="42" y="33" font-size="25" fill="#fff">${name}</text>`,
  );
}

/** Lets the names of a scrolling strip fade out behind a button. */
const fadingEnd = () =>
  svg(
    98,
    74,
    '<defs><linearGradient id="g"><stop stop-color="#fff" stop-opacity="0"/><stop offset=".35" stop-color="#fff"/></linearGradient></defs><rect width="98" height="74" fill="url(#g)"/>',
  );

/** Behind what became of a lucky draw. */
const drawResult =
  (icon: string, from: string, to: string, text = '') =>
  () =>
    svg(
      710,
      300,
      `<defs>${gradient('g', from, to)}</defs><rect width="710" height="300" fill="url(#g)"/><circle cx="640" cy="40" r="120" fill="#fff" opacity=".12"/><circle cx="60" cy="280" r="90" fill="#fff" opacity=".12"/>${lines(icon, 295, text ? 60 : 90, 120, '#fff', 'none', 1.5)}<text x="355" y="240" font-size="34" font-weight="700" fill="#fff" text-anchor="middle">${text}</text>`,
    );

/** The same for the mall and for local life: the group was full, the draw runs, too few joined, lost, won. */
const drawResults = (folder: string, names: [string, string, string, string, string]) => {
  const grey = ['#B9BDC6', '#8F95A1'] as const;
  const warm = ['#FFB45E', '#EF5837'] as const;
  // The order must be that of `names`, as the two are joined by index alone. The revealing picture
  // is the one with words of its own, and its icon therefore stands at 60 instead of 90.
  const pictures = [
    drawResult('users', ...grey),
    drawResult('hourglass', ...warm, '正在揭晓中，请耐心等待…'),
    drawResult('calendar-x', ...grey),
    drawResult('frown', ...grey),
    drawResult('party-popper', ...warm),
  ];
  // `folder` is simply the start of the path and may end within a file name: "zy/lucky/" gives
  // "zy/lucky/full.png", "oto/lucky_" gives "oto/lucky_qiangwan.png". The values are functions, so
  // nothing is drawn until a path is asked for.
  return Object.fromEntries(pictures.map((draw, index) => [`common/app/miniapp/${folder}${names[index]}.png`, draw]));
};

/** Over the words that nothing is there. */
const emptyState = (icon: string) => () =>
  svg(290, 260, `<circle cx="145" cy="130" r="104" fill="#F1F1F1"/>${lines(icon, 85, 70, 120, '#B5B5B5', '#fff', 1.4)}`);

/**
 * The four lines stand 66 units apart, at 200, 266, 332 and 398. The star measures 56 and starts
 * at 592, 372, which centres it in the seal at 620, 400.
 */
const licence = () =>
  svg(
    750,
    530,
    `<rect width="750" height="530" fill="#FBF6E9"/><rect x="18" y="18" width="714" height="494" fill="none" stroke="#C9A45C" stroke-width="6"/>
<text x="375" y="110" font-size="54" font-weight="700" fill="#373737" text-anchor="middle">营业执照</text>${[
      '统一社会信用代码　91430100MA00000000',
      '类　　型　个体工商户',
      '经营场所　湖南省长沙市芙蓉区',
      '登记机关　长沙市市场监督管理局',
    ]
      .map((line, index) => `<text x="80" y="${200 + index * 66}" font-size="28" fill="#5A5A5A">${line}</text>`)
      .join(
        '',
      )}<circle cx="620" cy="400" r="62" fill="none" stroke="#D9412B" stroke-width="5"/>${lines('star', 592, 372, 56, '#D9412B', '#D9412B')}`,
  );

/**
 * Both states reach 19 units from the centre, the empty one through a radius of 18 and half of its
 * 2 wide line. Swapping them on a press therefore does not change the size of the box.
 */
const tick = (isOn: boolean) => () =>
  svg(
    40,
    40,
    isOn
      ? '<circle cx="20" cy="20" r="19" fill="#EF5837"/><path d="M11 21L17 27L29 14" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" fill="none"/>'
      : '<circle cx="20" cy="20" r="18" fill="#fff" stroke="#C9C9C9" stroke-width="2"/>',
  );

/**
 * Takes its settings now and draws when called, which lets `byPath` hold ready entries without
 * drawing them at start. The icon has 40 of 48 units, a margin of 4 on each side.
 */
const smallIcon =
  (icon: string, colour: string, fill = 'none') =>
  () =>
    svg(48, 48, lines(icon, 4, 4, 40, colour, fill, 2));

/** What a new task is written from. */
const taskTemplate = (icon: string, from: string, to: string) => () =>
  svg(
    176,
    176,
    `<defs>${gradient('g', from, to)}</defs><rect width="176" height="176" rx="14" fill="url(#g)"/><circle cx="140" cy="30" r="54" fill="#fff" opacity=".16"/>${lines(icon, 46, 46, 84, '#fff', 'rgba(255,255,255,.2)', 1.6)}`,
  );

/**
 * The word repeats the rotation instead of standing in the rotated group, because there it would
 * inherit the group's stroke and come out thicker.
 */
const stamp = (colour: string) => () =>
  svg(
    120,
    120,
    `<g transform="rotate(-16 60 60)" fill="none" stroke="${colour}"><circle cx="60" cy="60" r="50" stroke-width="4"/><circle cx="60" cy="60" r="42" stroke-width="2"/></g><text x="60" y="70" font-size="28" font-weight="700" fill="${colour}" text-anchor="middle" transform="rotate(-16 60 60)">指定</text>`,
  );

/**
 * The notches at the top and bottom are half circles of radius 12 around x 500, where the dashed
 * line divides the card; the three must move together. The height shifts the lower edge and the
 * end of the line: at 276 the line runs from 28 to 248.
 */
const couponCard = (height: number) => () =>
  stretching(
    svg(
      710,
      height,
      `<path d="M16 0H488a12 12 0 0 0 24 0H694a16 16 0 0 1 16 16V${height - 16}a16 16 0 0 1 -16 16H512a12 12 0 0 0 -24 0H16a16 16 0 0 1 -16 -16V16a16 16 0 0 1 16 -16Z" fill="#fff"/>
<path d="M500 28V${height - 28}" stroke="#DFDFDF" stroke-width="2" stroke-dasharray="8 8"/>`,
    ),
  );

/**
 * A line lies half inside and half outside its edge. Starting at 1 with a width of 198 keeps the
 * whole 2 units in the picture; from 0 to 200 the outer half would be cut off.
 */
const addTile = () =>
  svg(
    200,
    200,
    `<rect x="1" y="1" width="198" height="198" rx="12" fill="#FAFAFA" stroke="#DFDFDF" stroke-width="2"/>${lines('camera', 68, 52, 64, '#B5B5B5', 'none', 1.6)}<text x="100" y="152" font-size="22" fill="#959595" text-anchor="middle">上传图片</text>`,
  );

/** Of a share target: a white sign on its colour. */
const shareTarget = (icon: string, colour: string) => () =>
  svg(90, 90, `<circle cx="45" cy="45" r="45" fill="${colour}"/>${lines(icon, 21, 21, 48, '#fff', 'none', 2)}`);

/**
 * The keys are file names: `byPath` turns "feed_place" into
 * "common/app/miniapp/social/feed_place.png". Renaming one breaks that address quietly, since
 * `drawPicture` then answers with a product picture rather than an error.
 */
const communityPictures = {
  feed_place: smallIcon('map-pin', '#373737'),
  feed_open: smallIcon('chevron-down', '#373737'),
  feed_message: smallIcon('bell', '#373737'),
  feed_user: smallIcon('circle-user-round', '#373737'),
  feed_empty: emptyState('messages-square'),
  feed_no_location: emptyState('map-pin-off'),
  feed_delete: smallIcon('trash-2', '#959595'),
  feed_share: smallIcon('share-2', '#666666'),
  feed_comment: smallIcon('message-circle', '#666666'),
  feed_like: smallIcon('thumbs-up', '#666666'),
  feed_liked: smallIcon('thumbs-up', '#EF5837', '#FDE3DC'),
  share_friend: shareTarget('message-circle', '#3EB94E'),
  share_mini: shareTarget('layout-grid', '#5B7BE9'),
  share_moments: shareTarget('aperture', '#F2A03D'),
  share_qq: shareTarget('bell', '#3AA0EA'),
  notice_comment: shareTarget('message-circle', '#F2A03D'),
  notice_audit: shareTarget('clipboard-check', '#5B7BE9'),
  notice_setting: shareTarget('settings', '#3EB94E'),
  arrow_right: smallIcon('chevron-right', '#B5B5B5'),
  check: smallIcon('check', '#EF5837'),
  checked: smallIcon('circle-check', '#EF5837', '#FDE3DC'),
  unchecked: smallIcon('circle', '#B5B5B5'),
  close: smallIcon('x', '#666666'),
};

/** Single pictures, most of them asked for by the app itself. */
const byPath: Record<string, () => string> = {
  'lucky/more.svg': luckyMore,
  'common/app/miniapp/oto/redpacked.png': redEnvelope,
  'common/app/miniapp/oto/relopeclose.png': closeSign,
  'licence.svg': licence,
  'common/app/miniapp/demand/icon-selected.png': tick(true),
  'common/app/miniapp/demand/icon-unselect.png': tick(false),
  'common/app/miniapp/demand/icon-tags.png': smallIcon('tag', '#EF5837', '#FDE3DC'),
  'common/app/miniapp/demand/icon-tags-grey.png': smallIcon('tag', '#979797', '#EEEEEE'),
  'common/app/miniapp/demand/icon-shop.png': smallIcon('store', '#959595'),
  'common/app/miniapp/demand/icon-task-list.png': smallIcon('clipboard-list', '#373737'),
  'common/app/miniapp/demand/icon-close.png': smallIcon('x', '#959595'),
  'common/app/miniapp/demand/add_icon.png': smallIcon('circle-plus', '#EF5837'),
  'common/app/miniapp/demand/zj-model-img.png': taskTemplate('pencil-line', '#FFB45E', '#EF5837'),
  'common/app/miniapp/demand/pt-model-img.png': taskTemplate('layout-template', '#7FAEFF', '#4A7CEB'),
  'common/app/miniapp/demand/empty-task.png': emptyState('clipboard-list'),
  'common/app/miniapp/community/community-point-task.png': stamp('#EF5837'),
  'common/app/miniapp/community/community-point-cancel-task.png': stamp('#979797'),
  'common/app/app/common/upload_icon.png': addTile,
  'common/app/app/common/del_black.png': () =>
    svg(
      40,
      40,
      '<circle cx="20" cy="20" r="20" fill="#000" fill-opacity=".6"/><path d="M13 13L27 27M27 13L13 27" stroke="#fff" stroke-width="3" stroke-linecap="round"/>',
    ),
  ...Object.fromEntries(Object.entries(communityPictures).map(([name, draw]) => [`common/app/miniapp/social/${name}.png`, draw])),
  'common/app/miniapp/oto/empty_shop.png': emptyState('store'),
  'common/app/miniapp/oto/empty_coupon.png': emptyState('ticket'),
  'common/app/miniapp/oto/icon_shop_empty.png': emptyState('store'),
  'common/app/miniapp/oto/icon_shopcar.png': () => svg(56, 56, lines('shopping-cart', 4, 4, 48, '#EF5837', '#FDE3DC', 2)),
  'common/app/miniapp/oto/icon_shopcar_grey.png': () => svg(56, 56, lines('shopping-cart', 4, 4, 48, '#B5B5B5', '#F1F1F1', 2)),
  'common/app/miniapp/oto/icon_close.png': () => svg(32, 32, lines('x', 2, 2, 28, '#959595', 'none', 2)),
  'common/app/miniapp/oto/merchant_float.png': () => entry('store-1'),
  'common/app/miniapp/oto/shop_setting.png': smallIcon('settings', '#373737'),
  'common/app/miniapp/oto/share_project.png': () => entry('clipboard-list-2'),
  'common/app/miniapp/zy/coupon/empty_coupon.png': emptyState('ticket'),
  'common/app/miniapp/zy/coupon/card.png': couponCard(276),
  'common/app/miniapp/zy/coupon/card_countdown.png': couponCard(324),
  ...drawResults('zy/lucky/', ['full', 'revealing', 'invalid', 'lost', 'won']),
  ...drawResults('oto/lucky_', ['qiangwan', 'loading', 'invalid', 'fail', 'success']),
  'common/app/miniapp/zy/category/category_btn_bg.png': fadingEnd,
  'common/app/miniapp/zy/category/category_btn_more.png': () => svg(64, 64, lines('chevron-down', 8, 8, 48, '#373737')),
  'common/app/miniapp/zy/category/category_shop_name_icon.png': () => svg(48, 48, lines('store', 4, 4, 40, '#959595')),
};

function benefits(id: number): string {
  // The layout below is made for four perks; a fifth would fall outside the picture.
  const perks = [
    ['badge-percent', '专享折扣'],
    ['gift', '生日礼包'],
    ['wallet', '分享收益'],
    ['headset', '专属客服'],
  ] as const;
  // Indexed like `level`, to keep the colours of the two pictures the same.
  const [from, to] = pick(entryColours, id);
  // The circles are centred at 114, 288, 462 and 636, which leaves 114 at both ends. An icon 56
  // wide starts 28 before its centre.
  return svg(
    750,
    380,
    `<defs>${gradient('g', from, to)}</defs><rect width="750" height="380" fill="#FFF9EC"/><text x="375" y="86" font-size="36" font-weight="700" fill="#5A4320" text-anchor="middle">会员权益</text>
${perks
  .map(
    ([icon, name], index) =>
      `<circle cx="${114 + index * 174}" cy="200" r="56" fill="url(#g)"/>${lines(icon, 86 + index * 174, 172, 56, '#fff', 'none', 1.8)}<text x="${114 + index * 174}" y="308" font-size="26" fill="#5A4320" text-anchor="middle">${name}</text>`,
  )
  .join('')}`,
  );
}

/** Fills its whole ground: the personal centre rounds it. */
const upgradeBanner = () =>
  svg(
    710,
    88,
    `<defs>${gradient('g', '#F8E4B8', '#C9A15C', 'x1="0" y1="0" x2="1" y2="0"')}</defs><rect width="710" height="88" fill="url(#g)"/><circle cx="610" cy="10" r="110" fill="#fff" opacity=".16"/>
${lines('crown', 40, 20, 48, '#5A4320', 'rgba(90,67,32,.18)', 1.8)}<text x="106" y="55" font-size="30" font-weight="700" fill="#5A4320">升级会员 购物分享赚更多</text>
<rect x="546" y="20" width="130" height="48" rx="24" fill="#5A4320"/><text x="611" y="53" font-size="24" font-weight="700" fill="#F8E4B8" text-anchor="middle">去升级</text>`,
  );

function shopTag(kind: string): string {
  // Anything other than "mall" gives the tag of a local merchant.
  const [text, from, to] = kind === 'mall' ? ['商城店主', '#FF9A7B', '#EF5837'] : ['本地商家', '#6CCBA4', '#35A177'];
  return svg(
    232,
    64,
    `<defs>${gradient('g', from, to)}</defs><rect width="232" height="64" rx="32" fill="url(#g)"/><text x="116" y="45" font-size="38" font-weight="700" fill="#fff" text-anchor="middle">${text}</text>`,
  );
}

/**
 * Pictures whose file name is a plain number. The key is the first part of the path, and the short
 * entries take it from the function's name, so renaming such a function also changes the address
 * it answers to.
 */
const byNumber: Record<string, (id: number) => string> = {
  banner,
  strip,
  category,
  avatar,
  shop,
  // Passes the id alone, so the headline keeps its own words; `invitation` is the caller that
  // replaces them.
  poster: id => poster(id),
  invitation,
  goodsPoster,
  level,
  benefits,
  code: miniCode,
  live: filmCover(568, '主播带你挑好物'),
  lesson: filmCover(400, '商学院小课堂'),
  liveBadge,
};
/**
 * Kinds whose file name says more than a number, like "tea-2" or "3-200-1of2". In `byNumber` such
 * a name would not parse and would end as 1. `upgradeBanner` takes no notice of its name.
 */
const byName: Record<string, (name: string) => string> = {
  // A share name without a picture of its own falls back to a product.
  share: name => sharePictures[name]?.() ?? goods(name),
  goods,
  box,
  floating,
  logo,
  tab,
  entry,
  shopTag,
  upgradeBanner,
  // No ground is drawn, so the white lines need a coloured page behind them. Size and margin are
  // those of the tab icons.
  head: name => svg(88, 88, lines(name, 10, 10, 68, '#fff', 'none', 2)),
};

/** Draws `kind/name.svg`. Any other path of the storage gives some product picture. */
export function drawPicture(path: string): string {
  // Full paths come first and must match with their extension. `Object.hasOwn` keeps inherited
  // names such as "constructor" from passing as entries, here and in the two lookups below. The
  // result is SVG text even for a path that ends in ".png"; `bitmap` makes the real bitmap from
  // it.
  if (Object.hasOwn(byPath, path)) return (byPath[path] as () => string)();
  // Parts after the second are ignored, and a path without a slash leaves `file` empty.
  const [kind = '', file = ''] = path.split('/');
  // Drops the extension, so "avatar/3.png" and "avatar/3.svg" lead to the same drawing.
  const name = file.replace(/\.\w+$/, '');
  if (Object.hasOwn(byName, kind)) return (byName[kind] as (name: string) => string)(name);
  // "12" becomes 12, a fraction loses its decimals, and an empty name, "0" or plain text becomes
  // 1, so the drawing functions get a whole number.
  if (Object.hasOwn(byNumber, kind)) return (byNumber[kind] as (id: number) => string)(Math.trunc(Number(name)) || 1);
  // The whole path is the name here, so `goods` usually finds no symbol at its start and goes by
  // its length. The same path thus keeps its picture from one request to the next.
  return goods(path);
}
