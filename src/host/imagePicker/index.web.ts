/*
 * Lets the user pick pictures and videos through the browser's file dialog and turns them into
 * object addresses. Each method first asks `hostControl`; only the standard answer 'choose' opens
 * the dialog. Photos are then checked and, where needed, made smaller by `prepare`, while `crop`
 * cuts a picture to a given size; both draw through `redraw`.
 */
import { hostControl } from '~/host/control';
import { asJpegName, isPicture, isReady, jpegQuality, shrinkFactor, unreadable, unreadableVideo } from './photoSize';
import type { CropOptions, ImagePicker, Photo, PickedFile, PickedPicture } from './types';

/** Object addresses have no extension, which callers and servers look at: the file's name stands behind "#". */
const addressOf = (picture: Blob, name: string) => `${URL.createObjectURL(picture)}#${name}`;

function chooseFiles(options: { accept?: string; capture?: string; multiple?: boolean }) {
  return new Promise<File[]>(resolve => {
    const input = document.createElement('input');
    // The options come last, so that `video` can replace the picture filter.
    Object.assign(input, { type: 'file', accept: 'image/*', ...options });
    // Closing the dialog counts as choosing nothing: the promise resolves with an empty list
    // instead of staying open.
    input.oncancel = () => resolve([]);
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.click();
  });
}

/** Draws the middle of a picture, as large as fits, on white: JPEG knows no transparency. */
async function redraw(picture: ImageBitmap, width: number, height: number) {
  // The larger ratio fills the canvas in both directions, and what sticks out is cut. 4000 × 3000
  // onto 300 × 300 takes 0.1, not 0.075, and is drawn 400 × 300.
  const scale = Math.max(width / picture.width, height / picture.height);
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d');
  if (!context) throw unreadable;
  context.fillStyle = '#fff';
  context.fillRect(0, 0, width, height);
  const [drawnWidth, drawnHeight] = [picture.width * scale, picture.height * scale];
  // Half of the surplus goes to each side: in that example x is -50 and y is 0.
  context.drawImage(picture, (width - drawnWidth) / 2, (height - drawnHeight) / 2, drawnWidth, drawnHeight);
  return canvas.convertToBlob({ type: 'image/jpeg', quality: jpegQuality });
}

/** Takes the middle: there is no crop screen. */
async function crop(file: File, { width, height }: CropOptions): Promise<PickedPicture> {
  const filename = asJpegName(file.name);
  const picture = await createImageBitmap(file).catch(() => undefined);
  // A file that is no picture has no path either, as on a phone.
  return { filename, path: picture && addressOf(await redraw(picture, width, height), filename) };
}

async function prepare(file: File, fullSize = false): Promise<Photo> {
  // Decoded before the size check, so a broken file is refused even if its name and size look
  // right.
  const picture = await createImageBitmap(file).catch(() => Promise.reject(unreadable));
  // The untouched file is handed on, with its own name and type.
  if (isReady(file.name, file.size) || (fullSize && isPicture(file.name))) return { filename: file.name, path: addressOf(file, file.name) };
  // 3000 × 4000 gives 0.48 and so 1440 × 1920. A small picture of another type keeps its size,
  // with factor 1, and only becomes a JPEG.
  const factor = shrinkFactor(picture);
  const filename = asJpegName(file.name);
  const small = await redraw(picture, Math.round(picture.width * factor), Math.round(picture.height * factor));
  return { filename, path: addressOf(small, filename) };
}

/** Tests answer with pictures of their own; else the user chooses files. */
export const imagePicker: ImagePicker = {
  async cropped(source, options) {
    // 'choose' is a word of its own because `undefined` is already an answer: the user went back.
    const answer = hostControl.call<PickedPicture | 'choose' | undefined>('imagePicker.cropped', [source, options], 'choose');
    if (answer !== 'choose') return answer;
    const [file] = await chooseFiles(source === 'camera' ? { capture: 'user' } : {});
    return file && crop(file, options);
  },

  async photos(source, limit = 1, { fullSize } = {}) {
    const answer = hostControl.call<Photo[] | 'choose'>('imagePicker.photos', [source, limit], 'choose');
    // The limit holds for set answers too, as it does for chosen files.
    if (answer !== 'choose') return answer.slice(0, limit);
    const chosen = await chooseFiles(source === 'camera' ? { capture: 'environment' } : { multiple: limit > 1 });
    // Keeps the order of choosing. One unreadable photo rejects the whole pick.
    return Promise.all(chosen.slice(0, limit).map(file => prepare(file, fullSize)));
  },

  async video() {
    const answer = hostControl.call<PickedFile | 'choose' | undefined>('imagePicker.video', [], 'choose');
    if (answer !== 'choose') return answer;
    const [file] = await chooseFiles({ accept: 'video/*' });
    // The dialog's filter is only a hint that users can switch off, so the type is checked again.
    if (file && !file.type.startsWith('video/')) throw unreadableVideo;
    return file && { path: addressOf(file, file.name), filename: file.name };
  },
};
