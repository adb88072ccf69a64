/*
 * Lays out lists as tabs with their counts in the titles. The tab index is the one shared state: a
 * swipe in TabPager and a tap on LinedTabBar both set it, and both read it back, so page and bar
 * stay in step.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { LinedTabBar } from '~/component/tabs/LinedTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';

interface CountedTabsProps {
  title: string;
  tabs: readonly { title: string }[];
  /** Of each tab's rows on the server. */
  counts: readonly number[];
  /** The place of the one that shows first. */
  first?: number;
  /**
   * Gets the same index that tabs and counts use.
   */
  renderPage: (index: number) => ReactNode;
  /** Lies over the page. */
  children?: ReactNode;
}

/** A merchant's page with lists side by side. */
export function CountedTabs({ title, tabs, counts, first = 0, renderPage, children }: CountedTabsProps) {
  // first is read only on mounting; a later change of it doesn't move the page.
  const [tab, setTab] = useState(first);
  // counts must be as long as tabs and in the same order: a title 'New' with a count of 3 reads
  // 'New(3)'.
  const titles = tabs.map((named, index) => `${named.title}(${counts[index]})`);
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <ShopHeader title={title} containerStyle={styles.header} />
      <TabPager
        lazy
        tabs={titles}
        page={tab}
        onPage={setTab}
        renderTabBar={() => (
          <LinedTabBar
            isBold
            stopPosition="left"
            activeColor={colors.font}
            inactiveColor={colors.content}
            tabs={titles}
            active={tab}
            onChange={setTab}
          />
        )}
        renderPage={renderPage}
      />
      {children}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg } });
