/*
 * Shows the "more" menu, whose entries come from the operator's page configuration. When the menu
 * loads, the configured names are filtered by the current page and by what the server says about
 * opening a shop, then turned into links. The same load notes whether the user owns a shop, and
 * `open` later uses that to choose between a jump, the merchant centre and a question about adding
 * another shop.
 */
import { useEffect, useRef, useState } from 'react';
import { KitGradientConfirmDialog } from '~/component/modals/KitGradientConfirmDialog';
import { goHome, leadsAway, type MenuPage, type PopoverButtonProps, PopoverMenu } from '~/component/PopoverMenu';
import { appStore } from '~/core/appStore';
import { failureTeller } from '~/feedback/failureTeller';
import { jumpFn } from '~/links/jump';
import { otoEnterApi } from '~/services/enterApi';
import { colors } from '~/theme/colors';
import { StartImages } from '~/theme/icons/startImages';
import { openMerchantCentre } from './openMerchantCentre';

/**
 * The keys must equal the names in the configuration letter for letter, as they are both the
 * lookup and the shown title.
 */
const known = {
  首页: { route: 'Home', image: StartImages.oto_shop_index },
  商家入驻: { route: 'EnterOne', image: StartImages.oto_shop_enter },
  商家中心: { route: 'ShopAuthLogin', image: StartImages.oto_shop_center },
  购物车: { route: 'OtoShopCar', image: StartImages.oto_header_car },
  卡券包: { route: 'OtoCouponPage', image: StartImages.oto_shop_card },
};
type EntryName = keyof typeof known;

/** The operator configures the entries in the head of a page, in its second item. Many pages have none there. */
function menuOf(page: ReturnType<typeof appStore.pageAt>['page']): EntryName[] {
  const entries = page?.headComponent[0]?.componentProps[1]?.config.function;
  // Names outside `known` are dropped. `Object.hasOwn` also keeps out inherited ones such as
  // 'toString', which `in` would let through.
  return Array.isArray(entries) ? entries.map(({ name }) => name).filter(name => Object.hasOwn(known, name)) : [];
}

/** That of the selected tab, else of the last one that has any. */
function configuredMenu() {
  const own = menuOf(appStore.pageAt(appStore.tabIndex).page);
  if (own.length > 0) return own;
  const pages = [0, 1, 2, 3, 4].map(index => appStore.pageAt(index).page).filter(page => page?.business_id);
  // With menus [A], [], [B], [], [] this gives [B]; with none filled, an empty list.
  return pages.map(menuOf).findLast(menu => menu.length > 0) ?? [];
}

const linkOf = (title: EntryName) => {
  const { route, image } = known[title];
  return { title, image, type: 'head_more', data: { name: route, type: 'oto' } };
};

/** The "more" button of local life's headers. */
export function OtoHeadMorePopover({ pageName, ...button }: PopoverButtonProps & { pageName?: MenuPage }) {
  const [ownsShop, setOwnsShop] = useState(false);
  const [isAsking, setAsking] = useState(false);
  // Kept so that leaving the page within the half second before the question cancels it.
  const askTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(askTimer.current), []);

  const loadEntries = async () => {
    const entries = configuredMenu().filter(title => leadsAway(title, pageName));
    const tell = failureTeller();
    try {
      // The two requests run one after the other, and `ownsShop` changes only once both have
      // succeeded. If either fails, the failure is told and no entries are returned.
      const owner = await otoEnterApi.isOtoShop();
      const { status } = await otoEnterApi.otoEnterOpen();
      setOwnsShop(Boolean(owner));
      // Status 0 removes '商家入驻'; the other entries stay whatever the status.
      return entries.filter(title => title !== '商家入驻' || status !== 0).map(linkOf);
    } catch (error) {
      tell(error);
      return undefined;
    }
  };

  const open = (entry: ReturnType<typeof linkOf>) => {
    if (entry.title === '首页') goHome();
    else if (entry.title === '商家中心') openMerchantCentre(ownsShop);
    else if (entry.title === '商家入驻' && ownsShop) askTimer.current = setTimeout(() => setAsking(true), 500);
    else jumpFn(entry);
  };

  const stopAsking = () => setAsking(false);
  return (
    <>
      <PopoverMenu {...button} colour="rgba(55, 55, 55, 0.95)" loadEntries={loadEntries} onPick={open} />
      <KitGradientConfirmDialog
        isVisible={isAsking}
        title="你已有入驻店铺"
        content="是否需要添加新店铺？"
        confimText="确认添加"
        buttonColor={['#F89168', colors.theme]}
        confimTextColor="#fff"
        onBackdropPress={stopAsking}
        onCancelButtonPress={stopAsking}
        onConfirmButtonPress={() => {
          stopAsking();
          // Jumps directly instead of through `open`, which would ask the same question again
          // because `ownsShop` is still true.
          jumpFn(linkOf('商家入驻'));
        }}
      />
    </>
  );
}
