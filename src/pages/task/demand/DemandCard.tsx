/*
 * Draws one task as a card and reports presses upward without changing anything itself. The task's
 * status picks the colours and which lines appear, while `kind` picks the layout of the amounts;
 * `tagOf` and `actionsOf` supply the tag and the buttons. Opening a card hands over the whole
 * task, whereas a button hands over its action with a list of ids. When a `choice` store is passed
 * and is managing, a tick box appears beside the card and toggles the id in that store.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { demandPictures } from '../storedPictures';
import type { DemandListStore } from './DemandListStore';
import { actionsOf, type DemandAction, type DemandKind, tagOf } from './demandKinds';
import { type DemandTask, DemandTaskStatus } from './taskOrderService';

interface DemandCardProps {
  task: DemandTask;
  kind: DemandKind;
  /** Of a list whose tasks can be chosen. */
  choice?: DemandListStore;
  /**
   * Receives the whole task rather than its id, because the list's handler also needs the status
   * to decide how to open the details.
   */
  onOpen: (task: DemandTask) => void;
  /**
   * Takes a list of ids so that one handler serves both a card, which passes `[id]`, and the batch
   * bar, which passes every ticked id.
   */
  onAction: (action: DemandAction, ids: readonly DemandTask['id'][]) => void;
}

/**
 * Draws the state only and handles no press: whoever uses it wraps it in a Touchable that carries
 * the checkbox role. The list's select-all row shares it.
 */
export const TickBox = ({ isTicked }: { isTicked: boolean }) => (
  <PlainImage source={isTicked ? demandPictures.ticked : demandPictures.unticked} style={styles.box} />
);

/** One published task, or one user's taking of it, with what the merchant can do about it. */
export const DemandCard = observer(function DemandCard({ task, kind, choice, onOpen, onAction }: DemandCardProps) {
  const { id, status, amount, total_amount } = task;
  // False when the list offers no choice. The store is read while the observer renders, so a
  // changed tick redraws the card.
  const isTicked = choice?.isTicked(id) ?? false;
  const isCancelled = status === DemandTaskStatus.cancelled;
  // A published task has no taker yet: its order number is left blank, the taker's lines are
  // hidden, and the time shown is `created_at` instead of `send_at`.
  const isPublished = status === DemandTaskStatus.published;
  // This `category` belongs to the task itself and marks an appointed one. It is not the
  // `category` route parameter of DemandDetail, which the list derives from the status.
  const isAppointed = task.category === 2;
  // Either a style or `false`, which React Native skips in a style array. It must stay last in
  // each array, so that its colour wins over the normal one.
  const grey = isCancelled && styles.grey;
  const tag = tagOf(task);
  // The order matters, since the last action is drawn as the filled main button: of two actions
  // the second is filled, and a single action is filled itself.
  const actions = actionsOf(task, kind);
  // The inner text needs `grey` as well, because `styles.amount` sets its own colour and would
  // otherwise stay in the theme colour on a cancelled task.
  const sum = (value: ReactNode) => (
    <Text style={[styles.unit, grey]}>
      <Text style={[styles.amount, grey]}>{value}</Text>元
    </Text>
  );
  // The labels also serve as React keys below, so they must differ from each other. An undefined
  // value leaves just its label on the line.
  const taker: [string, string | undefined][] = [
    ['接单人姓名：', task.user_real_name],
    ['接单人联系方式：', task.user_mobile],
    ['接单时间：', task.created_at],
  ];
  // The tick box and the action buttons stand outside the Touchable that opens the task, so
  // pressing one of them does not open the details too.
  return (
    <View style={styles.row}>
      {choice?.isManaging && (
        <Touchable
          accessibilityRole="checkbox"
          accessibilityLabel={`选择任务${task.order_no}`}
          aria-checked={isTicked}
          onPress={() => choice.toggle(id)}
          containerStyle={styles.tick}
        >
          <TickBox isTicked={isTicked} />
        </Touchable>
      )}
      <View style={styles.card}>
        <Touchable accessibilityRole="button" onPress={() => onOpen(task)}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={[styles.fill, styles.small, grey]}>
              任务编号：{isPublished ? '' : task.order_no}
            </Text>
            {tag && <Text style={[styles.tag, { backgroundColor: tag.color }]}>{tag.text}</Text>}
          </View>
          <View style={styles.titleLine}>
            <PlainImage source={isCancelled ? demandPictures.greyTag : demandPictures.tag} style={styles.icon} />
            <Text style={[styles.title, grey]}>{task.title}</Text>
          </View>
          {kind === 'own' ? (
            <>
              {isAppointed && <Text style={[styles.small, grey]}>任务类型：指定任务</Text>}
              <View style={styles.line}>
                <Text style={[styles.time, grey]}>{isPublished ? task.created_at : task.send_at}</Text>
                {sum(amount)}
              </View>
            </>
          ) : (
            <View style={styles.line}>
              <View style={styles.fill}>
                <Text style={[styles.small, grey]}>合计支付金额：{sum(total_amount)}</Text>
                <Text style={[styles.small, grey]}>用户到账金额：{amount}元</Text>
                <Text style={[styles.time, grey]}>{isPublished ? task.created_at : task.send_at}</Text>
              </View>
              {isAppointed && (
                <View accessible accessibilityLabel="指定任务">
                  <PlainImage source={isCancelled ? demandPictures.appointedCancelled : demandPictures.appointed} style={styles.badge} />
                </View>
              )}
            </View>
          )}
          {!isPublished && (
            <View style={styles.taker}>
              {taker.map(([label, value]) => (
                <Text key={label} style={[styles.small, grey]}>
                  {label}
                  {value}
                </Text>
              ))}
            </View>
          )}
        </Touchable>
        {actions.length > 0 && (
          <View style={styles.actions}>
            {actions.map((action, index) => (
              <Touchable
                key={action.name}
                accessibilityRole="button"
                onPress={() => onAction(action, [id])}
                containerStyle={[styles.button, index === actions.length - 1 && styles.main]}
              >
                <Text style={[styles.label, index === actions.length - 1 && styles.white]}>{action.name}</Text>
              </Touchable>
            ))}
          </View>
        )}
      </View>
    </View>
  );
});

/**
 * `tag` never shrinks while the order number beside it fills the remaining width and is cut to one
 * line, so a long number cannot squeeze the tag.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 10, paddingHorizontal: 10 },
  tick: { paddingVertical: 20, paddingRight: 10 },
  box: { width: 20, height: 20 },
  card: { flex: 1, padding: 12, borderRadius: 8, backgroundColor: colors.elbg },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  fill: { flex: 1 },
  small: { fontSize: 13, lineHeight: 22, color: colors.textColor66 },
  tag: {
    flexShrink: 0,
    marginLeft: 8,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 3,
    overflow: 'hidden',
    fontSize: 12,
    color: '#fff',
  },
  titleLine: { marginVertical: 8, flexDirection: 'row' },
  icon: { width: 16, height: 16, marginTop: 3, marginRight: 6 },
  title: { flex: 1, minWidth: 0, fontSize: 15, lineHeight: 22, fontWeight: 'bold' },
  time: { flexShrink: 1, fontSize: 12, lineHeight: 22, color: colors.content },
  unit: { flexShrink: 1, fontSize: 13, color: colors.theme },
  amount: { fontSize: 18, fontWeight: 'bold', color: colors.theme },
  grey: { color: colors.color979797 },
  badge: { width: 60, height: 60 },
  taker: { marginTop: 8, paddingTop: 8, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineTip },
  actions: { marginTop: 12, flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
  button: { paddingHorizontal: 14, height: 30, borderRadius: 15, borderWidth: 1, borderColor: colors.lineTip, justifyContent: 'center' },
  main: { borderColor: colors.theme, backgroundColor: colors.theme },
  label: { fontSize: 13 },
  white: { color: '#fff' },
});
