/*
 * Lists entry points to the paid-task pages, each run by a press on its row. The merchant entries
 * first begin a merchant session with one of two sandbox tokens and then navigate, while the
 * others navigate straight away. The session and stores are shared with the rest of the app, so a
 * session begun here stays in force after leaving the page.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { noop } from '~/config/constants';
import { merchantSession } from '~/core/merchantSession';
import { navigationService } from '~/core/navigationService';
import type { RouteName } from '~/core/routeTypes';
import { shopConfigStore } from '~/stores/shopConfigStore';
import { shopStore } from '~/stores/shopStore';
import { userStore } from '~/stores/userStore';

/** What the sandbox server takes for the owner of a shop. */
const merchants = { own: 'sandbox-shop-token', platform: 'sandbox-shop-token-2' };

/**
 * Accepts only the keys of merchants, so a misspelt merchant fails type checking.
 */
const signIn = (merchant: keyof typeof merchants) => merchantSession.begin(merchants[merchant]);

/** As the merchants' dashboard does it. */
async function openAsMerchant(route: RouteName, merchant: keyof typeof merchants) {
  // The session has to begin first, so that the configuration is requested under the chosen
  // merchant. Navigation waits for that request; if it rejects, neither the task flag nor the
  // route changes.
  signIn(merchant);
  await shopConfigStore.getCommonConfig();
  shopStore.changeShopTask(true);
  navigationService.goToRoute(route);
}

const actions: Record<string, () => unknown> = {
  任务广场: () => navigationService.goToRoute('TaskSquare'),
  '商家：自建任务': () => openAsMerchant('DemandList', 'own'),
  '商家：平台任务': () => openAsMerchant('PlatformDemandList', 'platform'),
  '商家：开票信息': () => {
    signIn('own');
    navigationService.goToRoute('ShopInvoicing');
  },
  支付任务奖金: () => navigationService.goToRoute('DemandPayment', { id: 80001, amount: '88.00' }),
};

/** Tasks that merchants pay for, from both sides. */
export default function DemandTaskGallery() {
  // User data is loaded once on mount, and a failure is ignored so the list stays usable. The void
  // matters: React would otherwise receive a promise where it expects a cleanup function.
  useEffect(() => void userStore.getUserCenter().catch(noop), []);
  return (
    <View>
      {Object.entries(actions).map(([title, run]) => (
        <ListItem key={title} title={title} onPress={() => void run()} />
      ))}
    </View>
  );
}
