/*
 * Takes photos from a chosen source through upload to display. The sheet yields a source, the
 * picker returns photos, the upload layer covers the transfer, and the results join the pictures
 * shown. A rejection on the way is passed to the toast's error handler.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { EasyLoading } from '~/component/modals/EasyLoading';
import { PhotoSourceSheet } from '~/component/modals/PhotoSourceSheet';
import { MediaUploader } from '~/component/pictures/MediaUploader';
import { ListItem } from '~/component/rows/ListItem';
import { noop } from '~/config/constants';
import { Toast } from '~/feedback/Toast';
import { imagePicker } from '~/host/imagePicker';
import type { PhotoSource } from '~/host/imagePicker/types';
import { uploadPhotos } from '~/services/uploadPhotos';
import { dp, px2dp } from '~/theme/px2dp';

const most = 9;

/** Photos from their choice to the server. */
export default function Photos() {
  // One value for both overlays, so the sheet and the upload layer can never show together;
  // undefined means neither.
  const [open, setOpen] = useState<'sheet' | 'upload'>();
  const [pictures, setPictures] = useState<string[]>([]);
  const close = () => setOpen(undefined);

  const add = async (source: PhotoSource) => {
    // Asks only for the room that is left: with 4 pictures held the limit is 5. The row opens the
    // sheet only below the maximum, so the limit here is at least 1.
    const photos = await imagePicker.photos(source, most - pictures.length);
    // Set after the picker returns; this also replaces the sheet if it is still open.
    setOpen('upload');
    const added = await uploadPhotos(photos);
    // Appends to the state as it is now, not as it was when the upload began, since the closure's
    // list may be stale after two awaits.
    setPictures(present => [...present, ...added]);
    close();
  };

  return (
    <View>
      <ListItem title="选取图片" tip={`${pictures.length}/${most}`} onPress={() => pictures.length < most && setOpen('sheet')} />
      <View style={styles.pictures}>
        {pictures.map(picture => (
          <Image key={picture} source={picture} style={styles.picture} />
        ))}
      </View>
      <MediaUploader isEdit childLen={9} changeVideo={noop} />
      <PhotoSourceSheet visible={open === 'sheet'} onClose={close} onChoose={source => void add(source).catch(Toast.errorHandle)} />
      <EasyLoading isShow={open === 'upload'} content="上传中" onClose={close} />
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: dp(10), padding: 20 },
    picture: { width: 220, height: 220, borderRadius: 8 },
  }),
);
