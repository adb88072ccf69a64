/*
 * Draws one tab of the income report: two totals, the picker of kind and platform, and below it
 * either the earnings from orders or those from promotion. The figures come from the user store's
 * record for the tab's period, while the report store says which platform the picker names. A pick
 * goes to the report store, which loads that period anew, and the observer redraws the cards when
 * the observable data they read changes. Presses on a question mark are passed up to the page,
 * which shows the explanation.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { hasInviteCodes } from '~/core/appConfig';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { Amount, PeriodProfit } from '~/services/userCenterTypes';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ProfitTypePicker } from './ProfitTypePicker';
import { platformsOf } from './platforms';
import { periodRecords, type ReportStore } from './ReportStore';

interface FigureProps {
  label: string;
  /**
   * Undefined until the figures have come; the number's place is then blank.
   */
  value?: Amount;
  /**
   * Left out for a figure that needs no explanation, and then no question mark is drawn.
   */
  onExplain?: () => void;
}

/**
 * A label over its number. The number shrinks to fit one line, and its minimum height keeps the
 * card from jumping when the value arrives. A zero is shown as 0, since the value is drawn without
 * a test for truth.
 */
const Figure = ({ label, value, onExplain }: FigureProps) => (
  <View style={styles.figure}>
    <View style={styles.row}>
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      {onExplain && (
        <Touchable accessibilityRole="button" accessibilityLabel={`${label}说明`} onPress={onExplain} containerStyle={styles.question}>
          <Image source={Images.ques} style={styles.questionMark} />
        </Touchable>
      )}
    </View>
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
      {value}
    </Text>
  </View>
);

interface OrdersProps {
  title: string;
  /**
   * The team's figures have the same shape as the user's own, so both blocks share this type.
   */
  figures?: PeriodProfit['self'];
  /**
   * Gets the bare type without the period, which the page puts in front: '收益' on the first tab
   * becomes '今日收益'. The page also picks its sentence by whether '收益' occurs in the result, so a
   * changed word here can change the explanation.
   */
  onExplain: (type: string) => void;
}

/**
 * Used for the user's own orders and for those of fans. The figures may be undefined while the
 * period's record is still empty, and both numbers are then blank.
 */
const Orders = ({ title, figures, onExplain }: OrdersProps) => (
  <View style={styles.block}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.row}>
      <Figure label="付款笔数" value={figures?.order_number} onExplain={() => onExplain('付款笔数')} />
      <Figure label="预估收益" value={figures?.pre_income_amount} onExplain={() => onExplain('收益')} />
    </View>
  </View>
);

interface ProfitCardsProps {
  /**
   * Position of the period, from 0 for today to 3 for last month. It picks both the record read
   * here and the period that a choice loads.
   */
  tab: number;
  report: ReportStore;
  onExplain: (type: string) => void;
}

/** What one period has earned. */
export const ProfitCards = observer(function ProfitCards({ tab, report, onExplain }: ProfitCardsProps) {
  // Belongs to this tab alone, so the other tabs keep their own kind. Switching it asks the server
  // for nothing, as both views read the same record.
  const [kind, setKind] = useState(0);
  // Tab 2, for example, reads profit_moon. An index outside the list falls back to today's record,
  // so profit is never looked up under an undefined name.
  const profit = userStore[periodRecords[tab] ?? 'profit_today'];
  // Also passed to platformsOf, which then leaves out the shopping platforms.
  const isPromotion = kind === 1;
  // Without invite codes in the app's configuration the block for fans' orders is left out.
  const hasFans = hasInviteCodes(appStore.appConfig);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.cards}>
        <View style={styles.card}>
          <Figure label="结算收入(元)" value={profit.income_amount} />
        </View>
        <View style={styles.card}>
          <Figure label="推广收入(元)" value={profit.available_amount} />
        </View>
      </View>
      <ProfitTypePicker
        kind={kind}
        onKind={setKind}
        chosen={report.chosen[tab] ?? report.platform}
        options={platformsOf(userStore.userinfo, isPromotion)}
        onChoose={platform => void report.choose(tab, platform)}
      />
      {isPromotion ? (
        <View style={styles.block}>
          <View style={[styles.row, styles.apart]}>
            <Text style={styles.title}>我的推广收益</Text>
            <Touchable
              accessibilityRole="button"
              onPress={() => navigationService.goToRoute('PromoteEnvelope', { type: report.platform.code })}
              containerStyle={styles.records}
            >
              <Text style={styles.recordsText}>推广记录</Text>
            </Touchable>
          </View>
          <View style={styles.row}>
            <Figure label="预估红包(元)" value={profit.share_amount} />
          </View>
        </View>
      ) : (
        <>
          <Orders title="我的订单收益" figures={profit.self} onExplain={onExplain} />
          {hasFans && <Orders title="粉丝订单收益" figures={profit.team} onExplain={onExplain} />}
        </>
      )}
    </ScrollView>
  );
});

/**
 * The question mark is 26 wide with a padding of 12 on each side, which gives a touch area of 50
 * in design units.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  apart: { justifyContent: 'space-between' },
  label: { flexShrink: 1, fontSize: labelSize(12), color: colors.content },
  value: { minHeight: 24, marginTop: 4, fontSize: 18, fontWeight: 'bold' },
  title: { fontSize: 15, fontWeight: 'bold' },
  figure: { flex: 1, alignItems: 'center' },
  recordsText: { fontSize: 12, color: colors.theme },
  ...px2dp({
    page: { padding: 20 },
    cards: { flexDirection: 'row', gap: px2dp._px2dp(20) },
    card: { flex: 1, paddingVertical: 28, borderRadius: 16, backgroundColor: colors.elbg },
    block: { marginBottom: 20, padding: 24, borderRadius: 16, gap: px2dp._px2dp(20), backgroundColor: colors.elbg },
    question: { padding: 12 },
    questionMark: { width: 26, height: 26 },
    records: { paddingHorizontal: 20, paddingVertical: 8, borderWidth: 1, borderRadius: 24, borderColor: colors.theme },
  }),
});
