/*
 * Shows a parcel's tracking: a card with its state and carrier, then its steps in the order in
 * which the list holds them. The caller hands in how the record is loaded and how a step's day is
 * written, so the page is not tied to one source.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useRecordOrLeave } from '~/feedback/useRecordOrLeave';
import type { OtoExpressTrack } from '~/services/otoOrderTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { datefmt } from '~/utils/format';
import { KitLogisticsStepRow } from '../KitLogisticsStepRow';
import { Card } from '../views/Card';
import { Header } from '../views/HeaderBar';
import { SafeAreaView } from '../views/SafeAreaView';
import { ParcelCard, parcelStates } from './ParcelCard';

/**
 * Drawn as long as there is no record: '0' picks the first state, and the empty list gives the
 * second card no rows.
 */
const collected: OtoExpressTrack = { deliverystatus: '0', list: [], logo: '', expName: '', number: '' };

interface ParcelPageProps {
  load: () => Promise<OtoExpressTrack>;
  /** Of a step's day, for `datefmt`. */
  dayFormat: string;
}

/** Where a parcel is. */
export function ParcelPage({ load, dayFormat }: ParcelPageProps) {
  const [track = collected] = useRecordOrLeave(load);
  // The status is a number in text that serves as an index: '3' gives 已签收. A code beyond '6' finds
  // nothing, and the card then shows no state.
  const { deliverystatus, list, logo, expName, number } = track;
  return (
    <SafeAreaView>
      <Header title="物流详情" containerStyle={styles.header} />
      <ScrollView contentContainerStyle={styles.page}>
        <ParcelCard logo={logo} state={parcelStates[Number(deliverystatus)]} company={expName} number={number} />
        <Card>
          {list.map(({ timestamp, status }, index) => (
            <KitLogisticsStepRow
              // biome-ignore lint/suspicious/noArrayIndexKey: two steps can be told alike
              key={index}
              index={index}
              lineHeight={66}
              hours={datefmt(timestamp, 'hh:mm')}
              days={datefmt(timestamp, dayFormat)}
              contentext={status}
            />
          ))}
        </Card>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  ...px2dp({
    page: { paddingBottom: 40 },
  }),
  header: { backgroundColor: colors.elbg },
});
