/*
 * Puts the wallet card above four tabs of income, one for each period. The page owns one report
 * store and hands it to each tab's cards; opening a tab asks that store to load the period if it
 * has no figures yet. Explanations asked for on the cards come back here and are shown in one
 * shared modal.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Modal } from '~/component/modals/Modal';
import { TabPager } from '~/component/tabs/TabPager';
import { UnderlineTabBar } from '~/component/tabs/UnderlineTabBar';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useKnownUser } from '~/stores/useKnownUser';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ProfitCards } from './ProfitCards';
import { ProfitWalletCard } from './ProfitWalletCard';
import { ReportStore } from './ReportStore';

/**
 * The order must match periodRecords in the report store, as one index serves both: index 3 is
 * '上月', reads profit_lastmoon and is asked for as date 4.
 */
const periods = ['今日', '昨日', '本月', '上月'];
const tabs = periods.map(period => `${period}收益`);

/** What the user has earned: in all, and by period and platform. */
export default function ProfitPage() {
  // Built by a function so that renders after the first don't make another store and lose the
  // choices.
  const [report] = useState(() => new ReportStore());
  const [tab, setTab] = useState(0);
  // Serves as the modal's title and as its switch: undefined means closed. '今日收益' contains '收益'
  // and gets the sentence on income, '今日付款笔数' the one on the number of orders.
  const [explained, setExplained] = useState<string>();
  useKnownUser();
  useEffect(() => {
    // The tab that is open at the start is loaded here; the others wait until the pager reports
    // them.
    void report.visit(0);
    // Returned, not called: React runs it as the cleanup when the page goes away. It is passed
    // without its object, so it has to work unbound.
    return userStore.clearProfitDetail;
  }, [report]);

  // The tab changes at once and the figures follow. Coming back to a tab that has figures, or is
  // still waiting for them, sends no new request.
  const openTab = (index: number) => {
    setTab(index);
    void report.visit(index);
  };
  return (
    <SafeAreaView>
      <Header
        title="收益报表"
        containerStyle={styles.white}
        rightComponent={
          <Touchable
            accessibilityRole="button"
            onPress={() => navigationService.goToRoute('BalanceDetail')}
            containerStyle={styles.records}
          >
            <Text style={styles.recordsText}>余额明细</Text>
          </Touchable>
        }
      />
      <ProfitWalletCard />
      <TabPager
        tabs={tabs}
        page={tab}
        onPage={openTab}
        renderTabBar={bar => (
          <UnderlineTabBar
            {...bar}
            backgroundColor={colors.elbg}
            tabUnderlineDefaultWidth={30}
            activeColor={colors.title}
            inactiveColor={colors.content}
            textSize={14}
            underlineStyle={styles.underline}
          />
        )}
        renderPage={index => <ProfitCards tab={index} report={report} onExplain={type => setExplained(`${periods[index]}${type}`)} />}
      />
      <Modal
        visible={explained !== undefined}
        setModalVisible={() => setExplained(undefined)}
        title={explained}
        content={explained?.includes('收益') ? '创建的所有有效订单预估收益' : '所有已付款订单数,只包含有效订单'}
        cancelButton={false}
        confirmTextbgColor={colors.title}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  records: { height: '100%', justifyContent: 'center' },
  recordsText: { fontSize: labelSize(13) },
  underline: { height: 3, backgroundColor: colors.theme },
});
