/*
 * Shows a region picker with cancel and confirm above the paged lists. A store made at mounting
 * holds the slots, the page in front and the pending area; the pager's taps go straight to it, and
 * the observer renders again when the observed values change. The props give only the starting
 * choice, and the outcome leaves through the commit callback.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { AreaPager } from './AreaPager';
import { RegionTabs } from './LevelTabs';
import { RegionStore } from './RegionStore';

export interface RegionChoice {
  label: string | null;
  /**
   * Null while nothing is chosen at this level.
   */
  value: number | string | null;
  level?: number | string;
}

export interface RegionPickerProps {
  /** The current choice: names, codes and levels, each joined by "-". Read at the opening. */
  value?: string;
  addressCode?: string;
  level?: string;
  /** With streets as the fourth level. */
  isNeed?: boolean;
  /** A choice may stop above the lowest level. */
  beforeSelect?: boolean;
  commitFun?: (choice: RegionChoice[]) => void;
  /**
   * Called after a cancel and after a confirmation alike; only a preceding `commitFun` tells the
   * two apart.
   */
  dissmissFun?: () => void;
}

export const RegionPicker = observer(function RegionPicker({
  value = '',
  addressCode = '',
  level = '',
  isNeed = true,
  beforeSelect = false,
  commitFun = noop,
  dissmissFun = noop,
}: RegionPickerProps) {
  // The number of levels is fixed at the first render, so a later change of `isNeed` has no effect
  // until the picker is mounted again.
  const [store] = useState(() => new RegionStore(isNeed ? 4 : 3));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the picker starts from the choice that it was opened with
  useEffect(() => {
    void store.initAddress({ value, addressCode, level });
    // Runs at unmounting. `close`, `showPage` and `pressItem` are passed without their store, so
    // they must work without a `this` from the caller.
    return store.close;
  }, [store]);

  // With `beforeSelect` this is true from the start, even before a first choice, so `commitFun`
  // must then cope with an incomplete result.
  const canConfirm = beforeSelect || store.isComplete;
  // The result is handed over before the dismissal, which may unmount the picker and so close the
  // store.
  const onConfirm = () => {
    if (!canConfirm) return;
    commitFun(store.result);
    dissmissFun();
  };
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <Touchable accessibilityRole="button" hitSlop={10} onPress={dissmissFun}>
          <Text style={styles.muted}>取消</Text>
        </Touchable>
        <Touchable accessibilityRole="button" aria-disabled={!canConfirm} hitSlop={10} onPress={onConfirm}>
          <Text style={canConfirm ? styles.confirm : styles.muted}>确定</Text>
        </Touchable>
      </View>
      <AreaPager
        slots={store.selectAddress}
        page={store.page}
        onPage={store.showPage}
        onChoose={store.pressItem}
        pending={store.pending}
        accentColor={colors.theme}
        renderTabBar={props => <RegionTabs {...props} activeTextColor={colors.theme} />}
      />
    </View>
  );
});

const styles = StyleSheet.create(
  px2dp(
    {
      box: { height: 365, backgroundColor: colors.elbg },
      head: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 10, paddingTop: 15, paddingBottom: 5 },
      muted: { fontSize: 15, color: colors.color979797 },
      confirm: { fontSize: 15, color: colors.theme },
    },
    { uiWidthPx: 375 },
  ),
);
