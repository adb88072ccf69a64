/*
 * Shows the worker of a service order in one row: picture, name, gender and experience. The row
 * can be pressed only when the caller passes a handler, which then receives the whole worker.
 */
import { StyleSheet } from 'react-native';
import type { OtoOrderWorker } from '~/services/otoOrderTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { PlainImage } from '../image/PlainImage';
import { DetailCard } from './DetailCard';

/** "1年" for 23 months. */
const experienceOf = (months: number) => (months >= 12 ? `${Math.floor(months / 12)}年` : `${months}月`);

/**
 * Without `onPress` the row is disabled and has no button role, so a screen reader does not
 * announce an action that isn't there.
 */
interface ServiceStaffBlockProps {
  worker: OtoOrderWorker;
  onPress?: (worker: OtoOrderWorker) => void;
}

/** Who does the service. */
export function ServiceStaffBlock({ worker, onPress }: ServiceStaffBlockProps) {
  // `experience` counts months: 11 reads "11月", 12 reads "1年".
  const { avatar, name, gender, experience } = worker;
  return (
    <DetailCard title="服务员工">
      <Touchable
        accessibilityRole={onPress ? 'button' : undefined}
        disabled={!onPress}
        onPress={() => onPress?.(worker)}
        containerStyle={styles.worker}
      >
        <PlainImage source={avatar} style={styles.avatar} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.experience}>{`${gender === '2' ? '女' : '男'} 从业${experienceOf(experience)} `}</Text>
      </Touchable>
    </DetailCard>
  );
}

/**
 * A long name shrinks and is cut to one line, so the experience keeps its place in the row.
 */
const styles = StyleSheet.create(
  px2dp({
    worker: { marginTop: 20, flexDirection: 'row', alignItems: 'center' },
    avatar: { width: 80, height: 80, borderRadius: 40, backgroundColor: colors.minebg },
    name: { flexShrink: 1, marginHorizontal: 20, fontSize: 14, fontWeight: 'bold' },
    experience: { fontSize: 12, color: colors.content },
  }),
);
