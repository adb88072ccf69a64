import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { appStore } from '~/core/appStore';
import { favoriteApi } from '~/services/favoriteApi';
import { goodsApi, type PosterRequest } from '~/services/goodsApi';
import { isNil } from '~/utils/checks';

/** Signed out there are no favourites, and asking would lead away to sign-in. */
const favouriteStatus = async (item_id: string, type: string) => (appStore.token ? favoriteApi.getCollectStatus(item_id, type) : false);

/** The posters of the goods of one affiliate material. */
export class MaterialGoodsStore {
  loading = false;
  posterUrlData: readonly string[] = [];

  constructor() {
    makeAutoObservable(this, { posterUrlData: observableRef, get: false }, { autoBind: true });
  }

  /** What the poster of a goods is drawn from; nothing when the goods can't be shared. Never rejects. */
  async get(item_id: string, type: string): Promise<PosterRequest | undefined> {
    try {
      const [, { goodInfo, small_images }, status] = await Promise.all([
        goodsApi.getDetailsMsg(item_id),
        goodsApi.getDetailsBase(item_id, type),
        favouriteStatus(item_id, type),
      ]);
      if (!goodInfo || !small_images || (isNil(status) && type !== 'JD')) return undefined;
      const { coupon_amount, title, zk_final_price, coupon_after_price, jump_url } = goodInfo;
      return { pict_url: small_images[0] ?? '', coupon_amount, title, zk_final_price, coupon_after_price, jump_url, type, item_id };
    } catch {
      return undefined;
    }
  }

  /** `callback` gets the addresses of the posters, in the order of the goods; none when no goods can be shared. Never rejects. */
  async fetchInfo(items: readonly { item_id: string }[], type: string, callback: (posters: string[]) => unknown) {
    this.loading = true;
    try {
      const inputs = await Promise.all(items.filter(({ item_id }) => Number(item_id) !== 0).map(({ item_id }) => this.get(item_id, type)));
      const replies = await Promise.all(
        inputs.filter(input => input?.pict_url).map(input => goodsApi.getSharePoster(input as PosterRequest)),
      );
      const posters = replies.map(({ poster_url }) => poster_url);
      runInAction(() => {
        this.posterUrlData = posters;
        this.loading = false;
      });
      await callback(posters);
    } catch {
      runInAction(() => {
        this.loading = false;
      });
    }
  }
}
