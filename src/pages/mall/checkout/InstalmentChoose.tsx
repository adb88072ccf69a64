/*
 * Lets the buyer pick one instalment plan, or none, from the list in `instalmentStore`. The pick
 * stays in local state until it is confirmed, so going back without confirming leaves the stored
 * plan as it was. Confirming writes the store, emits 'changeCurrent', which the order confirmation
 * listens for, and closes the screen. The `price` parameter is only displayed; the amounts and
 * fees come from the plans themselves.
 */
import { observer } from 'mobx-react-lite';
import { Fragment, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { Image } from '~/component/image/Image';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { useScreen } from '~/core/useScreen';
import { instalmentFee, instalmentStore } from '~/stores/instalmentStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { roundMoney } from '~/utils/money';

/** `price`: what is to be paid in instalments. */
export default observer(function InstalmentChoose({ route }: { route: { params?: { price?: number | string } } }) {
  const screen = useScreen();
  const { list } = instalmentStore;
  // Starts at the stored position, or at the first plan when none is stored; `??` keeps a stored
  // 0. From then on `undefined` means that no plan is picked, which happens when the picked row is
  // pressed again.
  const [index, setIndex] = useState<number | undefined>(instalmentStore.index ?? 0);
  // Also `undefined` when the list is empty, since position 0 then holds nothing. The fee at the
  // top falls back to 0.00 in both cases.
  const chosen = index === undefined ? undefined : list[index];

  // Hands the local pick over to the rest of the checkout. With the third row picked the store
  // gets 2; with no row picked it gets `undefined`.
  const confirm = () => {
    // A press that arrives when this screen is no longer on top changes nothing and doesn't close
    // a second time.
    if (!screen.isOnTop()) return;
    // Has to come before the event, so that a listener reading the store finds the new plan and
    // not the previous one.
    instalmentStore.changeIndex(index);
    appEvents.emit('changeCurrent', true);
    screen.close();
  };
  return (
    <SafeAreaView>
      <Header title="选择期数" containerStyle={styles.white} />
      <ScrollView>
        <View style={styles.card}>
          <Text style={styles.price}>{`分期金额￥${route.params?.price ?? 0}`}</Text>
          <Text style={styles.fee}>{`手续费￥${chosen ? instalmentFee(chosen) : '0.00'}`}</Text>
          {list.map((plan, place) => (
            <Fragment key={plan.number}>
              <View style={styles.divider} />
              <Touchable
                accessibilityRole="radio"
                aria-checked={place === index}
                onPress={() => setIndex(place === index ? undefined : place)}
                containerStyle={styles.row}
              >
                <View style={styles.texts}>
                  <Text style={styles.plan}>{`￥${roundMoney(plan.principal_price)} × ${plan.number}期`}</Text>
                  <Text style={styles.fee}>{`手续费￥${instalmentFee(plan)}`}</Text>
                </View>
                <Image source={place === index ? Images.ziying_chosen : Images.ziying_unselected} style={styles.mark} />
              </Touchable>
            </Fragment>
          ))}
        </View>
        <Button text="确定" onPress={confirm} style={styles.button} textStyle={styles.buttonText} />
      </ScrollView>
    </SafeAreaView>
  );
});

const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    card: { margin: 20, padding: 30, borderRadius: 12, backgroundColor: colors.elbg },
    price: { fontSize: 16, fontWeight: 'bold' },
    fee: { marginTop: 8, fontSize: 12, lineHeight: 17, color: colors.content },
    divider: { height: px2dp._not(StyleSheet.hairlineWidth), marginVertical: 24, backgroundColor: colors.lineColor },
    row: { flexDirection: 'row', alignItems: 'center' },
    texts: { flex: 1 },
    plan: { fontSize: 17, lineHeight: 24 },
    mark: { width: 36, height: 36 },
    button: { margin: 40, borderRadius: 44, backgroundColor: colors.theme },
    buttonText: { color: colors.elbg },
  }),
);
