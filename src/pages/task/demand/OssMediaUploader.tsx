/*
 * Shows a grid of uploaded pictures and, in edit mode, lets the user remove them or add one at a
 * time. A new picture goes from the source sheet through the picker, the size check and the
 * upload, and its address then joins the list. Additions and removals both pass through change,
 * which keeps the state, the ref and the owner in step. One AbortController in a ref marks the
 * running upload and stops it when the component unmounts.
 */
import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '~/component/image/Image';
import { EasyLoading } from '~/component/modals/EasyLoading';
import { PhotoSourceSheet } from '~/component/modals/PhotoSourceSheet';
import { openPictures } from '~/component/pictures/openPictures';
import { noop } from '~/config/constants';
import { Toast } from '~/feedback/Toast';
import { imagePicker } from '~/host/imagePicker';
import type { PhotoSource } from '~/host/imagePicker/types';
import { Diment } from '~/host/metrics';
import { checkPictureSize, uploadPicture } from '~/services/ossUpload';
import { Touchable } from '~/theme/Touchable';
import { uploadPictures } from '../storedPictures';

interface OssMediaUploaderProps {
  /** What the list starts with. */
  images?: readonly string[];
  /** Gets the whole list after each change. */
  changeImg?: (images: readonly string[]) => void;
  /**
   * Off, the pictures can still be opened, but the remove badges and the add tile are left out.
   */
  isEdit?: boolean;
  /** The most pictures. */
  childLen?: number;
  /** Tiles in a row. */
  childRow?: number;
  parentWidth?: number;
  childrenWidth?: number;
  childrenHeight?: number;
  marginChildrenTop?: number;
  marginChildrenBottom?: number;
  marginChildrenLeft?: number;
  marginChildrenRight?: number;
  pickerContainer?: StyleProp<ViewStyle>;
}

/** Pictures in the operator's object storage, with a tile to add more. */
export function OssMediaUploader({
  images: first = [],
  changeImg = noop,
  isEdit = false,
  childLen = 5,
  childRow = 4,
  parentWidth = Diment.size.width - 44,
  childrenWidth = 67,
  childrenHeight = 67,
  marginChildrenTop = 16,
  marginChildrenBottom = 8,
  marginChildrenLeft = 6,
  marginChildrenRight = 6,
  pickerContainer,
}: OssMediaUploaderProps) {
  // The images prop gives only the starting value. If the owner passes another list later, it
  // isn't taken over while the component stays mounted.
  const [images, setImages] = useState(first);
  const [asks, setAsks] = useState(false);
  const [showsProgress, setShowsProgress] = useState(false);
  const [percent, setPercent] = useState(0);
  const upload = useRef<AbortController>(undefined);
  // Reads the ref at unmount, so it stops whichever upload is running then.
  useEffect(() => () => upload.current?.abort(), []);

  // Mirrors the state for add, whose closure still has the list from before its awaits. If A is
  // removed from A, B while C uploads, the result is B, C and A doesn't return.
  const held = useRef(first);
  const change = (next: readonly string[]) => {
    held.current = next;
    setImages(next);
    changeImg(next);
  };
  const add = async (source: PhotoSource) => {
    // The check and the claim below run without an await between them, so a second call can't slip
    // in. One upload at a time also keeps the list within childLen, as the add tile disappears at
    // that length.
    if (upload.current) return;
    const own = new AbortController();
    upload.current = own;
    try {
      const [photo] = await imagePicker.photos(source, 1, { fullSize: true });
      // No photo chosen ends it quietly, and the finally block still frees the ref for the next
      // try.
      if (!photo) return;
      await checkPictureSize(photo.path);
      // Set back before the progress shows, or the last upload's figure would appear first.
      setPercent(0);
      setShowsProgress(true);
      const address = await uploadPicture(photo, { onProgress: setPercent, signal: own.signal });
      // Pictures may have been removed meanwhile.
      if (!own.signal.aborted) change([...held.current, address]);
    } catch (error) {
      // An abort comes from unmounting, so its error isn't worth a message.
      if (!own.signal.aborted) Toast.errorHandle(error);
    } finally {
      // Has to run on success, failure and an empty choice alike; a controller left here would
      // block further uploads. Closing the progress view doesn't come this way: it only hides the
      // view, and the add tile brings it back.
      upload.current = undefined;
      setShowsProgress(false);
    }
  };

  const tile = { width: childrenWidth, height: childrenHeight };
  const cell = {
    ...tile,
    marginTop: marginChildrenTop,
    marginBottom: marginChildrenBottom,
    marginLeft: marginChildrenLeft,
    marginRight: marginChildrenRight,
  };
  // Wide enough for childRow cells, but not wider than the parent. By default a cell takes 67 + 6
  // + 6 = 79, so four need 316; a parent of 276 holds just three in a row.
  const width = Math.min(parentWidth, childRow * (childrenWidth + marginChildrenLeft + marginChildrenRight));
  return (
    <View style={[{ width: parentWidth }, pickerContainer]}>
      <View style={[styles.grid, { width }]}>
        {images.map((image, index) => (
          <View key={image} style={cell}>
            <Touchable
              accessibilityRole="imagebutton"
              accessibilityLabel={`第${index + 1}张图片`}
              onPress={() => openPictures(images, index)}
            >
              <Image source={image} resizeMode="cover" style={tile} />
            </Touchable>
            {isEdit && (
              <Touchable
                accessibilityRole="button"
                accessibilityLabel={`删除第${index + 1}张图片`}
                onPress={() => change(images.filter(other => other !== image))}
                containerStyle={styles.badgeArea}
              >
                <Image source={uploadPictures.remove} style={styles.badge} />
              </Touchable>
            )}
          </View>
        ))}
        {isEdit && images.length < childLen && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="添加图片"
            onPress={() => (upload.current ? setShowsProgress(true) : setAsks(true))}
            containerStyle={cell}
          >
            <Image source={uploadPictures.add} style={tile} />
          </Touchable>
        )}
      </View>
      <PhotoSourceSheet title="" visible={asks} onClose={() => setAsks(false)} onChoose={source => void add(source)} />
      <EasyLoading isShow={showsProgress} content={`上传中${percent}%`} onClose={() => setShowsProgress(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  badgeArea: { position: 'absolute', top: -10, right: -10, padding: 5 },
  badge: { width: 20, height: 20 },
});
