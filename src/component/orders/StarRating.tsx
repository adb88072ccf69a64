import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

export interface StarRatingProps {
  maxStars?: number;
  /** The score at first; a later one is not taken over. Key the stars by it where it changes. */
  rating?: number;
  /** Only shows the score. */
  disabled?: boolean;
  starSize?: number;
  onStarChange?: (score: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** A score in stars, to read or to choose. */
export function StarRating({ maxStars = 5, rating = 0, disabled = true, starSize, onStarChange, style }: StarRatingProps) {
  const [score, setScore] = useState(() => Math.round(rating * 2) / 2);
  const choose = (star: number) => {
    if (star === score) return;
    onStarChange?.(star);
    setScore(star);
  };
  return (
    <View accessible={disabled} accessibilityLabel={`${score}星`} style={[styles.row, style]}>
      {Array.from({ length: maxStars }, (_, index) => index + 1).map(star => (
        <Touchable
          key={star}
          disabled={disabled}
          accessibilityRole={disabled ? undefined : 'button'}
          accessibilityLabel={disabled ? undefined : `${star}星`}
          hitSlop={8}
          onPress={() => choose(star)}
        >
          <Text style={[styles.star, star <= score && styles.lit, starSize ? { fontSize: starSize } : undefined]}>★</Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  star: { color: colors.textColor99 },
  lit: { color: '#FF4946' },
});
