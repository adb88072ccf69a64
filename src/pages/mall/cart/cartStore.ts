import { makeAutoObservable, runInAction } from 'mobx';
import { Toast } from '~/feedback/Toast';
import { type CartLine, type CartShop, cartApi } from '~/services/cartApi';
import type { OrderRequestLine } from '~/services/mallOrderTypes';
import { listOf } from '~/utils/replies';

const untouched = (lines: CartLine[] | undefined, timeout: boolean) => listOf(lines).map(line => ({ ...line, select: false, timeout }));

/** The cart as the server holds it, with what the user has ticked. */
export class CartStore {
  shopList: CartShop[] = [];
  /** Until the first answer. */
  loading = true;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  private get ticked() {
    return this.shopList.flatMap(({ product }) => product.filter(({ select }) => select));
  }

  /** The ticked lines, as the checkout asks for them. */
  get getSelect(): OrderRequestLine[] {
    return this.ticked.map(({ goods_id, num, sku_id, invite_code }) => ({ goods_id, num, sku_id, images: '', remark: '', invite_code }));
  }

  async fetchCartlist() {
    try {
      const { valid, invalid } = await cartApi.cartList();
      const gone = untouched(invalid, true);
      runInAction(() => {
        this.shopList = listOf(valid).map(shop => ({ ...shop, product: untouched(shop.product, false) }));
        if (gone.length > 0) this.shopList.push({ timeout: true, shop_name: '已失效商品', product: gone });
      });
      return true;
    } catch (error) {
      Toast.errorHandle(error);
      return false;
    } finally {
      runInAction(() => (this.loading = false));
    }
  }

  /** One id, or several joined by ",". */
  async delete(cart_id: string) {
    try {
      await cartApi.cartDelete({ cart_id });
      await this.fetchCartlist();
    } catch (error) {
      Toast.errorHandle(error);
    }
  }

  /** Deletes the ticked lines. */
  async deleteByedit() {
    if (this.ticked.length === 0) return Toast.show('选择你要删除的商品！！！');
    await this.delete(this.ticked.map(({ id }) => id).join());
  }
}

export const cartStore = new CartStore();
