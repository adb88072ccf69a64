import { Toast } from '~/feedback/Toast';
import { type Favorite, type FavoriteType, favoriteApi } from '~/services/favoriteApi';
import { userCenterApi } from '~/services/userCenterApi';
import { PagedStore } from '~/stores/PagedStore';
import { isOn } from '~/utils/replies';

const pageSize = 10;

export const favoriteKey = ({ user_id, item_id, type }: Favorite) => `${user_id}-${item_id}-${type}`;

/** The favourites of one kind. */
export class FavoriteStore {
  private readonly removals = new Set<Promise<unknown>>();

  readonly list: PagedStore<Favorite, number>;

  constructor(type: FavoriteType) {
    this.list = new PagedStore<Favorite, number>(
      1,
      async page_no => {
        // An answer from before a removal would bring its row back.
        await Promise.all(this.removals);
        const { list } = await favoriteApi.collectList({ page_no, page_size: pageSize, type });
        // Only an empty page tells the end, or one that is longer than asked for: that is the whole list.
        return { rows: list, next: list.length > 0 && list.length <= pageSize ? page_no + 1 : undefined };
      },
      undefined,
      favoriteKey,
    );
  }

  /** Takes the row away at once, and puts it back when the server doesn't remove it. */
  remove = async (favorite: Favorite) => {
    const { list } = this;
    const key = favoriteKey(favorite);
    const place = list.rows.findIndex(row => favoriteKey(row) === key);
    if (place < 0) return;
    list.edit(rows => rows.filter(row => favoriteKey(row) !== key));
    const removal = this.send(favorite);
    this.removals.add(removal);
    const isRemoved = await removal;
    this.removals.delete(removal);
    if (!isRemoved) {
      list.edit(rows => (rows.some(row => favoriteKey(row) === key) ? rows : [...rows.slice(0, place), favorite, ...rows.slice(place)]));
      return;
    }
    list.markMoved();
    // Too few rows to scroll would never ask for more.
    if (list.hasMore && list.rows.length < pageSize) await list.loadMore();
  };

  private async send({ type, item_id }: Favorite) {
    try {
      const isRemoved = isOn((await userCenterApi.favoriteDelete({ type, item_id }))[item_id]);
      Toast.show(isRemoved ? '删除成功' : '删除失败');
      return isRemoved;
    } catch (error) {
      Toast.errorHandle(error);
      return false;
    }
  }
}
