/*
 * Draws a scrolling column of categories, marks the active one and reports each choice to the
 * owner. The active index lives here, and both a tap and the handle's changeIndex set it through
 * `choose`. New data does not reset it, so the owner has to call the handle with 0 after a change,
 * which also scrolls back to the top.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { CategoryEntry } from '~/services/goodsTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { brokenName } from './brokenName';

export interface CategoryColumnHandle {
  /** Chooses an entry as a tap does, and brings it into view. */
  changeIndex(index: number): void;
}

export interface CategoryColumnProps {
  data: readonly CategoryEntry[];
  /**
   * Also called when the entry was active already, but not on mount, where entry 0 is marked
   * without a call.
   */
  changeIndex: (index: number) => void;
  ref?: Ref<CategoryColumnHandle>;
}

/**
 * Both the style of an entry and the scroll offset use this height: entry 3 starts at 3 times it.
 * A margin between the entries or a padding above them would make changeIndex stop at the wrong
 * place.
 */
const entryHeight = px2dp._px2dp(108);

/** The second-level categories at the left of their goods. With other `data` its owner chooses the first entry again. */
export function CategoryColumn({ data, changeIndex, ref }: CategoryColumnProps) {
  const [active, setActive] = useState(0);
  const list = useRef<ScrollView>(null);
  const choose = (index: number) => {
    setActive(index);
    changeIndex(index);
  };
  // Without a dependency list the handle is renewed after each render, so it calls the owner's
  // current changeIndex and not one from an earlier render.
  useImperativeHandle(ref, () => ({
    changeIndex(index) {
      choose(index);
      // A tap needs no scrolling, since a tapped entry is in view already.
      list.current?.scrollTo({ y: index * entryHeight, animated: false });
    },
  }));

  return (
    <ScrollView ref={list} showsVerticalScrollIndicator={false} style={styles.column} contentContainerStyle={styles.content}>
      {data.map(({ id, name }, index) => {
        // If the data becomes shorter than the active index, no entry is marked until the next
        // choice.
        const isActive = index === active;
        return (
          <Touchable
            key={id}
            accessibilityRole="button"
            accessibilityLabel={name}
            aria-selected={isActive}
            onPress={() => choose(index)}
            containerStyle={[styles.entry, isActive && styles.activeEntry]}
          >
            {isActive && <View style={styles.bar} />}
            <Text numberOfLines={2} style={[styles.name, isActive && styles.activeName]}>
              {brokenName(name)}
            </Text>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

/**
 * The bar is centred by its numbers: 22 above, 64 high and 22 below make the 108 of an entry.
 * Change them together.
 */
const styles = StyleSheet.create({
  ...px2dp({
    column: { flexGrow: 0, width: 156, backgroundColor: colors.minebg },
    content: { paddingBottom: 60 },
    bar: { position: 'absolute', left: 0, top: 22, width: 4, height: 64, backgroundColor: colors.theme },
  }),
  entry: { height: entryHeight, paddingHorizontal: 4, alignItems: 'center', justifyContent: 'center' },
  activeEntry: { backgroundColor: colors.elbg },
  name: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: colors.content },
  activeName: { fontWeight: 'bold', color: colors.title },
});
