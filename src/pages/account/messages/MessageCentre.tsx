/*
 * Shows system and user messages as two pages under tabs that carry their unread counts. On
 * mounting it loads the user data and both feeds and clears the app badge; on leaving it fetches
 * the unread count again, so that other screens don't keep the old one. The feeds live in a shared
 * store, and observing it keeps the counts in the tabs current.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { TabPager } from '~/component/tabs/TabPager';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { failureTeller } from '~/feedback/failureTeller';
import { clearBadge } from '~/native/clearBadge';
import { messageStore } from '~/stores/messageStore';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { MessageList } from './MessageList';
import { MessageTabBar } from './MessageTabBar';

/** The user's notices. Opening it marks them read. */
export default observer(function MessageCentre() {
  const [page, setPage] = useState(0);
  // The order must match the tabs and the pages below, since the page index picks the feed.
  const feeds = [messageStore.sys, messageStore.user];

  useEffect(() => {
    userStore.getUserCenter().catch(failureTeller());
    void messageStore.sys.refresh();
    void messageStore.user.refresh();
    clearBadge();
    return () => void userStore.refreshUn_read_count();
  }, []);

  // Choosing the current page again does nothing. On a real change the feed is marked read only if
  // it has unread messages, which saves a needless call.
  const open = (index: number) => {
    if (index === page) return;
    setPage(index);
    const feed = feeds[index];
    if (feed && feed.unread_num > 0) void feed.readAll();
  };

  return (
    <SafeAreaView statusBg={colors.mainColor}>
      <Header title="消息" />
      <TabPager
        tabs={[`系统消息#${messageStore.sysMsgUnread_num}`, `用户消息#${messageStore.userMsgUnread_num}`]}
        page={page}
        onPage={open}
        renderTabBar={props => (
          <MessageTabBar
            {...props}
            tabUnderlineDefaultWidth={26}
            tabUnderlineScaleX={2}
            activeColor={colors.title}
            inactiveColor={colors.title}
            backgroundColor={colors.elbg}
          />
        )}
        renderPage={index => <MessageList tabType={index === 0 ? '1' : '2'} />}
      />
    </SafeAreaView>
  );
});
