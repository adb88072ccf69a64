/*
 * Lays categories out as a wrapping grid of square cells and reports the one that is pressed. The
 * highlighted index is kept here, so a press shows at once, while a changed active prop overrides
 * it. Until data is given, eight nameless entries are drawn as blank cells that can't be pressed.
 * Through the ref a parent gets the height of the grid by calculation, without measuring it.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '~/component/image/Image';
import { noop } from '~/config/constants';
import { Diment } from '~/host/metrics';
import type { CategoryEntry } from '~/services/goodsTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

export interface CategoryGridHandle {
  getBoxHeight(): number;
}

export interface CategoryGridProps {
  data?: readonly CategoryEntry[];
  active?: number;
  onSelect?: (entry: CategoryEntry) => void;
  /** Cells in a row. */
  size?: number;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<CategoryGridHandle>;
}

/** Shown until the categories are known. */
const placeholders: CategoryEntry[] = Array(8).fill({});

/** One level of categories to choose from. */
export function CategoryGrid({ data = placeholders, active = 0, onSelect = noop, size = 4, style, ref }: CategoryGridProps) {
  const [followed, setFollowed] = useState(active);
  const [chosen, setChosen] = useState(active);
  // Compares with the prop seen last, not with the chosen cell. After a tap on cell 3 a render
  // with the same active 0 keeps 3, while a change of active to 2 moves the highlight to 2.
  // Setting state during render makes React render again before the old highlight is shown.
  if (active !== followed) {
    setFollowed(active);
    setChosen(active);
  }

  // The 40 is the grid's horizontal padding of 20 on both sides; if the padding changes, this must
  // follow, or the last cell of a row may wrap.
  const side = (Diment.size.width - px2dp._px2dp(40)) / size;
  // Ten entries at four a row need ceil(2.5) = 3 rows. The 28 is the vertical padding of 14,
  // twice. An empty list gives the padding alone.
  const getBoxHeight = () => Math.ceil(data.length / size) * side + px2dp._px2dp(28);
  // Without a dependency list the handle is renewed after each render, so it calculates with the
  // current data and size.
  useImperativeHandle(ref, () => ({ getBoxHeight }));

  const choose = (entry: CategoryEntry, index: number) => {
    setChosen(index);
    onSelect(entry);
  };

  return (
    <View style={[styles.grid, style]}>
      {data.map((entry, index) => (
        <Touchable
          // biome-ignore lint/suspicious/noArrayIndexKey: placeholders have no id
          key={index}
          accessibilityRole="button"
          aria-selected={index === chosen}
          disabled={!entry.name}
          containerStyle={[styles.cell, { width: side, height: side }]}
          onPress={() => choose(entry, index)}
        >
          <Image source={entry.icon} style={[styles.icon, !entry.name && styles.noIcon]} />
          {entry.name ? (
            <Text numberOfLines={1} style={[styles.name, index === chosen && styles.chosen]}>
              {entry.name}
            </Text>
          ) : (
            <View style={styles.noName} />
          )}
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  ...px2dp({
    grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 20, paddingVertical: 14, backgroundColor: colors.elbg },
    cell: { justifyContent: 'center', alignItems: 'center' },
    noName: { width: '60%', height: 20, marginTop: 14, borderRadius: 4, backgroundColor: colors.divider },
  }),
  icon: { width: '60%', aspectRatio: 1 },
  noIcon: { borderRadius: 8, backgroundColor: colors.divider },
  name: { marginTop: 4, fontSize: 13, color: colors.title },
  chosen: { color: colors.theme },
});
