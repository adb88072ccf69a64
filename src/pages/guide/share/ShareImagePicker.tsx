/*
 * Lays out share pictures as one tall poster beside wrapping squares, each opening a viewer and
 * carrying a selection mark. The selection lives in the `status` of the picture objects passed in,
 * which a tile changes in place, so whoever holds the same objects reads the current choice. Each
 * tile also keeps a copy in state, purely to redraw its mark.
 */
import { useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { PlainImage } from '~/component/image/PlainImage';
import { Diment } from '~/host/metrics';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { ImageViewer } from './ImageViewer';
import type { SharePicture } from './ShareBar';

interface TileProps {
  picture: SharePicture;
  size: StyleProp<ImageStyle>;
  onOpen: () => void;
}

/**
 * `picture.status` is read into state on mount only, so a change made to it elsewhere later
 * doesn't move the mark.
 */
function Tile({ picture, size, onOpen }: TileProps) {
  const [isSelected, setSelected] = useState(picture.status);
  // Both writes are needed: changing the object alone redraws nothing, and setting the state alone
  // would leave the holders of `data` with the old choice.
  const flip = () => {
    picture.status = !picture.status; // for the bar that shares them
    setSelected(picture.status);
  };
  return (
    <View style={styles.tile}>
      <Touchable accessibilityRole="imagebutton" accessibilityLabel="查看图片" onPress={onOpen}>
        <Image source={picture.pict_url} resizeMode="cover" style={[styles.picture, size]} />
      </Touchable>
      <Touchable
        accessibilityRole="checkbox"
        accessibilityLabel="选择图片"
        aria-checked={isSelected}
        onPress={flip}
        containerStyle={styles.reach}
      >
        <PlainImage source={isSelected ? Images.radio_selected : Images.radio_no_selected} style={styles.mark} />
      </Touchable>
    </View>
  );
}

/** The pictures of a share, the poster first and tall, each with a mark to select it. */
export function ShareImagePicker({ data }: { data: readonly SharePicture[] }) {
  // Gives undefined when `data` has no picture at `place`, so an empty list draws no poster. The
  // viewer gets every address, selected or not, so that `place` is valid in its list too.
  const tile = (place: number, size: StyleProp<ImageStyle>) => {
    const picture = data[place];
    const open = () =>
      ImageViewer.open(
        data.map(({ pict_url }) => pict_url),
        place,
      );
    return picture && <Tile key={place} picture={picture} size={size} onOpen={open} />;
  };
  // `slice(1)` counts from 0 again, hence `index + 1`: the second picture has index 0 here but
  // place 1 in `data`.
  return (
    <View style={styles.picker}>
      {tile(0, styles.poster)}
      <View style={styles.others}>{data.slice(1).map((_, index) => tile(index + 1, styles.square))}</View>
    </View>
  );
}

/**
 * These widths are worked out once, when the module loads, and don't follow a later change of the
 * window.
 */
const content = Diment.size.width - px2dp._px2dp(80);
const posterWidth = 0.42 * content;
/**
 * With a `content` of 300 and 42 converted to 21, the poster is 126 wide and each square (174 -
 * 21) / 2 = 76.5. The 42 makes room for the left margins of two squares, 20 each; a smaller
 * deduction could push the second square onto the next line.
 */
const side = (0.58 * content - px2dp._px2dp(42)) / 2;

/**
 * `poster` and `square` are built from lengths already converted, so they stay outside `px2dp`,
 * which would scale them again.
 */
const styles = StyleSheet.create({
  poster: { width: posterWidth, height: 2.3 * posterWidth },
  square: { width: side, height: side },
  ...px2dp({
    picker: { flexDirection: 'row', paddingBottom: 20 },
    others: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start' },
    tile: { marginTop: 20, marginLeft: 20 },
    picture: { borderRadius: 8 },
    // The mark with the room around it that takes taps too.
    reach: { position: 'absolute', top: 0, right: 0, padding: 10 },
    mark: { width: 32, height: 32 },
  }),
});
