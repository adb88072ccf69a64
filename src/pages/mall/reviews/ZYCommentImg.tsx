/*
 * Shows a review's pictures in a carousel, with a back arrow above and the stars and text below.
 * `openReviewPictures` mounts this view as an overlay and gives it the function that removes it
 * again. The view measures the space left for the pictures before it creates the carousel.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BannerCarousel } from '~/component/BannerCarousel';
import { Image } from '~/component/image/Image';
import { LayerFrame } from '~/feedback/overlay/LayerFrame';
import { overlay } from '~/feedback/overlay/overlay';
import { Diment, statusBarHeight } from '~/host/metrics';
import type { MallGoodsReview } from '~/services/makerGoodsTypes';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Images } from '~/theme/icons/images';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { isNil } from '~/utils/checks';
import { StarChooser } from '../orders/review/StarChooser';

export interface ZYCommentImgProps {
  data: MallGoodsReview;
  /** The picture shown first. */
  index: number;
  /**
   * The view cannot remove itself; whoever mounts it has to do that here.
   */
  backClick: () => void;
  /** The picture's number. */
  showTips?: boolean;
  /** Of the pictures' area. */
  style?: StyleProp<ViewStyle>;
}

/** The pictures of a review over the whole screen, with its stars and text. */
export function ZYCommentImg({ data, index, backClick, showTips = true, style }: ZYCommentImgProps) {
  // 0 until the first layout. The carousel waits for a real height, so it starts at `firstItem`
  // with its final size.
  const [height, setHeight] = useState(0);
  const { images, score, content } = data;
  // The item's own index is renamed to `place` to keep it apart from the `index` prop. It counts
  // from 0, hence the added 1: the first of three pictures reads "1/3".
  const drawPicture = ({ item, index: place }: { item: string; index: number }) => (
    <View style={styles.fill}>
      <Image source={item} placeholder={Images.sou_photo} resizeMode="contain" style={styles.fill} />
      {showTips && (
        <View style={styles.tip}>
          <Text style={styles.white}>
            {place + 1}/{images.length}
          </Text>
        </View>
      )}
    </View>
  );
  // Header and foot take the height they need and the pictures get the rest. When a longer text
  // makes the foot grow, `onLayout` reports the smaller height and the carousel follows. A review
  // without pictures gets the placeholder image, with no carousel and no number.
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={backClick} containerStyle={styles.back}>
          <ControlIcon name="angle-left" size={25} color="#fff" />
        </Touchable>
      </View>
      <View style={[styles.pictures, style]} onLayout={event => setHeight(event.nativeEvent.layout.height)}>
        {images.length === 0 ? (
          <Image source={Images.sou_photo} resizeMode="contain" style={styles.fill} />
        ) : (
          height > 0 && (
            <BannerCarousel
              data={images}
              renderItem={drawPicture}
              firstItem={index}
              autoplay={false}
              loop={false}
              containerCustomStyle={{ height }}
            />
          )
        )}
      </View>
      <View style={styles.foot}>
        {!isNil(score) && <StarChooser withIcon={false} data={data} num={score} titleStyle={styles.white} />}
        <Text numberOfLines={3} style={[styles.white, styles.content]}>
          {content}
        </Text>
      </View>
    </View>
  );
}

/** Lays them over all screens until the user goes back. */
export function openReviewPictures(data: MallGoodsReview, index: number) {
  // May refer to `handle` before its declaration because it runs only after `mount` has returned;
  // a call during `mount` would throw. The arrow and the layer's `onBack` share it, so both ways
  // out do the same.
  const close = () => handle.destroy();
  const handle = overlay.mount(
    <LayerFrame dim={colors.title} align="fill">
      <ZYCommentImg data={data} index={index} backClick={close} />
    </LayerFrame>,
    'sheet',
    { animated: true, onBack: close },
  );
}

/**
 * The screen width and the status bar height are read once, when the module loads, and not again
 * on later renders. The top padding keeps the back arrow below the status bar.
 */
const styles = StyleSheet.create({
  page: { flex: 1, width: Diment.size.width, alignSelf: 'center', backgroundColor: colors.title },
  fill: { width: '100%', height: '100%' },
  pictures: { flex: 1 },
  white: { fontSize: 12, lineHeight: 18, color: '#fff' },
  header: { paddingTop: statusBarHeight() },
  ...px2dp({
    back: { width: 88, height: 88, alignItems: 'center', justifyContent: 'center' },
    tip: {
      position: 'absolute',
      bottom: 24,
      alignSelf: 'center',
      paddingHorizontal: 24,
      paddingVertical: 4,
      borderRadius: 24,
      backgroundColor: 'rgba(0,0,0,0.4)',
    },
    foot: { minHeight: dp(100), padding: 30 },
    content: { marginTop: 16 },
  }),
});
