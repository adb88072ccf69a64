/*
 * Draws the shops for the coupon whose id comes with the route, as cards with a logo, a name and
 * samples of goods. The screen makes a paged store for that id and hands it to SupportList, which
 * loads it and draws the header, the offer and the rows. SupportList calls back through renderShop
 * for the rows. A press on a card opens the shop, while a press on a sample inside it opens those
 * goods.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import type { CouponShop } from '~/services/makerCouponApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { GoodsSample } from './GoodsSample';
import { SupportList, supportStore } from './SupportList';

/** The shops where a coupon can be used. */
export default function CouponShops({ route }: ScreenProps<{ CouponShops: { coupon_id: number } }, 'CouponShops'>) {
  // Made once per mounted screen: SupportList refreshes whenever it gets another store, so one
  // made on each drawing would start loading over and over. A changed coupon_id in a mounted
  // screen is therefore not picked up.
  const [shops] = useState(() => supportStore<CouponShop>(route.params?.coupon_id, keyOf));
  return <SupportList title="指定店铺" empty="当前优惠券暂无可用店铺～" store={shops} keyOf={keyOf} renderItem={renderShop} />;
}

/**
 * Outside the component, so the store and the list share one function that stays the same between
 * drawings.
 */
const keyOf = ({ shop_id }: CouponShop) => String(shop_id);
const renderShop = ({ item }: { item: CouponShop }) => <ShopCard shop={item} />;

const ShopCard = ({ shop: { shop_id, shop_logo, shop_name, goods_list } }: { shop: CouponShop }) => (
  <Touchable
    accessible={false}
    onPress={() => navigationService.openScreen('ShopIndex', { shop_id }, 'shop_id')}
    containerStyle={styles.card}
  >
    <View style={styles.head}>
      <PlainImage source={shop_logo} style={styles.logo} />
      <Text numberOfLines={1} style={styles.name}>
        {shop_name}
      </Text>
      <PlainImage source={Images.left_Arrow} style={styles.arrow} />
    </View>
    <View style={styles.goods}>
      {goods_list?.map(goods => (
        <GoodsSample key={goods.id} goods={goods} earned={goods.predict_price} room={8} side={206} />
      ))}
    </View>
  </Touchable>
);

/**
 * Sizes inside px2dp are design units and get converted; those outside, such as rowGap, are used
 * as they stand.
 */
const styles = StyleSheet.create({
  name: { flex: 1, fontSize: 14, fontWeight: 'bold' },
  goods: { flexDirection: 'row', flexWrap: 'wrap', columnGap: px2dp._px2dp(20), rowGap: 8 },
  ...px2dp({
    card: { marginHorizontal: 20, marginTop: 20, padding: 24, borderRadius: 16, backgroundColor: colors.elbg },
    head: { marginBottom: 20, flexDirection: 'row', alignItems: 'center' },
    logo: { width: 64, height: 64, borderRadius: 32, marginRight: 16 },
    arrow: { width: 32, height: 32 },
  }),
});
