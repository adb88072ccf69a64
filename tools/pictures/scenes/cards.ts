/*
 * Draws smaller pieces as SVG markup: coupons, buttons, document samples, portraits, placeholders
 * and marks for scanning, sound and maps. Helpers come in two kinds: ticket, pill and idCard
 * return bare markup that can be placed, clipped or blurred inside another picture, while the
 * rest, apart from cameraMark, return a finished Drawing. The exported record ties names to
 * functions that build their picture when called. Ids such as "cut" and "soft" are fixed text and
 * occur in more than one entry, so each drawing needs a document of its own.
 */
import { at, buddy, coin, sparkle } from '../parts';
import { type Drawing, gradient, label, outline, paint } from '../style';
import { symbol } from '../symbols';

/** A ticket with a notch in its upper and lower edge at `split`. */
function ticket(width: number, height: number, split: number, left: string[], right: string[], { radius = 8, notch = 7, edge = '' } = {}) {
  const a = gradient(left);
  const b = gradient(right);
  // Walks clockwise from the upper left corner. Corners use sweep flag 1 and bulge outwards,
  // notches use 0 and bite into the ticket. With split 224 and notch 8 the upper bite spans 216 to
  // 232. The path folds over itself unless split keeps at least radius + notch away from both
  // ends.
  const shape = `M${radius} 0H${split - notch}a${notch} ${notch} 0 0 0 ${2 * notch} 0H${width - radius}a${radius} ${radius} 0 0 1 ${radius} ${radius}V${height - radius}a${radius} ${radius} 0 0 1-${radius} ${radius}H${split + notch}a${notch} ${notch} 0 0 0-${2 * notch} 0H${radius}a${radius} ${radius} 0 0 1-${radius}-${radius}V${radius}a${radius} ${radius} 0 0 1 ${radius}-${radius}Z`;
  // Both halves are plain rectangles that meet at split; the clip gives them their outer form. The
  // dashed line keeps 5 away from each notch, so it runs from 13 to 73 for a height of 86 and a
  // notch of 8. A stroke lies half outside its path, so the edge is shrunk by 1.5 in total and
  // moved by .75, which keeps its full thickness inside the picture. An empty edge draws no
  // outline.
  return `<defs>${a.define}${b.define}<clipPath id="ticket"><path d="${shape}"/></clipPath></defs>
    <g clip-path="url(#ticket)"><rect width="${split}" height="${height}" fill="${a.fill}"/><rect x="${split}" width="${width - split}" height="${height}" fill="${b.fill}"/></g>
    <path d="M${split} ${notch + 5}V${height - notch - 5}" stroke="#fff" stroke-opacity=".7" stroke-width="1.5" stroke-dasharray="4 4"/>
    ${edge ? `<path d="${shape}" fill="none" stroke="${paint(edge)}" stroke-width="1.5" transform="translate(.75 .75) scale(${(width - 1.5) / width} ${(height - 1.5) / height})"/>` : ''}`;
}

/**
 * Returns markup only, so that a caller can place it. The text size follows the height unless
 * given: 44 high would mean 19.8.
 */
const pill = (width: number, height: number, stops: string[], text = '', size = height * 0.45) => {
  const ground = gradient(stops);
  // A corner radius of half the height makes the ends half circles. An empty text puts an empty
  // string in the template, so no label is drawn.
  return `<defs>${ground.define}</defs><rect width="${width}" height="${height}" rx="${height / 2}" fill="${ground.fill}"/>${text && label(text, width / 2, height / 2, { size })}`;
};

/** An identity document, 83 × 57: the person's side or the back. */
function idCard(side: 'front' | 'back') {
  // Everything below is laid out for this one size; other sizes come from scaling the finished
  // markup, as idPlaceholder does.
  const ground = gradient(['#E3F0FF', '#C4DEFB'], [0, 0, 1, 1]);
  // A line of writing, hinted at by a bar whose radius is half its thickness.
  const bar = (x: number, y: number, width: number) => `<rect x="${x}" y="${y}" width="${width}" height="3" rx="1.5" fill="#7FA6D6"/>`;
  const front = `${bar(8, 10, 22)}${bar(8, 18, 14)}${bar(26, 18, 12)}${bar(8, 26, 32)}${bar(8, 33, 26)}<rect x="8" y="45" width="56" height="4" rx="2" fill="#5B86BD"/><rect x="51" y="9" width="24" height="30" rx="3" fill="#fff"/><circle cx="63" cy="19" r="5.5" fill="#7FA6D6"/><path d="M53.5 36a9.5 9.5 0 0 1 19 0Z" fill="#7FA6D6"/>`;
  const back = `<circle cx="17" cy="17" r="9" fill="#EF5837"/>${symbol('star', { x: 11, y: 11, side: 12, color: '#FFE000' })}${label('居民身份证', 53, 13, { size: 9, color: '#3F6BA5' })}${bar(24, 37, 38)}${bar(24, 44, 44)}`;
  // Both sides have been built by now and the choice is made here. The pale wave comes before the
  // content, so it tints the ground and not the writing, and its lower corners repeat the radius
  // of 5 so that it stays within the card.
  return `<defs>${ground.define}</defs><rect width="83" height="57" rx="5" fill="${ground.fill}"/><path d="M0 42Q28 26 83 40V52a5 5 0 0 1-5 5H5a5 5 0 0 1-5-5Z" fill="#fff" fill-opacity=".35"/>${side === 'front' ? front : back}`;
}

/**
 * Centred on (x, y): the symbol is 20 wide and starts 10 to the left and 10 above.
 */
const cameraMark = (x: number, y: number) =>
  `<circle cx="${x}" cy="${y}" r="17" fill="#EF5837"/>${symbol('camera', { x: x - 10, y: y - 10, side: 20, color: 'white' })}`;

/**
 * The scale of about 1.63 turns the card of 83 × 57 into roughly 135 × 93, which fits the 157 ×
 * 100 of the picture. The mark sits in the exact middle and outside the faded group, so it keeps
 * its full strength.
 */
const idPlaceholder = (side: 'front' | 'back'): Drawing => ({
  width: 157,
  height: 100,
  scale: 3,
  body: `<g opacity=".75">${at(12, 1, 1.68 * 0.97, idCard(side))}</g>${cameraMark(78.5, 50)}`,
});

/**
 * Has the same measures as idCard, so a card can be put in without moving or scaling it.
 */
const sample = (content: string): Drawing => ({ width: 83, height: 57, scale: 3, body: content });

/** An official certificate: a framed sheet with a title and a seal. */
const certificate = (title: string): Drawing => ({
  width: 157,
  height: 100,
  scale: 3,
  body: `<rect width="157" height="100" rx="6" fill="#FFF8E6"/><rect x="6" y="6" width="145" height="88" rx="3" fill="none" stroke="#CBAA6B" stroke-width="2"/><rect x="9.5" y="9.5" width="138" height="81" rx="2" fill="none" stroke="#CBAA6B" stroke-width=".8"/>${label(title, 78.5, 26, { size: 15, color: '#8A6A2E', spacing: 2 })}${[42, 52, 62, 72].map((y, i) => `<rect x="22" y="${y}" width="${[70, 84, 62, 48][i]}" height="3.5" rx="1.7" fill="#DCC692"/>`).join('')}<circle cx="122" cy="70" r="13" fill="none" stroke="#EF5837" stroke-width="2"/>${symbol('star', { x: 115, y: 63, side: 14, color: 'theme' })}`,
});

/** The card behind one condition of a membership level: pale, its symbol faint at the right. */
function condition(name: string, from: string, to: string, color: string): Drawing {
  // The two tones colour the ground alone; color goes to the symbol.
  const ground = gradient([from, to], [0, 0, 1, 1]);
  // The symbol ends at x = 154 and y = 68, which leaves 8 to the right edge and 4 below. It is
  // drawn after the white disc, so the disc brightens the ground behind it and not the symbol.
  return {
    width: 162,
    height: 72,
    scale: 3,
    body: `<defs>${ground.define}</defs><rect width="162" height="72" rx="8" fill="${ground.fill}"/><circle cx="146" cy="60" r="34" fill="#fff" fill-opacity=".45"/><g opacity=".55">${symbol(name, { x: 116, y: 30, side: 38, color, weight: 1.6 })}</g>`,
  };
}

/**
 * Content is placed in a square of 60 with its middle at (30, 30), and a circle of radius 30 cuts
 * it, so anything near the corners is lost. The ground is written straight into the fill attribute
 * and has to be a colour SVG knows.
 */
const portrait = (content: string, ground = '#FFF0A8'): Drawing => ({
  width: 60,
  height: 60,
  scale: 4,
  body: `<defs><clipPath id="round"><circle cx="30" cy="30" r="30"/></clipPath></defs><g clip-path="url(#round)"><rect width="60" height="60" fill="${ground}"/>${content}</g>`,
});

const ornament = (turned: boolean): Drawing => {
  // Swapping the stops mirrors the fade, so that the strong end of the line stays beside the
  // diamond in both versions.
  const fade = gradient(turned ? ['gold', 'gold/0'] : ['gold/0', 'gold']);
  // The two sets mirror each other around x = 30: diamonds at 8 and 52 add up to 60, and so do the
  // dots at 17 and 43. The turned line starts at 18 + 4 = 22 and ends at 58, as far from its edge
  // as the other one, which starts at 2.
  const [line, diamond, small] = turned ? [18, 8, 17] : [2, 52, 43];
  return {
    width: 60,
    height: 12,
    scale: 3,
    body: `<defs>${fade.define}</defs><rect x="${turned ? line + 4 : line}" y="5.2" width="36" height="1.6" rx=".8" fill="${fade.fill}"/><path d="M${diamond} 1.5 ${diamond + 4.5} 6 ${diamond} 10.5 ${diamond - 4.5} 6Z" fill="#CBAA6B"/><circle cx="${small}" cy="6" r="1.8" fill="#CBAA6B"/>`,
  };
};

/**
 * The bag is drawn around the origin and reaches further up (handle at -60) than down (42), so it
 * is lowered by 4 of its own units. That shift is multiplied by size because the translation comes
 * before the scaling: 100 × 100 with 0.42 puts the origin at (50, 51.68). The bag is 99.2 units
 * wide, which makes about 42 there.
 */
const placeholder = (width: number, height: number, scale: number, size: number): Drawing => ({
  width,
  height,
  scale,
  body: `<rect width="${width}" height="${height}" fill="#F4F4F4"/><g transform="translate(${width / 2} ${height / 2 + size * 4}) scale(${size})"><path d="M-17-32v-11a17 17 0 0 1 34 0v11" ${outline('#DCDCDC', 6)}/><path d="M-36-38H36a8 8 0 0 1 8 7.2l5.6 62A10 10 0 0 1 39.6 42h-79.2a10 10 0 0 1-10-10.8l5.6-62a8 8 0 0 1 8-7.2Z" fill="#DCDCDC"/><circle cx="-15" cy="-4" r="5" fill="#F4F4F4"/><circle cx="15" cy="-4" r="5" fill="#F4F4F4"/><path d="M-8 9q8 8 16 0" ${outline('#F4F4F4', 3.6)}/></g>`,
});

/**
 * The ring has a radius of 19.5 and a stroke of 1, so its outer side falls on the rim of the disc.
 * The symbol covers 9 to 31 and is centred on 20.
 */
const roundButton = (name: string): Drawing => ({
  width: 40,
  height: 40,
  scale: 3,
  body: `<circle cx="20" cy="20" r="20" fill="#fff"/><circle cx="20" cy="20" r="19.5" fill="none" stroke="#EFEFEF"/>${symbol(name, { x: 9, y: 9, side: 22, weight: 1.9 })}`,
});

/** A red envelope, closed or earned. */
const envelope = (isEarned: boolean): Drawing => {
  const ground = gradient(isEarned ? ['#FF7A5C', '#E23F26'] : ['#D9D9D9', '#B5B5B5'], [0, 0, 0, 1]);
  // Overlaps the lower right corner of the envelope. With its stroke it reaches x = 40.75 and y =
  // 44.75, which is why the picture is larger than the envelope, whose own edges are at 37 and 43.
  const tick = '<circle cx="33" cy="37" r="7" fill="#2BB741" stroke="#fff" stroke-width="1.5"/>';
  // Earning changes the paper, the coin and its sign from grey to colour and adds the tick; the
  // measures stay equal, so one picture can replace the other without a jump.
  return {
    width: 42,
    height: 46,
    scale: 3,
    body: `<defs>${ground.define}</defs><rect x="5" y="2" width="32" height="41" rx="4" fill="${ground.fill}"/><path d="M5 14Q21 28 37 14V6a4 4 0 0 0-4-4H9a4 4 0 0 0-4 4Z" fill="#fff" fill-opacity=".22"/><circle cx="21" cy="21" r="6.5" fill="${isEarned ? '#FFD873' : '#F4F4F4'}"/>${symbol('yuanCoin', { x: 15.5, y: 15.5, side: 11, color: isEarned ? '#C9682A' : '#B5B5B5', weight: 2 })}${isEarned ? `${tick}<path d="m30 37 2.2 2.3 3.8-4.4" ${outline('white', 1.8)}/>` : ''}`,
  };
};

/** Stretched under white controls, so that they stand out from a bright film. */
const shade = (from: string, to: string): Drawing => {
  const ground = gradient([from, to], [0, 0, 0, 1]);
  // Four units of width are enough, because the tone changes along the height only and stretching
  // sideways leaves it as it is.
  return { width: 4, height: 50, scale: 2, body: `<defs>${ground.define}</defs><rect width="4" height="50" fill="${ground.fill}"/>` };
};

/**
 * Functions rather than finished drawings, so loading the module builds none of these pictures.
 */
export const cards: Record<string, () => Drawing> = {
  redbag: () => envelope(false),
  redbag_check: () => envelope(true),
  // Coupons
  pd_quan: () => ({
    width: 345,
    height: 86,
    scale: 3,
    body: ticket(345, 86, 224, ['#FFF3E0', '#FFE7D6'], ['#FF8A4C', 'theme'], { notch: 8 }),
  }),
  product_quan: () => {
    const ground = gradient(['#FF8A4C', 'theme']);
    // Drawn by hand because ticket cuts its notches above and below, while these sit in the left
    // and right edge. Each is a half circle of radius 5 from y = 9 to 19, in the middle of the
    // height of 28.
    return {
      width: 96,
      height: 28,
      scale: 2.5,
      body: `<defs>${ground.define}</defs><path d="M4 0H92a4 4 0 0 1 4 4V9a5 5 0 0 0 0 10v5a4 4 0 0 1-4 4H4a4 4 0 0 1-4-4V19A5 5 0 0 0 0 9V4A4 4 0 0 1 4 0Z" fill="${ground.fill}"/>`,
    };
  },
  fq_quan: () => {
    const ground = gradient(['deep', 'theme']);
    // The second stripe is the first one moved by 310. Both start on the lower edge and run on to
    // y = -4, so that no slanted tip shows at the top.
    return {
      width: 345,
      height: 26,
      scale: 2.5,
      body: `<defs>${ground.define}</defs><rect width="345" height="26" fill="${ground.fill}"/><path d="M-10 26 24-4h22L12 26ZM300 26l34-30h22l-34 30Z" fill="#fff" fill-opacity=".14"/>`,
    };
  },
  // The right part is white and would have no visible border on a white page, hence the edge.
  o2oCouponItem: () => ({
    width: 351,
    height: 100,
    scale: 2.5,
    body: ticket(351, 100, 106, ['#FF8A4C', 'theme'], ['white', 'white'], { edge: '#FFD9CC' }),
  }),
  // Differs from o2oCouponItem in its colours alone; size and split have to stay equal for the two
  // to line up.
  o2oCouponItemAlpha: () => ({
    width: 351,
    height: 100,
    scale: 2.5,
    body: ticket(351, 100, 106, ['#D2D2D2', '#BDBDBD'], ['white', 'white'], { edge: '#E6E6E6' }),
  }),
  // Buttons and bars
  new_share_btn: () => ({ width: 103, height: 32, scale: 3, body: pill(103, 32, ['#FF8A4C', 'theme'], '立即查看', 15) }),
  // Without a text pill gives the bare shape, here with ends of radius 28.
  orderList_BomBtnBg: () => ({ width: 160, height: 56, scale: 2, body: pill(160, 56, ['#FF8A4C', 'theme']) }),
  busniess_btn: () => {
    // White stands twice, so the fade is over by the second stop and the lower part of the strip
    // covers fully whatever scrolls beneath it.
    const fade = gradient(['white/0', 'white', 'white'], [0, 0, 0, 1]);
    // The button is centred by its offsets: 20 + 335 + 20 = 375 and 15.5 + 44 + 15.5 = 75.
    return {
      width: 375,
      height: 75,
      scale: 3,
      body: `<defs>${fade.define}</defs><rect width="375" height="75" fill="${fade.fill}"/>${at(20, 15.5, 1, pill(335, 44, ['#FF8A4C', 'theme']))}`,
    };
  },
  // The shadow is a second pill under the white one, not a blur. It shows by half a unit at the
  // sides and by 1.5 below, and not at all above.
  shadow: () => ({
    width: 355,
    height: 30,
    scale: 3,
    body: `<rect x=".5" y="1.5" width="354" height="28" rx="14" fill="#000" fill-opacity=".05"/><rect x="1" y="1" width="353" height="27" rx="13.5" fill="#fff"/>`,
  }),
  // Soft on all sides, since the head goes on in its own colour beside it.
  bar_shadow: () => ({
    width: 30,
    height: 44,
    scale: 2,
    body: '<defs><filter id="soft" filterUnits="userSpaceOnUse"><feGaussianBlur stdDeviation="3.4"/></filter></defs><rect x="21" y="4" width="4" height="36" rx="2" fill-opacity=".2" filter="url(#soft)"/>',
  }),
  // The spread splits the text into characters, which are stacked 20 apart from y = 62 to 122. The
  // round arrow starts at 141, so a fifth character would run into it.
  horGoodListMore: () => ({
    width: 36,
    height: 210,
    scale: 3,
    body: `<rect width="36" height="210" rx="8" fill="#FFF1EC"/>${[...'查看更多'].map((character, i) => label(character, 18, 62 + i * 20, { size: 14, color: 'theme' })).join('')}<circle cx="18" cy="150" r="9" fill="#EF5837"/>${symbol('next', { x: 12.5, y: 144.5, side: 11, color: 'white', weight: 3 })}`,
  }),
  dt_gz: () => {
    const ground = gradient(['#FFB03A', 'theme']);
    // Symmetrical around x = 185: the plate spans 45 to 325, the darker folds end 24 from either
    // side, and each star keeps 92 to its edge.
    return {
      width: 370,
      height: 60,
      scale: 2.5,
      body: `<defs>${ground.define}</defs><path d="M45 0H325L312 42a16 16 0 0 1-15 11H73a16 16 0 0 1-15-11Z" fill="${ground.fill}"/><path d="M45 0H24l26 20ZM325 0h21l-26 20Z" fill="#C23E22"/>${symbol('star', { x: 92, y: 18, side: 14, color: '#FFE9A8' })}${symbol('star', { x: 264, y: 18, side: 14, color: '#FFE9A8' })}`,
    };
  },
  totopbotton: () => roundButton('arrow-up-to-line'),
  // The plain version has its diamond at the right end, the turned one at the left.
  update_left: () => ornament(false),
  update_right: () => ornament(true),
  // Documents
  idCard_bj: () => ({
    width: 157,
    height: 100,
    scale: 3,
    body: `<rect x="1" y="1" width="155" height="98" rx="8" fill="#F7FAFF"/><path d="M1.5 20V9.5a8 8 0 0 1 8-8H20M137 1.5h10.5a8 8 0 0 1 8 8V20M155.5 80v10.5a8 8 0 0 1-8 8H137M20 98.5H9.5a8 8 0 0 1-8-8V80" ${outline('#8FB4E3', 2.4)}/>`,
  }),
  // Four names lead to two pictures: this one equals ziying_sfz_z, and sfz_back equals
  // ziying_sfz_f.
  sfz_front: () => idPlaceholder('front'),
  sfz_back: () => idPlaceholder('back'),
  ziying_sfz_z: () => idPlaceholder('front'),
  ziying_sfz_f: () => idPlaceholder('back'),
  // The good example. The next three entries take the same front and spoil it in one way each: cut
  // off, blurred, or hidden by glare.
  sfz_bg_1: () => sample(idCard('front')),
  // The card is pushed by (22, 13) and tilted, so its right and lower parts leave the frame and
  // the clip cuts them away.
  sfz_bg_2: () =>
    sample(
      `<rect width="83" height="57" rx="5" fill="#EDEDED"/><defs><clipPath id="cut"><rect width="83" height="57" rx="5"/></clipPath></defs><g clip-path="url(#cut)">${at(22, 13, 1, idCard('front'), 6)}</g>`,
    ),
  // Blurring thins out the borders of the card, so a pale rectangle lies beneath to fill them. The
  // clip is on the outer group and works after the filter, which keeps the rounded outline sharp
  // while the content is soft. The filter region is held to the box of the card itself.
  sfz_bg_3: () =>
    sample(
      `<defs><filter id="soft" x="0" y="0" width="1" height="1"><feGaussianBlur stdDeviation="1.8"/></filter><clipPath id="cut"><rect width="83" height="57" rx="5"/></clipPath></defs><g clip-path="url(#cut)"><rect width="83" height="57" fill="#D3E6FC"/><g filter="url(#soft)">${idCard('front')}</g></g>`,
    ),
  sfz_bg_4: () => {
    // The first stop is at .25, so the glare is solid white up to 6.75 of its radius of 27 and
    // then thins out to nothing.
    return sample(
      `${idCard('front')}<defs><radialGradient id="flash"><stop offset=".25" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs><circle cx="36" cy="24" r="27" fill="url(#flash)"/>`,
    );
  },
  ziying_yyzz: () => certificate('营业执照'),
  xukezhen: () => certificate('许可证'),
  // The card at half size is drawn over the person, and after it a disc in the colour of the face,
  // which covers the card's edge like a hand holding it.
  oto_scsfz: () => ({
    width: 157,
    height: 100,
    scale: 3,
    body: `<rect width="157" height="100" rx="6" fill="#EAF3FF"/><path d="M34 100q2-38 44-38t44 38Z" fill="#FFB27A"/><circle cx="78.5" cy="38" r="22" fill="#FFE3CC"/><path d="M56 37a22.5 22.5 0 0 1 45 0q-10-2-15-11-10 11-30 11Z" fill="#4A4A4A"/><circle cx="71" cy="42" r="2" fill="#4A4A4A"/><circle cx="86" cy="42" r="2" fill="#4A4A4A"/><path d="M75 49q3.5 3 7 0" ${outline('#4A4A4A', 1.8)}/>${at(84, 62, 0.5, idCard('front'), -5)}<circle cx="86" cy="86" r="6.5" fill="#FFE3CC"/>`,
  }),
  // Membership conditions
  zsfans: () => condition('user-round-check', '#FFF4D6', '#FFE6B0', '#C98B1E'),
  tdfans: () => condition('users-round', '#FFEDE4', '#FFD6C4', '#D9613D'),
  money: () => condition('yuanCoin', '#FFF7CC', '#FFEB94', '#B98A00'),
  zg: () => condition('shopping-bag', '#E9F5FF', '#CBE5FB', '#3C83BF'),
  tiaojgoods: () => condition('package', '#EDF9EA', '#CFEFC8', '#4A9C42'),
  // People and things not there yet
  default_icon: () => portrait(buddy(30, 43, { scale: 0.46, feet: false, arms: '' })),
  // The crown comes after the figure so that it sits on the head; its points are symmetrical
  // around x = 30 and well inside the round clip.
  upgradeZU: () =>
    portrait(
      `${buddy(30, 45, { scale: 0.44, mood: 'happy', feet: false, arms: '' })}<path d="m20 22-2-10 7 5 5-8 5 8 7-5-2 10Z" fill="#FF950E" stroke="#373737" stroke-width="1.5" stroke-linejoin="round"/>`,
      '#F6E3B8',
    ),
  // Three dots, 12 apart around the middle.
  more_buyer: () => portrait([18, 30, 42].map(x => `<circle cx="${x}" cy="30" r="3.6" fill="#959595"/>`).join(''), '#EFEFEF'),
  icon_fail: () => portrait(symbol('user-round-x', { x: 15, y: 15, side: 30, color: '#B0B0B0' }), '#EFEFEF'),
  // The last argument scales the bag and the one before it is the scale of the Drawing, so the two
  // must not be swapped.
  sou_photo: () => placeholder(100, 100, 3, 0.42),
  placeHoderlogo: () => placeholder(160, 90, 3, 0.36),
  new_share_placeholdbg: () => placeholder(188, 250, 2, 0.5),
  ic_launcher: () => {
    const ground = gradient(['#FFF7C2', '#FFD400'], [0, 0, 0, 1]);
    return {
      width: 128,
      height: 128,
      scale: 4,
      body: `<defs>${ground.define}</defs><rect width="128" height="128" rx="28" fill="#FF7A3D"/><circle cx="64" cy="64" r="52" fill="#FF9B4A"/>${buddy(64, 74, { scale: 0.84, mood: 'happy', feet: false, arms: '' })}`,
    };
  },
  // Points
  everytask_singintag: () => ({
    width: 32,
    height: 32,
    scale: 3,
    body: `<circle cx="16" cy="16" r="16" fill="#FF950E"/><circle cx="16" cy="16" r="12.5" fill="#FFB52E"/><path d="m10.5 16.5 4 4 7.5-8.5" ${outline('white', 3)}/>`,
  }),
  // The two pale rings are full discs under the ball, so their tones add up: the outer ring covers
  // 16 %, the inner one about 40 %, since 1 - 0.84 × 0.72 = 0.395. The centre of the gradient lies
  // at 36 % and 28 % of the ball, about (68, 58), which puts the light at the upper left.
  dt_qiu: () => ({
    width: 175,
    height: 175,
    scale: 3,
    body: `<defs><radialGradient id="ball" cx=".36" cy=".28" r=".8"><stop offset="0" stop-color="#FFD75E"/><stop offset=".55" stop-color="#FF9A2E"/><stop offset="1" stop-color="#F0602F"/></radialGradient></defs>
    <circle cx="87.5" cy="87.5" r="86" fill="#fff" fill-opacity=".16"/><circle cx="87.5" cy="87.5" r="77" fill="#fff" fill-opacity=".28"/><circle cx="87.5" cy="87.5" r="68" fill="url(#ball)"/><path d="M42 62a52 52 0 0 1 26-25" ${outline('white', 5)} stroke-opacity=".75"/><circle cx="36" cy="76" r="2.8" fill="#fff" fill-opacity=".75"/>${sparkle(142, 36, 9, 'white')}${sparkle(26, 128, 6, 'white')}`,
  }),
  // Four corner brackets with nothing between them. The lines run 3 from the edge with a stroke of
  // 5, so their outer side stays half a unit inside the picture.
  ScanQRCode: () => ({
    width: 220,
    height: 220,
    scale: 2,
    body: `<path d="M3 40V9a6 6 0 0 1 6-6h31M180 3h31a6 6 0 0 1 6 6v31M217 180v31a6 6 0 0 1-6 6h-31M40 217H9a6 6 0 0 1-6-6v-31" ${outline('main', 5)}/>`,
  }),
  scannerLine: () => {
    const beam = gradient(['main/0', 'main', 'main/0']);
    // The beam fades towards its ends and this one towards its upper and lower edge. Half strength
    // in the middle, halved again by the fill opacity of .5, leaves a quarter.
    const glow = gradient(['main/0', 'main/.5', 'main/0'], [0, 0, 0, 1]);
    // As wide as ScanQRCode, so it spans the frame from side to side. The glow is inset by 24 at
    // both ends and drawn first, with the thin beam over its middle.
    return {
      width: 220,
      height: 10,
      scale: 2,
      body: `<defs>${beam.define}${glow.define}</defs><rect x="24" width="172" height="10" fill="${glow.fill}" fill-opacity=".5"/><rect y="4" width="220" height="2" fill="${beam.fill}"/>`,
    };
  },
  audio_play: () => ({
    width: 375,
    height: 54,
    scale: 2,
    body: Array.from({ length: 61 }, (_, i) => {
      // Two waves of different pace make the bars look irregular, yet they come out alike on each
      // run. The absolute value keeps heights positive, and the last sine lowers both ends: about
      // 0.05 for the first and last bar, 1 for bar 30. Heights stay between 5 and 43 of the 54
      // available; bar 0 gets exactly 5 and bar 30 about 29.7.
      const height = 5 + 38 * Math.abs(Math.sin(i * 0.55) * Math.cos(i * 0.21 + 0.4)) * Math.sin(((i + 1) / 62) * Math.PI);
      // Half the height is taken off 27, so each bar grows evenly up and down from the middle
      // line. Bars 2, 7, 12 and so on are orange.
      return `<rect x="${8 + i * 6}" y="${27 - height / 2}" width="3" height="${height}" rx="1.5" fill="${i % 5 === 2 ? '#FF950E' : '#FFE000'}"/>`;
    }).join(''),
  }),
  // Dark at the top and clear below; img_bottom_shadow has the same two tones in reverse.
  img_top_shadow: () => shade('#000000/.6', '#000000/0'),
  img_bottom_shadow: () => shade('#000000/0', '#000000/.6'),
  map_bg: () => ({
    width: 40,
    height: 48,
    scale: 4,
    body: `<path d="M20 1.2a18.8 18.8 0 0 0-8 35.8c2.3 1.1 4.2 3.4 6.6 8.7a1.6 1.6 0 0 0 2.9 0c2.4-5.3 4.3-7.6 6.6-8.7a18.8 18.8 0 0 0-8.1-35.8Z" fill="#EF5837"/><circle cx="20" cy="20" r="15.5" fill="#fff"/>`,
  }),
  mine_signin: () => {
    const ground = gradient(['#FF9E45', 'theme']);
    // The large discs have their centres outside the bar, at y = 66 and -8, so the clip leaves
    // just an arc of each. Its radius of 24 is half the height.
    return {
      width: 355,
      height: 48,
      scale: 3,
      body: `<defs>${ground.define}<clipPath id="bar"><rect width="355" height="48" rx="24"/></clipPath></defs><g clip-path="url(#bar)"><rect width="355" height="48" fill="${ground.fill}"/><circle cx="248" cy="66" r="52" fill="#fff" fill-opacity=".12"/><circle cx="330" cy="-8" r="40" fill="#fff" fill-opacity=".1"/><g opacity=".9">${coin(262, 37, 9, -14)}${coin(244, 9, 6, 12)}</g></g>`,
    };
  },
};
