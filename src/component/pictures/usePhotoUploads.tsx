import { useEffect, useRef, useState } from 'react';
import { Toast } from '~/feedback/Toast';
import { imagePicker } from '~/host/imagePicker';
import type { Photo, PhotoSource } from '~/host/imagePicker/types';
import { uploadPhotos } from '~/services/uploadPhotos';
import { PhotoSourceSheet } from '../modals/PhotoSourceSheet';

interface PhotoUploadOptions {
  /** How many more photos there is room for. */
  room: number;
  /** Gets the addresses of what was uploaded; never once the owner has closed. */
  onUploaded: (pictures: string[]) => void;
  upload?: (photos: Photo[]) => Promise<string[]>;
}

/** Photos from the question where they come from to the server. The owner draws `sheet`, and something over itself while `busy`. */
export function usePhotoUploads({ room, onUploaded, upload = uploadPhotos }: PhotoUploadOptions) {
  const [asks, setAsks] = useState(false);
  const [busy, setBusy] = useState(false);
  const latest = useRef<typeof onUploaded>(undefined);
  useEffect(() => {
    latest.current = onUploaded;
  });
  useEffect(
    () => () => {
      latest.current = undefined;
    },
    [],
  );

  const add = async (source: PhotoSource) => {
    try {
      const photos = await imagePicker.photos(source, room);
      if (photos.length === 0) return;
      setBusy(true);
      const pictures = await upload(photos);
      if (pictures.length > 0) latest.current?.(pictures);
    } catch (error) {
      Toast.errorHandle(error);
    } finally {
      setBusy(false);
    }
  };
  return {
    ask: () => setAsks(true),
    busy,
    sheet: <PhotoSourceSheet visible={asks} onClose={() => setAsks(false)} onChoose={source => void add(source)} />,
  };
}
