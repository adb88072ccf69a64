/*
 * Encodes premultiplied RGBA pixels as a PNG. `encodePng` first restores the straight colours that
 * the format demands and counts the different ones. Then it goes one of two ways: a palette of at
 * most 256 entries, one byte a pixel, or, for smooth pictures with more colours, full channels
 * with a filter chosen for each row. Up to 256 colours survive the palette unchanged; beyond that,
 * similar ones are merged into their mean.
 */
import { crc32, deflateSync } from 'node:zlib';

type Bitmap = { width: number; height: number /** premultiplied RGBA */; pixels: Uint8Array };

/**
 * The 8 extra bytes are the length in front and the checksum behind. The length counts the data
 * alone, while the checksum covers the type as well.
 */
function chunk(type: string, data: Uint8Array) {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const out = Buffer.alloc(body.length + 8);
  out.writeUInt32BE(data.length, 0);
  body.copy(out, 4);
  out.writeUInt32BE(crc32(body), body.length + 4);
  return out;
}

function straightAlpha(pixels: Uint8Array) {
  const out = new Uint8Array(pixels.length);
  for (let i = 0; i < pixels.length; i += 4) {
    const alpha = pixels[i + 3] ?? 0;
    // Leaves all four bytes 0, which avoids a division by zero and makes all fully transparent
    // pixels one colour.
    if (alpha === 0) continue;
    // A stored 64 at alpha 128 becomes 64 × 255 / 128, rounded to 128. The limit catches a channel
    // that is greater than its alpha.
    for (let c = 0; c < 3; c++) out[i + c] = Math.min(255, Math.round(((pixels[i + c] ?? 0) * 255) / alpha));
    out[i + 3] = alpha;
  }
  return out;
}

/** Each row takes the filter with the smallest sum of differences, the usual rule of thumb for what deflates best. */
function filterRows(bytes: Uint8Array, rowLength: number, step: number) {
  const rows = bytes.length / rowLength;
  // One byte more for each row, which names its filter.
  const out = Buffer.alloc(bytes.length + rows);
  const candidate = [0, 1, 2, 3, 4].map(() => new Uint8Array(rowLength));
  for (let y = 0; y < rows; y++) {
    const sums = [0, 0, 0, 0, 0];
    for (let x = 0; x < rowLength; x++) {
      const at = y * rowLength + x;
      // Guesses come from the unfiltered bytes, with 0 for neighbours outside the picture, as a
      // decoder will rebuild them. `step` is the bytes of a pixel, so `left` is the same channel
      // of the pixel before.
      const value = bytes[at] ?? 0;
      const left = x >= step ? (bytes[at - step] ?? 0) : 0;
      const up = y > 0 ? (bytes[at - rowLength] ?? 0) : 0;
      const corner = x >= step && y > 0 ? (bytes[at - rowLength - step] ?? 0) : 0;
      const toLeft = Math.abs(up - corner);
      const toUp = Math.abs(left - corner);
      const toCorner = Math.abs(left + up - 2 * corner);
      // The neighbour closest to left + up - corner. On a tie the format demands the order left,
      // up, corner. With left 10, up 20 and corner 10 the distances are 10, 0 and 10, so up is
      // taken.
      const paeth = toLeft <= toUp && toLeft <= toCorner ? left : toUp <= toCorner ? up : corner;
      // The position in this list is the filter's number in the PNG format, so the order must
      // stay.
      [0, left, up, (left + up) >> 1, paeth].forEach((guess, filter) => {
        const difference = (value - guess) & 255;
        (candidate[filter] as Uint8Array)[x] = difference;
        // Differences wrap at 256, so a large one is a small step down: 250 counts as 6.
        sums[filter] = (sums[filter] ?? 0) + Math.min(difference, 256 - difference);
      });
    }
    const best = sums.indexOf(Math.min(...sums));
    out[y * (rowLength + 1)] = best;
    out.set(candidate[best] as Uint8Array, y * (rowLength + 1) + 1);
  }
  return out;
}

/**
 * A group of packed colours with the channel in which they differ most and by how much.
 */
type Box = { colors: number[]; channel: number; spread: number };

/**
 * Colours are packed as a 32-bit view reads their four bytes; on a little-endian machine channel 0
 * is red and channel 3 alpha.
 */
const channelOf = (color: number, channel: number) => (color >>> (channel * 8)) & 255;

function measure(colors: number[]): Box {
  let channel = 0;
  let spread = -1;
  for (let c = 0; c < 4; c++) {
    let low = 255;
    let high = 0;
    for (const color of colors) {
      const value = channelOf(color, c);
      if (value < low) low = value;
      if (value > high) high = value;
    }
    if (high - low > spread) {
      spread = high - low;
      channel = c;
    }
  }
  return { colors, channel, spread };
}

/** Median cut: gives each colour its place in a palette of at most 256. */
function palette(counts: Map<number, number>) {
  const boxes = [measure([...counts.keys()])];
  while (boxes.length < 256) {
    // Wide and populous boxes are split first: 4 colours with a spread of 100 weigh 200, 9 with a
    // spread of 50 only 150. A single colour weighs 0, as it can't be split.
    const weight = (box: Box) => (box.colors.length > 1 ? box.spread * Math.sqrt(box.colors.length) : 0);
    const widest = boxes.reduce((a, b) => (weight(b) > weight(a) ? b : a));
    if (weight(widest) === 0) break;
    widest.colors.sort((a, b) => channelOf(a, widest.channel) - channelOf(b, widest.channel));
    // Splits by the number of colours, not of pixels. A box with weight has at least two, so
    // neither half is empty.
    const half = widest.colors.length >> 1;
    boxes.splice(boxes.indexOf(widest), 1, measure(widest.colors.slice(0, half)), measure(widest.colors.slice(half)));
  }
  // Transparent entries first: the transparency table may then end early.
  const entries = boxes.map(box => {
    // The mean is weighted by pixels: a value of 10 on three pixels and 50 on one gives 80 / 4 =
    // 20.
    const total = box.colors.reduce((sum, color) => sum + (counts.get(color) ?? 0), 0);
    const mean = (c: number) =>
      Math.round(box.colors.reduce((sum, color) => sum + channelOf(color, c) * (counts.get(color) ?? 0), 0) / total);
    return { colors: box.colors, rgba: [mean(0), mean(1), mean(2), mean(3)] as const };
  });
  entries.sort((a, b) => a.rgba[3] - b.rgba[3]);
  // Filled only after the sorting, because it records the final positions in the palette.
  const place = new Map<number, number>();
  entries.forEach((entry, i) => {
    for (const color of entry.colors) place.set(color, i);
  });
  return { entries: entries.map(entry => entry.rgba), place };
}

/** Writes a PNG; `smooth` keeps all colours, for pictures whose gradients would show bands in a palette. */
export function encodePng({ width, height, pixels }: Bitmap, smooth = false) {
  const rgba = straightAlpha(pixels);
  // Reads each pixel as one number. This relies on `straightAlpha` returning an array that fills
  // its own buffer from the start.
  const colors = new Uint32Array(rgba.buffer);
  const counts = new Map<number, number>();
  for (const color of colors) counts.set(color, (counts.get(color) ?? 0) + 1);

  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  // Eight bits a sample. Byte 9, set below, is the colour type: 2 for RGB, 6 for RGBA, 3 for a
  // palette. The last three stay 0: standard compression and filtering, no interlacing.
  header[8] = 8;
  const parts = [Buffer.from('89504e470d0a1a0a', 'hex')];

  if (counts.size > 256 && smooth) {
    // Without any transparency the alpha bytes are left out, and a pixel takes three bytes instead
    // of four.
    const opaque = rgba.every((value, i) => i % 4 !== 3 || value === 255);
    header[9] = opaque ? 2 : 6;
    const bytes = opaque ? rgba.filter((_, i) => i % 4 !== 3) : rgba;
    const step = opaque ? 3 : 4;
    parts.push(chunk('IHDR', header), chunk('IDAT', deflateSync(filterRows(bytes, width * step, step), { level: 9 })));
  } else {
    header[9] = 3;
    const { entries, place } = palette(counts);
    const rows = Buffer.alloc((width + 1) * height);
    colors.forEach((color, i) => {
      // Skips the filter byte of each row so far, which stays 0 for "no filter". At width 4, pixel
      // 5 lands on byte 5 + 1 + 1 = 7.
      rows[i + Math.floor(i / width) + 1] = place.get(color) ?? 0;
    });
    // The format wants the palette before its transparency and both before the pixels. The
    // transparency goes by position, which fits because the entries below 255 come first.
    parts.push(
      chunk('IHDR', header),
      chunk('PLTE', Buffer.from(entries.flatMap(entry => entry.slice(0, 3)))),
      chunk('tRNS', Buffer.from(entries.filter(entry => entry[3] < 255).map(entry => entry[3]))),
      chunk('IDAT', deflateSync(rows, { level: 9 })),
    );
  }
  parts.push(chunk('IEND', Buffer.alloc(0)));
  return Buffer.concat(parts);
}
