import { runInAction } from 'mobx';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { shopStore } from '~/stores/shopStore';

/** The back-office of the user's shop, by way of its sign-in when no merchant is signed in. */
export function openMerchantCentre(isOtoShop: boolean) {
  runInAction(() => {
    appStore.isOtoShop = true;
  });
  const hasSession = (appStore.isAutoLogin && appStore.shopToken) || shopStore.shopToken;
  if (hasSession) navigationService.goToRoute('OtoShopIndex');
  else navigationService.goToRoute('ShopAuthLogin', { isOtoShop });
}
