import { StackActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { PictureSource } from '~/component/image/pictureSource';
import { type PopoverButtonProps, PopoverMenu } from '~/component/PopoverMenu';
import { noop } from '~/config/constants';
import { jumpFn } from '~/navigation/jump';
import type { JumpLink } from '~/navigation/jumpTypes';
import { navigationService } from '~/navigation/navigationService';
import { IsTabPage } from '~/navigation/routeChoice';
import { appStore } from '~/stores/appStore';
import type { TabPageConfig } from '~/stores/appTypes';
import { enterModal } from '~/stores/enterModal';

export type MenuPage = 'cardPackage' | 'goodsCar';
type MenuLink = JumpLink & { image?: PictureSource };

/** The entry that leads to the page on which the menu stands. */
export const ownEntries: Record<MenuPage, string> = { cardPackage: '卡券包', goodsCar: '购物车' };

const enterTitle = '商家入驻';
const shopOpen = 5;

/** The operator configures the entries in the head of the mall page, in its last item but one. */
export function configuredMallMenu(): MenuLink[] {
  const hasHead = (page?: TabPageConfig) => Boolean(page?.headComponent.length);
  const selected = appStore.pageAt(appStore.tabIndex).page;
  const page =
    hasHead(selected) && [3, 4].includes(Number(selected?.business_id))
      ? selected
      : [0, 1, 2, 3, 4].map(index => appStore.pageAt(index).page).find(other => hasHead(other) && Number(other?.business_id) === 3);
  const entries = page?.headComponent[0]?.componentProps.at(-2)?.config.function;
  return Array.isArray(entries) ? entries : [];
}

async function loadEntries(pageName?: MenuPage): Promise<MenuLink[]> {
  enterModal.subjectChange('zy');
  await enterModal.enterIndex();
  await enterModal.fetchEntering();
  return configuredMallMenu()
    .filter(({ title }) => title !== enterTitle || enterModal.enterinfo.length > 0)
    .filter(({ title }) => title !== '首页' || !IsTabPage())
    .filter(({ title }) => !pageName || title !== ownEntries[pageName]);
}

function open(entry: MenuLink, title?: string) {
  if (title === '首页') navigationService.getNavigation().dispatch?.(StackActions.popToTop());
  else jumpFn(entry);
}

/** The "more" button of the mall's headers. */
export function ZyPopoverMenu({ pageName, ...button }: PopoverButtonProps & { pageName?: MenuPage }) {
  const [entries, setEntries] = useState<MenuLink[]>([]);
  useEffect(() => {
    if (appStore.isLogin) loadEntries(pageName).then(setEntries, noop);
  }, [pageName]);

  const label = ({ title }: MenuLink) => (title === enterTitle && enterModal.enterstep === shopOpen ? '店铺概览' : title);
  return (
    <PopoverMenu
      {...button}
      colour="rgba(203, 170, 107, 0.9)"
      loadEntries={() => (entries.length > 0 ? entries.map(link => ({ title: label(link), image: link.image, link })) : undefined)}
      onPick={({ link }) => open(link, link.title)}
    />
  );
}
