/*
 * Lays a grid of categories over its parent and dims the rest of it. The owner holds both the open
 * flag and the active index; a tap reports its index and leaves the closing to the owner. The grid
 * is mounted anew at each opening and then jumps to the row of the active category.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { CategoryEntry } from '~/services/goodsTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { PlainImage } from '../image/PlainImage';
import { brokenName } from './brokenName';

export interface CategoryDropPanelProps {
  data: readonly CategoryEntry[];
  activeIndex: number;
  /** Open. */
  showModal: boolean;
  /**
   * Also called for the active category, so a tap on it can close the panel.
   */
  changeIndex: (index: number) => void;
}

/**
 * Sets the width of an entry, 100 / 4 = 25%, as well as the row that is scrolled to, so the two
 * can't drift apart.
 */
const columns = 4;
/**
 * A fixed height lets the offset be worked out without measuring: index 9 is in row floor(9 / 4) =
 * 2, so the list moves by two row heights.
 */
const rowHeight = px2dp._px2dp(190);

/** All first-level categories, over what lies below the strip of tabs. */
export function CategoryDropPanel({ showModal, ...props }: CategoryDropPanelProps) {
  return showModal ? <OpenPanel {...props} /> : null;
}

function OpenPanel({ data, activeIndex, changeIndex }: Omit<CategoryDropPanelProps, 'showModal'>) {
  // The list is scrolled once its content has a size, because before that there is nothing to
  // scroll. A later change of the content's size brings the active row back as well.
  const list = useRef<ScrollView>(null);
  return (
    <View style={styles.dim}>
      <ScrollView
        ref={list}
        // Higher than that it would leave no room around it.
        style={[styles.panel, data.length > 16 && styles.tall]}
        contentContainerStyle={styles.grid}
        onContentSizeChange={() => list.current?.scrollTo({ y: Math.floor(activeIndex / columns) * rowHeight, animated: false })}
      >
        {data.map(({ id, name, icon }, index) => (
          <Touchable
            key={id}
            accessibilityRole="button"
            accessibilityLabel={name}
            aria-selected={index === activeIndex}
            onPress={() => changeIndex(index)}
            containerStyle={styles.entry}
          >
            <PlainImage source={icon} style={styles.icon} />
            <Text numberOfLines={2} style={[styles.name, index === activeIndex && styles.active]}>
              {brokenName(name)}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * `tall` is four rows of 190, which is 760 and just holds 16 entries in four columns. The 17th
 * starts a fifth row, and from there on the panel keeps this height and scrolls. The limit of 16,
 * the columns, the row height and the 760 therefore belong together.
 */
const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, zIndex: 10, backgroundColor: 'rgba(55,55,55,0.85)' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  entry: { width: `${100 / columns}%`, height: rowHeight, alignItems: 'center', justifyContent: 'center' },
  ...px2dp({
    panel: { flexGrow: 0, backgroundColor: colors.elbg },
    tall: { height: 760 },
    icon: { width: 100, height: 100, borderRadius: 50 },
    name: { marginTop: 8, fontSize: 12, lineHeight: 15, textAlign: 'center' },
  }),
  active: { fontWeight: 'bold' },
});
