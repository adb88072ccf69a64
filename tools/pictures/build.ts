/**
 * Draws the app's pictures: `npx tsx tools/pictures/build.ts [key …]`.
 * `manifest.json` says how each picture of the table is drawn. The texts need the font Noto Sans CJK SC on the machine that draws.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { draw, type Spec } from './families';
import manifest from './manifest.json';
import { encodePng } from './png';
import { guide } from './scenes/guide';
import { scenes } from './scenes/index';
import { kit } from './scenes/kit';
import type { Drawing } from './style';

const source = `${__dirname}/../../src/`;
/**
 * Empty means that all pictures are drawn. The keys narrow only the drawing: both tables at the
 * end are written in full either way.
 */
const wanted = new Set(process.argv.slice(2));

/**
 * Takes the drawing as a function, so that a picture nobody asked for costs nothing. It is matched
 * by file name without folder: a guide picture is asked for as `1`, the dark share picture as
 * `ZY_GoodsDetail_share_dark`.
 */
function write(file: string, drawing: () => Drawing) {
  const name = file.replace(/^.*\//, '').replace('.png', '');
  if (wanted.size > 0 && !wanted.has(name)) return;
  const { width, height, scale = 1, body } = drawing();
  // The view box stays in layout units while the size is in whole pixels: 24 units at scale 3 give
  // 72. Rounding may change the proportions a little; without `preserveAspectRatio="none"` that
  // would leave a thin empty edge.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(width * scale)}" height="${Math.round(height * scale)}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">${body}</svg>`;
  const picture = new Resvg(svg, { font: { loadSystemFonts: svg.includes('<text') } }).render();
  mkdirSync(dirname(source + file), { recursive: true });
  // A gradient in the SVG asks the encoder to keep all colours, as a palette would show it in
  // bands.
  writeFileSync(source + file, encodePng(picture, svg.includes('Gradient')));
}

// Android drops the point from the names of its resources, so the two share pictures need more than that to differ.
const fileName = (key: string) => (key === 'ZY_GoodsDetail_share.' ? 'ZY_GoodsDetail_share_dark' : key);

const keys = Object.keys(manifest) as (keyof typeof manifest)[];
for (const key of keys) {
  const spec = manifest[key] as Spec | { family: 'scene' };
  const scene = scenes[key];
  // Stops the run before the tables are written, so they never name a scene that has no drawing.
  if (spec.family === 'scene' && !scene) throw new Error(`No scene is drawn for ${key}`);
  write(`asset/images/${fileName(key)}.png`, spec.family === 'scene' ? (scene as () => Drawing) : () => draw(spec));
}
// These drawings are ready-made values, unlike the functions of the scenes and the kit; the files
// count from 1.
guide.forEach((drawing, i) => {
  write(`asset/guideimage/${i + 1}.png`, () => drawing);
});
for (const [file, drawing] of Object.entries(kit)) write(`asset/shopImages/${file}.png`, drawing);

/**
 * A key with other characters, such as the point in 'ZY_GoodsDetail_share.', needs quotes to be a
 * property name.
 */
const property = (key: string) => (/^\w+$/.test(key) ? key : `'${key}'`);
const lines = (wantedKeys: string[]) =>
  wantedKeys.map(key => `  ${property(key)}: () => require('~/asset/images/${fileName(key)}.png'),`).join('\n');
/**
 * The presence of `start` decides, not its value: even `"start": false` would put a picture into
 * the start's table.
 */
const isStart = (key: (typeof keys)[number]) => 'start' in manifest[key];

const head = '// Written by tools/pictures/build.ts. Change the manifest there, not this file.';
writeFileSync(
  `${source}theme/icons/startImages.ts`,
  `${head}
import { picturesOf } from './picturesOf';

export const startTable = {
${lines(keys.filter(isStart))}
};

/** The pictures that the first page and its surroundings may show. All others stay out of the script that the start loads. */
export const StartImages = picturesOf(startTable);
`,
);
// Takes in the start's table by spreading it and lists only the remaining keys, so each key is
// written out in just one of the two files.
writeFileSync(
  `${source}theme/icons/images.ts`,
  `${head}
import { picturesOf } from './picturesOf';
import { startTable } from './startImages';

/** Every picture shipped with the app, by key. What the first page may show reads \`StartImages\` instead. */
export const Images = picturesOf({
  ...startTable,
${lines(keys.filter(key => !isStart(key)))}
});
`,
);
