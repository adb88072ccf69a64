import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { GoodsImage } from '../image/GoodsImage';

interface SpecChipProps {
  spec?: string;
  /** The spec is a text to show as it is, no values separated by blanks. */
  isText?: boolean;
  isWhole?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The chosen values of a goods' specs. */
function SpecChip({ spec, isText, isWhole, style }: SpecChipProps) {
  if (!spec) return null;
  return (
    <View style={[styles.chip, style]}>
      <Text numberOfLines={isWhole ? undefined : 1} style={styles.spec}>
        {isText ? spec : String(spec).replaceAll(' ', ';')}
      </Text>
    </View>
  );
}

interface GoodsRowProps {
  logo?: string;
  title?: string;
  spec?: string;
  specIsText?: boolean;
  /** For merchants, who pack by it: on as many lines as it takes. */
  specIsWhole?: boolean;
  /** Over the picture's corner. */
  tag?: string;
  /** Below the spec. */
  more?: ReactNode;
  /** At the right end. */
  children?: ReactNode;
}

/** An ordered goods: its picture, title and spec. */
export const GoodsRow = ({ logo, title, spec, specIsText, specIsWhole, tag, more, children }: GoodsRowProps) => (
  <View style={styles.row}>
    <View>
      <GoodsImage source={logo} style={styles.picture} />
      {tag ? <Text style={styles.tag}>{tag}</Text> : null}
    </View>
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <SpecChip spec={spec} isText={specIsText} isWhole={specIsWhole} />
      {more}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create(
  px2dp({
    chip: {
      maxWidth: '100%',
      marginTop: 10,
      paddingVertical: 4,
      paddingHorizontal: 12,
      borderRadius: 6,
      alignSelf: 'flex-start',
      backgroundColor: colors.minebg,
    },
    spec: { fontSize: 11, color: colors.content },
    row: { paddingVertical: 12, flexDirection: 'row' },
    picture: { width: 150, height: 150, borderRadius: 8 },
    tag: {
      position: 'absolute',
      top: 0,
      left: 0,
      paddingVertical: 2,
      paddingHorizontal: 8,
      borderTopLeftRadius: 8,
      borderBottomRightRadius: 8,
      fontSize: 9,
      color: '#fff',
      backgroundColor: colors.theme,
    },
    texts: { flex: 1, marginLeft: 20 },
    title: { fontSize: 13, lineHeight: 18 },
  }),
);
