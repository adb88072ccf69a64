import { configStore } from './configStore';
import { enterModal } from './enterModal';
import { evaluateStore } from './evaluateStore';
import { goodsDetail } from './goodsDetail';
import { homeStore } from './homeStore';
import { messageStore } from './messageStore';
import { otoSearchStore } from './otoSearchStore';
import { searchStore } from './searchStore';
import { shopStore } from './shopStore';
import { sucaiStore } from './sucaiStore';
import { userStore } from './userStore';

/** The app-wide stores that the root hands to every screen. */
export const stores = {
  home: homeStore,
  message: messageStore,
  searchStore,
  sucaiStore,
  userStore,
  configStore,
  enterModal,
  goodsDetail,
  otoSearchStore,
  evaluateStore,
  shopStore,
};
