import { BannerCarousel } from '~/component/BannerCarousel';
import { GoodItem } from '~/component/goodsList/GoodItem';
import { GoodList } from '~/component/goodsList/GoodList';
import { TabPager } from '~/component/tabs/TabPager';
import { blockTable } from '~/pages/decoration/blocks/blockTable';
import { TabPage } from '~/pages/decoration/TabPage';
import { AppRoute } from './AppRoute';

const parts = [() => AppRoute, () => TabPage, () => GoodList, () => blockTable, () => TabPager, () => BannerCarousel, () => GoodItem];

/**
 * Modules are evaluated at their first use. Those of the first tab page are used here, while the server's answers are
 * on their way; an answer that comes meanwhile waits for one part only. Returns what stops it.
 */
export function prepareFirstPage() {
  let timer: ReturnType<typeof setTimeout>;
  const prepare = (index: number) => {
    timer = setTimeout(() => {
      parts[index]?.();
      if (index + 1 < parts.length) prepare(index + 1);
    });
  };
  prepare(0);
  return () => clearTimeout(timer);
}
