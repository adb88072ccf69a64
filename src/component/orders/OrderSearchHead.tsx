/*
 * Draws a header with an optional back arrow and what looks like a search field. The field is a
 * button: nothing is typed here, and a press hands over to the caller, who passes the searched
 * word back as `keyword`.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * `onBack` settles both the arrow and the field's left margin, so the two can't disagree.
 */
interface OrderSearchHeadProps {
  /** Without it there is no arrow, as in a bottom tab. */
  onBack?: () => void;
  /** What the list was searched for. */
  keyword: string;
  /**
   * Stands in for an empty `keyword`, in a colour of its own so that it doesn't look like a
   * searched word.
   */
  hint: string;
  /** Opens the search. */
  onPress: () => void;
}

/** The header of an order list. */
export const OrderSearchHead = ({ onBack, keyword, hint, onPress }: OrderSearchHeadProps) => (
  <View style={styles.head}>
    {onBack && (
      <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={onBack} containerStyle={styles.back}>
        <ControlIcon name="angle-left" size={25} color={colors.title} />
      </Touchable>
    )}
    <Touchable accessibilityRole="button" onPress={onPress} containerStyle={[styles.search, !onBack && styles.alone]}>
      <ControlIcon name="search1" size={15} color={colors.searchTipColor} />
      <Text numberOfLines={1} style={[styles.word, !keyword && styles.hint]}>
        {keyword || hint}
      </Text>
    </Touchable>
  </View>
);

/**
 * The arrow's touch area is as high as the header. Without the arrow, `alone` gives the field 30
 * on the left, equal to the header's padding on the right.
 */
const styles = StyleSheet.create(
  px2dp({
    head: { height: 88, paddingRight: 30, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
    back: { height: 88, paddingHorizontal: 24, justifyContent: 'center' },
    search: {
      flex: 1,
      height: 60,
      paddingHorizontal: 24,
      flexDirection: 'row',
      alignItems: 'center',
      borderRadius: 30,
      backgroundColor: colors.minebg,
    },
    alone: { marginLeft: 30 },
    word: { flexShrink: 1, marginLeft: 12, fontSize: 13 },
    hint: { color: colors.searchTipColor },
  }),
);
