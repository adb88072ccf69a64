/*
 * Draws the bar below a list of goods in one of two forms. Normally it is a button that leads to
 * the screen named in `foot`, or nothing if there is none. While the list is managed, it ticks all
 * goods and offers the batch operations. The store holds the ticks and carries out the operations,
 * so the bar keeps no state and redraws when the store changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { PlainImage } from '~/component/image/PlainImage';
import { kitImages } from '~/component/kitImages';
import { navigationService } from '~/core/navigationService';
import type { GoodsOperation } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { GoodsListStore } from './GoodsListStore';
import type { GoodsTabsScreen } from './goodsTabs';

/**
 * The record type demands a label for each operation, so adding one without its text doesn't
 * compile.
 */
const labels: Record<GoodsOperation, string> = { delete: '删除', up: '上架', down: '下架' };

interface GoodsBarProps {
  store: GoodsListStore;
  /** What the merchant may do with ticked goods. */
  batch?: readonly GoodsOperation[];
  /**
   * Leads to more goods; without it, nothing is drawn unless the list is managed.
   */
  foot?: GoodsTabsScreen['foot'];
}

/** Under a list: what is done with the ticked goods while it is managed, else the way to more goods. */
export const GoodsBar = observer(function GoodsBar({ store, batch = [], foot }: GoodsBarProps) {
  if (!store.isManaging)
    return foot ? <BottomBar text={foot.text} onPress={() => navigationService.goToRoute(foot.route, foot.params)} /> : null;
  // `store.tickAll` is handed over without its store, so it has to work when called as a bare
  // function.
  return (
    <View style={styles.bar}>
      <Touchable
        accessibilityRole="checkbox"
        accessibilityLabel="全选"
        aria-checked={store.isAllTicked}
        onPress={store.tickAll}
        containerStyle={styles.all}
      >
        <PlainImage source={store.isAllTicked ? kitImages.select_on : kitImages.select_off} style={styles.tick} />
        <Text style={styles.text}>全选</Text>
      </Touchable>
      {batch.map((operation, index) => {
        // Only the last operation is filled in, and never a deletion. With up and down, down
        // stands out; with down and delete, neither does.
        const isMain = index === batch.length - 1 && operation !== 'delete';
        return (
          <Touchable
            key={operation}
            accessibilityRole="button"
            accessibilityLabel={labels[operation]}
            onPress={() => store.operateTicked(operation)}
            containerStyle={[styles.button, isMain && styles.main]}
          >
            <Text style={[styles.text, isMain ? styles.mainText : styles.plainText]}>{labels[operation]}</Text>
          </Touchable>
        );
      })}
    </View>
  );
});

/**
 * The automatic margin after the tick-all area takes up the free width and pushes the buttons to
 * the right. That area is as tall as the bar, so it can be pressed over the full height.
 */
const styles = StyleSheet.create({
  bar: {
    height: 52,
    paddingRight: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lineTip,
    backgroundColor: colors.elbg,
  },
  all: { height: 52, paddingHorizontal: 12, marginRight: 'auto', flexDirection: 'row', alignItems: 'center', gap: 8 },
  tick: { width: 20, height: 20 },
  text: { fontSize: 14 },
  button: {
    minWidth: 84,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colors.theme,
  },
  main: { backgroundColor: colors.theme },
  plainText: { color: colors.theme },
  mainText: { color: '#fff' },
});
