/*
 * Renders one task as a tappable row: the title cut to a single line, below it the time on the
 * left and the amount on the right. Pressing it opens the ShopTaskDetail screen and hands over
 * just the id, so that screen fetches the record again instead of relying on the copy in the list.
 * The row keeps no state, and its texts follow whatever task it is given.
 */
import { StyleSheet, View } from 'react-native';
import { navigationService } from '~/core/navigationService';
import type { OtoShopTask } from '~/services/otoShopApi';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { reviewTime } from '../review/ReviewEntry';

/** What a shop looks for, and what it pays. */
export const TaskRow = ({ task: { id, title, updated_at, amount } }: { task: OtoShopTask }) => (
  <Touchable
    accessibilityRole="button"
    onPress={() => navigationService.openScreen('ShopTaskDetail', { id }, 'id')}
    containerStyle={styles.row}
  >
    <Text numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    <View style={styles.line}>
      <Text style={styles.time}>{reviewTime(updated_at)}</Text>
      <Text style={styles.unit}>
        <Text style={styles.amount}>{amount}</Text>元
      </Text>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { marginTop: 10, padding: 12, borderRadius: 8, backgroundColor: colors.minebg },
  title: { fontSize: 15, fontWeight: '500' },
  line: { marginTop: 8, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  time: { fontSize: 12, color: colors.content },
  unit: { fontSize: 12 },
  amount: { fontSize: 16, fontWeight: 'bold', color: colors.theme },
});
