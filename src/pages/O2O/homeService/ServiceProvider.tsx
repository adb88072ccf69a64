/*
 * Lists the institutions for a service at an address, page by page, and lets the user choose one
 * with a day and a time. Loaded rows sit in a PagedStore, the choice in a single ProviderChoice
 * shared by the cards, and the open picker in the screen's state. A card toggles the choice or
 * asks for a picker, the picker writes its date into the choice, and the footer button makes the
 * choice store itself in homeSelectionStore. Nothing reaches the booking before that last step.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { PagedList } from '~/component/lists/PagedList';
import { KitDatePickerModal } from '~/component/pickers/KitDatePickerModal';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { type Screen, useScreen } from '~/core/useScreen';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Toast } from '~/feedback/Toast';
import { type OtoServiceProviderItem, otoShopApi } from '~/services/otoShopApi';
import { homeSelectionStore } from '~/stores/homeSelectionStore';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt, RateVlue } from '~/utils/format';
import { CallShop } from '../CallShop';
import { Stars } from '../Stars';
import { Mark } from './Mark';
import { ProviderChoice } from './ProviderChoice';
import { ServiceFooterButton } from './ServiceFooterButton';

/**
 * Both go into each request for a page; category_id is also the item whose booking gets the
 * institution.
 */
interface ServiceProviderParams {
  category_id: number | string;
  address_id: number | string;
}

/** A refused first page closes the screen; rows that are here stay. */
function providersOf(params: ServiceProviderParams, screen: Screen) {
  const store = new PagedStore(
    1,
    async page => {
      const { list, current_time, page: pages } = await otoShopApi.getHomeShop({ ...params, page, page_size: 20 });
      // With a page_count of 3, page 2 leads to 3 and page 3 to undefined, which ends the list. A
      // count that is no number compares as false and ends it as well. The server's time travels
      // with the page because the pickers take their limits from it.
      return { rows: list, current_time: Number(current_time), next: page < Number(pages.page_count) ? page + 1 : undefined };
    },
    error => {
      // A page can fail after the user has moved on to an institution's details, and its message
      // would then appear over the wrong screen.
      if (screen.isOnTop()) Toast.errorHandle(error);
      if (store.rows.length === 0) screen.close();
    },
    ({ shop_id }: OtoServiceProviderItem) => shop_id,
  );
  return store;
}

/**
 * The list needs string keys. Kept outside the component so that PagedList gets the same function
 * with each render.
 */
const keyOf = ({ shop_id }: OtoServiceProviderItem) => String(shop_id);
/**
 * In milliseconds: 5 × 24 × 60 × 60 × 1000, so an appointment can be picked up to five days after
 * the server's time.
 */
const reachOfDays = 432_000_000;

/** Chooses who does a service at home, and when. */
export default observer(function ServiceProvider({ route }: { route: { params: ServiceProviderParams } }) {
  const screen = useScreen();
  const [store] = useState(() => providersOf(route.params, screen));
  // Made during the first render, before the focus effect below runs, so it takes over the
  // institution of whichever booking is current when the screen opens. Later changes in the store
  // don't reach it.
  const [choice] = useState(() => new ProviderChoice());
  const [picker, setPicker] = useState<'date' | 'time'>();
  // An effect may return only a cleanup function, so void drops what refresh returns.
  useEffect(() => void store.refresh(), [store]);
  // From a card the user may have gone on to another booking.
  const { category_id } = route.params;
  // confirm writes to the booking that is current in the store; without this the institution would
  // end up in the other one.
  useFocusEffect(useCallback(() => homeSelectionStore.comeBack(category_id), [category_id]));

  // Depends on the choice alone, which stays the same object, so the list keeps one render
  // function. The cards follow the choice as observers and don't need a new one.
  const renderProvider = useCallback(
    ({ item }: { item: OtoServiceProviderItem }) => <ProviderCard provider={item} choice={choice} onPick={setPicker} />,
    [choice],
  );
  // choice.confirm either returns the text for the first missing part, in the order institution,
  // day, time, or has already stored the booking and returns undefined. Closing is right only in
  // the second case.
  const confirm = () => {
    const missing = choice.confirm();
    if (missing) Toast.show(missing);
    else screen.close();
  };
  const close = () => setPicker(undefined);
  // Seconds from the server turned into milliseconds. The || also catches 0 and NaN, which ??
  // would keep, and falls back to the phone's clock, as it does before the first page is here.
  const serverTime = (store.page?.current_time || Date.now() / 1000) * 1000;
  // The picker is mounted anew for each opening and starts from what is chosen: the day itself, or
  // the chosen time placed on the chosen day. Without either it starts at the server's time. The
  // confirm button waits for the first rows, as there is nothing to choose before.
  return (
    <SafeAreaView>
      <Header title="服务机构" containerStyle={styles.white} />
      <PagedList<OtoServiceProviderItem>
        store={store}
        keyExtractor={keyOf}
        renderItem={renderProvider}
        empty="暂无数据..."
        end="没有更多服务机构"
      />
      {store.rows.length > 0 && <ServiceFooterButton btnText="确认选择" onPress={confirm} />}
      <ModalLayer visible={picker !== undefined} align="bottom" onBackdrop={close} onBack={close}>
        {picker && (
          <KitDatePickerModal
            mode={picker}
            pickerTitle={picker === 'date' ? '预约日期' : '预约时间'}
            nowDate={(picker === 'date' ? choice.day : choice.time && choice.appointment) ?? new Date(serverTime)}
            minimumDate={new Date(serverTime)}
            maximumDate={new Date(serverTime + reachOfDays)}
            sureClick={date => {
              // Day and time are kept apart, so changing one leaves the other: 09:05 on 3 May
              // becomes 09:05 on 4 May when only the day is picked again.
              if (picker === 'date') choice.setDay(date);
              else choice.setTime(date);
              close();
            }}
          />
        )}
      </ModalLayer>
    </SafeAreaView>
  );
});

interface ProviderCardProps {
  provider: OtoServiceProviderItem;
  choice: ProviderChoice;
  onPick: (mode: 'date' | 'time') => void;
}

/**
 * Pressing the card opens the institution's details, while the radio inside it takes its own
 * presses and only toggles the choice. Toggling clears day and time, so a newly chosen card shows
 * both hints.
 */
const ProviderCard = observer(({ provider, choice, onPick }: ProviderCardProps) => {
  const { shop_id, shop, comment_score, comment_count } = provider;
  const isChosen = choice.isChosen(provider);
  // Stars need a score above 0 and at least five comments; with four the card says there is no
  // rating yet. Number is applied because the fields may come as text.
  const hasStars = Number(comment_score) > 0 && Number(comment_count) > 4;
  const { appointment } = choice;
  // Undefined until a day is chosen, which makes the rows show their hints. datefmt takes seconds,
  // hence the division.
  const text = (pattern: string) => appointment && datefmt(appointment.getTime() / 1000, pattern);
  // With a day but no time the appointment stands at midnight, so the time row asks for
  // choice.time first; otherwise 00:00 would look like a choice. Pressing that row before a day is
  // chosen does nothing.
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => navigationService.openScreen('SeverBussnessDetails', { shop_id }, 'shop_id')}
      containerStyle={styles.card}
    >
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.name}>
          {shop.name}
        </Text>
        <Touchable
          accessibilityRole="radio"
          aria-checked={isChosen}
          accessibilityLabel={`选择 ${shop.name}`}
          onPress={() => choice.toggle(provider)}
          containerStyle={styles.toggle}
        >
          <Mark isOn={isChosen} />
          <Text style={styles.toggleText}>选择</Text>
        </Touchable>
      </View>
      <View style={styles.line}>
        <Image source={shop.logo} style={styles.logo} />
        <View style={styles.fill}>
          <Text numberOfLines={1} style={styles.small}>
            {shop.description}
          </Text>
          <View style={[styles.line, styles.score]}>
            <Text style={styles.small}>机构评分 </Text>
            {hasStars ? <Stars rating={RateVlue(comment_score)} /> : <Text style={styles.small}>暂无星级</Text>}
          </View>
          <CallShop contact={shop.contact_mobile} containerStyle={styles.call}>
            <Image source={Images.icon_red_phone} style={styles.phone} />
            <Text style={styles.callText}>联系机构</Text>
          </CallShop>
        </View>
      </View>
      {isChosen && (
        <>
          <AppointmentRow title="预约日期" value={text('MM-dd')} hint="请选择预约日期" onPress={() => onPick('date')} />
          <AppointmentRow
            title="预约时间"
            value={choice.time && text('hh:mm')}
            hint="请选择预约时间"
            onPress={() => choice.day && onPick('time')}
          />
        </>
      )}
    </Touchable>
  );
});

interface AppointmentRowProps {
  title: string;
  value?: string;
  hint: string;
  onPress: () => void;
}

/**
 * The value decides both text and colour, so a missing one gives the grey hint in either case.
 */
const AppointmentRow = ({ title, value, hint, onPress }: AppointmentRowProps) => (
  <Touchable accessibilityRole="button" onPress={onPress} containerStyle={[styles.line, styles.appointment]}>
    <Text style={[styles.fill, styles.text]}>{title}</Text>
    <Text style={value ? styles.text : styles.hint}>{value || hint}</Text>
    <Image source={Images.left_Arrow} style={styles.arrow} />
  </Touchable>
);

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  card: { marginTop: 10, marginHorizontal: 10, padding: 12, borderRadius: 8, backgroundColor: colors.elbg },
  line: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  name: { flex: 1, fontSize: 15, fontWeight: 'bold' },
  toggle: { margin: -8, marginLeft: 4, padding: 8, flexDirection: 'row', alignItems: 'center', gap: 6 },
  toggleText: { fontSize: 13 },
  logo: { width: 70, height: 70, marginTop: 12, marginRight: 10, borderRadius: 6, backgroundColor: colors.minebg },
  small: { fontSize: 12, color: colors.content },
  score: { marginTop: 6 },
  call: { alignSelf: 'flex-start', marginTop: 2, paddingVertical: 6, flexDirection: 'row', alignItems: 'center' },
  phone: { width: 14, height: 14, marginRight: 4 },
  callText: { fontSize: 12, color: colors.theme },
  appointment: { minHeight: 44, marginTop: 8, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineTip },
  text: { fontSize: 14 },
  hint: { fontSize: 14, color: colors.content },
  arrow: { width: 14, height: 14, marginLeft: 6 },
});
