import { merchantSession } from '~/core/merchantSession';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { useAnswer } from '~/feedback/useAnswer';
import { shopLoginService } from '../login/shopLoginService';
import { shopAccountService } from './shopAccountService';

/** Signs the merchant out. When the server refuses, they stay signed in. */
export function useLogOut() {
  const answer = useAnswer();
  const ask = async () => {
    await shopAccountService.logout();
    merchantSession.end();
  };
  return () => answer(ask, () => navigationService.openScreen('ShopAuthLogin'));
}

/** Lets the merchant choose another of their shops. Resolves with whether there was a choice; a failure says nothing. */
export function useShopSwitch() {
  const screen = useScreen();
  return async () => {
    const shopList = await shopLoginService.getUserShops().catch(() => undefined);
    if (shopList && screen.isOnTop()) navigationService.goToRoute('OtoShopList', { shopList });
    return shopList !== undefined;
  };
}
