/*
 * Maps the receiver's fields to those of OrderAddressBlock. No onPress is passed, so here the
 * address is only shown.
 */
import { OrderAddressBlock } from '~/component/orders/orderRows';
import type { OtoOrder } from '~/services/otoOrderTypes';

/** Where an order is delivered. */
export const ReceiverAddressCard = ({ receiver_address }: Pick<OtoOrder, 'receiver_address'>) => {
  const { name, phone, show_address } = receiver_address;
  return <OrderAddressBlock data={{ address_name: name, address_phone: phone, address_info: show_address }} />;
};
