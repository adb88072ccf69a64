import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { PillButton } from '../modals/PromptCard';

interface ActionRowProps<Action extends string> {
  /** What the buttons say, which is also how they are known. */
  actions: readonly Action[];
  isHighlighted: (action: Action) => boolean;
  onPress: (action: Action) => void;
}

/** What can be done with an order, at the right end of a row. */
export const ActionRow = <Action extends string>({ actions, isHighlighted, onPress }: ActionRowProps<Action>) => (
  <View style={styles.row}>
    {actions.map(action => (
      <PillButton
        key={action}
        label={action}
        onPress={() => onPress(action)}
        style={[styles.button, isHighlighted(action) && styles.highlighted]}
        textStyle={[styles.label, isHighlighted(action) && styles.highlightedLabel]}
      />
    ))}
  </View>
);

/** At the foot of an order's own screen. */
export const FootActions = <Action extends string>(props: ActionRowProps<Action>) =>
  props.actions.length > 0 && (
    <View style={styles.foot}>
      <ActionRow {...props} />
    </View>
  );

const styles = StyleSheet.create(
  px2dp({
    row: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: px2dp._px2dp(20) },
    button: { minWidth: px2dp._px2dp(138), height: 48, paddingHorizontal: 16, borderColor: colors.flasBtn },
    highlighted: { borderColor: colors.theme },
    label: { paddingHorizontal: 0, fontSize: labelSize(12) },
    highlightedLabel: { color: colors.theme },
    foot: { paddingVertical: 20, paddingHorizontal: 24, backgroundColor: colors.elbg },
  }),
);
