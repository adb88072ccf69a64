/*
 * Draws a settings row with a title on the left and a tip, an arrow and a switch on the right.
 * Which of the last two appear depends on the handlers passed: a missing one becomes the shared
 * noop, and comparing with that very function tells whether the owner gave one.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { KitSwitch } from '../buttons/KitSwitch';

export interface ListItemProps {
  title?: string;
  tip?: string;
  /** Outer margins in design units. */
  top?: number;
  bottom?: number;
  /** Brings the arrow. */
  onPress?: () => void;
  /** Brings the switch; the owner flips `Switchvalue` itself. */
  onSwitchChange?: () => void;
  /**
   * Shown as it is given; the row keeps no state of its own, so the switch follows the owner's
   * next render.
   */
  Switchvalue?: boolean;
}

/** A settings row. */
export function ListItem({
  title = '绑定微信',
  tip = '',
  top = 0,
  bottom = 0,
  onPress = noop,
  onSwitchChange = noop,
  Switchvalue = false,
}: ListItemProps) {
  // Compared by identity: another empty function would still bring the arrow and the fading.
  // Without a handler the opacity stays 1, so a touch shows nothing.
  const pressable = onPress !== noop;
  return (
    <TouchableOpacity
      activeOpacity={pressable ? 0.2 : 1}
      onPress={onPress}
      style={[styles.row, { marginTop: px2dp._px2dp(top), marginBottom: px2dp._px2dp(bottom) }]}
    >
      <Text style={styles.title}>{title}</Text>
      <View style={styles.right}>
        <Text numberOfLines={1} style={styles.tip}>
          {tip}
        </Text>
        {pressable && <ControlIcon name="right" color={colors.title} />}
        {onSwitchChange !== noop && <KitSwitch label={title} value={Switchvalue} onChange={() => onSwitchChange()} />}
      </View>
    </TouchableOpacity>
  );
}

/**
 * The right side and the tip may shrink, so a long tip is cut to one line instead of running out
 * of the row.
 */
const styles = StyleSheet.create(
  px2dp({
    row: {
      width: '100%',
      height: 90,
      paddingLeft: 50,
      paddingRight: 60,
      flexDirection: 'row',
      justifyContent: 'space-between',
      alignItems: 'center',
      borderBottomWidth: 1,
      borderBottomColor: colors.divider,
      backgroundColor: colors.elbg,
    },
    title: { color: colors.title },
    right: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
    tip: { flexShrink: 1, marginLeft: 12, marginRight: 12, fontSize: 12 },
  }),
);
