import { Resvg } from '@resvg/resvg-js';
import { drawPicture } from './draw';

const drawn = new Map<string, Uint8Array<ArrayBuffer>>();

/** A drawn picture as the operator would store it: browsers show a bitmap in a fraction of the time of a drawing. */
export function bitmap(path: string): Uint8Array<ArrayBuffer> {
  let bytes = drawn.get(path);
  if (!bytes) {
    const picture = drawPicture(path);
    const isIcon = Number(/ width="(\d+)"/.exec(picture)?.[1]) < 150;
    const resvg = new Resvg(picture, {
      // Icons are shown at half their size, on screens of up to three pixels a point.
      fitTo: { mode: 'zoom', value: isIcon ? 1.5 : 1 },
      // Reading the fonts takes longer than all else.
      font: { loadSystemFonts: picture.includes('<text') },
    });
    bytes = new Uint8Array(resvg.render().asPng());
    drawn.set(path, bytes);
  }
  return bytes;
}
