/*
 * Turns a symbol's name into SVG markup at a chosen place, size and colour. Names are looked up
 * first among the filled shapes, then the brands, then the app's own lines, and what is left is
 * read from the Lucide package. The outer `svg` tag of a package file is stripped, so `symbol` has
 * to supply the scale and the paint itself.
 */
import { readFileSync } from 'node:fs';
import { outline, paint } from './style';

/**
 * Reads from disk on each call, and throws if the package has no such file. Comments go first, so
 * one after the closing tag cannot keep the last pattern from matching at the end.
 */
const inner = (file: string) =>
  readFileSync(require.resolve(file), 'utf8')
    .replace(/<!--.*?-->/gs, '')
    .replace(/^[\s\S]*?<svg[^>]*>|<\/svg>\s*$/g, '');

const tick = 'M17 8.6 10.6 15.4 7 11.9';

/** Filled symbols that the line set lacks, on its 24 × 24 grid. */
const solid: Record<string, string> = {
  pin: '<path fill-rule="evenodd" d="M12 1.5A8.5 8.5 0 0 0 3.5 10c0 5.2 5.7 10.6 7.6 12.2a1.4 1.4 0 0 0 1.8 0C14.8 20.6 20.5 15.2 20.5 10A8.5 8.5 0 0 0 12 1.5Zm0 5.2a3.3 3.3 0 1 1 0 6.6 3.3 3.3 0 0 1 0-6.6Z"/>',
  down: '<path d="M3 6.2h18c1.4 0 2.1 1.6 1.2 2.6l-9 10c-.6.7-1.8.7-2.4 0l-9-10C.9 7.8 1.6 6.2 3 6.2Z"/>',
  up: '<path d="M3 17.8h18c1.4 0 2.1-1.6 1.2-2.6l-9-10c-.6-.7-1.8-.7-2.4 0l-9 10c-.9 1-.2 2.6 1.2 2.6Z"/>',
  star: '<path d="M10.7 2.7a1.45 1.45 0 0 1 2.6 0l2.2 4.5 5 .7a1.45 1.45 0 0 1 .8 2.5l-3.6 3.5.9 4.9a1.45 1.45 0 0 1-2.1 1.5L12 18l-4.5 2.3a1.45 1.45 0 0 1-2.1-1.5l.9-4.9-3.6-3.5a1.45 1.45 0 0 1 .8-2.5l5-.7Z"/>',
  dot: '<circle cx="12" cy="12" r="6"/>',
  yuan: '<path fill-rule="evenodd" d="M12 1.5a10.5 10.5 0 1 0 0 21 10.5 10.5 0 0 0 0-21ZM8.9 6.1 12 10.3l3.1-4.2a1 1 0 0 1 1.6 1.2L14 11h1.7a1 1 0 1 1 0 2H13v1.4h2.7a1 1 0 1 1 0 2H13v1.3a1 1 0 1 1-2 0v-1.3H8.3a1 1 0 1 1 0-2H11V13H8.3a1 1 0 1 1 0-2H10L7.3 7.3a1 1 0 0 1 1.6-1.2Z"/>',
};

/** Line symbols of the app's own, on the same grid. */
const lines: Record<string, string> = {
  back: '<path d="m15.5 4-8 8 8 8"/>',
  next: '<path d="m8.5 4 8 8-8 8"/>',
  tick: `<path d="${tick}"/>`,
  bars: '<path d="M3 5.5h18M3 12h18M3 18.5h18"/>',
  yuanCoin: '<circle cx="12" cy="12" r="9.5"/><path d="m8.5 7.2 3.5 4.3 3.5-4.3M12 11.5V17M8.8 12h6.4M8.8 14.7h6.4"/>',
  moments:
    '<circle cx="12" cy="12" r="9.5"/><path d="m15.5 3.2-1.8 7.9M20.8 8.8l-6.5 4.7M19.5 18l-7.2-3.3M10.9 21.4l.3-7.9M3.6 16l6-4.9M4.2 6.5l7.2 2.9"/>',
  ticket:
    '<path d="M3 7a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v2.5a2.5 2.5 0 0 0 0 5V17a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2v-2.5a2.5 2.5 0 0 0 0-5Z"/><path d="m9.3 8.6 2.7 3.2 2.7-3.2M12 11.8v4M9.6 13.2h4.8"/>',
};

/**
 * Must agree with the viewBox of the package's files. Only the first three numbers are read, so a
 * box has to be square.
 */
const brands: Record<string, { viewBox: [number, number, number, number] }> = {
  weixin: { viewBox: [0, -32, 576, 576] },
  qq: { viewBox: [-32, 0, 512, 512] },
  alipay: { viewBox: [0, 32, 448, 448] },
};

/** Draws a symbol into a square of the given side. */
export function symbol(name: string, { x = 0, y = 0, side = 24, color = 'ink', weight = 1.8, fill = '' } = {}) {
  // With side 48 at (10, 20) the scale is 2, and the grid's centre (12, 12) lands on (34, 44).
  // Line weight grows along: 1.8 becomes 3.6.
  const place = `translate(${x} ${y}) scale(${side / 24})`;
  if (name in solid) return `<g transform="${place}" fill="${paint(color)}">${solid[name]}</g>`;
  const brand = brands[name];
  if (brand) {
    // Subtracting the scaled corner cancels the box's offset: for `weixin` at side 24 the scale is
    // 24 / 576, and a top of -32 moves the shape down by about 1.33.
    const [left, top, size] = brand.viewBox;
    const scale = side / size;
    return `<g transform="translate(${x - left * scale} ${y - top * scale}) scale(${scale})" fill="${paint(color)}">${inner(`@fortawesome/fontawesome-free/svgs/brands/${name}.svg`)}</g>`;
  }
  // An own symbol hides a Lucide icon of the same name.
  const shape = lines[name] ?? inner(`lucide-static/icons/${name}.svg`);
  // The fill lies under all lines: a symbol's parts are not ordered for it.
  const ground = fill && fill !== 'none' ? `<g fill="${paint(fill)}">${shape}</g>` : '';
  return `<g transform="${place}">${ground}<g ${outline(color, weight)}>${shape}</g></g>`;
}
