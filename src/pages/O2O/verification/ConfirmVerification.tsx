/*
 * Opens a voucher, lets the staff pick a number of uses and writes them off. The work and its
 * state live in one VoucherWriteOff, whose observable fields this observer component draws. Both
 * `load` and `writeOff` end in an Outcome, which `follow` turns into navigation. An earlier
 * write-off that is still untold takes another path: it appears as `voucher.earlier`, and a dialog
 * must be answered before a new one can be sent.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { LongPressStepper } from '~/component/buttons/LongPressStepper';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { type Screen, useScreen } from '~/core/useScreen';
import { useWhileShown } from '~/core/useWhileShown';
import { failureTeller } from '~/feedback/failureTeller';
import { LoadingView } from '~/feedback/LoadingView';
import { openDialog } from '~/feedback/openDialog';
import { underLoading } from '~/feedback/underLoading';
import { ordersChanged } from '~/pages/shop/orders/ordersChanged';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { useStable } from '~/utils/useStable';
import { VoucherGoodsRow } from './VoucherGoodsRow';
import { type Outcome, VoucherWriteOff } from './VoucherWriteOff';
import { type VoucherParams, voucherCalls } from './voucherCalls';

type Props = ScreenProps<{ ConfirmVerification?: VoucherParams }, 'ConfirmVerification'>;

/** Shows what a voucher is for, and writes uses of it off. */
export default observer(function ConfirmVerification({ route }: Props) {
  // State keeps the params of the first render, so the voucher and `isShop` can't drift apart if
  // the route's params change later.
  const [{ no, type, isShop = false }] = useState<VoucherParams>(route.params ?? {});
  const screen = useScreen();
  // Made once for each mount, as it remembers what this screen has sent. `isUppermost` goes in as
  // its `isOpen`: an outcome that arrives while it returns false stays in `unseen` for the next
  // scan.
  const [voucher] = useState(() => new VoucherWriteOff({ no, type }, voucherCalls(isShop), screen.isUppermost));
  // The toast needs time to be read.
  const [leave] = useState(() => () => setTimeout(() => screen.close(), 1000));
  const showResult = useStable(() => screen.replace('verificationResult', { isShop }));
  // Two outcomes move the screen: "done" replaces it with the result and "refused" closes it after
  // a second. With "changed" it stays, showing the new number of uses, and "earlier" is left to
  // the dialog. For a shop, orders are reported as changed on anything but "open", since uses may
  // be gone even when the result isn't "done".
  const follow = useStable((outcome: Outcome) => {
    if (isShop && outcome !== 'open') ordersChanged();
    if (outcome === 'done') showResult();
    if (outcome === 'refused') leave();
  });
  // A failed look-up leaves `goods` empty and nothing to confirm, so the error is told and the
  // screen closes. Outcomes of `load` go through `follow` too, because an earlier write-off may
  // turn out to be refused or changed.
  useEffect(() => {
    const tell = failureTeller();
    voucher.load().then(follow, error => {
      tell(error);
      leave();
    });
  }, [voucher, leave]);

  // Nobody leaves before the outcome is known: who misses it would scan the voucher again.
  const confirm = async () => follow(await underLoading(voucher.writeOff()));
  useEarlierDialog(voucher, screen, showResult);
  const { goods, state } = voucher;
  return (
    <SafeAreaView contentBg={goods ? colors.minebg : colors.elbg}>
      <Header title="确认核销" containerStyle={styles.white} />
      {goods && (
        <ScrollView keyboardShouldPersistTaps="handled">
          <Card>
            <Text style={styles.title}>选择核销商品的次数</Text>
            <View style={styles.rule} />
            <VoucherGoodsRow goods={goods} more={<Text style={styles.price}>¥ {goods.price}</Text>} />
            <View style={styles.row}>
              <Text style={styles.left}>剩余可核销次数</Text>
              <Text style={styles.left}>{goods.remain_goods_num}</Text>
            </View>
            <View style={styles.rule} />
            <View style={styles.row}>
              <Text style={styles.label}>选择核销次数</Text>
              <LongPressStepper min={1} max={goods.remain_goods_num} defaultValue={voucher.count} onChange={voucher.choose} />
            </View>
          </Card>
          <Button
            text="确认核销"
            onPress={confirm}
            disabled={state === 'writing'}
            style={[styles.button, state !== 'writing' && styles.live]}
            textStyle={state !== 'writing' && styles.onLive}
          />
        </ScrollView>
      )}
      {state === 'loading' && (
        <View style={styles.layer}>
          <LoadingView.Default />
        </View>
      )}
    </SafeAreaView>
  );
});

/** Tells of an earlier write-off. Nobody but the staff knows whether the customer has come back for another one. */
function useEarlierDialog(voucher: VoucherWriteOff, screen: Screen, showResult: () => void) {
  // Read during the render of the observer that calls this hook, so setting or clearing `earlier`
  // renders again and gives `open` a new identity.
  const { earlier } = voucher;
  const open = useCallback(() => {
    if (!earlier) return undefined;
    // Forgetting comes first: it also drops the entry in `unseen`. With the entry still there, the
    // next press would settle the old write-off again instead of sending a new one.
    const goOn = (next?: () => void) => () => {
      voucher.forgetEarlier();
      next?.();
    };
    const { text: contentText, left } = earlier;
    // With 3 uses before and 1 written off, `left` is 2: the staff choose between finishing and
    // going on. With 0 left there is nothing to go on with, so the one button closes the screen.
    const dialog =
      left > 0
        ? openDialog.confirm({
            contentText,
            cancelText: '完成',
            cancelPress: goOn(showResult),
            confirmText: '继续核销',
            confirmPress: goOn(),
          })
        : openDialog.alert({ contentText, confirmPress: goOn(() => screen.close()) });
    // Handed back as the clean-up, so the dialog doesn't outlast the screen it belongs to.
    // `earlier` stays set until a button is pressed.
    return dialog.destroy;
  }, [earlier, voucher, screen, showResult]);
  useWhileShown(open);
}

const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    title: { fontSize: 15, fontWeight: 'bold' },
    rule: { height: StyleSheet.hairlineWidth, marginVertical: 20, backgroundColor: colors.lineColor },
    price: { marginTop: 12, fontSize: 15, color: colors.theme },
    row: { marginTop: 8, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    left: { fontSize: 12, color: colors.content },
    label: { fontSize: 14 },
    button: { marginTop: 60, marginBottom: 40, marginHorizontal: 40, borderRadius: 44 },
    live: { backgroundColor: colors.theme },
    onLive: { color: '#fff' },
    layer: { ...StyleSheet.absoluteFill, backgroundColor: colors.elbg },
  }),
);
