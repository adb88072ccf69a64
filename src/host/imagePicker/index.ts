import type { ImagePickerAsset } from 'expo-image-picker';
import { files } from '../files';
import { nativeModule, notSupported } from '../nativeModule';
import { asJpegName, isPicture, isReady, jpegQuality, shrinkFactor, unreadable, unreadableVideo } from './photoSize';
import type { CropOptions, ImagePicker, Photo, PickedPicture } from './types';

type Done = (error: string | null, picture?: PickedPicture) => void;

interface PickerModule {
  /** Without an error and a picture the user went back. */
  openCamera(options: CropOptions, done: Done): void;
  openAlbum(options: CropOptions, done: Done): void;
}

const missing = (_: CropOptions, done: Done) => done(notSupported);
const module = nativeModule<PickerModule>('ImagePicker', { openCamera: missing, openAlbum: missing });

// Loaded at their first use: start-up needs neither, and a host may lack them.
const picker = () => require('expo-image-picker') as typeof import('expo-image-picker');
const manipulator = () => require('expo-image-manipulator') as typeof import('expo-image-manipulator');

/** Pictures are drawn from addresses, and a bare path reads like one without its scheme. */
const withScheme = ({ path, ...picture }: PickedPicture) => ({ ...picture, path: path?.replace(/^\//, 'file:///') });

const nameOf = ({ uri, fileName }: ImagePickerAsset) => fileName || uri.slice(uri.lastIndexOf('/') + 1);

async function prepare(asset: ImagePickerAsset, fullSize = false): Promise<Photo> {
  const { uri, width, height, fileSize } = asset;
  const filename = nameOf(asset);
  if (fullSize && isPicture(filename)) return { path: uri, filename };
  if (isReady(uri, fileSize ?? (await files.fileSize(uri)))) return { path: uri, filename };
  const { ImageManipulator, SaveFormat } = manipulator();
  const edit = ImageManipulator.manipulate(uri);
  const factor = shrinkFactor({ width, height });
  if (factor < 1) edit.resize({ width: Math.round(width * factor) }); // the height follows
  const image = await edit.renderAsync();
  const { uri: path } = await image.saveAsync({ format: SaveFormat.JPEG, compress: jpegQuality });
  await files.remove(uri);
  return { path, filename: asJpegName(filename) };
}

export const imagePicker: ImagePicker = {
  cropped: (source, options) =>
    new Promise((resolve, reject) => {
      module[source === 'camera' ? 'openCamera' : 'openAlbum'](options, (error, picture) =>
        error ? reject({ message: error }) : resolve(picture && withScheme(picture)),
      );
    }),

  async photos(source, limit = 1, { fullSize } = {}) {
    try {
      const { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } = picker();
      // An iPhone's camera never asks by itself here. A refusal is an answer, no failure.
      if (source === 'camera' && !(await requestCameraPermissionsAsync()).granted) return [];
      const { assets } =
        source === 'camera'
          ? await launchCameraAsync({ mediaTypes: 'images' })
          : await launchImageLibraryAsync({
              mediaTypes: 'images',
              allowsMultipleSelection: limit > 1,
              selectionLimit: limit,
              orderedSelection: true,
            });
      const photos: Photo[] = [];
      // One after the other: several decoded at once can exceed the phone's memory. Some albums ignore the limit.
      for (const asset of (assets ?? []).slice(0, limit)) photos.push(await prepare(asset, fullSize));
      return photos;
    } catch (error) {
      console.warn(error);
      throw unreadable;
    }
  },

  async video() {
    try {
      const { launchImageLibraryAsync, VideoExportPreset } = picker();
      // iPhones film in a format of their own; with a preset they hand out an MP4.
      const { assets } = await launchImageLibraryAsync({ mediaTypes: 'videos', videoExportPreset: VideoExportPreset.H264_1280x720 });
      const [film] = assets ?? [];
      return film && { path: film.uri, filename: nameOf(film) };
    } catch (error) {
      console.warn(error);
      throw unreadableVideo;
    }
  },
};
