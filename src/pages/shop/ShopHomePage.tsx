/*
 * Draws nothing but the shop's empty view.
 */
import { ShopEmptyView } from '~/component/views/EmptyView';

export default function ShopHomePage() {
  return <ShopEmptyView hitText="" />;
}
