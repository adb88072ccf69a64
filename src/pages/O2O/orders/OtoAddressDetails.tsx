import { ScrollView, StyleSheet } from 'react-native';
import { KitLogisticsStepRow } from '~/component/KitLogisticsStepRow';
import { ParcelCard, parcelStates } from '~/component/orders/ParcelCard';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useRecordOrLeave } from '~/feedback/useRecordOrLeave';
import { otoOrderService } from '~/services/otoOrderService';
import type { OtoExpressTrack } from '~/services/otoOrderTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { datefmt } from '~/utils/format';

type Params = Parameters<typeof otoOrderService.lookExpress>[0];

const collected: OtoExpressTrack = { deliverystatus: '0', list: [], logo: '', expName: '', number: '' };

/** Where the parcel of an order is. */
export default function OtoAddressDetails({ route }: ScreenProps<{ OtoAddressDetails: Params }, 'OtoAddressDetails'>) {
  const { express_id, express_no } = route.params;
  const [track = collected] = useRecordOrLeave(() => otoOrderService.lookExpress({ express_id, express_no }));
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
              days={datefmt(timestamp, 'MM-dd')}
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
