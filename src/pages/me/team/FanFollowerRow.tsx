/*
 * Draws a follower of a fan as a card of its own: texts on the left, a picture on the right and,
 * where the settings allow it, a line of three amounts below. It only displays the record it is
 * given; there is nothing to tap. Being an observer, it can follow the store that showsIncome
 * reads while the card renders.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { FanRecord } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';
import { FanAvatar, FanCounts, FanTag, showsIncome } from './fanParts';

/** Somebody whom a fan has brought in. */
export const FanFollowerRow = observer(function FanFollowerRow({ data }: { data: FanRecord }) {
  // Pairs of label and amount, in the order shown. `as const` keeps them tuples, so that the label
  // stays a string when taken apart below; the labels are also the React keys and must differ.
  const income = [
    ['今日预估(元)', data.today_estimated_commission],
    ['本月预估(元)', data.month_estimated_commission],
    ['上月结算(元)', data.last_month_settle_commission],
  ] as const;
  // Amounts are printed as they come, without the check for missing values that FanPersonCard
  // makes.
  return (
    <View style={styles.card}>
      <View style={styles.main}>
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={styles.name}>
              {data.nickname}
            </Text>
            <FanTag tag={data.tag} isFilled />
          </View>
          <Text style={styles.small}>加入时间：{data.created_at ? datefmt(data.created_at) : ''}</Text>
          <FanCounts fan={data} />
        </View>
        <FanAvatar avatar={data.avatar} badge={data.levelIcon} size={50} />
      </View>
      {showsIncome() && (
        <View style={styles.income}>
          {income.map(([label, amount]) => (
            <View key={label} style={styles.cell}>
              <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
                ¥{amount}
              </Text>
              <Text numberOfLines={1} style={styles.label}>
                {label}
              </Text>
            </View>
          ))}
        </View>
      )}
    </View>
  );
});

/**
 * The name may shrink and the tag beside it may not, so a long nickname is cut before the tag is.
 * Cells of `flex: 1` share the line equally.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 10, marginBottom: 10, padding: 14, borderRadius: 8, backgroundColor: colors.elbg },
  main: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginRight: 12, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1, fontSize: 15, fontWeight: 'bold' },
  small: { fontSize: 12, color: colors.content },
  income: {
    marginTop: 12,
    paddingTop: 12,
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.divider,
  },
  cell: { flex: 1, alignItems: 'center' },
  amount: { fontSize: 15, fontWeight: 'bold' },
  label: { marginTop: 4, fontSize: labelSize(12), color: colors.content },
});
