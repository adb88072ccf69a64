/*
 * Shows a single balance record, loaded anew by the `follow_id` that the list handed over. Loaded
 * runs `load` and gives its result to the render function, which draws the sum and the title and
 * lets recordLines choose the labelled facts below. The route's own fields fill the header and
 * stand in for a missing sum.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '~/component/views/HeaderBar';
import { Loaded } from '~/component/views/Loaded';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { userCenterApi } from '~/services/userCenterApi';
import type { WalletRecord } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { recordLines } from './recordLines';
import { RecordFact } from './recordRows';

interface BalanceTypeDetailProps {
  /** The list's record, with the balance that it belongs to. */
  route: { params?: Partial<WalletRecord> & { pageType?: number } };
}

/** One change of a balance in full. */
export default function BalanceTypeDetail({ route: { params = {} } }: BalanceTypeDetailProps) {
  // `describe` heads the screen and also reaches recordLines, where one kind of payment shows it
  // as its way of paying.
  const { follow_id, describe = '', pageType = 0 } = params;
  // Without a `follow_id` nothing is requested and `record` is undefined: the screen then shows
  // the sum from the params, or 0, and no facts.
  const load = async () => (follow_id ? userCenterApi.getWalletDetails({ follow_id }) : undefined);
  return (
    <SafeAreaView>
      <Header title={`${describe}详情`} containerStyle={styles.white} />
      <Loaded tellsFailure load={load}>
        {record => (
          <ScrollView>
            <View style={styles.head}>
              <Text style={styles.amount}>{record?.amount ?? params.amount ?? 0}</Text>
              <Text style={styles.title}>{record?.title}</Text>
            </View>
            {record &&
              recordLines(record, { pageType, describe }).map(({ label, value, oneLine }) => (
                <RecordFact key={label} label={label} value={value} lines={oneLine ? 1 : 3} />
              ))}
          </ScrollView>
        )}
      </Loaded>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  ...px2dp({
    head: { marginBottom: 20, paddingVertical: 50, alignItems: 'center', backgroundColor: colors.elbg },
    title: { marginTop: 12, fontSize: 14, color: colors.content },
  }),
  amount: { fontSize: 30, fontWeight: 'bold' },
});
