/*
 * Draws the card at the top of a shop's page from the loaded detail: name, rating, address,
 * distance, opening state and up to two action buttons. Distance and opening times are worked out
 * once per render and used both on the card and in the parameters of the screens it opens. It
 * sends no request itself; its presses navigate, except for the call, which is left to CallShop.
 * It observes the app config, where a switch decides about the sharing of projects.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { appStore } from '~/core/appStore';
import { GetPrices } from '~/core/getPrices';
import { navigationService } from '~/core/navigationService';
import type { OtoShopDetail } from '~/services/otoShopApi';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { RateVlue } from '~/utils/format';
import { CallShop } from '../CallShop';
import { Stars } from '../Stars';
import { openTimesOf, shopDistance } from './shopRecord';

/** A shop's name, rating and address, how to reach it, and what its customers or its owner can do. */
export const OtoShopHeader = observer(function OtoShopHeader({ shopDetailData }: { shopDetailData: OtoShopDetail }) {
  const { shop_info, has_bill, is_master } = shopDetailData;
  const { name, shop_stat, show_address } = shop_info;
  // Shown in the distance row and also given to the map, so both name the same value.
  const distance = shopDistance(shop_info.distance);
  // The card shows just the hours; the week part goes to the information screen.
  const { week, hours } = openTimesOf(shop_info.open_time_range);

  // Both the address and the button beside it use this. Number() is there because the coordinates
  // may come as strings, and the route gets its values wrapped in a params object, unlike the
  // other routes opened here.
  const openMap = () =>
    navigationService.goToRoute('shopAddress', {
      params: {
        latitude: Number(shop_info.latitude),
        longitude: Number(shop_info.longitude),
        shop_name: name,
        address_info: show_address,
        current_distance: distance,
      },
    });
  const openInfo = () => {
    const { business_license, description, notice } = shop_info;
    // Some names change on the way: the week becomes timeRange, the hours become double and the
    // shop's name becomes title.
    navigationService.goToRoute('MoreInfo', { timeRange: week, business_license, description, notice, title: name, double: hours });
  };
  // Stars need at least 5 comments and a score above 0: a shop with 4 comments and a score of 4.8
  // still reads as unrated. Values that aren't numeric fail these comparisons and take the same
  // way. An average spend of 0 is left out. The hours follow the opening state just for an open
  // shop, where is_open may be 1 or "1".
  return (
    <View style={styles.card}>
      <Text style={styles.name}>{name}</Text>
      <View style={[styles.row, styles.first]}>
        {Number(shop_stat.comment_count) > 4 && Number(shop_stat.comment_score) > 0 ? (
          <Stars rating={RateVlue(shop_stat.comment_score)} />
        ) : (
          <Text style={styles.small}>暂无星级</Text>
        )}
        {Number(shop_info.average_spend) > 0 && <Text style={styles.spend}>¥{GetPrices(shop_info.average_spend)}/人</Text>}
      </View>
      <View style={styles.row}>
        <Touchable accessibilityRole="button" onPress={openMap} containerStyle={styles.address}>
          <Image source={Images.oto_shop_location} style={styles.icon} />
          <Text numberOfLines={2} style={styles.text}>
            地址: {show_address}
          </Text>
        </Touchable>
        <Touchable accessibilityRole="button" onPress={openMap} containerStyle={styles.tool}>
          <Image source={Images.o2o_right_address} style={styles.toolIcon} />
          <Text style={styles.toolText}>去这里</Text>
        </Touchable>
        <CallShop contact={shop_info.contact_mobile} containerStyle={styles.tool}>
          <Image source={Images.oto_shop_call} style={styles.toolIcon} />
          <Text style={styles.toolText}>联系商家</Text>
        </CallShop>
      </View>
      <View style={styles.row}>
        <Image source={Images.oto_shop_far} style={styles.icon} />
        <Text style={styles.text}>路程: {distance}</Text>
      </View>
      <View style={styles.row}>
        <Text numberOfLines={1} style={styles.hours}>
          <Text style={styles.state}>{Number(shop_info.is_open) === 1 ? '营业中\u00a0\u00a0' : '歇业\u2003'}</Text>
          {Number(shop_info.is_open) === 1 && hours}
        </Text>
        <Touchable accessibilityRole="button" onPress={openInfo} containerStyle={styles.more}>
          <Text style={styles.small}>更多信息 </Text>
          <ControlIcon name="right" size={10} color={colors.content} />
        </Touchable>
      </View>
      <Actions
        canPay={!has_bill}
        canShare={Boolean(is_master) && appStore.appConfig.project_order_switch}
        onPay={() => navigationService.goToRoute('BusinessPay', { shopDetail: shopDetailData })}
        onShare={() => navigationService.goToRoute('ShareProject', { shopId: shop_info.id })}
      />
    </View>
  );
});

/**
 * Whether a button is shown is settled by the caller; Actions gets plain flags and handlers and
 * knows nothing of the shop.
 */
interface ActionsProps {
  /** Shops that take bills offer it in a row of its own. */
  canPay: boolean;
  /**
   * True for the shop's master, and just while the config's project_order_switch is on.
   */
  canShare: boolean;
  onPay: () => void;
  onShare: () => void;
}

function Actions({ canPay, canShare, onPay, onShare }: ActionsProps) {
  // Returning null instead of an empty row also saves the row's top margin of 12.
  if (!canPay && !canShare) return null;
  // A plain function that returns an element, not a component made inside the render, which React
  // would mount anew each time. Without a tag nothing is drawn after the label.
  const action = (label: string, icon: ReactNode, onPress: () => void, tag?: string) => (
    <Touchable accessibilityRole="button" onPress={onPress} containerStyle={styles.action}>
      {icon}
      <Text style={styles.actionText}>{label}</Text>
      {tag && <Text style={styles.tag}>{tag}</Text>}
    </Touchable>
  );
  // The buttons have flex 1: a single one takes the full width, two share it with a gap of 10
  // between them.
  return (
    <View style={styles.actions}>
      {canPay && action('去买单', <Text style={styles.yuan}>¥</Text>, onPay, '快捷支付')}
      {canShare && action('分享项目', null, onShare)}
    </View>
  );
}

/**
 * Just the lower corners of the card are rounded. first comes after row and cuts its top margin
 * from 12 to 8. A radius of 22 is more than half of the action's height of 43, which makes its
 * ends fully round. The tag needs overflow 'hidden' for its background to follow the rounded
 * corners on iOS.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 10,
    paddingHorizontal: 12,
    paddingTop: 14,
    paddingBottom: 12,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: colors.elbg,
  },
  name: { fontSize: 19, fontWeight: 'bold' },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 12 },
  first: { marginTop: 8 },
  small: { fontSize: 12, color: colors.content },
  spend: { marginLeft: 10, fontSize: 12 },
  address: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  icon: { width: 15, height: 15, marginRight: 5 },
  text: { flex: 1, fontSize: 12, lineHeight: 17 },
  tool: { minWidth: 52, marginLeft: 4, alignItems: 'center' },
  toolIcon: { width: 18, height: 18 },
  toolText: { marginTop: 3, fontSize: 10 },
  hours: { flex: 1, fontSize: 12 },
  state: { fontWeight: 'bold', fontSize: 13 },
  more: { flexDirection: 'row', alignItems: 'center', paddingVertical: 4 },
  actions: { flexDirection: 'row', gap: 10, marginTop: 12 },
  action: {
    flex: 1,
    height: 43,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.theme,
    borderRadius: 22,
  },
  actionText: { fontSize: 15, fontWeight: 'bold', color: colors.theme },
  yuan: { marginRight: 4, fontSize: 15, fontWeight: 'bold', color: colors.theme },
  tag: {
    marginLeft: 6,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderRadius: 7,
    overflow: 'hidden',
    fontSize: 10,
    color: '#fff',
    backgroundColor: colors.theme,
  },
});
