/*
 * Draws a row of share buttons from a fixed table and reports the key of the pressed one. Nothing
 * is shared or saved here: the parent decides what a channel does. The `Channel` type is derived
 * from the same table, so a new entry appears in the row and in the type together.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { PlainImage } from '~/component/image/PlainImage';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * `as const` keeps the keys as literals; without it `Channel` would be any string.
 */
const channels = [
  { key: 'save', icon: Images.logo_save, caption: '保存图片' },
  { key: 'wx', icon: Images.logo_wx, caption: '微信好友' },
  { key: 'wxq', icon: Images.logo_wxq, caption: '微信朋友圈' },
  { key: 'qq', icon: Images.logo_qq, caption: 'QQ' },
  { key: 'qq_zone', icon: Images.logo_zoom, caption: 'QQ空间' },
] as const;

export type Channel = (typeof channels)[number]['key'];

/** Where pictures can go: the album, WeChat and QQ. */
export const ChannelRow = ({ onPress, style }: { onPress: (channel: Channel) => void; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.row, style]}>
    {channels.map(({ key, icon, caption }) => (
      <ChannelButton key={key} icon={icon} caption={caption} onPress={() => onPress(key)} />
    ))}
  </View>
);

interface ChannelButtonProps {
  /**
   * React Native refers to bundled pictures by number, so a remote address doesn't fit here.
   */
  icon: number;
  caption: string;
  onPress: () => void;
}

/**
 * The press guard is a hook and can't be called inside the `map` of the row, so a button is a
 * component of its own.
 */
function ChannelButton({ icon, caption, onPress }: ChannelButtonProps) {
  // The other app takes a moment to come up.
  const press = usePressGuard(1000, onPress);
  return (
    <Touchable accessibilityRole="button" onPress={press} containerStyle={styles.channel}>
      <PlainImage source={icon} style={styles.icon} />
      <Text style={styles.caption}>{caption}</Text>
    </Touchable>
  );
}

/**
 * `flex: 1` gives each of the five channels a fifth of the width.
 */
const styles = StyleSheet.create(
  px2dp({
    row: { height: 128, flexDirection: 'row', backgroundColor: colors.elbg },
    channel: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center' },
    icon: { width: 68, height: 68 },
    caption: { marginTop: 8, fontSize: 12 },
  }),
);
