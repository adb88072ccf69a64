import { runInAction } from 'mobx';
import { appStore } from '~/core/appStore';
import { merchantSession } from '~/core/merchantSession';
import { navigationService } from '~/core/navigationService';

/** The back-office of the user's shop, by way of its sign-in when no merchant is signed in. */
export function openMerchantCentre(isOtoShop: boolean) {
  runInAction(() => {
    appStore.isOtoShop = true;
  });
  if (merchantSession.token) navigationService.openScreen('OtoShopIndex');
  else navigationService.openScreen('ShopAuthLogin', { isOtoShop });
}
