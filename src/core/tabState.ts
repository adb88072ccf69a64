/** Shared by the tab frame, the pull-down refresh and the stack resets; below all three. */
export const tabState = {
  /** The current tab; not set before the tab frame first shows. */
  nowTabIndex: undefined as number | undefined,
  /** Set by a pull-down refresh, so that the rebuilt tab frame opens on `nowTabIndex` again. */
  refreshStatus: '' as '' | 'pagePullDownRefresh',
};

export type TabName = 'Home' | 'Mine' | `tab${number}`;

/** Route name of a tab: the last is "Mine", the first "Home". */
export function tabRouteName(index: number, count: number): TabName {
  if (count <= 1 || index === count - 1) return 'Mine';
  return index === 0 ? 'Home' : `tab${index}`;
}
