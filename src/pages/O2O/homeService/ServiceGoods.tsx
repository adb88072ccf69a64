/*
 * Shows one home service and lets the user gather what a booking needs: an address, a spec with
 * its number, and an institution with a time. The choices live in homeSelectionStore, which the
 * screens opened from the three rows write to, and come back here through one BookingDraft that
 * the observers read. The store is opened for this id when the screen mounts and turned back to it
 * on each focus, since another booking may have been on top meanwhile. The footer button hands
 * over to the draft's submit.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback, useEffect, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HtmlContentView } from '~/component/HtmlContentView';
import { Image } from '~/component/image/Image';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { GetPrices } from '~/core/getPrices';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { useRecordOrLeave } from '~/feedback/useRecordOrLeave';
import { Diment } from '~/host/metrics';
import { type OtoServiceCategoryDetail, otoShopApi } from '~/services/otoShopApi';
import { homeSelectionStore } from '~/stores/homeSelectionStore';
import { OrderAddress } from '~/stores/OrderAddress';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { datefmt } from '~/utils/format';
import { GoodsBanner } from '../goods/GoodsBanner';
import { goodsMedia } from '../shop/shopRecord';
import { BookingDraft } from './BookingDraft';
import { ServiceFooterButton } from './ServiceFooterButton';

/** Books a service at home. */
export default observer(function ServiceGoods({ route }: { route: { params: { id: number | string } } }) {
  const { id } = route.params;
  const screen = useScreen();
  // Built in a state initializer, so one draft lasts as long as the screen and isn't made anew
  // with each render.
  const [draft] = useState(() => new BookingDraft(id, screen));
  // Opening begins the item with no choices: booking.test.ts opens 71 a second time and finds its
  // spec and address undefined. It stands before the focus effect because effects run in the order
  // they are declared, so on mount comeBack finds the booking already opened.
  useEffect(() => homeSelectionStore.open(id), [id]);
  // Makes this item's choices the current ones again, as when 72 was opened above 71 and the user
  // returns to 71. The useCallback is needed because useFocusEffect runs again whenever it gets a
  // new function while the screen has focus.
  useFocusEffect(useCallback(() => homeSelectionStore.comeBack(id), [id]));
  useEffect(() => {
    const address = new OrderAddress(screen);
    // What on returns is handed to React as the cleanup. Without the return, each change of id or
    // screen would add one more listener, and the last would outlive the screen.
    return appEvents.on('changeCurrent', () => {
      // Without a change, or without a current address after it, the booking keeps the address it
      // has.
      if (!address.change() || !address.current) return;
      homeSelectionStore.comeBack(id); // another booking may have been open above the addresses
      // Has to follow comeBack, or the address would go to the other booking. An address with
      // another address_id also drops the chosen institution, while the same address_id with an
      // edited name keeps it.
      homeSelectionStore.updateAddress(address.current);
    });
  }, [id, screen]);
  // Undefined until the detail has arrived, so the header goes without a title and the loading
  // view stands in for the whole body, footer included.
  const [item] = useRecordOrLeave(() => otoShopApi.getCategoryDetail({ id }));

  // The button names an amount only once a spec is chosen, as there is nothing to price before. It
  // can be pressed without one, and submit then tells the first choice that is missing.
  return (
    <SafeAreaView>
      <Header title={item?.name} containerStyle={styles.white} />
      {item ? (
        <>
          <ScrollView>
            <ServiceGoodsBanner data={item} />
            <ItemCards item={item} />
            <ServiceAddressBlock draft={draft} />
            <Text style={styles.heading}>商品详情</Text>
            <View style={styles.detail}>
              <HtmlContentView html={item.detail} width={Diment.size.width - 20} />
            </View>
          </ScrollView>
          <ServiceFooterButton btnText={draft.spec ? `¥${GetPrices(draft.amount)} 立即付款` : '立即付款'} onPress={draft.submit} />
        </>
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
});

/**
 * The memo keeps the same media array while video and image stay the same, so a choice made
 * further down doesn't hand GoodsBanner a new list. With neither video nor images no banner takes
 * up room.
 */
function ServiceGoodsBanner({ data: { video, image } }: { data: OtoServiceCategoryDetail }) {
  const media = useMemo(() => goodsMedia({ video, image_list: image }), [video, image]);
  return media.length > 0 ? <GoodsBanner media={media} hasDots /> : null;
}

/**
 * The price is a starting price per unit, not the amount of the booking. Guarantees use their name
 * as key, so two with the same name would clash; one without an icon gets the stock mark, and an
 * empty list leaves out the card.
 */
const ItemCards = ({ item: { name, introduction, category_spec, advantage } }: { item: OtoServiceCategoryDetail }) => (
  <>
    <Card>
      <Text style={styles.name}>{name}</Text>
      {introduction ? <Text style={styles.introduction}>{introduction}</Text> : null}
      <Text style={styles.unit}>
        ￥<Text style={styles.price}>{GetPrices(category_spec.price as string)}</Text>
        {`/${category_spec.unit}  起`}
      </Text>
    </Card>
    {advantage.length > 0 && (
      <Card style={styles.guarantees}>
        {advantage.map(({ iocn, name: guarantee }) => (
          <View key={guarantee} style={styles.guarantee}>
            <Image source={iocn || Images.oto_chosen} style={styles.icon} />
            <Text style={styles.small}>{guarantee}</Text>
          </View>
        ))}
      </Card>
    )}
  </>
);

/**
 * An observer of its own, because MobX tracks only what is read while an observer renders. As a
 * plain component it would get the same draft object each time and miss changes to its fields.
 */
const ServiceAddressBlock = observer(({ draft }: { draft: BookingDraft }) => {
  const { item, address, spec, shop } = draft;
  const chooseShop = () => {
    // The address has to come first, as the institutions are asked for with its address_id. The
    // other two rows can be opened in any order.
    if (!address) return Toast.show('请先选择地址～');
    navigationService.goToRoute('ServiceProvider', { category_id: item, address_id: address.address_id });
  };
  // A row whose choice is missing gets undefined as its child and falls back to its hint. The
  // reserveTime given to datefmt is in seconds, as ProviderChoice stores it.
  return (
    <Card hasRows>
      <ChoiceRow title="地址：" hint="请选择服务地址" onPress={() => navigationService.goToRoute('ShoppingAddress')}>
        {address && <Chosen first={address.show_address} second={`${address.name} ${address.phone}`} />}
      </ChoiceRow>
      <ChoiceRow title="规格：" hint="请挑选商品规格" onPress={() => navigationService.goToRoute('ServiceGoodsSpec', { id: item })}>
        {spec && <Chosen first={`${spec.name} / ${spec.num}${spec.unit} / ${GetPrices(draft.amount)}元`} />}
      </ChoiceRow>
      <ChoiceRow title="服务机构：" hint="请挑选服务机构" onPress={chooseShop}>
        {shop && <Chosen first={shop.shop.name} second={datefmt(shop.reserveTime, 'MM-dd hh:mm')} />}
      </ChoiceRow>
    </Card>
  );
});

/**
 * Only undefined leaves out the second line; an empty string would still take up its height.
 */
const Chosen = ({ first, second }: { first: string; second?: string }) => (
  <>
    <Text numberOfLines={1} style={styles.value}>
      {first}
    </Text>
    {second !== undefined && (
      <Text numberOfLines={1} style={[styles.value, styles.second]}>
        {second}
      </Text>
    )}
  </>
);

interface ChoiceRowProps {
  title: string;
  hint: string;
  onPress: () => void;
  children: ReactNode;
}

/**
 * Anything falsy as children shows the hint, so callers can pass a plain "value && element".
 */
const ChoiceRow = ({ title, hint, onPress, children }: ChoiceRowProps) => (
  <Touchable accessibilityRole="button" onPress={onPress} containerStyle={styles.row}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.values}>{children || <Text style={[styles.value, styles.hint]}>{hint}</Text>}</View>
    <Image source={Images.left_Arrow} style={styles.arrow} />
  </Touchable>
);

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  name: { fontSize: 17, lineHeight: 24, fontWeight: 'bold' },
  introduction: { marginTop: 6, fontSize: 13, lineHeight: 19, color: colors.content },
  unit: { marginTop: 10, fontSize: 13, color: colors.theme },
  price: { fontSize: 20, fontWeight: 'bold', color: colors.theme },
  guarantees: { gap: 10 },
  guarantee: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 16, height: 16, marginRight: 8 },
  small: { flex: 1, fontSize: 13 },
  row: { minHeight: 46, paddingVertical: 10, flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: 14 },
  values: { flex: 1, marginLeft: 8 },
  value: { fontSize: 13, textAlign: 'right' },
  second: { marginTop: 4, color: colors.content },
  hint: { color: colors.content },
  arrow: { width: 14, height: 14, marginLeft: 6 },
  heading: { marginTop: 16, marginBottom: 10, textAlign: 'center', fontSize: 15, fontWeight: 'bold' },
  detail: { marginHorizontal: 10, marginBottom: 20, paddingVertical: 10, backgroundColor: colors.elbg },
});
