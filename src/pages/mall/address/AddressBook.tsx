/*
 * Lists the user's shipping addresses, either to manage them or to choose one for an order. The
 * list lives in `addressStore`; the screen fetches it on mount and again on each 'RefreshAddress'
 * event. Choosing writes the current address to the store, emits 'changeCurrent' and closes the
 * screen. Adding and editing first prepare the store's form and then open 'Newshopaddress', so the
 * store must be ready before the navigation.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import type { ShippingAddress } from '~/services/addressApi';
import { addressStore } from '~/stores/addressStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { withAsyncLock } from '~/utils/asyncLock';

/**
 * The toast in `add` names this number too, so change both together.
 */
const mostAddresses = 10;

interface AddressBookProps {
  /** `isfromUser`: opened from the settings, to be managed. Otherwise a tap chooses an address for what is being ordered. */
  route: { params?: { isfromUser?: boolean } };
}

/** The user's shipping addresses. */
export default observer(function AddressBook({ route }: AddressBookProps) {
  // Only a literal true counts, so a missing parameter means choosing.
  const isManaged = route.params?.isfromUser === true;
  const screen = useScreen();
  // Matters only while the list is empty: addresses already in the store stay visible during a
  // reload and after a failed one.
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>('loading');
  const { addressArr } = addressStore;

  const load = useCallback(async () => setState((await addressStore.fetchAddress()) ? 'ready' : 'failed'), []);
  // Returns what `appEvents.on` gives back as the effect's cleanup, so that the listener ends with
  // the screen.
  useEffect(() => {
    void load();
    return appEvents.on('RefreshAddress', () => void load());
  }, [load]);

  // Kept in state so that one locked function lasts as long as the screen. One made anew on each
  // render would come with a lock of its own and couldn't hold back a second press on back.
  const [leave] = useState(() =>
    withAsyncLock(async () => {
      // An address added just now may have become the default one.
      if (addressStore.currentAddress === null) {
        // Awaited before the event, so that listeners to 'changeCurrent' find the store already
        // updated.
        await addressStore.getDefaultAddress();
        appEvents.emit('changeCurrent', true);
      }
      screen.close();
    }),
  );

  // The incomplete check comes first, so the hint to edit appears even when the addresses are
  // being managed; any other tap in that mode does nothing. `isOnTop` keeps a tap from choosing
  // once another screen lies above.
  const choose = (address: ShippingAddress) => {
    if (address.is_complete === false) return Toast.show('请重新编辑～');
    if (isManaged || !screen.isOnTop()) return;
    addressStore.changeCurrentAddress(address);
    appEvents.emit('changeCurrent', true);
    screen.close();
  };

  // `changeAddress` has to succeed before the form opens, because the form shows what the store
  // holds. `isOnTop` is asked after the wait, since the user may have moved on by then. The
  // function is kept in state for the same reason as `leave`.
  const [edit] = useState(() =>
    withAsyncLock(async ({ address_id }: ShippingAddress) => {
      Loading.show();
      try {
        if ((await addressStore.changeAddress(address_id)) && screen.isOnTop()) navigationService.goToRoute('Newshopaddress');
      } catch (error) {
        Toast.errorHandle(error);
      } finally {
        // In `finally`, so the loading display also goes when the request fails.
        Loading.hide();
      }
    }),
  );

  // With 10 addresses this only shows the toast; with 9 it goes on. `addNewAddress` clears the
  // form first, as it would otherwise still hold the address edited last.
  const add = () => {
    if (addressArr.length >= mostAddresses) return Toast.show('地址最多新增10条,请先清理后再添加～');
    if (!screen.isOnTop()) return;
    addressStore.addNewAddress();
    navigationService.goToRoute('Newshopaddress');
  };

  // Any address in the store brings up the list, whatever `state` says. An empty list shows the
  // error view after a failure, the invitation to add after a success, and just the header while
  // loading.
  return (
    <SafeAreaView>
      <Header title="我的地址" onBack={() => void leave()} containerStyle={styles.white} />
      {addressArr.length > 0 ? (
        <>
          <ScrollView contentContainerStyle={styles.list}>
            {addressArr.map(address => (
              <AddressRow key={address.address_id} address={address} onChoose={choose} onEdit={edit} />
            ))}
          </ScrollView>
          <View style={styles.foot}>
            <Button text="新增地址" onPress={add} style={styles.button} textStyle={styles.buttonText} />
          </View>
        </>
      ) : null}
      {addressArr.length === 0 && state === 'failed' ? <NetError doRefresh={load} /> : null}
      {addressArr.length === 0 && state === 'ready' ? (
        <View style={styles.empty}>
          <EmptyView imgSource={Images.ziying_noaddress} imgStyle={styles.picture} hitText="您还没有添加收货地址哦～" style={styles.hint} />
          <Button text="添加收货地址" onPress={add} style={[styles.button, styles.addFirst]} textStyle={styles.buttonText} />
        </View>
      ) : null}
    </SafeAreaView>
  );
});

interface AddressRowProps {
  address: ShippingAddress;
  onChoose: (address: ShippingAddress) => void;
  onEdit: (address: ShippingAddress) => void;
}

/**
 * Two no-break spaces, which keep the pieces they join on one line.
 */
const gap = '\u00A0\u00A0';
/**
 * A gender without an entry, such as the default 0, adds no title to the name.
 */
const titles: Record<number, string> = { 1: '先生', 2: '女士' };

function AddressRow({ address, onChoose, onEdit }: AddressRowProps) {
  const { name, phone, gender = 0, tag, show_address } = address;
  // `Number` accepts both 1 and '1'.
  const isDefault = Number(address.is_default) === 1;
  // A missing `is_complete` counts as complete, in line with the check in `choose`.
  const isComplete = address.is_complete !== false;
  // Only the first tag is shown; an empty or missing list gives no chip.
  const label = tag?.[0];
  return (
    <View style={styles.row}>
      <Touchable accessibilityRole="button" onPress={() => onChoose(address)} containerStyle={styles.address}>
        <Text style={styles.name}>
          {name + gap + (titles[gender] ?? '') + gap}
          <Text style={styles.phone}>{phone}</Text>
        </Text>
        <Text style={styles.place}>
          {isDefault && <Text style={[styles.chip, styles.defaultChip]}>{'\u00A0默认\u00A0'}</Text>}
          {isDefault && gap}
          {label ? <Text style={styles.chip}>{`\u00A0${label}\u00A0`}</Text> : null}
          {label ? gap : null}
          {show_address}
        </Text>
      </Touchable>
      <Touchable accessibilityRole="button" accessibilityLabel="编辑地址" onPress={() => onEdit(address)} containerStyle={styles.edit}>
        <Text style={[styles.editText, !isComplete && styles.red]}>{isComplete ? '编辑' : '重新\n编辑'}</Text>
      </Touchable>
    </View>
  );
}

/**
 * `foot` floats over the list and is 24 + 88 + 24 = 136 high, so the list's bottom padding of 160
 * lets the last row scroll clear of the button.
 */
const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    list: { paddingHorizontal: 20, paddingTop: 20, paddingBottom: 160 },
    row: { marginBottom: 20, paddingVertical: 28, flexDirection: 'row', borderRadius: 12, backgroundColor: colors.elbg },
    address: { flex: 1, paddingHorizontal: 24 },
    name: { fontSize: 15, fontWeight: 'bold' },
    phone: { fontSize: 13, fontWeight: 'normal', color: colors.content },
    place: { marginTop: 12, fontSize: 13, lineHeight: 20 },
    chip: { fontSize: 11, color: colors.content, backgroundColor: colors.minebg },
    defaultChip: { color: colors.elbg, backgroundColor: colors.theme },
    edit: {
      width: 110,
      alignItems: 'center',
      justifyContent: 'center',
      borderLeftWidth: px2dp._not(1),
      borderLeftColor: colors.divider,
    },
    editText: { fontSize: 13, lineHeight: 20, color: colors.content },
    red: { color: colors.theme },
    foot: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingHorizontal: 40, paddingVertical: 24 },
    button: { height: 88, borderRadius: 44, backgroundColor: colors.theme },
    buttonText: { fontSize: 16, color: colors.elbg },
    empty: { flex: 1, alignItems: 'center', paddingTop: 160 },
    hint: { flex: -1 },
    picture: { width: 320, height: 260 },
    addFirst: { width: 400, marginTop: 50 },
  }),
);
