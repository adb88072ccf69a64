/*
 * Shows the user's rejected posts as a paged list. The screen makes its own notice store when it
 * mounts and asks for the first page right after; from then on `PagedList` works on that store.
 * Each row is a card in the platform's name with the reason and the post in question.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { SeparatorLine } from '~/component/rows/SeparatorLine';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { type AuditNotice, socialService } from '../socialService';
import { NoticeCard } from './NoticeCard';
import { noticePages } from './noticePages';
import { QuotedPost } from './QuotedPost';

/** They have no ids. */
const keyOf = (_notice: AuditNotice, index: number) => String(index);
/**
 * Kept outside the component so that its identity stays the same and a redraw of the screen gives
 * the list no new renderer.
 */
const renderNotice = ({ item }: { item: AuditNotice }) => <AuditNoticeCell notice={item} />;

/** Which posts the platform has rejected, and why. */
export default function CommunityAudtList() {
  // The initializer runs once per mounted screen; calling `noticePages` directly in the body would
  // make a new store, without its rows, at each render.
  const [notices] = useState(() => noticePages(socialService.getNoticeAList));
  useEffect(() => void notices.refresh(), [notices]);
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <Header title="审核" containerStyle={{ backgroundColor: colors.elbg }} />
      <Text style={styles.tip}>温馨提示：审核驳回的动态可前往动态「个人中心」-「审核」查看</Text>
      <PagedList
        store={notices}
        keyExtractor={keyOf}
        renderItem={renderNotice}
        empty={<SeparatorLine text="没有更多数据了" textStyle={{ color: colors.content }} />}
        end="没有更多数据了"
        style={styles.list}
      />
    </SafeAreaView>
  );
}

/**
 * The sender is the platform, so the name is fixed and the picture comes from the app's
 * configuration, or is an empty address when no icon is set there.
 */
const AuditNoticeCell = ({ notice: { created_at, feed } }: { notice: AuditNotice }) => (
  <NoticeCard avatar={appStore.appConfig.app_market_icon?.ios ?? ''} name="平台审核" time={created_at}>
    <Text style={styles.line}>
      审核结果：<Text style={styles.rejected}>审核驳回</Text>
    </Text>
    <Text numberOfLines={1} style={styles.line}>
      驳回原因：{feed.audit_reason}
    </Text>
    <QuotedPost post={feed} />
  </NoticeCard>
);

const styles = StyleSheet.create({
  tip: { paddingHorizontal: 12, paddingVertical: 10, fontSize: 12, lineHeight: 18, color: colors.theme, backgroundColor: '#FDEEEA' },
  list: { backgroundColor: colors.minebg },
  line: { fontSize: 14, lineHeight: 24 },
  rejected: { color: colors.theme },
});
