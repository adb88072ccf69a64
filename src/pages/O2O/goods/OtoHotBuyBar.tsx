/*
 * Draws the buy bar of a hot sale: a points line if the goods have such an offer, a half for
 * sharing, and a half that sets a reminder before the sale and buys once it runs. Reminding and
 * buying both go through act of useGoodsPurchase. A purchase passes from withSpecs, which yields
 * the choice and the number, to buy and on to checkOut.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ShareModal } from '~/component/share/ShareModal';
import type { SpecResult } from '~/component/spec/specChoice';
import { appStore } from '~/core/appStore';
import { GetPrices } from '~/core/getPrices';
import { ifSignedIn } from '~/core/ifSignedIn';
import { systemAlert } from '~/feedback/overlay/systemAlert';
import { otoGoodsApi } from '~/services/otoGoodsApi';
import type { OtoGoodsDetail } from '~/services/otoGoodsTypes';
import { userStore } from '~/stores/userStore';
import { HotState } from './activityState';
import { BuyBar, hasPointsOffer, PointsLine } from './BuyBar';
import { OtoRemindButton, OtoShareButton } from './BuyButtons';
import { hotOrder } from './orderRequest';
import { useGoodsPurchase } from './useGoodsPurchase';

export interface TimedBuyBarProps {
  /**
   * Also taken by the bar of lucky group-buys. As activeType is a plain number, the compiler
   * doesn't notice a state of the wrong kind.
   */
  goods: OtoGoodsDetail;
  /** A `HotState` or a `LuckyState`. */
  activeType: number;
  rebate_mode: number;
  reload: () => void;
}

const notify = (text: string) => systemAlert('温馨提示', text, [{ text: '关闭' }]);

/** Reminds of the start of a hot sale, shares its goods and buys them. */
export const OtoHotBuyBar = observer(function OtoHotBuyBar({ goods, activeType, rebate_mode, reload }: TimedBuyBarProps) {
  const { act, withSpecs, checkOut, chooser } = useGoodsPurchase(goods, reload);
  const isBooked = Boolean(goods.is_booking);
  // Turns off both halves. The remind half also compares activeType with HotState.running by size,
  // so the states before the sale must keep smaller numbers.
  const isOff = goods.stock === 0 || activeType === HotState.over;

  const remind = () => {
    // Returns before act, so nothing is sent and the booking stays as it was.
    if (activeType === HotState.soon) return notify('开抢即将开始，请不要走开哦');
    act(async () => {
      await otoGoodsApi.goodBook({ goods_id: goods.id, action: isBooked ? 'remove' : 'add' });
      // isBooked is still the value from before the request, so the note tells what has just been
      // done. If the request fails, neither the note nor the reload follows.
      notify(isBooked ? '开抢提醒已取消，你可能会抢不到哦' : '我们已为你设定开抢提醒，系统将会在开抢前5分钟发送提醒通知');
      reload();
    });
  };
  const buy = (choice: SpecResult, num: number) =>
    act(async () => {
      // Awaited, so the checkout begins only after this has finished.
      await ifSignedIn(userStore.getUserCenter);
      await checkOut(choice, num, hotOrder, { isHot: true });
    });

  const hasPoints = hasPointsOffer(goods);
  // Without a points line the halves stretch to share the row evenly; beside one they get no flex
  // from here.
  const half = hasPoints ? undefined : styles.wide;
  return (
    <BuyBar>
      {hasPoints && <PointsLine goods={goods} rebate_mode={rebate_mode} worth={GetPrices(goods.discount)} />}
      {!isOff && appStore.appConfig.is_audit_version ? (
        <View style={half} />
      ) : (
        <OtoShareButton
          disable={isOff}
          share_commission={goods.share_commission}
          toShare={() => void ShareModal.show({ show: true, shareType: 1, shareParams: { id: goods.id } })}
          shareContainer={half}
        />
      )}
      <OtoRemindButton
        disable={isOff}
        isRemind={!isOff && activeType < HotState.running}
        is_booking={isBooked}
        self_buy_commission={goods.self_buy_commission}
        toSet={remind}
        toBuy={() => withSpecs(buy)}
        selfPurchaseContainer={half}
      />
      {chooser}
    </BuyBar>
  );
});

const styles = StyleSheet.create({ wide: { flex: 1 } });
