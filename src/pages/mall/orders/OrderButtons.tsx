/*
 * Draws the buttons that go with an order, in its list cell and at the foot of the detail screen.
 * Which actions to offer comes from listActions and detailActions; the components here settle the
 * look and hand the pressed action back to the caller. An order whose first action is an entry
 * action gets a single gold button in place of the row.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { BounceButton } from '~/component/buttons/BounceButton';
import { ActionRow, FootActions } from '~/component/orders/ActionRow';
import type { MallOrder, MallOrderDetail } from '~/services/mallOrderTypes';
import { px2dp } from '~/theme/px2dp';
import { detailActions, type EntryAction, entryTitles, isHighlighted, listActions, type OrderAction } from './orderActions';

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
      <ActionRow actions={actions} isHighlighted={isHighlighted} onPress={action => onAction(order, action)} />
    </View>
  );
}

interface OrderActionButtonsProps {
  order: MallOrderDetail;
  btnClick: (action: OrderAction | EntryAction) => void;
}

const gold = ['#EDCC8D', '#AE8D4F'] as const;
/**
 * Accepts undefined because taking the first of an empty action list yields it.
 */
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
  // The cast rests on an entry action standing first in the list, since the test above looks at
  // the first one alone.
  return <FootActions actions={actions as OrderAction[]} isHighlighted={isHighlighted} onPress={btnClick} />;
}

const styles = StyleSheet.create(
  px2dp({
    inCell: { marginTop: 20 },
    entry: { height: 90, backgroundColor: 'transparent' },
  }),
);
