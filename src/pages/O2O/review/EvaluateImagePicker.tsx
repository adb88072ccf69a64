/*
 * Shows a review's pictures as a grid of tiles, with a tile for adding more while there is room.
 * It keeps no list of its own: uploaded addresses go out through onAdd, deletions through
 * onDelete, and the new list comes back as pictures. The upload hook supplies the action for the
 * add tile, the sheet drawn in the grid and the busy flag, which disables that tile and lays a
 * loading layer over the screen.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { openPictures } from '~/component/pictures/openPictures';
import { PickedPicture } from '~/component/pictures/PickedPicture';
import { usePhotoUploads } from '~/component/pictures/usePhotoUploads';
import { LoadingView } from '~/feedback/LoadingView';
import { openDialog } from '~/feedback/openDialog';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Diment } from '~/host/metrics';
import { uploadEach } from '~/services/uploadPhotos';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface EvaluateImagePickerProps {
  /** Addresses, newest first. */
  pictures: readonly string[];
  onAdd: (address: string) => void;
  /**
   * The index counts within pictures as they were passed in, so the caller must delete from a list
   * in the same order.
   */
  onDelete: (index: number) => void;
  /** The back key, also during an upload. */
  onLeave: () => void;
}

/**
 * Limits the room given to the upload hook and hides the add tile when reached: with 3 pictures
 * there is room for 5 more, with 8 the tile is gone.
 */
const most = 8;

/** The pictures of a review: taken or chosen, uploaded at once, to look at and to delete. */
export const EvaluateImagePicker = observer(function EvaluateImagePicker({ pictures, onAdd, onDelete, onLeave }: EvaluateImagePickerProps) {
  const { ask, busy, sheet } = usePhotoUploads({
    room: most - pictures.length,
    upload: uploadEach,
    // One upload can bring several addresses, while onAdd takes a single one, so they are handed
    // over one by one in the order received.
    onUploaded: addresses => {
      for (const address of addresses) onAdd(address);
    },
  });
  // Deletion happens only in confirmPress; cancelling leaves the list as it is.
  const askToDelete = (index: number) =>
    openDialog.confirm({ contentText: '确认删除本张图片', cancelText: '取消', confirmText: '确定', confirmPress: () => onDelete(index) });
  return (
    <View style={styles.grid}>
      {pictures.map((picture, index) => (
        <PickedPicture
          // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand in several places
          key={index}
          source={picture}
          index={index}
          style={styles.tile}
          onOpen={() => openPictures(pictures, index, { counter: true })}
          onDelete={() => askToDelete(index)}
        />
      ))}
      {pictures.length < most && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="添加图片"
          disabled={busy}
          onPress={ask}
          containerStyle={[styles.tile, styles.add]}
        >
          <Image source={Images.back_camera} resizeMode="contain" style={styles.camera} />
          <Text style={styles.count}>
            {pictures.length}/{most}
          </Text>
        </Touchable>
      )}
      {sheet}
      <ModalLayer visible={busy} onBack={onLeave} dim="transparent">
        <LoadingView text="上传中" />
      </ModalLayer>
    </View>
  );
});

/**
 * Sized for four tiles in a row. At a width of 375 the side is 74, and four tiles with three gaps
 * of 8 take 320. Rounding down keeps fractions from pushing the fourth tile onto the next line. It
 * is worked out once, when the module loads.
 */
const side = Math.floor((Diment.size.width - 79) / 4);

const styles = StyleSheet.create({
  grid: { marginTop: 12, flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: { width: side, height: side, borderRadius: 4 },
  add: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.minebg },
  camera: { width: 24, height: 24, marginBottom: 4 },
  count: { fontSize: 11, color: colors.content },
});
