/*
 * Shows the shop's available and frozen money, its movements month by month and the way to a
 * withdrawal. The balance comes from the shared shopStore, while the movements live in a log that
 * belongs to this mount of the page. Choosing a month restarts the log, and pulling the list
 * reloads both. When the shop's routes hide the log, it is neither loaded nor drawn, and the
 * balance and the withdrawal button remain.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DebouncedTouchable } from '~/component/buttons/DebouncedTouchable';
import { PlainImage } from '~/component/image/PlainImage';
import { kitImages } from '~/component/kitImages';
import { PagedList } from '~/component/lists/PagedList';
import { type Month, monthText } from '~/component/pickers/MonthPicker';
import { ShopEmptyView } from '~/component/views/EmptyView';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { commissionName } from '~/core/commissionName';
import { navigationService } from '~/core/navigationService';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { systemAlert } from '~/feedback/overlay/systemAlert';
import type { ShopMoneyLogEntry } from '~/services/shopWalletApi';
import { isShopRouteHidden, shopStore } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { newMoneyLog } from './moneyLog';
import { ShopMoneyLogFilter } from './ShopMoneyLogFilter';

/**
 * Date counts months from 0, so January's 0 becomes the 1 that Month uses here.
 */
const thisMonth = (): Month => ({ year: new Date().getFullYear(), month: new Date().getMonth() + 1 });

/** A shop's money and its movements. */
export default observer(function ShopBalancePage() {
  // Passing the function itself makes React call it on the first render only; calling it here
  // would build a new log each time and throw it away.
  const [log] = useState(newMoneyLog);
  const [month, setMonth] = useState(thisMonth);
  const [isChoosing, setChoosing] = useState(false);
  // Also decides what the withdrawal page receives: log.refresh, or nothing when there is no log
  // to reload. The method is handed over detached from log, so it has to work without its `this`.
  const isLogHidden = isShopRouteHidden('setlledList');

  // The wallet is read even when the log is hidden, because the balance card is always drawn.
  useEffect(() => void shopStore.updateShopWallet(), []);
  // Depends on isLogHidden, so a log that becomes visible after mounting is loaded at that moment.
  useEffect(() => {
    if (!isLogHidden) void log.reset(thisMonth());
  }, [isLogHidden, log]);

  // The sheet closes and the heading changes at once, without waiting for the log. The chosen
  // month is passed on directly because `month` keeps its old value until the next render.
  const choose = (chosen: Month) => {
    setChoosing(false);
    setMonth(chosen);
    void log.startOver(chosen);
  };
  // Neither request waits for the other, so a slow wallet doesn't hold up the list.
  const refresh = () => {
    void shopStore.updateShopWallet();
    void log.refresh();
  };
  return (
    <SafeAreaView>
      <ShopHeader title="账户余额" containerStyle={styles.white} />
      <View style={styles.page}>
        <BalanceCard />
        {!isLogHidden && (
          <View style={styles.log}>
            <View style={styles.head}>
              <Text style={styles.heading}>资金明细</Text>
              <DebouncedTouchable accessibilityLabel={`月份 ${monthText(month)}`} onPress={() => setChoosing(true)} style={styles.month}>
                <Text style={styles.monthText}>{monthText(month)}</Text>
                <ControlIcon name="caret-down" size={14} color={colors.content} />
              </DebouncedTouchable>
            </View>
            <PagedList
              store={log}
              keyExtractor={keyOf}
              renderItem={renderEntry}
              style={styles.white}
              onRefresh={refresh}
              empty={noEntries}
              end="暂无更多"
            />
          </View>
        )}
      </View>
      <DebouncedTouchable
        onPress={() => navigationService.goToRoute('ShopWithdrawalPage', { refresh: isLogHidden ? undefined : log.refresh })}
        style={styles.bar}
      >
        <Text style={styles.barText}>立即提现</Text>
      </DebouncedTouchable>
      <ModalLayer visible={isChoosing} align="bottom" onBackdrop={() => setChoosing(false)} onBack={() => setChoosing(false)}>
        <ShopMoneyLogFilter year={month.year} day={month.month} sureClick={choose} />
      </ModalLayer>
    </SafeAreaView>
  );
});

/**
 * Built on each press, so the text takes the commission name that applies at that time.
 */
const explainFrozen = () =>
  systemAlert(
    '',
    `店铺冻结金额：当店铺发布推广任务后，所有用户完成对应推广任务，所需支付的推广红包会先进行冻结相应金额(按每个任务设置的所有档次中平均最高的每份推广份数的${commissionName('share')}金额冻结)，等待系统确认是否有效后再支付推广红包，如系统确认无效后将会自动解冻相应金额 \n\n`,
    [{ text: '确定' }],
    { cancelable: true },
  );

/**
 * An observer of its own: these two amounts are read here and not in the page, so a change in them
 * redraws the card by itself. A frozen amount that is null or undefined shows as an empty text,
 * while 0 shows as 0.
 */
const BalanceCard = observer(function BalanceCard() {
  const { money, frozen_money } = shopStore.shopInfo;
  return (
    <View style={styles.card}>
      <Text style={styles.label}>店铺可用金额(元)</Text>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.money}>
        {String(money)}
      </Text>
      <View style={styles.frozen}>
        <Text style={styles.label}>店铺冻结金额(元)</Text>
        <Touchable accessibilityRole="button" accessibilityLabel="店铺冻结金额说明" onPress={explainFrozen} containerStyle={styles.info}>
          <PlainImage source={kitImages.sliceTip} style={styles.infoMark} />
        </Touchable>
        <Text style={styles.frozenMoney}>{String(frozen_money ?? '')}</Text>
      </View>
    </View>
  );
});

/** The server names the movements by nothing that could be a key. */
const keyOf = (_: ShopMoneyLogEntry, index: number) => String(index);

/**
 * The sign comes from the type and not from the amount: 12.5 reads +12.5 in the theme colour for
 * type 1, and -12.5 in the default colour for every other type. The money is printed as received,
 * without rounding.
 */
const renderEntry = ({ item: { remark, create_date, type, money } }: { item: ShopMoneyLogEntry }) => (
  <View style={styles.entry}>
    <View style={styles.texts}>
      <Text style={styles.remark}>{remark}</Text>
      <Text style={styles.time}>{datefmt(create_date)}</Text>
    </View>
    <Text style={[styles.amount, type === 1 && styles.income]}>{`${type === 1 ? '+' : '-'}${money}`}</Text>
  </View>
);

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  page: { flex: 1, backgroundColor: colors.minebg },
  card: { margin: 12, paddingVertical: 18, paddingHorizontal: 16, borderRadius: 8, backgroundColor: colors.elbg },
  label: { fontSize: 13, color: colors.textColor66 },
  money: { marginVertical: 10, fontSize: 32, fontWeight: 'bold' },
  frozen: { flexDirection: 'row', alignItems: 'center' },
  info: { padding: 8 },
  infoMark: { width: 14, height: 14 },
  frozenMoney: { flex: 1, fontSize: 15 },
  log: { flex: 1, backgroundColor: colors.elbg },
  head: {
    paddingLeft: 16,
    paddingRight: 12,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineTip,
  },
  heading: { fontSize: 15, fontWeight: 'bold' },
  month: {
    paddingVertical: 6,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderRadius: 4,
    backgroundColor: colors.minebg,
  },
  monthText: { fontSize: 13 },
  entry: {
    minHeight: 64,
    marginHorizontal: 16,
    paddingVertical: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.divider,
  },
  texts: { flex: 1, marginRight: 12 },
  remark: { fontSize: 14 },
  time: { marginTop: 6, fontSize: 12, color: colors.content },
  amount: { fontSize: 16, fontWeight: 'bold' },
  income: { color: colors.theme },
  empty: { justifyContent: 'flex-start', paddingTop: 60 },
  emptyPicture: { width: 140, height: 140 },
  bar: { height: 48, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
  barText: { fontSize: 16, color: '#fff' },
});

/**
 * Has to stand below the styles, which it reads as soon as the module loads; above them it would
 * throw. The page reads it only when rendering, by which time it exists. One shared element also
 * spares the list a new prop on each render.
 */
const noEntries = <ShopEmptyView hitText="暂无余额明细" imgStyle={styles.emptyPicture} style={styles.empty} />;
