/*
 * Shows one after-sale request as a stack of cards, with the buttons that its state permits. Each
 * time the screen gains focus it asks the shared store for the record of its line; refundProgress
 * turns that record into cards and button flags, and requestFields into the rows of the request
 * itself. The store has one current record for all screens, so this one uses it only while the
 * store's refundLine is its own line. From here the user can withdraw the request, enter a waybill
 * or apply again.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { ImagePickerGrid } from '~/component/pictures/ImagePickerGrid';
import { openPictures } from '~/component/pictures/openPictures';
import { pictureList } from '~/component/pictures/pictureList';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { systemAlert } from '~/feedback/overlay/systemAlert';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { colors } from '~/theme/colors';
import { appEvents } from '~/utils/appEvents';
import { zyOrderStore } from '../zyOrderStore';
import { AfterSaleGoodsRow } from './AfterSaleGoodsRow';
import type { AfterSaleEntry } from './afterSaleEntry';
import { ReturnAddressBlock } from './ReturnAddressBlock';
import { refundProgress, requestFields } from './refundProgress';

/** How the after-sale request of a goods line stands. */
export default observer(function RefundProgressScreen({ route }: ScreenProps<{ LogisticsPage: AfterSaleEntry }, 'LogisticsPage'>) {
  const entry = route.params;
  const screen = useScreen();
  const runOnce = useAsyncLock();
  // Built once, because its identity matters: it is compared by reference below and is a
  // dependency of the focus effect. A new object at each render would not match the one the store
  // was asked with and would start the request again.
  const [line] = useState(() => ({ goods_id: entry.goods_id ?? '', sku_id: entry.sku_id ?? '', order_id: entry.order_id }));
  // Another screen may have asked for another line meanwhile, or the waybill was entered.
  useFocusEffect(useCallback(() => void zyOrderStore.getRefundDetail(line), [line]));

  // Relies on the store keeping the very object it was given and not a copy. A second screen on
  // the same goods has its own object, so it does not take this one's record for its own.
  const isLoaded = zyOrderStore.refundLine === line;
  // The empty object lets the helpers below run before anything is loaded. Once the line is
  // loaded, an empty record means that there is nothing to show, and the retry view appears.
  const record = isLoaded ? zyOrderStore.refundDetail : {};
  const { cards, canWithdraw, needsWaybill, canResubmit } = refundProgress(record);
  const pictures = pictureList(record.images);

  // Leaving by the header tells the order detail to refresh first, as the request may have changed
  // meanwhile.
  const leave = () => {
    appEvents.emit('just_refreshOrderDetail', {});
    screen.close();
  };
  // Turns the dialog into a promise for runOnce: 取消 resolves it at once, while 继续撤销 resolves it
  // with the promise of the cancellation, so the lock spans both the question and the request.
  const withdraw = () =>
    new Promise<void>(done =>
      systemAlert('', '售后申请撤销后将终止售后服务，是否继续撤销？', [
        { text: '取消', onPress: () => done() },
        { text: '继续撤销', onPress: () => done(zyOrderStore.cancelAfterSale({ refund_id: record.refund_id ?? '' }, line)) },
      ]),
    );
  const resubmit = () => {
    // A request of another type than 1 starts again at the chooser, marked 待收货, where the user
    // picks between refund and return. Type 1 goes straight to the form with 退款 already set.
    if (record.type !== 1) navigationService.goToRoute('MyZYDaiSHbackPage', { ...entry, type: '待收货' });
    // Shipped goods are otherwise taken to go back.
    else navigationService.goToRoute('MyZYSaleDetail', { ...entry, titledes: '退款' });
  };
  return (
    <SafeAreaView>
      <Header title="售后服务" onBack={leave} containerStyle={styles.header} />
      {!isLoaded ? (
        <LoadingView.Default />
      ) : Object.keys(record).length === 0 ? (
        <NetError doRefresh={() => zyOrderStore.getRefundDetail(line)} />
      ) : (
        <ScrollView contentContainerStyle={styles.page}>
          {cards.map(({ title, lines, fields }) => (
            <ReturnAddressBlock key={title} title={title} justinfo={lines} obj={fields} />
          ))}
          <ReturnAddressBlock
            topCom={<AfterSaleGoodsRow data={record} style={styles.inner} />}
            obj={requestFields(record)}
            bomCom={
              pictures.length > 0 && (
                <ImagePickerGrid
                  justShow
                  imageArr={pictures}
                  justShowClick={index => openPictures(pictures, index, { counter: true })}
                  style={styles.pictures}
                />
              )
            }
          />
        </ScrollView>
      )}
      <View style={styles.foot}>
        {canWithdraw && (
          <BottomBar
            text="撤销售后申请"
            onPress={() => runOnce(withdraw)}
            style={[styles.button, needsWaybill && styles.light]}
            textStyle={needsWaybill && styles.darkText}
          />
        )}
        {needsWaybill && (
          <BottomBar
            text="填写物流单号"
            onPress={() => navigationService.goToRoute('LogisticsChoose', { refund_id: record.refund_id })}
            style={styles.button}
          />
        )}
        {canResubmit && <BottomBar text="重新提交" onPress={resubmit} style={styles.button} />}
      </View>
    </SafeAreaView>
  );
});

/**
 * Each button has flex 1 in a row, so a single one fills the foot and two share it equally. The
 * light colours set the withdrawal back when the waybill button stands beside it.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  page: { paddingBottom: 20 },
  inner: { marginHorizontal: 0, marginTop: 0, paddingHorizontal: 0, paddingVertical: 0 },
  pictures: { paddingHorizontal: 0, paddingBottom: 0 },
  foot: { flexDirection: 'row' },
  button: { flex: 1 },
  light: { backgroundColor: colors.elbg },
  darkText: { color: colors.title },
});
