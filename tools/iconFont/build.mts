/**
 * Builds the app's icon font: `npx tsx tools/iconFont/build.mts`.
 * `glyphs.json` holds the drawings on a grid 24 high, and 24 wide unless they say otherwise, as filled outlines: a font
 * knows no strokes.
 */
import { writeFileSync } from 'node:fs';
import { Readable } from 'node:stream';
import { text } from 'node:stream/consumers';
// @ts-expect-error the package has no types
import svg2ttf from 'svg2ttf';
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont';
import antGlyphs from '../../src/theme/icons/antGlyphs.json';
import controlGlyphs from '../../src/theme/icons/controlGlyphs.json';
import toviGlyphs from '../../src/theme/icons/toviGlyphs.json';
import outlines from './glyphs.json';

const font = new SVGIcons2SVGFontStream({ fontName: 'vudaredi', fontHeight: 1024, descent: 128, normalize: true });
const svgFont = text(font);
for (const [name, codePoint] of Object.entries({ ...toviGlyphs, ...antGlyphs, ...controlGlyphs })) {
  const outline = outlines[name as keyof typeof outlines];
  const { width, path } = typeof outline === 'string' ? { width: 24, path: outline } : outline;
  const drawing = Readable.from([`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 24"><path d="${path}"/></svg>`]);
  font.write(Object.assign(drawing, { metadata: { name, unicode: [String.fromCodePoint(codePoint)] } }));
}
font.end();

// The fixed time stamp keeps the file the same as long as the drawings are.
const ttf = svg2ttf(await svgFont, { ts: 0 });
writeFileSync(new URL('../../src/asset/fonts/Vudaredi.ttf', import.meta.url), ttf.buffer);
