import { nativeModule, notSupported } from '../nativeModule';
import type { ImagePicker, PickedPicture, PickOptions } from './types';

type Done = (error: string | null, picture?: PickedPicture) => void;

interface PickerModule {
  /** Without an error and a picture the user went back. */
  openCamera(options: PickOptions, done: Done): void;
  openAlbum(options: PickOptions, done: Done): void;
}

const missing = (_: PickOptions, done: Done) => done(notSupported);
const module = nativeModule<PickerModule>('ImagePicker', { openCamera: missing, openAlbum: missing });

/** Pictures are drawn from addresses, and a bare path reads like one without its scheme. */
const withScheme = ({ path, ...picture }: PickedPicture) => ({ ...picture, path: path?.replace(/^\//, 'file:///') });

const pick = (method: keyof PickerModule) => (options: PickOptions) =>
  new Promise<PickedPicture | undefined>((resolve, reject) => {
    module[method](options, (error, picture) => (error ? reject({ message: error }) : resolve(picture && withScheme(picture))));
  });

export const imagePicker: ImagePicker = { fromCamera: pick('openCamera'), fromAlbum: pick('openAlbum') };
