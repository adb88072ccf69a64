/*
 * Composes the SVG poster of one goods from top to bottom. The id looks up the goods, whose own id
 * sets the palette, and shapes the code, which is nested as an SVG of its own.
 */
import { finalPrice, goodsById } from '../data/goods';
import { palettes } from './palettes';
import { miniCode } from './sharePictures';
import { pick, product, svg } from './svg';

const half = 13;

/** What the server draws for a goods that is shared: its picture, prices and a code to scan. */
export function goodsPoster(id: number): string {
  const item = goodsById(id);
  const palette = pick(palettes, item.id);
  // Only the first match, the size in the root tag, is replaced. The white square inside keeps its
  // 400 units, and the viewBox scales them all to 260.
  const code = miniCode(id).replace(/width="400" height="400"/, 'x="245" y="1330" width="260" height="260"');
  // Two lines of 13 characters at most: a title of 30 loses its last 4, one of 10 leaves the
  // second line empty.
  const title = [item.title.slice(0, half), item.title.slice(half, 2 * half)];
  return svg(
    750,
    1725,
    `<rect width="750" height="1725" fill="#fff"/><rect width="750" height="130" fill="#4A3A2A"/><text x="375" y="84" font-size="46" font-weight="700" fill="#fff" text-anchor="middle">好物推荐</text>
<rect y="130" width="750" height="750" fill="${palette.ground[1]}"/>${product(item.symbol, palette, 105, 240, 540)}
${title.map((line, index) => `<text x="50" y="${960 + index * 56}" font-size="42" font-weight="700" fill="#373737">${line}</text>`).join('')}
<text x="50" y="1140" font-size="36" fill="#EF5837">券后 ￥<tspan font-size="76" font-weight="700">${finalPrice(item)}</tspan></text><text x="700" y="1140" font-size="34" fill="#959595" text-decoration="line-through" text-anchor="end">￥${item.price}</text>
<rect x="50" y="1190" width="650" height="100" rx="16" fill="#EF5837"/><text x="375" y="1255" font-size="42" font-weight="700" fill="#fff" text-anchor="middle">${item.coupon ? `${item.coupon} 元优惠券` : '超值好物'}</text>
${code}<text x="375" y="1650" font-size="32" fill="#959595" text-anchor="middle">长按识别二维码，领券购买</text>`,
  );
}
