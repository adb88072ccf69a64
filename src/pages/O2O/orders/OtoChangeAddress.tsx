/*
 * Lets the user pick another address for an order and sends it. The choice arrives through
 * addressStore, which the address list opened from here shares, and as an observer the screen
 * follows it. Confirming sends the chosen address and then leaves; going back leaves without
 * sending.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { OrderAddressBlock } from '~/component/orders/orderRows';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { tellOfFailure } from '~/http/tellOfChange';
import { otoOrderService } from '~/services/otoOrderService';
import type { OtoReceiver } from '~/services/otoOrderTypes';
import { addressStore } from '~/stores/addressStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { appEvents, localOrdersChanged } from '~/utils/appEvents';

interface Params {
  order_id: number | string;
  /** The order's present one. */
  receiver_address: OtoReceiver;
}

/** Sends an unpaid order to another address in the same city. */
export default observer(function OtoChangeAddress({ route }: ScreenProps<{ OtoChangeAddress: Params }, 'OtoChangeAddress'>) {
  const { order_id, receiver_address } = route.params;
  const screen = useScreen();
  const answer = useAnswer();
  // Until an address is chosen the order's present one is shown, for display only.
  const { name, phone, show_address } = addressStore.currentAddress || receiver_address;
  // Used by the back button as well as after a change, so RefreshOrder goes out even when nothing
  // was sent. It is emitted before the screen closes.
  const leave = () => {
    appEvents.emit('RefreshOrder');
    screen.close();
  };
  const confirm = () => {
    // Read again at the press and without the fallback: the request needs the id of a chosen
    // address, and sending the present one would change nothing.
    const chosen = addressStore.currentAddress;
    if (!chosen) return Toast.show('请修改收货地址');
    void answer(async () => {
      await tellOfFailure(otoOrderService.changeAddress({ address_id: chosen.address_id, order_id }), localOrdersChanged);
      // Reached only once the request has succeeded; if the await throws, the screen stays open
      // with the choice intact.
      leave();
    });
  };
  return (
    <SafeAreaView>
      <Header title="修改地址" containerStyle={styles.header} onBack={leave} />
      <View style={styles.page}>
        <Text style={styles.notice}>温馨提示：修改地址只支持修改同城地址，修改后会影响物流时效，请您谅解！</Text>
        <OrderAddressBlock
          data={{ address_name: name, address_phone: String(phone), address_info: show_address }}
          onPress={() => navigationService.goToRoute('ShoppingAddress')}
        />
      </View>
      <BottomBar text="确认修改" onPress={confirm} />
    </SafeAreaView>
  );
});

const styles = StyleSheet.create(
  px2dp({
    header: { backgroundColor: colors.elbg },
    page: { flex: 1 },
    notice: { paddingVertical: 16, paddingHorizontal: 24, fontSize: 12, lineHeight: 17, color: colors.theme, backgroundColor: '#FFF4EC' },
  }),
);
