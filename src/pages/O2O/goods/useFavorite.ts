/*
 * Keeps whether the goods are among the user's favourites and offers a toggle. The status is asked
 * when the hook is needed and the user is signed in, and again after each change, so the server
 * has the last word.
 */
import { useEffect, useState } from 'react';
import { noop } from '~/config/constants';
import { ifSignedIn } from '~/core/ifSignedIn';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { otoFavoriteApi } from '~/services/favoriteApi';
import type { OtoGoodsDetail } from '~/services/otoGoodsTypes';

/** Whether the user keeps the goods, and what changes that. */
export function useFavorite(goods: OtoGoodsDetail, isNeeded: boolean) {
  const { id } = goods;
  const [isFavorite, setFavorite] = useState(false);
  const runOnce = useAsyncLock();

  useEffect(() => {
    if (!isNeeded) return;
    // Cleared when the goods change or the hook unmounts, so a late answer cannot set the state of
    // other goods.
    let isCurrent = true;
    ifSignedIn(() => otoFavoriteApi.favoriteStatus({ item_id: id, type: 'o2o' }))
      .then(answer => isCurrent && setFavorite(Boolean(answer?.status)))
      .catch(failureTeller());
    return () => {
      isCurrent = false;
    };
  }, [id, isNeeded]);

  const change = async () => {
    const [picture] = goods.image_list;
    // Adding sends the first picture along, so goods without one cannot be added; removing needs
    // none.
    if (!isFavorite && !picture) return;
    try {
      if (isFavorite) await otoFavoriteApi.favoriteDel({ item_id: id, type: 'o2o' });
      else
        await otoFavoriteApi.favoriteAdd({
          item_id: id,
          pict_url: picture,
          title: goods.title,
          type: 'O2O',
          zk_final_price: goods.sales_price,
          coupon_amount: 0,
          buyers_amount: 0,
          description: goods.introduction,
        });
      Toast.show(isFavorite ? '取消收藏成功' : '收藏成功');
      // Flipped before the server is asked again. If that question fails, the flipped value stays
      // and the error is told.
      setFavorite(!isFavorite);
      const { status } = await otoFavoriteApi.favoriteStatus({ item_id: id, type: 'o2o' });
      setFavorite(Boolean(status));
    } catch (error) {
      Toast.errorHandle(error);
    }
  };
  return { isFavorite, toggle: () => void runOnce(change).catch(noop) };
}
