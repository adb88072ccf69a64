import { type ReactNode, useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TabChooser } from '~/component/tabs/ScrollTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { SubCategoryType } from '~/config/constants';
import { statusBarHeight } from '~/host/metrics';
import { ModuleBody } from '~/pages/guide/ModuleBody';
import { colors } from '~/theme/colors';
import type { BlockProps } from './blocks/blockTypes';
import { InkedHead } from './blocks/headInk';
import { slideTabs } from './blocks/slideTabs';
import { HeadBlocks } from './PageBlocks';
import type { PageModel } from './pageModel';

const noTabBar = () => null;

interface PageFrameProps {
  model: PageModel;
  /** Index of the page's tab. */
  markId?: number;
  pageType?: BlockProps['pageType'];
  /** Lies behind the head. */
  background: ReactNode;
  /** How the user reaches the goods of the head's slide tabs; without it they have no pages. */
  slidePages?: 'swipe' | 'tabs';
  /** What floats over the page. */
  buttons?: ReactNode;
  /** The page's own content, under the head. */
  children: ReactNode;
}

/** Every decorated page: head blocks, and under them its content beside one goods page for each slide tab. */
export function PageFrame({ model, markId, pageType, background, slidePages, buttons, children }: PageFrameProps) {
  const [page, setPage] = useState(0);
  const tabRef = useRef<TabChooser>(null);
  const [slides] = useState(() => ({ tabRef, onTabChange: setPage }));
  const showPage = useCallback((index: number) => {
    setPage(index);
    tabRef.current?.setActiveByIndex(index);
  }, []);
  const tabs = slidePages && model.slideTabs ? slideTabs(model.slideTabs.config) : [];

  return (
    <View style={styles.page} testID="tab-page">
      {background}
      {model.head.length === 0 && <View style={styles.statusBar} />}
      <InkedHead markId={markId}>
        <HeadBlocks model={model} slides={slidePages && slides} pageType={pageType} />
      </InkedHead>
      {tabs.length === 0 ? (
        children
      ) : (
        <TabPager
          tabs={['精选', ...tabs.map(tab => tab.name)]}
          page={page}
          onPage={showPage}
          swipeEnabled={slidePages === 'swipe'}
          lazy
          overScrollMode="never"
          renderTabBar={noTabBar}
          renderPage={index => {
            const tab = tabs[index - 1];
            return tab ? <ModuleBody modId={tab.id} type={SubCategoryType.HeadSideslip} /> : children;
          }}
        />
      )}
      {buttons}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.viewBackgroundColor },
  statusBar: { height: statusBarHeight() },
});
