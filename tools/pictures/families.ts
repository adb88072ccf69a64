/*
 * Turns the description of a simple picture into a drawing: an SVG body, its size in layout units
 * and mostly a scale to pixels. `draw` chooses a function by the `family` of the description, and
 * that function fills in the defaults and composes shapes, symbols and texts. Colours pass through
 * `paint` or `gradient`, so a description can name them. What a body paints later covers what came
 * before, so grounds come first.
 */
import { type Drawing, gradient, label, outline, paint } from './style';
import { symbol } from './symbols';

/** A plain symbol in one colour: arrows, search, delete and the like. */
export type Line = { family: 'line'; symbol: string; color?: string; size?: number; weight?: number; fill?: string };
/** An entry of a menu: a dark line drawing over a spot of colour. */
export type Spot = { family: 'spot'; symbol: string; color?: string; spot?: string; size?: number };
/** A symbol on a coloured disc or tile: share targets, payment methods, kinds of media. */
export type Disc = {
  family: 'disc';
  symbol: string;
  from: string;
  to?: string;
  color?: string;
  shape?: 'disc' | 'tile';
  /**
   * The side of the finished picture in pixels; the drawing itself is laid out on 48 units.
   */
  size?: number;
  /**
   * The part of the ground's side that the symbol takes up, from 0 to 1.
   */
  fit?: number;
  /**
   * Applies to the ground alone; the symbol is drawn without it.
   */
  opacity?: number;
  fill?: string;
};
/** The states of a choice. */
export type Mark = { family: 'mark'; state: 'on' | 'off' | 'none'; shape?: 'disc' | 'box'; color?: string; size?: number };
/** A short text on a coloured shape. */
export type Badge = {
  family: 'badge';
  text: string;
  width: number;
  height: number;
  from?: string;
  to?: string;
  color?: string;
  border?: string;
  /** One radius, or those of the corners from the upper left clockwise. */
  radius?: number | [number, number, number, number];
  /**
   * The font size in the badge's own units, not the size of the picture as in other families.
   */
  size?: number;
};
/** A rubber stamp across a picture. */
export type Stamp = { family: 'stamp'; text: string; color?: string };

export type Spec = Line | Spot | Disc | Mark | Badge | Stamp;

/**
 * Symbols are laid out on 24 units, so the default of 72 pixels gives a scale of 3.
 */
function line({ symbol: name, color, size = 72, weight, fill }: Line): Drawing {
  return { width: 24, height: 24, scale: size / 24, body: symbol(name, { color, weight, fill }) };
}

function spot({ symbol: name, color = 'ink', spot: accent = 'main', size = 132 }: Spot): Drawing {
  // The spot reaches from 10 to 28 across, right of and below the middle of the 30 units, and the
  // symbol is painted over it.
  const body = `<circle cx="19" cy="19.5" r="9" fill="${paint(accent)}"/>${symbol(name, { x: 3, y: 3, side: 24, color, weight: 1.7 })}`;
  return { width: 30, height: 30, scale: size / 30, body };
}

function disc({
  symbol: name,
  from,
  to = from,
  color = 'white',
  shape = 'disc',
  size = 132,
  fit = 0.56,
  opacity = 1,
  fill,
}: Disc): Drawing {
  const ground = gradient([from, to], [0, 0, 1, 1]);
  // With the default fit the symbol is 48 × 0.56 = 26.88 units wide and starts at 24 - 13.44 =
  // 10.56, which centres it.
  const side = 48 * fit;
  // A radius of 24, half the side, turns the square into a circle.
  const corner = shape === 'disc' ? 24 : 13;
  return {
    width: 48,
    height: 48,
    scale: size / 48,
    body: `<defs>${ground.define}</defs><rect width="48" height="48" rx="${corner}" fill="${ground.fill}" fill-opacity="${opacity}"/>${symbol(name, { x: 24 - side / 2, y: 24 - side / 2, side, color, weight: 2, fill })}`,
  };
}

function mark({ state, shape = 'disc', color = 'theme', size = 72 }: Mark): Drawing {
  // 10 is half of the filled shape's 20 units and makes it round. The outlined ones are 18.4 wide,
  // where SVG cuts the radius to 9.2, so they are round too.
  const corner = shape === 'disc' ? 10 : 4.5;
  const box = (x: number, paintwork: string) =>
    `<rect x="${x}" y="${x}" width="${24 - 2 * x}" height="${24 - 2 * x}" rx="${corner}" ${paintwork}/>`;
  // Half of the 1.6 stroke lies outside its rectangle, so an inset of 2.8 ends at 2, just like the
  // filled shape: the picture keeps its size when the state changes.
  const body = {
    on: `${box(2, `fill="${paint(color)}"`)}<path d="M16.6 8.9 10.7 15.1 7.5 12" ${outline('white', 2.1)}/>`,
    off: box(2.8, `fill="#fff" stroke="${paint('light')}" stroke-width="1.6"`),
    none: box(2.8, `fill="${paint('mist')}" stroke="#DFDFDF" stroke-width="1.6"`),
  }[state];
  return { width: 24, height: 24, scale: size / 24, body };
}

function badge({ text, width, height, from = 'theme', to = from, color = 'white', border, radius = height / 2, size }: Badge): Drawing {
  const ground = gradient([from, to]);
  const [a, b, c, d] = typeof radius === 'number' ? [radius, radius, radius, radius] : radius;
  // Half the width of the border. The path runs this far inside the picture and is stroked twice
  // as wide, so the border ends exactly at the rim: a height of 40 gives an inset of 2 and a
  // stroke of 4.
  const edge = border ? height / 20 : 0;
  // A corner that the edge cuts into keeps its centre.
  const corner = (r: number, x: number, y: number) =>
    r > edge ? `a${r - edge} ${r - edge} 0 0 1 ${x * (r - edge)} ${y * (r - edge)}` : '';
  // A corner with a radius below the inset gets no arc, and its two sides meet at the inset
  // instead.
  const inset = (r: number) => Math.max(r, edge);
  // Goes clockwise from the end of the upper left corner; the signs give the direction in which
  // each arc moves on.
  const shape = `M${inset(a)} ${edge}H${width - inset(b)}${corner(b, 1, 1)}V${height - inset(c)}${corner(c, -1, 1)}H${inset(d)}${corner(d, -1, -1)}V${inset(a)}${corner(a, 1, -1)}Z`;
  // The smaller of two limits: 62% of the height, or the width less half the height, shared among
  // the characters. Four characters on 80 by 40 get min(24.8, 60 / 4) = 15.
  const fontSize = size ?? Math.min(height * 0.62, (width - height * 0.5) / text.length);
  return {
    width,
    height,
    body: `<defs>${ground.define}</defs><path d="${shape}" fill="${ground.fill}" ${border ? `stroke="${paint(border)}" stroke-width="${edge * 2}"` : ''}/>${label(text, width / 2, height / 2, { size: fontSize, color })}`,
  };
}

/**
 * Always 96 units at scale 2.5, so 240 pixels. The band is painted over both rings and hides their
 * middle; the stars sit above and below it, and the whole is turned together.
 */
function stamp({ text, color = 'theme' }: Stamp): Drawing {
  const ink = paint(color);
  const size = text.length > 3 ? 15 : 18;
  return {
    width: 96,
    height: 96,
    scale: 2.5,
    body: `<g transform="rotate(-18 48 48)"><circle cx="48" cy="48" r="44" fill="#fff" fill-opacity=".86" stroke="${ink}" stroke-width="3"/><circle cx="48" cy="48" r="37.5" fill="none" stroke="${ink}" stroke-width="1.2" stroke-dasharray="3 3"/><rect x="3.5" y="34" width="89" height="28" rx="5" fill="#fff" stroke="${ink}" stroke-width="3"/>${label(text, 48, 48, { size, color, spacing: 2 })}${[24, 72].map(y => symbol('star', { x: 42, y: y - 6, side: 12, color })).join('')}</g>`,
  };
}

/**
 * The switch has no default: under strict null checks, a family added to `Spec` without a case
 * here fails to compile.
 */
export function draw(spec: Spec): Drawing {
  switch (spec.family) {
    case 'line':
      return line(spec);
    case 'spot':
      return spot(spec);
    case 'disc':
      return disc(spec);
    case 'mark':
      return mark(spec);
    case 'badge':
      return badge(spec);
    case 'stamp':
      return stamp(spec);
  }
}
