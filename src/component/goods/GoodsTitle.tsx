import { StyleSheet, View } from 'react-native';
import { ChannelIcon } from '../icons/ChannelIcon';
import { Text } from '../Text';

export interface GoodsTitleProps {
  title?: string;
  /** Shop platform: "TM", "TB", "JD" or "JDZY". */
  itemType?: string;
}

/** The title begins with blanks that leave room for the icon, which lies over them. */
export function GoodsTitle({ title = '', itemType }: GoodsTitleProps) {
  return (
    <View>
      <Text numberOfLines={2} style={styles.title}>
        {`\u2003\u00a0${title}`}
      </Text>
      <View style={styles.icon}>
        <ChannelIcon type={itemType} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 16, lineHeight: 22 },
  icon: { position: 'absolute', top: 0, left: 0, height: 22, justifyContent: 'center' },
});
