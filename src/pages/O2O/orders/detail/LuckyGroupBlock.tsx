/*
 * Chooses between the panel of a group still filling up and that of a result, and adds the
 * period's details where showsPeriod allows.
 */
import { LuckyPeriodInfo } from '~/component/lucky/LuckyPeriodInfo';
import { JoiningPanel, ResultPanel } from '~/component/orders/DrawPanel';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { storedPicture } from '../../storedPictures';
import { groupState, showsGroup, showsPeriod } from './luckyGroup';

/** How the group-buy of a lucky order stands. */
export function LuckyGroupBlock({ order }: { order: OtoOrder }) {
  const { lucky, orderGoods, id } = order;
  const [line] = orderGoods;
  if (!lucky) return null;
  // Without a goods line there is no state and so no panel, though the period may still show.
  // Otherwise it is 'joining' or an object describing the result.
  const state = line && showsGroup(order) && groupState(order);
  return (
    <>
      {state === 'joining' && <JoiningPanel goods={line?.goods_image} needed={lucky.group_num_total} joined={lucky.pay_num} />}
      {state && state !== 'joining' && (
        <ResultPanel picture={storedPicture(state.picture)} text={state.text} goods={state.hasGoods ? line?.goods_image : undefined} />
      )}
      {showsPeriod(order) && <LuckyPeriodInfo group_buy={{ group_num_total: lucky.group_num_total }} order_id={id} isOto />}
    </>
  );
}
