/*
 * Shows the balance that the route's `kind` names, with ways to its records and to a withdrawal.
 * On each focus it writes the kind to the shared userStore and asks for new figures; as an
 * observer it draws again when they change. The user balance adds a frozen sum and three
 * statistics, whose question marks all open one Modal through `explained`. For a withdrawal the
 * store works out the next step, and this screen only goes where that step points.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image, ImageBackground } from '~/component/image/Image';
import { Modal } from '~/component/modals/Modal';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import type { BalanceType } from '~/core/walletKind';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import type { WalletCell } from '~/services/userCenterTypes';
import { useKnownUser } from '~/stores/useKnownUser';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { money } from '~/utils/money';
import { ConfirmBar } from '../withdraw/form/WithdrawPage';
import { explanationOf } from './explanations';

/**
 * Indexed by `kind`. `recordsParams` goes to BalanceDetail as it stands: `pageType` 1 picks the
 * task records there, while undefined leaves it with those of the user balance.
 */
const wallets = {
  user: { title: '钱包', records: '可用余额明细', recordsParams: undefined, label: '可用金额(元)' },
  task: { title: '任务钱包', records: '任务余额明细', recordsParams: { pageType: 1 }, label: '总金额(元)' },
};

/**
 * Serves as the Modal's title and as the argument of explanationOf, so a change of wording here
 * has to suit the explanations too.
 */
const availableAmount = '可用金额';

/**
 * Hands its own title back on a tap, so the one setter `setExplained` serves every question mark
 * without a closure for each.
 */
function Question({ title, onPress, tint }: { title: string; onPress: (title: string) => void; tint?: string }) {
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`${title}说明`}
      onPress={() => onPress(title)}
      containerStyle={styles.question}
    >
      <Image source={Images.ques} style={styles.questionMark} tintColor={tint} />
    </Touchable>
  );
}

/**
 * A cell without a value reads ￥0, and one without a title explains the empty title.
 */
function Statistic({ cell: { title = '', value }, onExplain }: { cell: WalletCell; onExplain: (title: string) => void }) {
  return (
    <View style={styles.statistic}>
      <View style={styles.row}>
        <Text numberOfLines={1} style={styles.statisticTitle}>
          {title}
        </Text>
        <Question title={title} onPress={onExplain} />
      </View>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.statisticValue}>
        ￥{value ?? 0}
      </Text>
    </View>
  );
}

/** One of the user's two balances, and the way to its withdrawal. */
export default observer(function Wallet({ route: { params } }: { route: { params: { kind: BalanceType } } }) {
  const { kind } = params;
  const screen = useScreen();
  const runOnce = useAsyncLock();
  // Undefined means closed. The Modal tests for exactly that, so even an empty title opens it.
  const [explained, setExplained] = useState<string>();

  useKnownUser();
  // An effect on focus rather than on mounting, because this screen stays mounted beneath those it
  // opens and the balance may have changed on the way back. Without useCallback each render would
  // pass a new function and run the effect again, and its update of the store could cause the next
  // render.
  useFocusEffect(
    useCallback(() => {
      // The store is shared, and a wallet of the other kind may have left its own value, so this
      // is set again on each focus and before the update starts.
      userStore.balance_type = kind;
      void userStore.updateWallet();
    }, [kind]),
  );

  // The button discards the promise, so every failure has to end in this function's catch.
  const withdraw = async () => {
    try {
      const step = await userStore.getPayoutStep(kind);
      // The user may have left while the step was being worked out; going on would then pull them
      // away from another screen. No step means that there is nowhere to go.
      if (!step || !screen.isOnTop()) return;
      // 'ready' is a bare word without a route, unlike the other steps, which bring their route
      // and params along.
      if (step === 'ready') navigationService.goToRoute('NewWithdrawalPage');
      else navigationService.goToRoute(step.route, step.params);
    } catch (error) {
      if (screen.isOnTop()) Toast.errorHandle(error);
    }
  };

  const { title, records, recordsParams, label } = wallets[kind];
  // Read during render, so that the observer notes these fields and draws again when the wallet
  // update replaces them.
  const { balanceAmount, taskBalanceAmount, frozenBalanceAmount, walletStatic1, walletStatic2, walletStatic3 } = userStore.userWallte;
  // Also decides on the withdrawal button: the task wallet always has it, the user wallet only
  // with `showHeadWithdraw` set, and a balance not yet there counts as not set.
  const isUser = kind === 'user';
  return (
    <SafeAreaView>
      <Header
        title={title}
        containerStyle={styles.white}
        rightComponent={
          <Touchable
            accessibilityRole="button"
            onPress={() => navigationService.goToRoute('BalanceDetail', recordsParams)}
            containerStyle={styles.records}
          >
            <Text numberOfLines={1} style={styles.recordsText}>
              {records}
            </Text>
          </Touchable>
        }
      />
      <ScrollView contentContainerStyle={styles.content}>
        <ImageBackground source={Images.mywallet_bg} style={styles.card} containerStyle={styles.figures}>
          <View style={styles.row}>
            <Text style={styles.label}>{label}</Text>
            {isUser && <Question title={availableAmount} onPress={setExplained} tint="#fff" />}
          </View>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
            {isUser ? balanceAmount : taskBalanceAmount}
          </Text>
          {isUser && money(frozenBalanceAmount).gt(0) && <Text style={styles.frozen}>冻结金额{frozenBalanceAmount}(元)</Text>}
        </ImageBackground>
        {isUser && (
          <View style={styles.statistics}>
            <Statistic cell={walletStatic1} onExplain={setExplained} />
            <Statistic cell={walletStatic2} onExplain={setExplained} />
            <Statistic cell={walletStatic3} onExplain={setExplained} />
          </View>
        )}
        {(!isUser || Boolean(userStore.userinfo.balance?.showHeadWithdraw)) && (
          <ConfirmBar title="立即提现" onPress={() => void runOnce(withdraw)} style={styles.withdraw} />
        )}
      </ScrollView>
      <Modal
        visible={explained !== undefined}
        setModalVisible={() => setExplained(undefined)}
        title={explained}
        content={explanationOf(explained ?? '')}
        cancelButton={false}
      />
    </SafeAreaView>
  );
});

/**
 * The sizes in the px2dp block are drawn for a width of 375: the card's 345 is what the content's
 * padding of 15 on both sides leaves. Those after it are used as written.
 */
const styles = StyleSheet.create({
  ...px2dp(
    {
      content: { paddingHorizontal: 15, paddingVertical: 15 },
      card: { width: 345, minHeight: px2dp._px2dp(140, 375) },
      figures: { paddingHorizontal: 20, paddingVertical: 18 },
      statistics: { marginTop: 12, paddingVertical: 16, borderRadius: 8, flexDirection: 'row', backgroundColor: colors.elbg },
      statistic: { flex: 1, paddingHorizontal: 6, alignItems: 'center' },
      statisticValue: { marginTop: 8, fontSize: 16, fontWeight: 'bold' },
      question: { padding: 5 },
      questionMark: { width: 13, height: 13 },
      withdraw: { marginTop: 36, borderRadius: 23 },
    },
    { uiWidthPx: 375 },
  ),
  white: { backgroundColor: colors.elbg },
  records: { height: '100%', justifyContent: 'center' },
  recordsText: { fontSize: labelSize(12) },
  row: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  label: { fontSize: 13, color: '#fff' },
  amount: { marginTop: 10, fontSize: 34, fontWeight: 'bold', color: '#fff' },
  frozen: { marginTop: 6, fontSize: 12, color: '#fff' },
  statisticTitle: { flexShrink: 1, fontSize: labelSize(12), color: colors.content },
});
