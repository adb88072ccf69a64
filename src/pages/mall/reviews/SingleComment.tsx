/*
 * Stacks the parts of one review, namely stars, text and pictures, and leaves out those that the
 * review lacks. A tap on a picture goes to `justShowClick`, or else opens the full-screen view at
 * that picture.
 */
import { StyleSheet, View } from 'react-native';
import { ImagePickerGrid } from '~/component/pictures/ImagePickerGrid';
import type { MallGoodsReview } from '~/services/makerGoodsTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { isNil } from '~/utils/checks';
import { StarChooser } from '../orders/review/StarChooser';
import { openReviewPictures } from './ZYCommentImg';

export interface SingleCommentProps {
  /**
   * `images` has to be a list, even if empty, since its length is read unchecked.
   */
  data: MallGoodsReview;
  /** A tap on a picture; by default it opens them all. */
  justShowClick?: (index: number) => void;
}

/** What a buyer says of a goods. */
export function SingleComment({ data, justShowClick = index => openReviewPictures(data, index) }: SingleCommentProps) {
  // A score of 0 still draws the row, with five unlit stars. The buyer's name and avatar belong to
  // that row, so they come and go with the score.
  return (
    <View style={styles.review}>
      {!isNil(data.score) && <StarChooser data={data} num={data.score} />}
      {data.content !== '' && (
        <Text numberOfLines={3} style={styles.content}>
          {data.content}
        </Text>
      )}
      {data.images.length > 0 && <ImagePickerGrid justShow imageArr={data.images} justShowClick={justShowClick} style={styles.pictures} />}
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    review: { padding: 24, backgroundColor: colors.elbg },
    content: { marginTop: 16, fontSize: 13, lineHeight: 20 },
    pictures: { paddingHorizontal: 0, paddingBottom: 0 },
  }),
);
