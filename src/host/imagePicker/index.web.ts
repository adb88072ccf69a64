import { hostControl } from '~/host/control';
import type { ImagePicker, PickedPicture, PickOptions } from './types';

/** Takes the middle of the picture: there is no crop screen. */
async function crop(file: File, { width, height }: PickOptions) {
  const picture = await createImageBitmap(file);
  const scale = Math.max(width / picture.width, height / picture.height);
  const canvas = new OffscreenCanvas(width, height);
  const x = (width - picture.width * scale) / 2;
  const y = (height - picture.height * scale) / 2;
  canvas.getContext('2d')?.drawImage(picture, x, y, picture.width * scale, picture.height * scale);
  return URL.createObjectURL(await canvas.convertToBlob({ type: 'image/png' }));
}

function chooseFile(options: PickOptions, fromCamera: boolean) {
  return new Promise<PickedPicture | undefined>(resolve => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    if (fromCamera) input.capture = 'user';
    input.oncancel = () => resolve(undefined);
    input.onchange = async () => {
      const file = input.files?.[0];
      // A file that is no picture has no path either, as on a phone.
      resolve(file && { path: await crop(file, options).catch(() => undefined), filename: file.name });
    };
    input.click();
  });
}

const pick = (method: keyof ImagePicker) => async (options: PickOptions) => {
  const answer = hostControl.call<PickedPicture | 'choose' | undefined>(`imagePicker.${method}`, [options], 'choose');
  return answer === 'choose' ? chooseFile(options, method === 'fromCamera') : answer;
};

export const imagePicker: ImagePicker = { fromCamera: pick('fromCamera'), fromAlbum: pick('fromAlbum') };
