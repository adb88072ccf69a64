/*
 * Lays out an order's actions as wrapping, right-aligned buttons, or as plain text for those that
 * only tell a state. The caller keeps all the rules: its callbacks decide per action what is a
 * state, what is highlighted and what a press does. `FootActions` puts the same row on a padded
 * ground, and draws nothing for an empty list, so that no bare strip is left.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { PillButton } from '../modals/PromptCard';

/**
 * `Action` ties the list, the labels and the callbacks to one set of strings. Each action is also
 * its element's key, so a list must not repeat one.
 */
interface ActionRowProps<Action extends string> {
  /** What the buttons say, unless `labels` tell it. */
  actions: readonly Action[];
  labels?: Record<Action, string>;
  /** Shown, but none can be pressed. */
  isDisabled?: boolean;
  /** Tells of a state and does nothing. */
  isState?: (action: Action) => boolean;
  /**
   * Not asked about an action that `isState` has claimed.
   */
  isHighlighted: (action: Action) => boolean;
  /**
   * Gets the action itself, not its label, so wording can change without touching the handler.
   */
  onPress: (action: Action) => void;
}

/** What can be done with an order, at the right end of a row. */
export const ActionRow = <Action extends string>({
  actions,
  labels,
  isDisabled = false,
  isState,
  isHighlighted,
  onPress,
}: ActionRowProps<Action>) => (
  <View style={styles.row}>
    {actions.map(action =>
      isState?.(action) ? (
        <Text key={action} style={styles.state}>
          {labels?.[action] ?? action}
        </Text>
      ) : (
        <PillButton
          key={action}
          label={labels?.[action] ?? action}
          disabled={isDisabled}
          onPress={() => onPress(action)}
          style={[styles.button, isHighlighted(action) && styles.highlighted, isDisabled && styles.disabled]}
          textStyle={[styles.label, isHighlighted(action) && styles.highlightedLabel, isDisabled && styles.disabledLabel]}
        />
      ),
    )}
  </View>
);

/** At the foot of an order's own screen. */
export const FootActions = <Action extends string>(props: ActionRowProps<Action>) =>
  props.actions.length > 0 && (
    <View style={styles.foot}>
      <ActionRow {...props} />
    </View>
  );

/**
 * Order matters where these are combined: the disabled styles come last, so a highlighted button
 * that is disabled turns grey with white text.
 */
const styles = StyleSheet.create(
  px2dp({
    row: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: px2dp._px2dp(20) },
    button: { minWidth: px2dp._px2dp(138), height: 48, paddingHorizontal: 16, borderColor: colors.flasBtn },
    highlighted: { borderColor: colors.theme },
    label: { paddingHorizontal: 0, fontSize: labelSize(12) },
    highlightedLabel: { color: colors.theme },
    disabled: { borderColor: colors.flasBtn, backgroundColor: colors.flasBtn },
    disabledLabel: { color: '#fff' },
    state: { fontSize: 13, color: colors.deepMainColor },
    foot: { paddingVertical: 20, paddingHorizontal: 24, backgroundColor: colors.elbg },
  }),
);
