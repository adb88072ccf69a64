/*
 * Fills the mall's popover menu with entries taken from the page configuration in `appStore`. For
 * a logged-in user an effect loads the merchant state first and then filters the entries by it.
 * The menu reads the filtered list from state and hands a picked entry to `goHome` or `jumpFn`.
 */
import { useEffect, useState } from 'react';
import type { PictureSource } from '~/component/image/pictureSource';
import { goHome, leadsAway, type MenuPage, type PopoverButtonProps, PopoverMenu } from '~/component/PopoverMenu';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import type { TabPageConfig } from '~/core/appTypes';
import type { JumpLink } from '~/core/jumpTypes';
import { jumpFn } from '~/links/jump';
import { enterModal } from '~/stores/enterModal';

type MenuLink = JumpLink & { image?: PictureSource };

const enterTitle = '商家入驻';
const shopOpen = 5;

/** The operator configures the entries in the head of the mall page, in its last item but one. */
function configuredMenu(): MenuLink[] {
  const hasHead = (page?: TabPageConfig) => Boolean(page?.headComponent.length);
  const selected = appStore.pageAt(appStore.tabIndex).page;
  // A selected tab with business id 3 or 4 and a filled head wins; otherwise the first of tabs 0
  // to 4 with id 3 and a head.
  const page =
    hasHead(selected) && [3, 4].includes(Number(selected?.business_id))
      ? selected
      : [0, 1, 2, 3, 4].map(index => appStore.pageAt(index).page).find(other => hasHead(other) && Number(other?.business_id) === 3);
  // `at(-2)` is undefined for fewer than two items, which ends in an empty menu.
  const entries = page?.headComponent[0]?.componentProps.at(-2)?.config.function;
  return Array.isArray(entries) ? entries : [];
}

/**
 * The merchant calls must finish before the filter, which reads `enterinfo`.
 */
async function loadEntries(pageName?: MenuPage): Promise<MenuLink[]> {
  enterModal.subjectChange('zy');
  await enterModal.enterIndex();
  await enterModal.fetchEntering();
  return configuredMenu()
    .filter(({ title }) => title !== enterTitle || enterModal.enterinfo.length > 0)
    .filter(({ title }) => leadsAway(title, pageName));
}

/** The "more" button of the mall's headers. */
export function ZyPopoverMenu({ pageName, ...button }: PopoverButtonProps & { pageName?: MenuPage }) {
  const [entries, setEntries] = useState<MenuLink[]>([]);
  useEffect(() => {
    // A failed load leaves the entries as they were.
    if (appStore.isLogin) loadEntries(pageName).then(setEntries, noop);
  }, [pageName]);

  const label = ({ title }: MenuLink) => (title === enterTitle && enterModal.enterstep === shopOpen ? '店铺概览' : title);
  return (
    <PopoverMenu
      {...button}
      colour="rgba(203, 170, 107, 0.9)"
      loadEntries={() => (entries.length > 0 ? entries.map(link => ({ title: label(link), image: link.image, link })) : undefined)}
      onPick={({ link }) => (link.title === '首页' ? goHome() : jumpFn(link))}
    />
  );
}
