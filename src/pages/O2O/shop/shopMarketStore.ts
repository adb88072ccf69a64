/*
 * Holds the state of a shop's market: its categories, the chosen one, and a paged list of goods
 * for that choice. Opening the market loads the categories and selects one, which starts the goods
 * list over; each page of goods also brings the cart's count. Changes made after an await are
 * wrapped in runInAction, because an action ends at its first await.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { otoGoodsApi } from '~/services/otoGoodsApi';
import type { OtoGoodsCategory, OtoShopGoods } from '~/services/otoGoodsTypes';
import { sharePosterApi } from '~/services/sharePosterApi';
import { PagedStore } from '~/stores/PagedStore';

type Choice = Pick<OtoGoodsCategory, 'id' | 'is_category'>;

/** A local shop's goods by category. */
export class ShopMarketStore {
  /** Undefined until they are known. */
  shopCategory?: readonly OtoGoodsCategory[] = undefined;
  isFailed = false;
  posterShopUrl: string | null = null;

  chosen?: Choice = undefined;
  /** Goods in the user's local-life cart. */
  cart_num = 0;

  readonly goods: PagedStore<OtoShopGoods, number, Choice>;

  /** `onlyDelivered` leaves out what can't be brought to the buyer. */
  constructor(
    private readonly shop_id: number | string,
    private readonly onlyDelivered = false,
  ) {
    this.goods = new PagedStore(1, async (page, held, { id, is_category }: Choice) => {
      const { list, total_count, cart_num } = await otoGoodsApi.shopMarketCategoryShopList({
        page,
        page_size: 10,
        shop_id,
        category_id: id,
        is_category,
        ...(onlyDelivered && { goods_type: 2 }),
      });
      runInAction(() => {
        this.cart_num = cart_num;
      });
      // `held` counts the rows from before this page. With 25 goods, 10 held and 10 new ask for
      // page 3; 20 held and 5 new end the list.
      return { rows: list, next: held + list.length < total_count ? page + 1 : undefined };
    });
    // Binding lets methods such as `isSelected` be passed on as bare callbacks. `goods` is left
    // out here, being a store of its own.
    makeAutoObservable<this, 'shop_id' | 'onlyDelivered'>(
      this,
      { shopCategory: observableRef, chosen: observableRef, goods: false, shop_id: false, onlyDelivered: false },
      { autoBind: true },
    );
  }

  isSelected({ id }: Choice) {
    // Ids come as numbers or as text, so 2 and "2" must count as the same.
    return String(id) === String(this.chosen?.id);
  }

  /** Opens a category, by default the first one. */
  async getBusinessMarket(defaultCategory?: number | string) {
    this.isFailed = false;
    const tell = failureTeller();
    try {
      const params = { shop_id: this.shop_id, ...(this.onlyDelivered && { is_basic: 1 as const }) };
      const categories = await otoGoodsApi.shopMarketCategory(params);
      const isDefault = ({ id }: Choice) => String(id) === String(defaultCategory);
      // A wanted category that isn't in the list is opened all the same, as a plain one with
      // `is_category` 0.
      const chosen =
        defaultCategory === undefined ? categories[0] : (categories.find(isDefault) ?? { id: defaultCategory, is_category: 0 });
      // Runs before the categories are published, so whoever sees them finds the choice already
      // made. An empty shop selects nothing and loads no goods.
      if (categories.length > 0 && chosen) this.select(chosen);
      runInAction(() => {
        this.shopCategory = categories;
      });
    } catch (error) {
      tell(error);
      runInAction(() => {
        this.isFailed = true;
      });
    }
  }

  select({ id, is_category }: Choice) {
    this.chosen = { id, is_category };
    void this.goods.startOver(this.chosen);
  }

  reload() {
    void this.goods.renew();
  }

  /** Draws the shop's poster. `done` gets its address, or the former one after a failure. */
  async getSharePosterShop(done: (address: string | null) => void, isMall = false) {
    try {
      const { poster_url = null } = await sharePosterApi.sharePosterShop({ shop_id: this.shop_id, type: isMall ? 'mall' : 'o2o' });
      runInAction(() => {
        this.posterShopUrl = poster_url;
      });
    } catch (error) {
      Toast.errorHandle(error);
    }
    // Stands after the try, so `done` is called on failure too, and an error thrown by `done`
    // isn't reported as a failed poster.
    done(this.posterShopUrl);
  }
}
