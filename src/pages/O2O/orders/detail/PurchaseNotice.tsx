import { DetailCard } from '~/component/orders/DetailCard';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { purchaseTerms } from './purchaseTerms';

interface PurchaseNoticeProps {
  order: Pick<OtoOrder, 'orderGoods'>;
  isInStore: boolean;
  /** What the days until shipping count from. */
  event: string;
}

/** When the goods come or can be used, and what becomes of the money otherwise. */
export function PurchaseNotice({ order, isInStore, event }: PurchaseNoticeProps) {
  const [line] = order.orderGoods;
  return line && <DetailCard title="有效期说明" rows={purchaseTerms(line, isInStore, event)} />;
}
