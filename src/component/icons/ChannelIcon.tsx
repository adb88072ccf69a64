import { Image, type ImageProps } from 'expo-image';
import { px2dp } from '~/theme/px2dp';
import { Images } from './images';

const pictures: Partial<Record<string, number>> = {
  TM: Images.icon_tm,
  TB: Images.icon_tao,
  JD: Images.icon_jd,
  JDZY: Images.icon_jdzy,
};

const styles = px2dp({ badge: { width: 30, height: 30, marginRight: 20 } });

type Props = ImageProps & {
  /** The shopping platform that a goods record comes from: "TM", "TB", "JD" or "JDZY". */
  type?: string;
};

export function ChannelIcon({ type = 'TM', ...rest }: Props) {
  return <Image source={pictures[type]} placeholder={Images.sou_photo} contentFit="fill" style={styles.badge} {...rest} />;
}
