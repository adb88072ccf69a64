import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useScreen } from '~/core/useScreen';
import { otoShopCartStore as store } from '../otoShopCartStore';
import { OtoCheckoutBar } from './OtoCheckoutBar';
import { OtoInvalidGoodsNotice } from './OtoInvalidGoodsNotice';

/** The bar of the shop's cart. What can't be bought any more is told of before it is left out of the order. */
export const ShopCartBar = observer(function ShopCartBar({ onCart }: { onCart: () => void }) {
  const screen = useScreen();
  const [isNoticed, setNoticed] = useState(false);
  const { shopList, allMoney, oldMoney, allNumber } = store;
  const order = () => void store.submit(screen.isOnTop);
  return (
    <>
      <OtoCheckoutBar
        money={allMoney}
        oldMoney={oldMoney}
        number={allNumber}
        showModal={onCart}
        submit={() => (shopList.length === 2 && shopList[1]?.timeout ? setNoticed(true) : order())}
      />
      <OtoInvalidGoodsNotice
        visible={isNoticed}
        onClose={() => setNoticed(false)}
        onAgree={() => {
          setNoticed(false);
          void store.deleteTimeout();
          order();
        }}
      />
    </>
  );
});
