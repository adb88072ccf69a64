/*
 * Shows what a lucky group-buy order will cost and where it goes, and submits it. A LuckyCheckout
 * made once for the screen holds the address, the preview and the points switch; the screen draws
 * these and sends events back to it. Mounting opens the checkout, gaining focus checks the
 * address, a 'changeCurrent' event goes to its changeCurrent, and the switch and the button call
 * togglePoints and submit. While there is no preview, the loading view takes the place of the body
 * and the submit bar.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { KitSwitch } from '~/component/buttons/KitSwitch';
import { LuckyPeriodInfo } from '~/component/lucky/LuckyPeriodInfo';
import { AddressCard } from '~/component/orders/AddressCard';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { NoRefundNotice } from '~/component/orders/NoRefundNotice';
import { OrderInfoRow } from '~/component/orders/orderRows';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import type { LuckyOrderPreview } from '~/services/luckyApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { money, plainMoney, sumMoney } from '~/utils/money';
import { LuckyCheckout } from './LuckyCheckout';

type Props = ScreenProps<{ ZYLuckOrderConfirm: { cycle_id?: number | string } | undefined }, 'ZYLuckOrderConfirm'>;

/** An order of a lucky group-buy before it is placed. */
export default observer(function ZYLuckOrderConfirm({ route }: Props) {
  const screen = useScreen();
  // The initializer runs on the first render only, so one checkout lasts as long as the screen.
  // Params that change later don't reach it.
  const [checkout] = useState(() => new LuckyCheckout(route.params?.cycle_id ?? '', screen));
  // observer tracks what is read during render. Reading these fields only inside a callback would
  // leave the screen undrawn when they change.
  const { address, preview, discountStatus } = checkout;
  // Runs on each focus, so also on the way back from the address screen. useCallback is needed
  // because useFocusEffect runs again for a new function, which would otherwise mean a check after
  // each render. `void` keeps the promise from being returned as a cleanup.
  useFocusEffect(useCallback(() => void checkout.checkAddress(), [checkout]));
  // Comes after the focus effect, so on mount the address check is started before open() and can't
  // count on a preview being there.
  useEffect(() => {
    void checkout.open();
    // What `on` returns becomes the effect's cleanup, so the listener goes with the screen.
    // changeCurrent is passed without its object, as togglePoints is below, so both have to work
    // without a `this` from the caller.
    return appEvents.on('changeCurrent', checkout.changeCurrent);
  }, [checkout]);
  return (
    <SafeAreaView>
      <Header title="确认订单" containerStyle={styles.white} />
      <NoRefundNotice />
      {preview ? (
        <>
          <ScrollView>
            <LuckyPeriodInfo
              group_buy={{
                cycle_num: preview.active_cycle_num,
                need_num: preview.active_need_num,
                reward_amount: preview.active_reward_amount,
              }}
              orderComfrim
            />
            <AddressCard
              address={address && address.show_address !== '' ? address : undefined}
              onPress={() => screen.isOnTop() && navigationService.goToRoute('ShoppingAddress')}
            />
            <LuckyGoodsBlock preview={preview} />
            {preview.can_credit === 1 && (
              <CreditRow isOn={discountStatus} amount={preview.total_deduction} onToggle={checkout.togglePoints} />
            )}
          </ScrollView>
          <View style={styles.bar}>
            <Text style={styles.text}>合计:</Text>
            <Text style={styles.total}>¥{preview.total_price}</Text>
            <SingleTouchable onPress={() => void checkout.submit()} style={styles.submit}>
              <Text style={styles.submitText}>提交订单</Text>
            </SingleTouchable>
          </View>
        </>
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
});

/**
 * The subtotal adds the price of each line and total_post_fee once; the postage shown under a line
 * is not added again. Lines at 10 and 20 with a total postage of 5 make 35. A line's postage row
 * appears only above zero. The bar at the foot doesn't use this sum but prints the preview's
 * total_price.
 */
const LuckyGoodsBlock = ({ preview: { goods_list, total_post_fee } }: { preview: LuckyOrderPreview }) => (
  <Card>
    {goods_list.map(({ logo, title, spec, post_fee }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a goods can stand in several lines
      <View key={index}>
        <GoodsRow logo={logo} title={title} spec={spec} />
        {money(post_fee).gt(0) && <OrderInfoRow title="快递费用" des={`￥${post_fee}`} titleColor={colors.title} />}
      </View>
    ))}
    <Text style={styles.subtotal}>
      小计：
      <Text style={styles.bold}>¥{plainMoney(sumMoney([...goods_list.map(({ price }) => price), total_post_fee]))}</Text>
    </Text>
  </Card>
);

interface CreditRowProps {
  isOn: boolean;
  /**
   * Printed into the label as it comes, without money formatting.
   */
  amount: number | string;
  onToggle: () => void;
}

/** Points that lower the price or are paid back. */
const CreditRow = observer(({ isOn, amount, onToggle }: CreditRowProps) => {
  // Number() lets 1 and '1' both count as a deduction. With another value the label speaks of
  // money paid back.
  const isDeducted = Number(appStore.creditConfig.app_config_credit.rebate_mode) === 1;
  // The chosen text opens the bracket and the shared tail closes it, so the two must change
  // together. For a credit name of '积分' and an amount of 5 it reads '积分抵扣(可抵扣5元)' or
  // '积分返现(可返现5元)'. The switch gets the same label as the text beside it.
  const label = `${appStore.appConfig.credit_name}${isDeducted ? '抵扣(可抵扣' : '返现(可返现'}${amount}元)`;
  return (
    <Card style={styles.credit}>
      <Text style={[styles.fill, styles.text]}>{label}</Text>
      <KitSwitch label={label} value={isOn} onChange={onToggle} />
    </Card>
  );
});

const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    fill: { flex: 1 },
    text: { fontSize: 14 },
    subtotal: { marginTop: 20, fontSize: 13, textAlign: 'right' },
    bold: { fontSize: 16, fontWeight: 'bold' },
    credit: { marginBottom: 20, flexDirection: 'row', alignItems: 'center' },
    bar: {
      height: 108,
      paddingHorizontal: 24,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      backgroundColor: colors.elbg,
    },
    total: { marginHorizontal: 12, fontSize: 18, fontWeight: 'bold', color: colors.theme },
    submit: { width: 220, height: 76, borderRadius: 38, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
    submitText: { fontSize: 15, color: '#fff' },
  }),
);
