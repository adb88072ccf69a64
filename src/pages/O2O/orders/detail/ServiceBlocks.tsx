/** What orders of a service say besides the others. */
import { StyleSheet } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { navigationService } from '~/core/navigationService';
import { OtoOrderStatus } from '~/services/otoOrderCodes';
import type { OtoOrder, OtoOrderWorker } from '~/services/otoOrderTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { DetailCard } from './DetailCard';

export const ServiceWaiting = ({ status }: Pick<OtoOrder, 'status'>) =>
  status === OtoOrderStatus.paid && <DetailCard title="等待商家开始服务" />;

/** Where the worker goes. */
export const ServiceInfoBlock = ({ receiver_address: { name, phone, show_address } }: Pick<OtoOrder, 'receiver_address'>) => (
  <DetailCard title="服务信息">
    <Text style={styles.line}>{`${name}  ${phone}`}</Text>
    <Text numberOfLines={2} style={styles.line}>
      {show_address}
    </Text>
  </DetailCard>
);

const female = '2';

/** "1年" for 23 months. */
const experienceOf = (months: number) => (months >= 12 ? `${Math.floor(months / 12)}年` : `${months}月`);

/** Who does it. */
export function ServiceStaffBlock({ worker }: { worker?: OtoOrderWorker }) {
  if (!worker?.avatar) return null;
  const { id, avatar, name, gender, experience } = worker;
  return (
    <DetailCard title="服务员工">
      <Touchable
        accessibilityRole="button"
        onPress={() => navigationService.openScreen('StaffDetail', { id }, 'id')}
        containerStyle={styles.worker}
      >
        <PlainImage source={avatar} style={styles.avatar} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.experience}>{`${gender === female ? '女' : '男'} 从业${experienceOf(experience)} `}</Text>
      </Touchable>
    </DetailCard>
  );
}

/** Who is served at home, and when. */
export function ServiceContactBlock({ receiver_address, orderGoods }: Pick<OtoOrder, 'receiver_address' | 'orderGoods'>) {
  const [line] = orderGoods;
  if (!line) return null;
  const { name, gender, phone, show_address } = receiver_address;
  return (
    <DetailCard
      title="服务信息"
      lines={2}
      rows={[
        ['联系人', `${name}(${gender === female ? '女士' : '先生'})`],
        ['联系方式', phone],
        ['服务地址', show_address],
        ['预约时间', line.use_start_time ? datefmt(line.use_start_time, 'M月d日 hh:mm') : ''],
      ]}
    />
  );
}

const styles = StyleSheet.create(
  px2dp({
    line: { marginTop: 15, fontSize: 13, lineHeight: 19 },
    worker: { marginTop: 20, flexDirection: 'row', alignItems: 'center' },
    avatar: { width: 80, height: 80, borderRadius: 40, backgroundColor: colors.minebg },
    name: { flexShrink: 1, marginHorizontal: 20, fontSize: 14, fontWeight: 'bold' },
    experience: { fontSize: 12, color: colors.content },
  }),
);
