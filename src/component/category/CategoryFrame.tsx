/*
 * Arranges the tabs, the column, the goods and the drop-down panel, and keeps the chosen
 * first-level index and whether the panel is open. Tabs and panel both choose through the same
 * function, so they show the same category. The second-level choice is kept by the column itself,
 * which the owner reaches through `columnRef`.
 */
import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { movedUnderFinger } from '~/feedback/tapShield';
import type { CategoryEntry } from '~/services/goodsTypes';
import { colors } from '~/theme/colors';
import { CategoryColumn, type CategoryColumnHandle } from './CategoryColumn';
import { CategoryDropPanel } from './CategoryDropPanel';
import { CategoryTopTabs } from './CategoryTopTabs';

export interface CategoryFrameProps {
  data: readonly CategoryEntry[];
  /** The second level of the chosen category; without it there is no column. */
  second?: readonly CategoryEntry[];
  /**
   * Not called on mount, although index 0 is shown as chosen, so the owner loads the first
   * category itself.
   */
  changeFirst: (index: number) => void;
  changeSecond: (index: number) => void;
  /**
   * Holds no handle while `second` is missing, as the column is not mounted then.
   */
  columnRef?: Ref<CategoryColumnHandle>;
  /** At the right of the column. */
  children: ReactNode;
}

/** Two levels of categories around the goods of the chosen one. */
export function CategoryFrame({ data, second, changeFirst, changeSecond, columnRef, children }: CategoryFrameProps) {
  const [index, setIndex] = useState(0);
  const [isOpen, setOpen] = useState(false);
  // Closing does nothing when the choice came from the tabs with the panel shut.
  const choose = (chosen: number) => {
    movedUnderFinger(); // the panel goes
    setIndex(chosen);
    setOpen(false);
    changeFirst(chosen);
  };
  return (
    <View style={styles.frame}>
      <CategoryTopTabs data={data} activeIndex={index} changeIndex={choose} onShow={isOpen} showModal={setOpen} />
      <View style={styles.row}>
        {second && <CategoryColumn ref={columnRef} data={second} changeIndex={changeSecond} />}
        <View style={styles.goods}>{children}</View>
        <CategoryDropPanel data={data} activeIndex={index} changeIndex={choose} showModal={isOpen} />
      </View>
    </View>
  );
}

/**
 * The panel fills `row` and not `frame`, so it covers the column and the goods but leaves the tabs
 * in reach.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: colors.elbg },
  row: { flex: 1, flexDirection: 'row' },
  goods: { flex: 1 },
});
