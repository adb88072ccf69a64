/*
 * Loads one points record by the id in the route and lists its details under a headline. Page
 * supplies the header in each state, while Movement fills in the title and rows once the record is
 * there.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Header } from '~/component/views/HeaderBar';
import { Loaded } from '~/component/views/Loaded';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import { userCenterApi } from '~/services/userCenterApi';
import type { PointsRecordDetail } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { RecordFact } from '../wallet/recordRows';
import { recordFacts } from './recordFacts';

/** One movement of points in full. */
export default function ClubTypeDetail({ route: { params } }: { route: { params?: { id?: number | string } } }) {
  // Without parameters there is no id to ask for, so a bare page with its header stands and no
  // request is made.
  if (!params) return <Page />;
  return (
    <Loaded tellsFailure load={() => userCenterApi.rechargeContent({ id: params.id })} frame={content => <Page>{content}</Page>}>
      {record => <Movement record={record} />}
    </Loaded>
  );
}

/**
 * The title stays unset until a record is loaded, because recordFacts derives it from the record.
 */
const Page = ({ title, children }: { title?: string; children?: ReactNode }) => (
  <SafeAreaView>
    <Header title={title} containerStyle={styles.white} />
    {children}
  </SafeAreaView>
);

/**
 * An observer because it reads credit_name from appStore: a name that arrives later still reaches
 * the title and rows. Labels serve as keys, so recordFacts must not repeat one within a record.
 */
const Movement = observer(function Movement({ record }: { record: PointsRecordDetail }) {
  const { title, facts } = recordFacts(record, appStore.appConfig.credit_name);
  return (
    <Page title={title}>
      <ScrollView>
        <Text style={styles.headline}>{record.title}</Text>
        {facts.map(([label, value]) => (
          <RecordFact key={label} label={label} value={value} />
        ))}
      </ScrollView>
    </Page>
  );
});

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  ...px2dp({
    headline: {
      marginBottom: 20,
      paddingVertical: 50,
      paddingHorizontal: 30,
      fontSize: 22,
      fontWeight: 'bold',
      textAlign: 'center',
      backgroundColor: colors.elbg,
    },
  }),
});
