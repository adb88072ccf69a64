/*
 * Offers three tabs: direct fans, the whole team, and the user's inviter. The chosen index is the
 * only state; the pager reports changes to it and draws the page at that index.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SegmentBar } from '~/component/tabs/SegmentBar';
import { TabPager } from '~/component/tabs/TabPager';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { FanPersonCard } from './FanPersonCard';
import { TeamFansList } from './TeamFansList';

const segments = ['直属粉丝', '全部粉丝', '我的推荐人'];
/**
 * Same order as `segments`, since both are read by index. Created once at module level, the
 * elements keep their identity, so switching tabs gives React no new props for them.
 */
const pages = [
  <TeamFansList key="direct" fansType={0} />,
  <TeamFansList key="all" fansType={1} />,
  <ScrollView key="referrer">
    <FanPersonCard />
  </ScrollView>,
];

/** Whom the user has brought in, and who has brought in the user. */
export default function TeamFansPage() {
  const [page, setPage] = useState(0);
  return (
    <SafeAreaView>
      <Header title="粉丝排行" containerStyle={styles.white} />
      <TabPager
        tabs={segments}
        page={page}
        onPage={setPage}
        animationEnabled={false}
        renderTabBar={({ activeTab, goToPage }) => <SegmentBar tabs={segments} active={activeTab} onChange={goToPage} />}
        renderPage={index => pages[index]}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ white: { backgroundColor: colors.elbg } });
