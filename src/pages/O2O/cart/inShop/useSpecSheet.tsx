/*
 * Keeps the props of the open spec panel in state and renders it in a bottom layer; no props means
 * closed. Both openers go through `open`, which drops quick repeats and, for goods with specs,
 * lets the store load them first. The caller has to render `view`, or nothing appears.
 */
import { type ComponentProps, useCallback, useRef, useState } from 'react';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import type { OtoShopGoods } from '~/services/otoGoodsTypes';
import { hasSpecs } from '../cartLines';
import type { OtoCartItem } from '../otoCartApi';
import { otoShopCartStore as store } from '../otoShopCartStore';
import { OtoSpecModal } from './OtoSpecModal';

type Sheet = Omit<ComponentProps<typeof OtoSpecModal>, 'closeModal'>;

/** A second tap on what opens a chooser does nothing for so long. */
const guardTime = 1000;

/** The sheet in which specs are chosen, for goods to add and for lines of the cart. One opens at a time. */
export function useSpecSheet() {
  // Minus infinity lets the first tap through, and closing sets it again so that another sheet can
  // open at once.
  const opened = useRef(Number.NEGATIVE_INFINITY);
  const [sheet, setSheet] = useState<Sheet>();
  const close = () => {
    opened.current = Number.NEGATIVE_INFINITY;
    setSheet(undefined);
  };

  // `sheetOf` is a function because `specData` and `specImg` must be read from the store after
  // `showModal` has run, not at the tap.
  const open = useCallback(async (line: Parameters<typeof store.showModal>[0] | undefined, sheetOf: () => Sheet) => {
    if (Date.now() - opened.current < guardTime) return;
    opened.current = Date.now();
    if (line) await store.showModal(line, () => setSheet(sheetOf()));
    else setSheet(sheetOf());
  }, []);

  const addGoods = useCallback(
    (goods: OtoShopGoods) =>
      void open({ goods_id: goods.id }, () => ({
        specData: store.specData,
        mainImg: goods.image,
        title: goods.title,
        introduction: goods.introduction,
        confirm: (choice, num) => void store.addshopCart(goods, choice, num),
      })),
    [open],
  );

  const chooseAgain = useCallback(
    (line: OtoCartItem) => {
      if (hasSpecs(line))
        return void open(line, () => ({
          specData: store.specData,
          hideNumber: true,
          mainImg: store.specImg,
          title: line.goods_name,
          introduction: line.introduction,
          confirm: ({ id }) => void store.selectSku(id),
        }));
      // This path skips `showModal`, so the store is told the line's id here, before `selectSku`
      // can be called.
      store.setCartId(line.cart_id);
      void open(undefined, () => ({ specData: null, carItem: line, confirm: ({ id }) => void store.selectSku(id, true) }));
    },
    [open],
  );

  // A tap beside the sheet closes the chooser, even with an empty spec list, but not the panel for
  // goods without specs.
  const view = (
    <ModalLayer visible={sheet !== undefined} align="bottom" onBack={close} onBackdrop={sheet?.specData ? close : undefined}>
      {sheet && <OtoSpecModal {...sheet} closeModal={close} />}
    </ModalLayer>
  );
  return { addGoods, chooseAgain, view };
}
