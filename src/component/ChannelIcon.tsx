/*
 * Picks a badge picture by the platform's code and draws it at a fixed size.
 */
import { StyleSheet } from 'react-native';
import { StartImages } from '~/theme/icons/startImages';
import { px2dp } from '~/theme/px2dp';
import { PlainImage } from './image/PlainImage';
import type { PlainImageProps } from './image/plainImageProps';

const pictures: Partial<Record<string, number>> = {
  TM: StartImages.icon_tm,
  TB: StartImages.icon_tao,
  JD: StartImages.icon_jd,
  JDZY: StartImages.icon_jdzy,
};

const styles = StyleSheet.create(px2dp({ badge: { width: 30, height: 30, marginRight: 20 } }));

type Props = Omit<PlainImageProps, 'source'> & {
  /** The shopping platform that a goods record comes from: "TM", "TB", "JD" or "JDZY". */
  type?: string | null;
};

export function ChannelIcon({ type, ...rest }: Props) {
  // A missing type counts as "TM", but a code that the table lacks gets `sou_photo`. The caller's
  // props come last, so a `style` among them replaces the badge's size and margin.
  return <PlainImage source={pictures[type || 'TM'] ?? StartImages.sou_photo} resizeMode="stretch" style={styles.badge} {...rest} />;
}
