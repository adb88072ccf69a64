import { useMemo, useState } from 'react';
import { OverlayView } from '~/component/spec/OverlayView';
import type { SpecResult } from '~/component/spec/specChoice';
import { noop } from '~/config/constants';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { otoGoodsApi } from '~/services/otoGoodsApi';
import type { OtoGoodsDetail } from '~/services/otoGoodsTypes';
import { addressStore } from '~/stores/addressStore';
import { userStore } from '~/stores/userStore';
import { isGone } from '../isGone';
import { chooserSpecs } from './goodsSpecs';
import type { Purchase } from './orderRequest';

type Choose = (choice: SpecResult, num: number) => void;

/** The roads from a goods detail into the cart and the checkout, for the bars at its foot. */
export function useGoodsPurchase(goods: OtoGoodsDetail, reload: () => void = noop) {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  const specs = useMemo(() => chooserSpecs(goods.spec_list), [goods.spec_list]);
  const [goOn, setGoOn] = useState<Choose>();
  const closeChooser = () => setGoOn(undefined);

  /** One after the other. A refusal is told; when the goods are gone, their page closes. */
  const act = (task: () => Promise<unknown>) =>
    void runOnce(async () => {
      try {
        await underLoading(task());
      } catch (error) {
        if (isGone(error) && screen.isOnTop()) screen.close();
        else reload(); // it may be sold out or over by now
        Toast.errorHandle(error);
      }
    });

  /** Lets the user choose the specs first, where the goods have some. */
  const withSpecs = (then: Choose) => {
    if (specs.length > 0) setGoOn(() => then);
    else then({ id: 0 }, 1);
  };

  /** Opens the checkout with an order of what is in stock. */
  const checkOut = async (choice: SpecResult, num: number, orderOf: (purchase: Purchase) => object, params: object = {}) => {
    await otoGoodsApi.productCheckStock({ goods_id: goods.id, num });
    if (!screen.isOnTop()) return;
    const { currentAddress } = addressStore;
    const data = orderOf({
      goods,
      choice,
      num,
      address_id: currentAddress ? currentAddress.address_id : 0,
      points: userStore.credit_amount,
    });
    navigationService.goToRoute('SubmitOrders', { data, is_cart: 2, ...params });
  };

  const chooser = (
    <ModalLayer visible={goOn !== undefined} align="bottom" onBack={closeChooser}>
      {goOn && (
        <OverlayView
          specData={specs}
          mainImg={goods.image_list[0]}
          closeModal={closeChooser}
          confirm={(choice, num = 1) => goOn(choice, num)}
        />
      )}
    </ModalLayer>
  );
  return { act, withSpecs, checkOut, chooser };
}
