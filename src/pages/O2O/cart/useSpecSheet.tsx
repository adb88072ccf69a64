import { useCallback, useRef, useState } from 'react';
import { OverlayView } from '~/component/spec/OverlayView';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { hasSpecs } from './cartLines';
import type { OtoCartItem } from './otoCartApi';
import { otoCartStore as store } from './otoCartStore';

/** Lets the user choose another spec for a line of the cart, one line at a time. */
export function useSpecSheet() {
  const isBusy = useRef(false);
  const [line, setLine] = useState<OtoCartItem>();
  const close = () => {
    isBusy.current = false;
    setLine(undefined);
  };

  const open = useCallback(async (chosen: OtoCartItem) => {
    if (isBusy.current) return;
    isBusy.current = true;
    if (hasSpecs(chosen)) isBusy.current = await store.showModal(chosen, () => setLine(chosen));
    else {
      store.setCartId(chosen.cart_id);
      setLine(chosen);
    }
  }, []);

  const sheet = (
    <ModalLayer visible={line !== undefined} align="bottom" onBack={close}>
      {line && (
        <OverlayView
          {...(hasSpecs(line)
            ? // Without its old spec the first one in stock is chosen.
              { specData: store.specData, mainImg: store.specImg, specID: line.is_valid ? store.specId : '', hideNumber: true }
            : { specData: null, carItem: line })}
          confirm={({ id }) => void store.selectSku(id, !hasSpecs(line))}
          closeModal={close}
        />
      )}
    </ModalLayer>
  );
  return { open, sheet };
}
