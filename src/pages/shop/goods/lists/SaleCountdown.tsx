/*
 * Shows above a goods card how its sale stands: a date while the start or end is far off, a
 * running clock when it is near, or a note that the goods are sold out. The shared sale clock
 * works out phase and seconds from the times and the stock, and the phase picks the label and the
 * value. The outer component exists to remount the inner one through its key.
 */
import { StyleSheet, View } from 'react-native';
import { clockDigits, type SaleRules } from '~/component/goodsList/saleClock';
import { useSaleClock } from '~/component/goodsList/useSaleClock';
import type { ListedGoods } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';

/** Only clocks go on by themselves: a date stays until the list is opened again. */
const rules: SaleRules = { limit: 172_800, boundCounts: true, ticking: ['before-clock', 'running-clock'] };

/**
 * These fields are the ones in the key, so a change of stock from 3 to 2 also starts the clock
 * afresh.
 */
type Goods = Pick<ListedGoods, 'id' | 'publish_start_at' | 'publish_end_at' | 'stock'>;

/** Where goods stand in their sale. It begins anew with other goods in a reused row, and with new times or stock. */
export const SaleCountdown = ({ goods }: { goods: Goods }) => (
  <Countdown key={[goods.id, goods.publish_start_at, goods.publish_end_at, goods.stock].join()} goods={goods} />
);

function Countdown({ goods: { publish_start_at, publish_end_at, stock } }: { goods: Goods }) {
  const { phase, seconds } = useSaleClock({ begin: publish_start_at, end: publish_end_at, stock }, rules);
  const date = (time: Goods['publish_start_at']) => datefmt(time, 'MM-dd');
  const clock = () => clockDigits(seconds).join(':');
  // Entries are functions, so only the current phase formats its value. Phases without a value
  // leave time at its empty default.
  const [label, time = ''] = {
    'before-days': () => ['开抢日期', date(publish_start_at)],
    'before-clock': () => ['距开抢', clock()],
    'running-days': () => ['结束日期', date(publish_end_at)],
    'running-clock': () => ['距结束', clock()],
    'sold-out': () => ['商品已抢完'],
    // The empty label keeps the row and its height after the sale.
    over: () => [''],
  }[phase]();
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      {time !== '' && <Text style={styles.time}>{time}</Text>}
    </View>
  );
}

/**
 * Digits of equal width keep the clock from shifting as it runs.
 */
const styles = StyleSheet.create({
  row: {
    height: 38,
    marginHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineTip,
  },
  label: { fontSize: 13, color: colors.font },
  time: { marginLeft: 8, fontSize: 14, fontWeight: 'bold', fontVariant: ['tabular-nums'], color: colors.theme },
});
