import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { userAddressService } from '~/services/addressApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { AreaPager } from './AreaPager';
import { AreaPickerTabBar } from './LevelTabs';
import type { RegionChoice } from './RegionPicker';
import { RegionStore } from './RegionStore';

interface AreaPickerProps {
  /** The current choice: names and codes, each joined by "-". Read at the opening. */
  value?: string;
  addressCode?: string;
  /** Offers "全城" before a city's districts. */
  offersWholeCity?: boolean;
  /** Gets province, city and district. */
  commitFun: (levels: RegionChoice[]) => void;
}

interface AreaSheetProps extends AreaPickerProps {
  visible: boolean;
  setModalVisible: (visible: boolean) => void;
}

/** Province, city and district, all of them needed. It starts anew at every opening. */
export function AreaSheet({ visible, setModalVisible, ...picker }: AreaSheetProps) {
  const hide = () => setModalVisible(false);
  return (
    <ModalLayer visible={visible} dim="rgba(0,0,0,0.5)" align="bottom" onBackdrop={hide} onBack={hide}>
      <AreaPicker {...picker} onClose={hide} />
    </ModalLayer>
  );
}

const AreaPicker = observer(function AreaPicker({
  value = '',
  addressCode = '',
  offersWholeCity = false,
  commitFun,
  onClose,
}: AreaPickerProps & { onClose: () => void }) {
  const [region] = useState(() => new RegionStore(3, userAddressService, offersWholeCity));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the picker starts from the choice that it was opened with
  useEffect(() => {
    void region.initAddress({ value, addressCode, level: '1-2-3' });
    return region.close;
  }, [region]);
  const confirm = () => {
    if (!region.isComplete) return;
    commitFun(region.result);
    onClose();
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
