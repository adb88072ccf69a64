/*
 * Draws five grey stars in a row and lays a lit star over each one the rating reaches. The lit
 * copy sits in an absolutely placed box that cuts off its overflow, so narrowing that box to half
 * width shows half a star.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Images } from '~/theme/icons/images';

/** A shop's rating in half steps. */
export const Stars = memo(function Stars({ rating }: { rating: number }) {
  // A star is lit when the rating exceeds its index, and halved when less than 1 remains. With
  // 3.5, indexes 0 to 2 are full and index 3 has 0.5 left, so it is half; 4.2 also gives a half
  // fifth star.
  return (
    <View style={styles.stars} accessibilityLabel={`${rating}星`}>
      {[0, 1, 2, 3, 4].map(index => (
        <View key={index}>
          <Image source={Images.noSeleStar} style={styles.star} />
          {rating > index && (
            <View style={[styles.lit, rating - index < 1 && styles.half]}>
              <Image source={Images.seleStar} style={styles.star} />
            </View>
          )}
        </View>
      ))}
    </View>
  );
});

/**
 * `half` must stay at 6, half the width of `star`, and come after `lit` in the style array to
 * override its width.
 */
const styles = StyleSheet.create({
  stars: { flexDirection: 'row' },
  star: { width: 12, height: 12 },
  lit: { position: 'absolute', width: 12, height: 12, overflow: 'hidden' },
  half: { width: 6 },
});
