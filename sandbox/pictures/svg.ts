/** What all drawn pictures are made of. */
import { readFileSync } from 'node:fs';
import { drawProduct, type Palette, type ProductSymbol } from './symbols';

const font = "'Noto Sans CJK SC','PingFang SC','Microsoft YaHei',sans-serif";

export const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}" font-family="${font}">${body}</svg>`;

/** For a picture that fills frames of other proportions, as photos do. */
export const stretching = (picture: string) => picture.replace('<svg ', '<svg preserveAspectRatio="none" ');

export const gradient = (id: string, from: string, to: string, direction = 'x1="0" y1="0" x2="1" y2="1"') =>
  `<linearGradient id="${id}" ${direction}><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

/** The item that belongs to a number: the same one each time, whatever the number. */
export function pick<T>(items: readonly T[], number: number): T {
  return items[((number % items.length) + items.length) % items.length] as T;
}

export const product = (symbol: ProductSymbol, palette: Palette, x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size / 400})">${drawProduct(symbol, palette)}</g>`;

/** The lines of a Lucide icon, to be placed in a 24 × 24 field. */
function icon(name: string): string {
  if (!/^[a-z0-9-]+$/.test(name)) return '';
  try {
    const source = readFileSync(require.resolve(`lucide-static/icons/${name}.svg`), 'utf8');
    return source.slice(source.indexOf('>', source.indexOf('<svg')) + 1, source.lastIndexOf('</svg>'));
  } catch {
    return '<circle cx="12" cy="12" r="8"/>';
  }
}

/** The fill lies below all lines, since some icons draw their inner lines first. */
export function lines(name: string, x: number, y: number, size: number, colour: string, fill = 'none', width = 2): string {
  const shape = icon(name);
  const filled = fill === 'none' ? '' : `<g fill="${fill}">${shape}</g>`;
  const stroked = `<g stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" fill="none">${shape}</g>`;
  return `<g transform="translate(${x} ${y}) scale(${size / 24})">${filled}${stroked}</g>`;
}
