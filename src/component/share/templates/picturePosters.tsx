/*
 * Draws share posters out of pictures named in the share options. The exported posters pass
 * through `PicturePoster`, which lays the ground at the bottom, the poster's own parts over it and
 * the code picture last. They differ in the option they take as ground and in what they put
 * between; `ArticlePoster` passes no ground and covers the area with a head and a foot instead.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CapturePicture } from '~/component/CaptureFrame';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { RoundPicture } from './parts';
import { Template, type TemplateProps } from './Template';

interface PicturePosterProps extends TemplateProps {
  /** Fills the poster. */
  ground?: string;
  /**
   * Drawn after the ground and before the code, so the code covers it where they overlap.
   */
  children?: ReactNode;
}

/** A poster that the operator drew, with the code in its corner. */
function PicturePoster({ shareOptions, ground, children, ...rest }: PicturePosterProps) {
  // `size` and `reported` follow the spread and so win over values in `rest`.
  return (
    <Template {...rest} size={[375, 667]} reported={[281, 500]}>
      <CapturePicture source={ground} style={StyleSheet.absoluteFill} />
      {children}
      <CapturePicture source={shareOptions.mnqr} style={styles.code} />
    </Template>
  );
}

export const HomePoster = (props: TemplateProps) => <PicturePoster {...props} ground={props.shareOptions.homeShareBg} />;

export const ConfigPoster = (props: TemplateProps) => <PicturePoster {...props} ground={props.shareOptions.list_share_poster_image} />;

/**
 * `ground` follows the spread here too. The list picture is centred: 375 - 55 - 265 leaves 55 on
 * its left, the same as on its right.
 */
export const MaterialPoster = (props: TemplateProps) => (
  <PicturePoster {...props} ground={props.shareOptions.bgImg}>
    <CapturePicture source={props.shareOptions.listImg} style={styles.list} />
  </PicturePoster>
);

export function ArticlePoster(props: TemplateProps) {
  const { shareOptions } = props;
  return (
    <PicturePoster {...props}>
      <CapturePicture source={shareOptions.detail_share_head_image} style={styles.head} />
      <CapturePicture source={shareOptions.detail_share_poster_bottom_image} style={styles.foot} />
      <View style={styles.card}>
        <CapturePicture source={shareOptions.mine_share_img} resizeMode="cover" style={styles.cover} />
        <View style={styles.author}>
          <RoundPicture source={shareOptions.avatar} size={36} />
          <Text numberOfLines={1} style={styles.name}>
            {shareOptions.author}
          </Text>
        </View>
        <Text numberOfLines={6} style={styles.content}>
          {shareOptions.share_content}
        </Text>
      </View>
    </PicturePoster>
  );
}

/**
 * The article parts depend on each other. Head and foot fill the height, 562 + 105 = 667. The card
 * ends at 119 + 428 = 547, still on the head, and the code starts at 667 - 9 - 66 = 592, on the
 * foot.
 */
const styles = StyleSheet.create({
  code: { position: 'absolute', right: 17, bottom: 9, width: 66, height: 66 },
  list: { position: 'absolute', top: 103, right: 55, width: 265, height: 465 },
  head: { width: 375, height: 562 },
  foot: { width: 375, height: 105 },
  card: {
    position: 'absolute',
    top: 119,
    left: 15,
    width: 345,
    height: 428,
    borderRadius: 8,
    backgroundColor: colors.elbg,
    overflow: 'hidden',
  },
  cover: { width: 345, height: 194 },
  author: { marginTop: 25, marginLeft: 15, flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, marginLeft: 10, marginRight: 15, fontSize: 14 },
  content: { width: 315, marginTop: 20, marginLeft: 15, fontSize: 14, lineHeight: 23, color: colors.content },
});
