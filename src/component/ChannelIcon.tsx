import { StyleSheet } from 'react-native';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { PlainImage } from './image/PlainImage';
import type { PlainImageProps } from './image/plainImageProps';

const pictures: Partial<Record<string, number>> = {
  TM: Images.icon_tm,
  TB: Images.icon_tao,
  JD: Images.icon_jd,
  JDZY: Images.icon_jdzy,
};

const styles = StyleSheet.create(px2dp({ badge: { width: 30, height: 30, marginRight: 20 } }));

type Props = Omit<PlainImageProps, 'source'> & {
  /** The shopping platform that a goods record comes from: "TM", "TB", "JD" or "JDZY". */
  type?: string | null;
};

export function ChannelIcon({ type, ...rest }: Props) {
  return <PlainImage source={pictures[type || 'TM'] ?? Images.sou_photo} resizeMode="stretch" style={styles.badge} {...rest} />;
}
