import type { ComponentType, Ref } from 'react';
import type { TabChooser } from '~/component/tabs/ScrollTabBar';
import type { DecorationProp, LocationInfo } from '~/core/appTypes';

/** What a decorated page gives its blocks. Each block reads what concerns it. */
export interface BlockProps {
  config: DecorationProp[];
  /** The block's variant, set by the block table. */
  type?: number;
  /** "custom" on a page that is no bottom tab. */
  pageType?: 'page' | 'custom';
  /** The tab page whose head follows this main banner; -1 for none. */
  changeTopKey?: number;
  /** Slide tabs: the handle by which the page marks a tab, and what tells the page of a pick. */
  tabRef?: Ref<TabChooser>;
  onTabChange?: (index: number) => void;
  /** Local-life pages: the chosen district and city, and where the user is. */
  district?: { id?: number | string | null; name: string };
  localData?: { id?: number | string | null; name: string | null };
  userLocalInfo?: LocationInfo;
}

/** An entry without a block draws nothing. */
export interface BlockEntry {
  Block?: ComponentType<BlockProps>;
  type?: number;
}
