/*
 * A screen with two tabs, each page of which is a UserAuditList with its own store. The open page
 * is kept here as an index, which TabPager gets and reports back through onPage.
 */
import { useState } from 'react';
import { LinedTabBar } from '~/component/tabs/LinedTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { UserAuditList } from './UserAuditList';

/**
 * The order counts: renderPage turns index 0 into type 1, rejected, and index 1 into type 2, in
 * review.
 */
const tabs = ['审核驳回', '审核中'];

/** The user's posts that others don't see: rejected ones, and those in review. */
export default function UserCommunityAuditList() {
  const [page, setPage] = useState(0);
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <Header title="审核" containerStyle={{ backgroundColor: colors.elbg }} />
      <TabPager
        tabs={tabs}
        page={page}
        onPage={setPage}
        renderTabBar={({ activeTab, goToPage }) => <LinedTabBar tabs={tabs} active={activeTab} onChange={goToPage} />}
        renderPage={index => <UserAuditList type={index === 0 ? 1 : 2} />}
      />
    </SafeAreaView>
  );
}
