/*
 * Shows one row for a promotion task: a badge, a sentence with the reward and a link. The amount
 * goes through GetPrices during rendering, inside the observer, so observable values read there
 * redraw the row when they change. Only the link is a touch target; a press on the rest of the row
 * does nothing.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { GetPrices } from '~/core/getPrices';
import { navigationService } from '~/core/navigationService';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { usePressGuard } from '../buttons/BounceButton';

/** The promotion task of a goods. */
export const PullTaskItem = observer(function PullTaskItem({ task_id, task_amount }: { task_id: number; task_amount?: Amount }) {
  // Opens the same route with the same two params as the callback of the popup in TaskStorage, so
  // both ways lead to one screen; a change to the params belongs in both places.
  const open = usePressGuard(1000, () => navigationService.goToRoute('PullTask', { task_id, isDetail: true }));
  return (
    <View style={styles.row}>
      <LinearGradient colors={['#FF9A4D', colors.theme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.badge}>
        <Text style={styles.badgeText}>限时</Text>
      </LinearGradient>
      <Text style={styles.text}>
        限时完成推广任务即可获得 <Text style={styles.red}>{GetPrices(task_amount)}</Text> 元红包
      </Text>
      <Touchable accessibilityRole="button" onPress={open} hitSlop={12}>
        <Text style={styles.link}>{'去领取>>'}</Text>
      </Touchable>
    </View>
  );
});

/**
 * The text alone has flex, so it takes the width that badge and link leave and wraps there.
 */
const styles = StyleSheet.create(
  px2dp({
    row: {
      marginBottom: 20,
      paddingVertical: 22,
      paddingHorizontal: 24,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.elbg,
    },
    badge: { paddingVertical: 4, paddingHorizontal: 10, borderRadius: 6 },
    badgeText: { fontSize: 10, color: '#fff' },
    text: { flex: 1, marginHorizontal: 12, fontSize: 12, lineHeight: 17 },
    red: { color: colors.theme },
    link: { fontSize: 12, color: '#3A8BFF' },
  }),
);
