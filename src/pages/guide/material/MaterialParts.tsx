/*
 * Draws the two parts that the material lists have in common: a head with author, time and share
 * button, and a grid of goods pictures with prices. Both hold no state; the lists pass in plain
 * values and callbacks. The size of a tile is worked out from the screen width so that three fit
 * in a row within the padding of a cell.
 */
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { PlainImage } from '~/component/image/PlainImage';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { timestampFormat } from '~/utils/relativeTime';

/**
 * avatar and name are optional because MaterialList takes them from a config that may not be there
 * yet.
 */
interface MaterialHeadProps {
  avatar?: string;
  name?: string;
  /** Unix seconds. */
  time: number;
  /** On the share button. */
  share: string;
  onShare: () => void;
}

/** Who wrote a material and when, and the button that shares it. */
export const MaterialHead = ({ avatar, name, time, share, onShare }: MaterialHeadProps) => (
  <View style={styles.head}>
    <PlainImage source={avatar} style={styles.avatar} />
    <View style={styles.author}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Text style={styles.time}>{timestampFormat(time)}</Text>
    </View>
    <Touchable accessibilityRole="button" accessibilityLabel="分享素材" hitSlop={8} onPress={onShare} containerStyle={styles.share}>
      <PlainImage source={Images.sucai_i_2} style={styles.shareIcon} />
      <Text style={styles.shareText}>{share}</Text>
    </Touchable>
  </View>
);

/**
 * Without onPress a tile is disabled and loses its button role and label, so a screen reader
 * doesn't announce it as something to tap.
 */
export interface PictureTile {
  image: string;
  price?: number | string;
  onPress?: () => void;
}

/**
 * Goods without a price get no label. The result is a real boolean, which matters where it stands
 * before && in the JSX: a bare 0 or empty string there would be rendered as text outside a Text,
 * which React Native doesn't allow.
 */
const hasPrice = (price: PictureTile['price']) => price !== undefined && price !== null && price !== '' && price !== 0;

/** Pictures of goods, three in a row. */
export const PictureTiles = ({ tiles }: { tiles: readonly PictureTile[] }) => (
  <View style={styles.tiles}>
    {tiles.map(({ image, price, onPress }, place) => (
      <Touchable
        // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand in several places
        key={place}
        accessibilityRole={onPress ? 'button' : undefined}
        accessibilityLabel={onPress ? '查看商品' : undefined}
        disabled={!onPress}
        onPress={onPress}
        containerStyle={styles.tile}
      >
        <GoodsImage source={image} style={styles.picture} />
        {hasPrice(price) && <Text numberOfLines={1} adjustsFontSizeToFit style={styles.price}>{`￥${price}`}</Text>}
      </Touchable>
    ))}
  </View>
);

/**
 * The 30 is made up of the cell's padding, 10 on each side, and two gaps of 5 between three tiles.
 * On a screen 390 wide a side is 120, and 3 × 120 + 10 fills the 370 inside the padding. It is
 * computed once when the module loads, so it doesn't follow a later change of width.
 */
const side = (Diment.size.width - 30) / 3;

/**
 * Sizes inside px2dp are converted, those after it are used as they stand; moving a style from one
 * group to the other changes its size. The avatar's radius is half its side, which makes it a
 * circle.
 */
const styles = StyleSheet.create({
  ...px2dp({
    head: { flexDirection: 'row', alignItems: 'center', paddingVertical: 20 },
    avatar: { width: 76, height: 76, marginRight: 20, borderRadius: 38 },
    author: { flex: 1 },
    share: { marginLeft: 20, paddingVertical: 8, flexDirection: 'row', alignItems: 'center' },
    shareIcon: { width: 36, height: 36, marginRight: 8 },
  }),
  name: { fontSize: 15, fontWeight: 'bold' },
  time: { marginTop: 3, fontSize: 12, color: colors.content },
  shareText: { fontSize: 13, color: colors.theme },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 5 },
  tile: { width: side, height: side, borderRadius: 6, overflow: 'hidden', backgroundColor: colors.divider },
  picture: { width: side, height: side },
  price: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    maxWidth: '100%',
    paddingHorizontal: 6,
    borderTopLeftRadius: 6,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 20,
    color: '#fff',
    backgroundColor: colors.theme,
  },
});
