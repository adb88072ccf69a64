/*
 * Gets one photo for a slot of the form, has it stamped and gives it to the form store. `ask`
 * notes the slot and opens the sheet; the chosen source starts `take`, which reads the slot, picks
 * the photo and passes it to `WaterMark`.
 */
import { useRef, useState } from 'react';
import { PhotoSourceSheet } from '~/component/modals/PhotoSourceSheet';
import { WaterMark } from '~/component/WaterMark';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { files } from '~/host/files';
import { imagePicker } from '~/host/imagePicker';
import type { PhotoSource } from '~/host/imagePicker/types';
import type { PictureSlot } from '~/stores/enterFormFields';
import { enterFormStore } from '~/stores/enterFormStore';

type Target = Pick<PictureSlot, 'key' | 'type'>;

/** Takes the photos of the form: each gets the operator's stamp before it is uploaded. The screen draws `sheet`. */
export function useFormPhotos() {
  const screen = useScreen();
  const target = useRef<Target>({ key: '' });
  const [isAsking, setIsAsking] = useState(false);

  const take = async (source: PhotoSource) => {
    // Read before the first wait, so a later `ask` for another slot can't redirect this photo.
    const { key, type } = target.current;
    const [photo] = await imagePicker.photos(source).catch(error => {
      Toast.errorHandle(error);
      return [];
    });
    if (!photo) return;
    const remove = (path: string) => void files.remove(path).catch(() => {});
    // Both outcomes of the stamping run this, so the picked file is removed either way. The result
    // tells whether the form is still the uppermost screen.
    const finish = () => {
      remove(photo.path); // the picker's own copy
      return screen.isUppermost();
    };
    // If the screen is no longer uppermost, a stamped file is removed instead of uploaded, and a
    // failure isn't reported.
    WaterMark.show(
      photo.path,
      path => (finish() ? void enterFormStore.imgChange(key, { path, filename: '1.jpg' }, type) : remove(path)),
      () => finish() && !enterFormStore.imgError && enterFormStore.IMG_ERROR_CHANGE(),
    );
  };

  return {
    ask: (key: Target['key'], type: Target['type']) => {
      target.current = { key, type };
      setIsAsking(true);
    },
    sheet: (
      <PhotoSourceSheet
        visible={isAsking}
        title="图片来源"
        albumOption="手机相册选择"
        onClose={() => setIsAsking(false)}
        onChoose={source => void take(source)}
      />
    ),
  };
}
