/*
 * Draws one after-sale request as a card in the list: buyer, goods, state with the time left, and
 * the amount. Whether the goods are unfolded is kept in the store and not in the cell, so it
 * outlasts the cell's scrolling out of view. The store also takes the report when a deadline ends.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '~/component/modals/PromptCard';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { cardStyle } from '~/component/views/Card';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { DeadlineText } from '../DeadlineText';
import { openOrderScreen } from '../openOrderScreen';
import { FoldToggle, foldedLines, ShopOrderBuyerRow } from '../orderRows';
import type { ShopRefund } from '../shopOrderTypes';
import { cellText, deadlineOf, isSettled } from './refundTexts';
import type { SaleLists } from './ShopSaleListPage';

interface ShopSaleCellProps {
  refund: ShopRefund;
  /**
   * Shared by the cells of all tabs, so a request unfolded in one tab is unfolded in the other as
   * well.
   */
  store: SaleLists;
}

/** An after-sale request in the list. */
export const ShopSaleCell = observer(function ShopSaleCell({ refund, store }: ShopSaleCellProps) {
  const { id, user, created_at, orderGoods, amount } = refund;
  // Both the goods and the button at the bottom lead here. Only the id is handed on, and the
  // detail page loads the request itself.
  const open = () => openOrderScreen('ShopSaleDetailPage', { id });
  // Read from a MobX set while rendering, which is why the cell has to be an observer: without
  // that a tap on the toggle would change the store but not the card.
  const isOpen = store.isUnfolded(id);
  // Placed once at most: beside the goods if there is exactly one, or on a line of its own under
  // the state if there are several. With no goods it isn't drawn.
  const total = <Text style={styles.price}>{`¥ ${amount}`}</Text>;
  // FlashList reuses a cell for another row. The `key` on the state row makes React build it anew
  // for another request, so that a countdown doesn't carry over from the one before. While folded,
  // `slice` keeps the first `foldedLines` goods; an undefined end keeps all of them.
  return (
    <View style={cardStyle}>
      <ShopOrderBuyerRow user={user} time={created_at} />
      <Touchable accessibilityRole="button" accessibilityLabel={`售后${id}`} onPress={open}>
        {orderGoods.slice(0, isOpen ? undefined : foldedLines).map((goods, index) => (
          <GoodsRow
            // biome-ignore lint/suspicious/noArrayIndexKey: goods are known by their place
            key={index}
            logo={goods.goods_image}
            title={goods.goods_title}
            spec={goods.goods_sku_spec}
            specIsText
            specIsWhole
            more={
              orderGoods.length === 1 && (
                <Text style={styles.amount}>
                  退款金额：
                  {total}
                </Text>
              )
            }
          >
            <Text style={styles.count}>{`x${goods.goods_num}`}</Text>
          </GoodsRow>
        ))}
      </Touchable>
      <FoldToggle count={orderGoods.length} isOpen={isOpen} onPress={() => store.fold(id)} />
      <ShopSaleStateRow key={id} refund={refund} store={store} />
      {orderGoods.length > 1 && (
        <Text style={[styles.amount, styles.total]}>
          退款金额：
          {total}
        </Text>
      )}
      <PillButton label="查看详情" onPress={open} style={styles.button} textStyle={styles.label} />
    </View>
  );
});

/** How the request stands, and the time left for the next step. */
function ShopSaleStateRow({ refund, store }: ShopSaleCellProps) {
  // A settled request has no next step, so it loses both the highlight and the countdown.
  const isOver = isSettled(refund);
  // For a settled request this value has no meaning, and it isn't shown. Otherwise the same time
  // is counted down and reported with the id, which together tell which deadline has ended, since
  // a request can pass through several.
  const time = deadlineOf(refund);
  return (
    <View style={styles.state}>
      <Text style={styles.name}>售后</Text>
      <View style={styles.texts}>
        <Text style={[styles.text, !isOver && styles.open]}>{cellText(refund)}</Text>
        {!isOver && (
          <DeadlineText
            time={time}
            clockLead={refund.clockLead}
            onEnd={() => store.reportEnd(refund.id, time)}
            style={[styles.text, styles.open]}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    count: { marginLeft: 20, fontSize: 12, color: colors.content },
    amount: { marginTop: 12, fontSize: 12 },
    price: { fontSize: 14, fontWeight: 'bold', color: colors.theme },
    total: { marginBottom: 4, textAlign: 'right' },
    state: {
      marginVertical: 12,
      paddingVertical: 16,
      paddingHorizontal: 20,
      flexDirection: 'row',
      borderRadius: 8,
      backgroundColor: colors.minebg,
    },
    name: { marginRight: 20, fontSize: 13, lineHeight: 19, fontWeight: 'bold' },
    texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: px2dp._px2dp(12) },
    text: { fontSize: 13, lineHeight: 19 },
    open: { color: colors.theme },
    button: { alignSelf: 'flex-end', marginTop: 12, height: 52, paddingHorizontal: 24, borderColor: colors.flasBtn },
    label: { fontSize: 12 },
  }),
);
