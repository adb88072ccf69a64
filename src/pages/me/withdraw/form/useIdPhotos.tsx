/*
 * Leads from a tap on a slot to the address of an uploaded photo. `ask` notes the side and opens
 * the sheet, the chosen source goes to `take`, and `upload` sends the picture and stores its
 * address under that side. The page has to draw `sheet`, or `ask` shows nothing.
 */
import { useEffect, useRef, useState } from 'react';
import { PhotoSourceSheet } from '~/component/modals/PhotoSourceSheet';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { files } from '~/host/files';
import { imagePicker } from '~/host/imagePicker';
import type { PhotoSource } from '~/host/imagePicker/types';
import { apiClient } from '~/http/apiClient';
import { newest } from '~/utils/newest';

/** The addresses of the uploaded photos; empty before. */
export interface IdPhotos {
  identity_front: string;
  identity_background: string;
}

export type IdSide = keyof IdPhotos;

/** What the user reads while a photo is missing. */
export function missingPhoto({ identity_front, identity_background }: IdPhotos) {
  // With both missing the front is named first; undefined means that both are there.
  if (!identity_front) return '请上传身份证正面';
  return identity_background ? undefined : '请上传身份证反面';
}

/** Takes and uploads the photos of an ID card. Without `showsProgress` uploads run and fail unnoticed. */
export function useIdPhotos({ showsProgress = false } = {}) {
  const [photos, setPhotos] = useState<IdPhotos>({ identity_front: '', identity_background: '' });
  const [asked, setAsked] = useState<IdSide>('identity_front');
  const [isAsking, setAsking] = useState(false);
  // One counter for each side, so a new front photo outdates earlier fronts but no upload of the
  // back.
  const [turns] = useState(() => ({ identity_front: newest(), identity_background: newest() }));
  const isOpen = useRef(true);
  useEffect(() => {
    // Set again here because React's strict mode runs the cleanup and the effect once more on the
    // same component.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const upload = async (side: IdSide, path: string) => {
    // Taken before the upload starts, so that a slow earlier photo can't replace a later one.
    const isNewest = turns[side]();
    if (showsProgress) Loading.show();
    try {
      const address = await apiClient.uploadImage<string>('/maker/upload/image', path);
      if (isNewest()) setPhotos(current => ({ ...current, [side]: address }));
    } catch (error) {
      if (showsProgress && isOpen.current) Toast.errorHandle(error);
    } finally {
      if (showsProgress) Loading.hide();
      void files.remove(path).catch(() => {}); // the picker's own copy
    }
  };

  const take = async (source: PhotoSource) => {
    // A failing picker counts as no photo.
    const [photo] = await imagePicker.photos(source).catch(() => []);
    if (photo) await upload(asked, photo.path);
  };

  return {
    photos,
    ask: (side: IdSide) => {
      setAsked(side);
      setAsking(true);
    },
    /** For the page to draw. */
    sheet: (
      <PhotoSourceSheet
        visible={isAsking}
        title="图片来源"
        albumOption="手机相册选择"
        onClose={() => setAsking(false)}
        onChoose={source => void take(source)}
      />
    ),
  };
}
