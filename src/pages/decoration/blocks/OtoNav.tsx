/*
 * Draws the head of a local-life page: a place label, the search box and, if configured, a menu.
 * Label and search both depend on a known position: without one, a press on the label runs
 * `locate`, and a press on the search box only shows a toast.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { OtoHeadMorePopover } from '~/pages/O2O/OtoHeadMorePopover';
import { noPosition, otoLocationStore } from '~/stores/otoLocationStore';
import { StartImages } from '~/theme/icons/startImages';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { BlockProps } from './blockTypes';
import { useHeadInk } from './headInk';
import type { LinkRecord } from './LinkImage';
import { locate } from './locate';
import { openSearch, SearchRow, searchKinds, useRowIcon } from './SearchRow';

/**
 * Reads the store at the moment of the press, so a position found after rendering counts at once.
 * Only null means unknown; a longitude of 0 is a position.
 */
const isLocated = () => appStore.userLocalInfo.longitude !== null;

/** The chosen district, else the chosen city, else where the user is. */
const PlaceLabel = observer(function PlaceLabel() {
  const color = useHeadInk();
  const { district, localData } = otoLocationStore;
  // With `district.name` equal to `noPosition` and a city 杭州市, the label is 杭州市; a null or empty
  // city name falls through to the user's own place.
  const name = district.name !== noPosition ? district.name : localData.name || appStore.userLocalInfo.name;
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`位置：${name}`}
      onPress={() => (isLocated() ? navigationService.goToRoute('OtoLocaltion') : locate())}
      containerStyle={styles.place}
    >
      <Text numberOfLines={1} style={[styles.name, { color }]}>
        {name}
      </Text>
      <Image source={StartImages.oto_local_down} tintColor={color} style={styles.arrow} />
    </Touchable>
  );
});

/** The head of a local-life page. */
export function OtoNav({ config }: BlockProps) {
  const iconStyle = useRowIcon();
  const search = () => {
    if (isLocated()) openSearch(searchKinds(config), 2);
    else Toast.show('当前无定位信息，请重新加载定位信息');
  };
  // The menu is item 1 and the search kinds are the last item. With two items both would be item
  // 1, so the menu is drawn only from three items on.
  const menu = config[1]?.config as LinkRecord | undefined;
  return (
    <SearchRow
      placeholder="输入商家/商品名称"
      onSearch={search}
      left={<PlaceLabel />}
      right={config.length >= 3 && <OtoHeadMorePopover info={{ image: menu?.image }} style={iconStyle} />}
    />
  );
}

const styles = StyleSheet.create(
  px2dp({
    place: { height: 72, flexDirection: 'row', alignItems: 'center' },
    name: { width: 112, textAlign: 'center', fontSize: 14 },
    arrow: { marginLeft: 6, width: 24, height: 24 },
  }),
);
