/*
 * Draws a mall shop from the entry record that `enterModal` held when the page was mounted:
 * balance, today's figures and ways to the shop, its orders and its back-office data. The page
 * requests nothing to draw itself and doesn't observe the store, so its numbers stay as they were
 * on opening. The one request belongs to the shop button, where `enterShop` tries the goods first
 * and then navigates.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemeButton } from '~/component/buttons/ThemeButton';
import { Image } from '~/component/image/Image';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { type Screen, useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { makerGoodSearchApi } from '~/services/makerGoodSearchApi';
import { enterModal } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { subjectTheme } from '~/theme/subjectTheme';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { withAsyncLock } from '~/utils/asyncLock';

/**
 * The answer of the goods request is thrown away; only its success counts. A rejection skips the
 * navigation and goes to the toast, so the returned promise doesn't reject for a failed request
 * and the button can ignore it.
 */
async function enterShop(screen: Screen, shop_id: number | string) {
  try {
    // Only a shop whose goods can be had is opened.
    await underLoading(makerGoodSearchApi.fetchGoods({ shop_id }));
    // The owner may have gone elsewhere during the request; without this test a late answer would
    // open the shop over another screen.
    if (screen.isOnTop()) navigationService.goToRoute('ShopIndex', { shop_id });
  } catch (error) {
    Toast.errorHandle(error);
  }
}

/** The owner's view of a mall shop. */
export default function Busioverview_z() {
  const screen = useScreen();
  // The mall and local life load the entry state again: this page keeps the record that it was opened with.
  const [shop] = useState(enterModal.shopData);
  // The initializer runs on mount only, so one locked function serves the page for its whole life.
  // Wrapping in the render itself would make a new lock on each redraw, which knows nothing of a
  // call still running. Holding on to `shop` is no problem, as that state has no setter. A missing
  // id is sent as an empty text.
  const [enter] = useState(() => withAsyncLock(() => enterShop(screen, shop.shop_id ?? '')));
  // Pairs of value and title, drawn as circles in this order; the titles are also the React keys,
  // so two equal ones would clash.
  const today = [
    [shop.today_order_count, '今日订单量'],
    [shop.today_income_money, '今日营业额'],
    [shop.today_uv, '今日访客量'],
  ];
  // An empty logo falls back to the default icon, and a missing date leaves just its label. In the
  // circles a value of more than six characters gets the smaller font: '123.45' has six and keeps
  // size 16, '1234.56' has seven and starts from 12. `adjustsFontSizeToFit` shrinks whatever is
  // still too wide.
  return (
    <SafeAreaView>
      <Header title="商家信息概览" containerStyle={styles.header} />
      <ScrollView>
        <View style={styles.band}>
          <Image source={shop.logo || Images.default_icon} style={styles.logo} />
          <View style={styles.names}>
            <Text numberOfLines={1} style={styles.name}>
              {shop.name}
            </Text>
            <Text numberOfLines={1} style={styles.since}>{`入驻时间 ${shop.create_date ?? ''}`}</Text>
          </View>
          <Touchable accessibilityRole="button" onPress={() => void enter()} containerStyle={styles.enter}>
            <Text style={styles.enterText}>进入店铺</Text>
          </Touchable>
        </View>
        <Card style={styles.row}>
          <Amount title="账户余额" value={shop.wallet_money} />
          <Amount title="已提现金额" value={shop.can_cash_money} />
        </Card>
        <Card title="今日营业数据">
          <View style={[styles.row, styles.circles]}>
            {today.map(([value, title]) => (
              <View key={title} style={styles.column}>
                <View style={styles.circle}>
                  <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.figure, String(value ?? 0).length > 6 && styles.long]}>
                    {value ?? 0}
                  </Text>
                </View>
                <Text style={styles.caption}>{title}</Text>
              </View>
            ))}
          </View>
        </Card>
        <Touchable accessibilityRole="button" onPress={() => navigationService.goToRoute('Todayorder')}>
          <Card style={[styles.row, styles.orders]}>
            <Text style={styles.ordersText}>今日订单</Text>
            <ControlIcon name="right" color={colors.content} />
          </Card>
        </Touchable>
        <ThemeButton
          title="查看商家管理地址"
          borderRadius={3}
          style={styles.button}
          onPress={() => navigationService.goToRoute('Informationview')}
        />
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * A missing value reads '¥ 0'. Being a constant below the page, it can be used there only because
 * the page is rendered after the module has run.
 */
const Amount = ({ title, value }: { title: string; value?: number | string }) => (
  <View style={styles.column}>
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>{`¥ ${value ?? 0}`}</Text>
    <Text style={styles.caption}>{title}</Text>
  </View>
);

/**
 * `column` has flex 1, so the two amounts, and likewise the three circles, share their row
 * equally. The radii are half the sides, 27 of 54 and 36 of 72, which makes the pictures round;
 * change them together.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      header: { backgroundColor: colors.elbg },
      band: { padding: 15, flexDirection: 'row', alignItems: 'center', backgroundColor: '#373737' },
      logo: { width: 54, height: 54, borderRadius: 27, backgroundColor: colors.elbg },
      names: { flex: 1, marginHorizontal: 12 },
      name: { fontSize: 16, fontWeight: 'bold', color: '#fff' },
      since: { marginTop: 8, fontSize: 12, color: '#ddd' },
      enter: { paddingVertical: 6, paddingHorizontal: 12, borderRadius: 15, borderWidth: 1, borderColor: subjectTheme.zyColor },
      enterText: { fontSize: 13, color: subjectTheme.zyColor },
      row: { flexDirection: 'row' },
      column: { flex: 1, alignItems: 'center' },
      amount: { fontSize: 18, fontWeight: 'bold', color: subjectTheme.zyColor },
      caption: { marginTop: 8, fontSize: 13, color: colors.content },
      circles: { marginTop: 18 },
      circle: {
        width: 72,
        height: 72,
        padding: 2,
        borderRadius: 36,
        borderWidth: 2,
        borderColor: subjectTheme.zyColor,
        justifyContent: 'center',
        alignItems: 'center',
      },
      figure: { fontSize: 16, fontWeight: 'bold' },
      long: { fontSize: 12 },
      orders: { justifyContent: 'space-between', alignItems: 'center' },
      ordersText: { fontSize: 15 },
      button: { marginHorizontal: 10, marginTop: 24, marginBottom: 24 },
    },
    { uiWidthPx: 375 },
  ),
);
