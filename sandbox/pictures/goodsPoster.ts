import { finalPrice, goodsById } from '../data/goods';
import { palettes } from './palettes';
import { miniCode } from './sharePictures';
import { pick, product, svg } from './svg';

const half = 13;

/** What the server draws for a goods that is shared: its picture, prices and a code to scan. */
export function goodsPoster(id: number): string {
  const item = goodsById(id);
  const palette = pick(palettes, item.id);
  const code = miniCode(id)
    .replace(/^<svg /, '<svg x="500" y="1030" ')
    .replace(/width="400" height="400"/, 'width="200" height="200"');
  const title = [item.title.slice(0, half), item.title.slice(half, 2 * half)];
  return svg(
    750,
    1290,
    `<rect width="750" height="1290" fill="#fff"/><rect width="750" height="750" fill="${palette.ground[1]}"/>${product(item.symbol, palette, 105, 110, 540)}
${title.map((line, index) => `<text x="40" y="${830 + index * 46}" font-size="34" font-weight="700" fill="#373737">${line}</text>`).join('')}
<text x="40" y="980" font-size="30" fill="#EF5837">券后 ￥<tspan font-size="60" font-weight="700">${finalPrice(item)}</tspan></text><text x="330" y="980" font-size="26" fill="#959595" text-decoration="line-through">￥${item.price}</text>
<rect x="40" y="1050" width="300" height="84" rx="12" fill="#EF5837"/><text x="190" y="1104" font-size="34" font-weight="700" fill="#fff" text-anchor="middle">${item.coupon ? `${item.coupon} 元优惠券` : '超值好物'}</text>
<text x="40" y="1190" font-size="26" fill="#959595">长按识别二维码，领券购买</text>${code}`,
  );
}
