/*
 * Ties a scrolling tab bar to an optional panel with the same entries. A pick in the panel goes to
 * the bar, not directly to `onTabChange`, so the bar stays the one place that holds the selection.
 * The owner moves the bar through `tabRef`, as PageFrame does when its pager changes page.
 */
import { useImperativeHandle, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { ScrollTabBar, type ScrollTabBarHandle } from '~/component/tabs/ScrollTabBar';
import { noop } from '~/config/constants';
import { StartImages } from '~/theme/icons/startImages';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import type { BlockProps } from './blockTypes';
import { CategoryScroller, type CategoryScrollerHandle } from './CategoryScroller';
import { useHeadInk } from './headInk';
import { slideTabs } from './slideTabs';

/**
 * Takes index 0, so the first slide tab has index 1. PageFrame counts the same way when it looks
 * up `tabs[index - 1]`.
 */
const pageItself = { id: '', name: '精选', icon: StartImages.hui_1_star };

/** The bar of a page's categories. Type 1 can also show them all in a panel. */
export function HeadSideslip({ config, type = 0, tabRef, onTabChange = noop }: BlockProps) {
  const tabs = useMemo(() => [pageItself, ...slideTabs(config)], [config]);
  const names = useMemo(() => tabs.map(({ name }) => name), [tabs]);
  const color = useHeadInk();
  const bar = useRef<ScrollTabBarHandle>(null);
  const row = useRef<View>(null);
  const panel = useRef<CategoryScrollerHandle>(null);
  // Looks the bar up at the time of the call, so it does nothing while no bar is mounted.
  useImperativeHandle(tabRef, () => ({ setActiveByIndex: (index, notify) => bar.current?.setActiveByIndex(index, notify) }));

  // The panel lies over the page, so it is closed before the new tab is reported.
  const changeTab = (index: number) => {
    panel.current?.close();
    onTabChange(index);
  };

  // Measured at each press, because the row's place in the window can change. The panel begins at
  // the row's lower edge: a row at 50 that is 36 high gives 86.
  const togglePanel = () => row.current?.measure((_x, _y, _width, height, _pageX, pageY) => panel.current?.trigger(pageY + height));

  return (
    <View ref={row} style={styles.row}>
      <ScrollTabBar ref={bar} data={names} onChange={changeTab} stopPosition="center" color={color} style={styles.bar} />
      {type === 1 && (
        <>
          <View style={styles.shadow}>
            <Image source={StartImages.bar_shadow} style={styles.shadowPicture} />
          </View>
          <Touchable accessibilityRole="button" accessibilityLabel="全部分类" onPress={togglePanel} containerStyle={styles.more}>
            <Image source={StartImages.scoreMore} tintColor={color} style={styles.moreIcon} />
          </Touchable>
          <CategoryScroller ref={panel} data={tabs} onItemPress={({ i }) => bar.current?.setActiveByIndex(i, true)} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    row: { height: 72, flexDirection: 'row', alignItems: 'center' },
    bar: { height: 72 },
    // The tabs under it stay in use.
    shadow: { position: 'absolute', right: 80, pointerEvents: 'none' },
    shadowPicture: { width: 60, height: 72 },
    more: { width: 80, height: 72, alignItems: 'center', justifyContent: 'center' },
    moreIcon: { width: 40, height: 40 },
  }),
);
