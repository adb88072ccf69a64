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
