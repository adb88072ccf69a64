import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { BounceButton } from '~/component/buttons/BounceButton';
import { PillButton } from '~/component/modals/PromptCard';
import type { MallOrder, MallOrderDetail } from '~/services/mallOrderTypes';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { detailActions, type EntryAction, entryTitles, isHighlighted, listActions, type OrderAction } from './orderActions';

interface ActionRowProps {
  actions: readonly OrderAction[];
  onPress: (action: OrderAction) => void;
}

/** What can be done with an order, at the right end of a row. */
export const ActionRow = ({ actions, onPress }: ActionRowProps) => (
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

interface ZyOrderButtonsProps {
  order: MallOrder;
  onAction: (order: MallOrder, action: OrderAction) => void;
}

/** In the order's cell. */
export function ZyOrderButtons({ order, onAction }: ZyOrderButtonsProps) {
  const actions = listActions(order);
  if (actions.length === 0) return null;
  return (
    <View style={styles.inCell}>
      <ActionRow actions={actions} onPress={action => onAction(order, action)} />
    </View>
  );
}

/** At the foot of an order's own screen. */
export const FootActions = (props: ActionRowProps) =>
  props.actions.length > 0 && (
    <View style={styles.foot}>
      <ActionRow {...props} />
    </View>
  );

interface OrderActionButtonsProps {
  order: MallOrderDetail;
  btnClick: (action: OrderAction | EntryAction) => void;
}

const gold = ['#EDCC8D', '#AE8D4F'] as const;
const isEntryAction = (action?: string): action is EntryAction => action !== undefined && action in entryTitles;

/** What an order allows, or how an order of merchant entry goes on. */
export function OrderActionButtons({ order, btnClick }: OrderActionButtonsProps) {
  const actions = detailActions(order);
  const [first] = actions;
  if (isEntryAction(first))
    return (
      <LinearGradient colors={gold} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }}>
        <BounceButton title={entryTitles[first]} fontSize={15} onPress={() => btnClick(first)} style={styles.entry} />
      </LinearGradient>
    );
  return <FootActions actions={actions as OrderAction[]} onPress={btnClick} />;
}

const styles = StyleSheet.create(
  px2dp({
    row: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp._px2dp(20) },
    button: { width: 138, height: 48, borderColor: '#D6D6D6' },
    highlighted: { borderColor: colors.theme },
    label: { paddingHorizontal: 0, fontSize: labelSize(12) },
    highlightedLabel: { color: colors.theme },
    inCell: { marginTop: 20 },
    foot: { paddingVertical: 20, paddingHorizontal: 24, backgroundColor: colors.elbg },
    entry: { height: 90, backgroundColor: 'transparent' },
  }),
);
