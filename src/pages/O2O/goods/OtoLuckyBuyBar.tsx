/*
 * Draws the buy bar of a lucky group-buy: a points line if there is an offer, and a capsule whose
 * left half shares and whose right half reminds or joins. The state of the sale picks both the
 * handler and the look of the right half, so the two must be kept in step. Reminding ends in a
 * reload of the goods, while joining goes straight to checkOut without a choice of specs.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { ShareModal } from '~/component/share/ShareModal';
import { commissionName } from '~/core/commissionName';
import { GetPrices } from '~/core/getPrices';
import { Toast } from '~/feedback/Toast';
import { otoGoodsApi } from '~/services/otoGoodsApi';
import { LuckyState } from './activityState';
import { BuyBar, hasPointsOffer, PointsLine } from './BuyBar';
import { CapsuleHalf, gradients } from './BuyButtons';
import type { TimedBuyBarProps } from './OtoHotBuyBar';
import { luckyOrder } from './orderRequest';
import { useGoodsPurchase } from './useGoodsPurchase';

const reminderNotes = {
  set: '我们已为你设定活动开始提醒，\n系统将会在开始后发送提醒通知',
  cancelled: '活动开始提醒已取消，你可能会抢不到哦',
};

/** Reminds of the start of a lucky group-buy, shares it and joins it with one piece. */
export const OtoLuckyBuyBar = observer(function OtoLuckyBuyBar({ goods, activeType, rebate_mode, reload }: TimedBuyBarProps) {
  const { act, checkOut } = useGoodsPurchase(goods, reload);
  const { lucky_info, share_commission } = goods;
  const hasPoints = hasPointsOffer(goods);
  // A record without lucky_info counts as not joined.
  const hasJoined = Boolean(lucky_info?.user);
  const isBooked = Boolean(goods.is_booking);

  const remind = () =>
    act(async () => {
      try {
        // The action is the opposite of the present booking. The toast and the reload wait for the
        // answer, and the toast still goes by the old booking: from true it sends 'remove' and
        // shows the cancelled note.
        await otoGoodsApi.goodBook({ goods_id: goods.id, action: isBooked ? 'remove' : 'add' });
        Toast.show(reminderNotes[isBooked ? 'cancelled' : 'set']);
        reload();
      } catch (error) {
        Toast.errorHandle(error); // whatever its code: the page stays
      }
    });
  const join = () => {
    if (hasJoined && hasPoints) return;
    // The choice is fixed to id 0 and the number to 1, and the total of the group goes along with
    // the order.
    act(() => checkOut({ id: 0 }, 1, luckyOrder, { isLuck: true, group_num_total: lucky_info?.group_num_total }));
  };

  const share = usePressGuard(1000, () => void ShareModal.show({ show: true, shareType: 11, shareParams: { id: goods.id } }));
  const isBefore = activeType === LuckyState.before;
  // The handler is chosen inside a single hook call, as hooks must run in the same order on every
  // render.
  const pressMain = usePressGuard(1000, isBefore ? remind : join);

  // Beside a points line the amount goes on a second line and through GetPrices; otherwise it
  // follows the name as it came, so 5 gives ' ￥5'. It is shown only if the commission is above 0.
  const amount = hasPoints ? ` \n ￥${GetPrices(share_commission)}` : ` ￥${share_commission}`;
  const half = hasPoints ? undefined : styles.wide;
  // The start is tested first, so before it the reminder is offered even to someone who has
  // joined.
  const main = isBefore
    ? { title: isBooked ? '取消提醒' : '设置提醒', gradient: gradients.remind }
    : hasJoined
      ? { title: '已参与\n等待揭晓...', gradient: gradients.joined }
      : { title: '立即参与', gradient: gradients.buy };
  return (
    <BuyBar>
      {hasPoints && <PointsLine isTwoLines goods={goods} rebate_mode={rebate_mode} worth={GetPrices(goods.discount)} />}
      <View style={[styles.capsule, half]}>
        <CapsuleHalf
          side="left"
          title={Number(share_commission) > 0 ? `${commissionName('share')}${amount}` : '分享'}
          gradient={gradients.share}
          onPress={share}
          style={half}
        />
        <CapsuleHalf side="right" {...main} onPress={pressMain} style={half} />
      </View>
    </BuyBar>
  );
});

const styles = StyleSheet.create({ capsule: { flexDirection: 'row' }, wide: { flex: 1 } });
