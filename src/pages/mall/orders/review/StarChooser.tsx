/*
 * Draws one row: an optional avatar, a name and five stars lit up to the score. The score is first
 * brought to a whole number from 0 to 5, and both the stars and the spoken label are derived from
 * that.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Image } from '~/component/image/Image';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

export interface StarChooserProps {
  /** How many stars are lit, 1 to 5. */
  num?: number | string;
  /** Used where `data` names nobody. */
  title?: string;
  /**
   * A non-empty `nickname` wins over `title`; an empty one counts as missing.
   */
  data?: { avatar?: string; nickname?: string };
  /**
   * This alone decides whether the avatar is drawn; a missing `data.avatar` does not leave it out.
   */
  withIcon?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

const places = [1, 2, 3, 4, 5];

/** Shows a score beside what or whom it belongs to. */
export function StarChooser({ num = 0, title = '', data, withIcon = true, titleStyle, style }: StarChooserProps) {
  // Text is accepted as well, so "4" gives 4. Whatever is not exactly one of the places, such as
  // 4.5, 6 or "abc", lights no star instead of being rounded.
  const score = places.includes(Number(num)) ? Number(num) : 0;
  return (
    <View style={[styles.row, style]}>
      {withIcon && <Image source={data?.avatar} style={styles.avatar} />}
      <Text numberOfLines={1} style={[styles.title, titleStyle]}>
        {data?.nickname || title}
      </Text>
      <View style={styles.stars} accessibilityLabel={`${score}星`} accessible>
        {places.map(place => (
          <Image key={place} source={place <= score ? Images.seleStar : Images.noSeleStar} style={styles.star} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    row: { flexDirection: 'row', alignItems: 'center' },
    avatar: { width: 40, height: 40, marginRight: 12, borderRadius: 20 },
    title: { flex: 1, fontSize: 13 },
    stars: { flexDirection: 'row', gap: px2dp._px2dp(6) },
    star: { width: 28, height: 28 },
  }),
);
