/*
 * Shows an order before it is placed and lets the user submit it. One OrderDraft, made for the
 * life of the screen, holds the order, its flags and the view to show; the screen draws from it
 * and passes presses on to it. The draft is opened on mount and left on unmount, and in between it
 * also gets the changeCurrent events. Its address is checked whenever the screen gains focus. Once
 * the draft's view is no longer 'order', PopularQueue takes the place of the whole form.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { AddressCard } from '~/component/orders/AddressCard';
import { Card } from '~/component/views/Card';
import { FormScroll } from '~/component/views/FormScroll';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { useBackKey } from '~/feedback/useBackKey';
import type { OrderedWorker, OtoOrderConfirmShop } from '~/services/otoOrderApi';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { OrderDraft, type SubmitOrdersParams } from './OrderDraft';
import { OtoOrderShopGoods } from './OtoOrderShopGoods';
import { experienceText } from './orderTexts';
import { PopularQueue } from './PopularQueue';

/** A local-life order before it is placed. */
export default observer(function SubmitOrders({ route }: { route: { params: SubmitOrdersParams } }) {
  const screen = useScreen();
  // The initializer runs at the first render only, so redraws keep the same draft. Building it
  // directly in the body would begin a new order at each render.
  const [draft] = useState(() => new OrderDraft(route.params, screen));
  const { params, result } = draft;

  // Opening isn't awaited, so the subscription stands while the draft still loads. The cleanup
  // unsubscribes before leave(), so no changeCurrent event reaches a draft that has been left.
  useEffect(() => {
    void draft.open();
    const unsubscribe = appEvents.on('changeCurrent', draft.changeCurrent);
    return () => {
      unsubscribe();
      draft.leave();
    };
  }, [draft]);
  const navigation = useNavigation();
  const { isCreating } = draft;
  useBackKey(() => isCreating);
  // The swipe back is off while the order is being created and comes back as soon as isCreating
  // falls, whether or not that went well. The back key's handler above follows the same flag.
  useEffect(() => navigation.setOptions({ gestureEnabled: !isCreating }), [navigation, isCreating]);
  // Runs at each focus, not just the first, so coming back from ShoppingAddress checks the address
  // again. The useCallback matters: with a new function at each render, the effect would run again
  // after every redraw.
  useFocusEffect(useCallback(() => draft.checkAddress(), [draft]));

  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // whichever view is shown.
  if (draft.view !== 'order') return <PopularQueue draft={draft} onClose={screen.close} />;
  // Taken from the first goods of the first shop alone. It is undefined while there is no result
  // or a list is empty, and then the staff row isn't drawn.
  const worker = result?.list[0]?.goods_list[0]?.worker_info;
  return (
    <SafeAreaView>
      <Header title="提交订单" containerStyle={styles.white} />
      {draft.isLoading ? (
        <LoadingView.Default />
      ) : (
        <>
          <FormScroll style={styles.ground}>
            {params.isLuck && (
              <Card style={styles.line}>
                <Text style={[styles.fill, styles.text]}>共需参与用户</Text>
                <Text style={styles.text}>{`${params.group_num_total ?? 0}人`}</Text>
              </Card>
            )}
            {draft.needsAddress && <AddressBlock draft={draft} />}
            {result?.list.map(shop => (
              <OtoOrderShopGoods key={shop.shop_id} draft={draft} shop={shop} />
            ))}
            {draft.category === 6 && worker?.name && (
              <OtoOrderStaffRow worker_info={worker} {...(result?.list[0] as OtoOrderConfirmShop)} />
            )}
            <View style={styles.end} />
          </FormScroll>
          <OtoSubmitBarAlt total_amount={result?.total_amount} submitOrder={() => void draft.submit()} />
        </>
      )}
      {draft.isSubmitting && (
        <View style={styles.overlay}>
          <LoadingView text="提交订单中..." />
        </View>
      )}
    </SafeAreaView>
  );
});

/**
 * An observer of its own that gets the draft instead of the address: the address is read in here,
 * so a change of it needn't redraw the whole form. Category 6 asks for a service address, the
 * others for a plain one.
 */
const AddressBlock = observer(({ draft }: { draft: OrderDraft }) => (
  <AddressCard
    address={draft.address}
    addText={draft.category === 6 ? '添加服务地址' : '添加地址'}
    onPress={() => navigationService.goToRoute('ShoppingAddress')}
  />
));

/** Who does the service that is ordered. */
const OtoOrderStaffRow = ({ worker_info: worker, shop_name }: { worker_info: OrderedWorker; shop_name: string }) => (
  <Card>
    <Text style={styles.name}>服务员工</Text>
    <View style={[styles.line, styles.worker]}>
      <Image source={worker.avatar} style={styles.avatar} />
      <View style={styles.fill}>
        <Text style={styles.text}>{worker.name}</Text>
        <Text style={styles.place}>{`${Number(worker.gender) === 1 ? '男' : '女'} 从业${experienceText(worker.experience)}`}</Text>
      </View>
    </View>
    <View style={styles.line}>
      <Image source={Images.sou_shop} style={styles.shopIcon} />
      <Text numberOfLines={1} style={[styles.phone, styles.shop]}>
        {shop_name}
      </Text>
    </View>
  </Card>
);

/**
 * The amount is printed as it comes; the cast only satisfies the type checker and formats nothing.
 * Without a result the default of 0 is shown.
 */
const OtoSubmitBarAlt = ({ total_amount = 0, submitOrder }: { total_amount?: Amount; submitOrder?: () => void }) => (
  <Touchable accessibilityRole="button" onPress={submitOrder} containerStyle={styles.bar}>
    <Text style={styles.barText}>
      {'合计 ¥'}
      <Text style={styles.total}>{total_amount as string}</Text>
      {' 提交订单'}
    </Text>
  </Touchable>
);

/**
 * The overlay stays out of px2dp because absoluteFill is a ready style with all edges at 0. As the
 * last child of the SafeAreaView it lies over both the form and the submit bar.
 */
const styles = StyleSheet.create({
  ...px2dp({
    white: { backgroundColor: colors.elbg },
    ground: { backgroundColor: colors.bodybg },
    fill: { flex: 1 },
    end: { height: 40 },
    line: { flexDirection: 'row', alignItems: 'center' },
    text: { fontSize: 14 },
    name: { fontSize: 15, fontWeight: 'bold' },
    phone: { fontSize: 13, fontWeight: 'normal', color: colors.content },
    place: { marginTop: 8, fontSize: 13, lineHeight: 18 },
    worker: { marginVertical: 20 },
    avatar: { width: 80, height: 80, marginRight: 20, borderRadius: 40 },
    shopIcon: { width: 28, height: 28 },
    shop: { flex: 1, marginLeft: 12 },
    bar: { height: 100, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
    barText: { fontSize: 16, color: '#fff' },
    total: { fontSize: 20, fontWeight: 'bold', color: '#fff' },
  }),
  overlay: StyleSheet.absoluteFill,
});
