/*
 * Shows a finished review: the reviewed thing on top, then stars, text, pictures, the mark of an
 * anonymous review and a foot from the caller. Parts without content are left out, and a divider
 * is drawn only where something follows it. Touching a picture opens the viewer with the whole
 * list, starting at that picture.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Diment } from '~/host/metrics';
import type { OtoReview } from '~/services/otoOrderApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Image } from '../image/Image';
import { openPictures } from '../pictures/openPictures';
import { Card } from '../views/Card';
import { StarRating } from './StarRating';

function Pictures({ pictures }: Pick<OtoReview, 'pictures'>) {
  // Leaves out the wrapper too, whose top margin would otherwise add a gap to a review without
  // pictures.
  if (pictures.length === 0) return null;
  return (
    <View style={styles.pictures}>
      {pictures.map((picture, index) => (
        <Touchable
          // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand in several places
          key={index}
          accessibilityRole="imagebutton"
          accessibilityLabel={`第${index + 1}张图片`}
          onPress={() => openPictures(pictures, index, { ignoresBack: true })}
        >
          <Image source={picture} resizeMode="cover" style={styles.picture} />
        </Touchable>
      ))}
    </View>
  );
}

interface ReviewCardProps {
  /**
   * Score, text and pictures are read without a check and must be there; the other fields may be
   * missing.
   */
  review: Pick<OtoReview, 'score' | 'content' | 'pictures'> & Partial<OtoReview>;
  /** What was reviewed. */
  children: ReactNode;
  /** Below all else: what can be done with the review, or its answer. */
  foot?: ReactNode;
}

/** A review to read. */
export const ReviewCard = ({ review, children, foot }: ReviewCardProps) => (
  <Card>
    {children}
    <View style={styles.stars}>
      <Text style={styles.label}>评价星级</Text>
      <StarRating key={review.score} rating={review.score} starSize={18} style={styles.rating} />
    </View>
    {(review.content !== '' || review.pictures.length > 0) && <View style={styles.divider} />}
    {review.content !== '' && <Text style={styles.text}>{review.content}</Text>}
    <Pictures pictures={review.pictures} />
    {review.is_anonymised && <Text style={styles.anonymous}>匿名评价</Text>}
    {foot && <View style={styles.divider} />}
    {foot}
  </Card>
);

/** Of a picture: four stand in a row. */
const side = Math.floor((Diment.size.width - 79) / 4);

/**
 * The pictures' sizes stay outside `px2dp` because `side` is worked out from the real window
 * width. In a window 375 wide it is (375 - 79) / 4 = 74, so four pictures and three gaps of 13
 * take 335. Whoever changes the gap must change the 79 as well, or the fourth picture may wrap.
 */
const styles = StyleSheet.create({
  ...px2dp({
    stars: { marginTop: 20, flexDirection: 'row', alignItems: 'center' },
    rating: { marginLeft: 20, gap: px2dp._px2dp(8) },
    divider: { height: StyleSheet.hairlineWidth, marginVertical: 20, backgroundColor: colors.divider },
    anonymous: {
      marginTop: 20,
      paddingVertical: 4,
      paddingHorizontal: 12,
      borderRadius: 6,
      alignSelf: 'flex-start',
      fontSize: 11,
      color: colors.content,
      backgroundColor: colors.minebg,
    },
  }),
  label: { fontSize: 13, color: colors.content },
  text: { fontSize: 13, lineHeight: 20 },
  pictures: { marginTop: 8, flexDirection: 'row', flexWrap: 'wrap', gap: 13 },
  picture: { width: side, height: side, borderRadius: 4 },
});
