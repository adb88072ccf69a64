/*
 * Puts a menu button in a screen header and turns the picked entry into navigation. The entries
 * share one type, so the title alone decides where a pick leads. After the pick,
 * appStore.isOtoShop becomes false, except when the list of shops could not be loaded: then the
 * flag stays as it was.
 */
import { runInAction } from 'mobx';
import { StyleSheet } from 'react-native';
import { goHome, PopoverMenu } from '~/component/PopoverMenu';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { Images } from '~/theme/icons/images';
import { useShopSwitch } from './useAccountActions';

const entries = [
  { title: '返回首页', type: 'head_more', image: Images.oto_shop_index },
  { title: '语音播报', type: 'head_more', image: Images.yuyingbobao },
  { title: '设置中心', type: 'head_more', image: Images.otoShopSetting },
  { title: '切换店铺', type: 'head_more', image: Images.otoShopqiehuan },
] as const;
type Entry = (typeof entries)[number];

/** For the header of a back-office screen. */
export function ShopFunctionMenu() {
  const switchShop = useShopSwitch();
  const open = async ({ title }: Entry) => {
    if (title === '返回首页') goHome();
    else if (title === '语音播报') navigationService.goToRoute('VoiceBroadcast');
    else if (title === '设置中心') navigationService.goToRoute('SetupCenter');
    else if (!(await switchShop())) return;
    // The shop switch arrives here after an await, where an action begun earlier would no longer
    // cover the write, so it gets an action of its own.
    runInAction(() => {
      appStore.isOtoShop = false;
    });
  };
  return (
    <PopoverMenu
      info={{ img: Images.sortSearch_more }}
      style={styles.button}
      colour="rgba(55, 55, 55, 0.95)"
      loadEntries={() => entries}
      onPick={open}
    />
  );
}

const styles = StyleSheet.create({ button: { width: 24, height: 24 } });
