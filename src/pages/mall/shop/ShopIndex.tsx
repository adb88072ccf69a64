/*
 * Draws the front of one shop: a header with coupons and sharing, and below it the shop's goods
 * with its pictures on top. The route's shop_id drives it all: when it changes, the shop's details
 * are loaded again into a store that belongs to this screen alone. A RefreshZYShops event swaps
 * the shop by setting that parameter, without opening another screen.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { ShareModal } from '~/component/share/ShareModal';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { configApi } from '~/services/configApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { useStable } from '~/utils/useStable';
import { ShopGoodsList } from '../list/ShopGoodsList';
import { ShopCarousel } from './ShopCarousel';
import { ZyShopStore } from './zyShopStore';

/** A shop of the self-run mall with all its goods. */
export default observer(function ShopIndex({ route, navigation }: ScreenProps<{ ShopIndex: { shop_id?: number | string } }, 'ShopIndex'>) {
  const shop_id = route.params?.shop_id;
  const screen = useScreen();
  // The initialiser runs once for each mounted screen, so two shop screens in the stack don't
  // overwrite each other's details.
  const [store] = useState(() => new ZyShopStore());

  useEffect(() => {
    void store.getShopInfo({ shop_id }, () => {
      // The store calls this two seconds after a failure, when the user may already have opened
      // something else. The screen therefore closes only while it is on top.
      if (screen.isOnTop()) screen.close();
    });
  }, [store, screen, shop_id]);

  const countVisit = useStable(() => {
    if (shop_id) configApi.statistic_bottom_click({ business_id: 4, shop_id }).catch(noop);
  });
  // Counts the visit on mounting. As shop_id is not among the dependencies, a shop swapped in by
  // the event is loaded by the effect above but not counted. The value returned by appEvents.on
  // serves as the cleanup.
  useEffect(() => {
    countVisit();
    return appEvents.on('RefreshZYShops', ({ shopId }) => {
      if (screen.isUppermost()) navigation.setParams({ shop_id: shopId });
    });
  }, [screen, navigation]);

  const { name, banner } = store.shopInfo ?? {};
  // The list gets the same head element as long as the banner array is the same. Without a banner
  // there is no head, but an empty array is truthy and reaches ShopCarousel, which then shows its
  // substitute picture.
  const head = useMemo(
    () =>
      banner ? (
        <View style={styles.banner}>
          <ShopCarousel images={banner} />
        </View>
      ) : undefined,
    [banner],
  );
  const tools = (
    <View style={styles.tools}>
      <Touchable
        accessibilityRole="button"
        onPress={() => navigationService.goToRoute('Pickupcoupons', { shop_id })}
        containerStyle={styles.coupons}
      >
        <Text style={styles.couponsText}>领券</Text>
      </Touchable>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="分享店铺"
        onPress={() => shop_id && ShareModal.show({ show: true, shareType: 4, shareParams: { shop_id } })}
      >
        <Image source={Images.oto_avorite} style={styles.share} />
      </Touchable>
    </View>
  );
  return (
    <SafeAreaView>
      <Header title={name} containerStyle={styles.header} rightComponent={tools} />
      <ShopGoodsList shop_id={shop_id} goodType showTab={false} topcom={head} />
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  tools: { flexDirection: 'row', alignItems: 'center' },
  couponsText: { fontSize: 11, color: '#fff' },
  share: { width: 22, height: 22, marginLeft: 8 },
  ...px2dp({
    banner: { paddingTop: 20, paddingBottom: 10 },
    coupons: { paddingHorizontal: 16, paddingVertical: 6, borderRadius: 24, backgroundColor: colors.theme },
  }),
});
