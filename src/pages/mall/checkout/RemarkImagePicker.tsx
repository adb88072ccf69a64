/*
 * Shows the pictures of one shop's remark in a grid, each with a way to delete it, and a tile that
 * adds more while there is room. The pictures aren't kept here: they come in as one joined string,
 * and uploads and deletions both go to `zyOrderConfirmStore`, which writes a new string into the
 * block at `index`.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { EasyLoading } from '~/component/modals/EasyLoading';
import { PickedPicture } from '~/component/pictures/PickedPicture';
import { usePhotoUploads } from '~/component/pictures/usePhotoUploads';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { zyOrderConfirmStore } from './zyOrderConfirmStore';

const most = 9;

interface RemarkImagePickerProps {
  /** Addresses joined by ",". */
  images?: string;
  /** Of the shop's block. */
  index: number;
}

/** The pictures beside a buyer's remark. New ones come first. */
export function RemarkImagePicker({ images = '', index }: RemarkImagePickerProps) {
  // Taking the action off the store works because the store binds its actions with `autoBind`.
  const { addRemarkImg } = zyOrderConfirmStore;
  // Splitting an empty string gives one empty entry. Without the filter, no pictures would count
  // as one.
  const pictures = images.split(',').filter(Boolean);
  // The room shrinks with what is there: 7 pictures leave room for 2 more.
  const { ask, busy, sheet } = usePhotoUploads({
    room: most - pictures.length,
    // With `isDel` false just the added pictures are sent, and the store puts them before the old
    // ones. A deletion sends all that remain with `isDel` true, which replaces the list. It
    // filters by place, so one of two equal pictures can go alone.
    onUploaded: added => addRemarkImg({ images: added, index, isDel: false }),
  });
  return (
    <View style={styles.grid}>
      {pictures.map((picture, place) => (
        <PickedPicture
          // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand in several places
          key={place}
          source={picture}
          index={place}
          style={styles.cell}
          onDelete={() => addRemarkImg({ images: pictures.filter((_, other) => other !== place), index, isDel: true })}
        />
      ))}
      {pictures.length < most && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="添加图片"
          onPress={ask}
          containerStyle={[styles.add, pictures.length > 0 ? styles.cell : styles.wide]}
        >
          <Image source={Images.ziying_camera} style={styles.camera} />
          <Text style={styles.label}>{pictures.length > 0 ? `${pictures.length}/${most}` : '添加图片'}</Text>
        </Touchable>
      )}
      {sheet}
      <EasyLoading isShow={busy} content="上传中" />
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    grid: { paddingTop: 20, flexDirection: 'row', flexWrap: 'wrap', gap: px2dp._px2dp(20) },
    cell: { width: 200, height: 200, borderRadius: 8 },
    add: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.minebg },
    wide: { width: '100%', height: 88, borderRadius: 8, flexDirection: 'row' },
    camera: { width: 44, height: 44, margin: 8 },
    label: { fontSize: 12, color: colors.content },
  }),
);
