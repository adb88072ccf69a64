/*
 * Lets the user pick an area level by level in a sheet at the bottom of the screen. The picker's
 * RegionStore holds the levels, the open page and the pending state; AreaPager draws them and
 * reports presses back. Confirming hands the result to commitFun and then hides the sheet, while
 * the backdrop or the back key hides it without a commit.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AreaPager } from '~/component/area/AreaPager';
import { AreaPickerTabBar } from '~/component/area/LevelTabs';
import { RegionStore } from '~/component/area/RegionStore';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { userAddressService } from '~/services/addressApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import type { AreaChoice } from './PromotionListStore';

interface TaskAreaSheetProps {
  visible: boolean;
  setModalVisible: (visible: boolean) => void;
  commitFun: (levels: AreaChoice) => void;
}

/** Where the services to promote are: a district, or all of a city. */
export function TaskAreaSheet({ visible, setModalVisible, commitFun }: TaskAreaSheetProps) {
  const hide = () => setModalVisible(false);
  return (
    <ModalLayer visible={visible} dim="rgba(0,0,0,0.5)" align="bottom" onBackdrop={hide} onBack={hide}>
      <AreaPicker commitFun={commitFun} dissmissFun={hide} />
    </ModalLayer>
  );
}

interface AreaPickerProps {
  commitFun: TaskAreaSheetProps['commitFun'];
  dissmissFun: () => void;
}

const AreaPicker = observer(function AreaPicker({ commitFun, dissmissFun }: AreaPickerProps) {
  // The initialiser makes one store for each mounted picker, so a redraw keeps the levels already
  // chosen.
  const [region] = useState(() => new RegionStore(3, userAddressService, true));
  // The effect returns close as its cleanup, so the store is closed on unmount.
  useEffect(() => region.close, [region]);
  const confirm = () => {
    // With a level still open, confirming does nothing and the sheet stays.
    if (!region.isComplete) return;
    commitFun(region.result);
    dissmissFun();
  };
  return (
    <View style={styles.box}>
      <AreaPager
        slots={region.selectAddress}
        page={region.page}
        onPage={region.showPage}
        onChoose={region.pressItem}
        pending={region.pending}
        accentColor={colors.colorCBAA6B}
        renderTabBar={bar => <AreaPickerTabBar {...bar} selectAddress={region.selectAddress} onConfirm={confirm} />}
      />
    </View>
  );
});

const styles = StyleSheet.create(
  px2dp(
    { box: { height: 355, borderTopLeftRadius: 10, borderTopRightRadius: 10, overflow: 'hidden', backgroundColor: colors.elbg } },
    { uiWidthPx: 375 },
  ),
);
