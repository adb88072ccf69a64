/*
 * Shows the numbers of a team on a golden card: one large total and a row of smaller counts
 * beneath. `fansType` decides both which total is read and how many counts follow. It keeps no
 * state and draws whatever part of the summary is there.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FansSummary } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { Text } from '~/theme/Text';

interface FansCountCardProps {
  /** 1 counts the whole team, any other the direct fans. */
  fansType?: number;
  /**
   * Missing until a first page has been loaded. The total then reads 0, while the smaller counts
   * stay blank.
   */
  data?: Partial<FansSummary>;
}

/**
 * The default is the direct fans, which FansOrderPage relies on.
 */
export function FansCountCard({ fansType = 0, data }: FansCountCardProps) {
  const isAll = fansType === 1;
  // Two counts for direct fans, four for the whole team.
  const figures = [
    ['今日新增', data?.todayFansNumber],
    ['昨日新增', data?.yesterdayFansNumber],
    ...(isAll
      ? [
          ['二代粉丝', data?.secondlyFansNumber],
          ['二代以后', data?.afterSecondlyFansNumber],
        ]
      : []),
  ] as const;
  // The divider stands before a count other than the first, and only for direct fans: two counts
  // get one line, four get none.
  return (
    <LinearGradient colors={['#E8CE9A', colors.colorCBAA6B]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.card}>
      <View style={styles.main}>
        <Text style={styles.total}>{(isAll ? data?.totalFansNumber : data?.directFansNumber) ?? 0}</Text>
        <Text style={styles.totalLabel}>{isAll ? '全部粉丝' : '直属粉丝'}</Text>
      </View>
      <View style={styles.figures}>
        {figures.map(([label, count], index) => (
          <Fragment key={label}>
            {!isAll && index > 0 && <View style={styles.divider} />}
            <View style={styles.figure}>
              <Text numberOfLines={1} style={styles.label}>
                {label}
              </Text>
              <Text style={styles.count}>{count}</Text>
            </View>
          </Fragment>
        ))}
      </View>
    </LinearGradient>
  );
}

/**
 * The fixed height is part of the sum behind sortBarTop in FansListHeader, so change the two
 * together. `minHeight` keeps room for a count that is still blank.
 */
const styles = StyleSheet.create({
  card: { height: 205, marginHorizontal: 10, borderRadius: 10 },
  main: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  total: { fontSize: 36, fontWeight: 'bold', color: '#fff' },
  totalLabel: { fontSize: 13, color: '#fff' },
  figures: { height: 66, flexDirection: 'row', alignItems: 'center', paddingBottom: 10 },
  figure: { flex: 1, alignItems: 'center' },
  divider: { width: StyleSheet.hairlineWidth, height: 28, backgroundColor: colors.elbg },
  label: { fontSize: labelSize(12), color: '#fff' },
  count: { minHeight: 22, marginTop: 4, fontSize: 16, fontWeight: 'bold', color: '#fff' },
});
