/*
 * Shows one point on a map, centred on it and marked with the shop's name.
 */
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { hostApp } from '~/host/app';
import { MapView } from '~/host/eventManager';
import { colors } from '~/theme/colors';

type Params = { params?: { latitude: number; longitude: number; shop_name?: string } } | undefined;

/** Where the merchant's shop lies. */
export default function ShopMapPreview({ route }: ScreenProps<{ ShopMapPreview: Params }, 'ShopMapPreview'>) {
  // The values are nested one level down, and either level may be missing; 0, 0 and an empty title
  // then take their place.
  const { latitude, longitude, shop_name = '' } = route.params?.params ?? { latitude: 0, longitude: 0 };
  // Values that aren't numeric become 0 instead of NaN. Centre and marker both use this object, so
  // they can't drift apart.
  const place = { latitude: Number(latitude) || 0, longitude: Number(longitude) || 0 };
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <ShopHeader title="店铺地图坐标位置" containerStyle={{ backgroundColor: colors.elbg }} />
      <MapView
        center={place}
        zoomLevel={14}
        showsUserLocation={hostApp.os !== 'ios'}
        marker={{ ...place, title: shop_name }}
        style={{ flex: 1 }}
      />
    </SafeAreaView>
  );
}
