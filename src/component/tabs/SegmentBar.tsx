/*
 * Splits a row evenly among a few names and marks the one at `active`. It holds no state: a tap
 * only reports its index through `onChange`, and the mark moves once the owner passes a new
 * `active`.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

export interface SegmentBarProps {
  tabs: readonly string[];
  /**
   * Counted from 0. An index outside the tabs, such as -1, leaves all segments unmarked.
   */
  active: number;
  /**
   * Called for a tap on the active segment as well.
   */
  onChange: (index: number) => void;
  /** Of the active segment, in design units. */
  underline?: { width: number; height: number };
  isBold?: boolean;
  /** Of the active name. */
  activeColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A few choices of equal width in a row, the active one underlined. */
export function SegmentBar({
  tabs,
  active,
  onChange,
  underline = { width: 60, height: 5 },
  isBold = false,
  activeColor = colors.theme,
  style,
}: SegmentBarProps) {
  // The underline's size arrives as a prop, so it is converted here on each render; the style
  // sheet's own sizes are used unconverted. Half the converted height serves as the radius, which
  // makes the ends fully round.
  const [width, height] = [px2dp._px2dp(underline.width), px2dp._px2dp(underline.height)];
  return (
    <View accessibilityRole="tablist" style={[styles.bar, style]}>
      {tabs.map((name, index) => {
        const isActive = index === active;
        // Each segment draws its underline, and only the active one gets a colour, so a name keeps
        // its place when the choice changes.
        return (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: a segment is known by its place
            key={index}
            accessibilityRole="tab"
            accessibilityLabel={name}
            aria-selected={isActive}
            onPress={() => onChange(index)}
            containerStyle={styles.segment}
          >
            <Text numberOfLines={1} style={isActive && { color: activeColor, fontWeight: isBold ? 'bold' : 'normal' }}>
              {name}
            </Text>
            <View style={[styles.underline, { width, height, borderRadius: height / 2 }, isActive && styles.shown]} />
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 40, flexDirection: 'row', backgroundColor: colors.elbg },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2 },
  underline: { marginTop: 4 },
  shown: { backgroundColor: colors.theme },
});
