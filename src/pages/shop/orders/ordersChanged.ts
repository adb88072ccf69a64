import { tellOfChange } from '~/http/tellOfChange';
import { appEvents } from '~/utils/appEvents';

/**
 * A merchant has changed an order or a request of its buyer, or the time of one has ended: what shows them reloads. A
 * reload tells nobody.
 */
export function ordersChanged() {
  appEvents.emit('RefreshOrderDetail');
  appEvents.emit('RefreshOrderList');
  appEvents.emit('RefreshShopSaleDetail');
  appEvents.emit('RefreshShopSaleList');
  appEvents.emit('RefreshShopIndex');
}

/** For what a merchant asks the server to do with an order or a request. */
export const changeOrder = (request: Promise<unknown>) => tellOfChange(request, ordersChanged);

/**
 * For the deadlines of one screen, each reported once: cards are drawn again and again, and the server may be slow to move
 * their order on.
 */
export function deadlineEnds() {
  const reported = new Set<string>();
  return (id: number | string, deadline: number) => {
    const end = `${id}:${deadline}`;
    if (reported.has(end)) return;
    reported.add(end);
    ordersChanged();
  };
}
