import { Toast } from '~/feedback/Toast';
import { files } from '~/host/files';
import type { Photo } from '~/host/imagePicker/types';
import { pictureForm } from '~/http/uploadForm';
import { makerEnterApi } from './enterApi';

/** Uploads picked photos side by side and gives their addresses, in their order. Says what is refused and leaves it out. */
export async function uploadPhotos(photos: readonly Photo[]) {
  const addresses = await Promise.all(
    photos.map(async photo => {
      try {
        return await makerEnterApi.uploadImage(await pictureForm(photo));
      } catch (error) {
        Toast.errorHandle(error);
      } finally {
        void files.remove(photo.path).catch(() => {}); // the picker's own copy
      }
    }),
  );
  return addresses.filter(address => address !== undefined);
}

/** Gives the addresses in the order in which the uploads ended. */
export async function uploadEach(photos: readonly Photo[]) {
  const pictures: string[] = [];
  await Promise.all(photos.map(async photo => void pictures.push(...(await uploadPhotos([photo])))));
  return pictures;
}
