import { Card } from '~/component/views/Card';
import { OtoOrderCategory, OtoOrderStatus } from '~/services/otoOrderCodes';
import { ShopOrderBuyerRow, ShopServiceAddressBlock } from '../orderRows';
import type { ShopOrder } from '../shopOrderTypes';

/** Who has ordered, and where it goes: elsewhere, as long as it isn't on its way. */
export function ShopBuyerInfoBlock({ order }: { order: ShopOrder }) {
  const { id, user, receiver_address, category, status } = order;
  if (!user) return null;
  const mayChange = status === OtoOrderStatus.paid && category === OtoOrderCategory.delivered;
  return (
    <Card title="买家信息">
      <ShopOrderBuyerRow user={user} />
      {receiver_address?.name && (
        <ShopServiceAddressBlock address={receiver_address} category={category} changeOf={mayChange ? id : undefined} />
      )}
    </Card>
  );
}
