import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Image } from './image/Image';
import type { PictureSource } from './image/pictureSource';

export interface KitLogisticsStepRowProps {
  /** The time of day of the step. */
  hours?: string;
  /** Its date. */
  days?: string;
  contentext?: string;
  /** 0 is the newest step. */
  index?: number;
  /** Dark: where the parcel is now. */
  highlighted?: boolean;
  /** In place of the dot. */
  marker?: PictureSource;
  /** The least height of the line, in layout units: a longer text lengthens it. */
  lineHeight?: number;
}

/** A step on a parcel's way. */
export function KitLogisticsStepRow({
  hours,
  days,
  contentext,
  index = 0,
  highlighted = false,
  marker,
  lineHeight = 90,
}: KitLogisticsStepRowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.when}>
        <Text style={[styles.hours, highlighted && styles.dark]}>{hours}</Text>
        <Text style={[styles.days, highlighted && styles.dark]}>{days}</Text>
      </View>
      <View style={[styles.line, { minHeight: lineHeight }]}>
        {marker ? (
          <Image source={marker} style={styles.marker} />
        ) : (
          <View style={[styles.dot, (highlighted || index === 0) && styles.newest]} />
        )}
      </View>
      <Text style={[styles.content, highlighted && styles.dark]}>{contentext}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingRight: 15 },
  // A date with its signs, as "12月24日", stands in one line on narrow phones too.
  when: { width: 57, alignItems: 'flex-end' },
  hours: { fontSize: 15, color: colors.content },
  days: { fontSize: 12, color: colors.content },
  line: { width: 1, marginHorizontal: 14, backgroundColor: '#E3E2E2' },
  dot: {
    position: 'absolute',
    top: 6,
    left: -3,
    width: 7,
    height: 7,
    borderRadius: 3.5,
    borderWidth: 1,
    borderColor: colors.content,
    backgroundColor: colors.elbg,
  },
  newest: { borderColor: colors.theme },
  marker: { position: 'absolute', top: 0, left: -9, width: 18, height: 18, borderRadius: 9, backgroundColor: colors.elbg },
  dark: { color: colors.title },
  content: { flex: 1, minWidth: 0, fontSize: 12, lineHeight: 18, color: colors.content },
});
