/*
 * Loads the specs of a service, lets the user mark one and set a number for each, and writes the
 * marked one with its number to homeSelectionStore. Marks and numbers stay in local state until
 * the confirm button is pressed, so going back without it leaves the booking as it was. SpecChoice
 * is mounted only once the specs are here, because its first state is worked out from them.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LongPressStepper } from '~/component/buttons/LongPressStepper';
import { GoodsImage } from '~/component/image/GoodsImage';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { GetPrices } from '~/core/getPrices';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { useRecordOrLeave } from '~/feedback/useRecordOrLeave';
import { type OtoServiceSpec, otoShopApi } from '~/services/otoShopApi';
import { homeSelectionStore } from '~/stores/homeSelectionStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Mark } from './Mark';
import { ServiceFooterButton } from './ServiceFooterButton';

/** Chooses how much of which spec of a service at home is booked. */
export default function ServiceGoodsSpec({ route }: { route: { params: { id: number | string } } }) {
  const [specs] = useRecordOrLeave(() => otoShopApi.getHomeSpec({ category_id: route.params.id }));
  return (
    <SafeAreaView>
      <Header title="服务规格" containerStyle={styles.white} />
      {specs ? <SpecChoice specs={specs} /> : <LoadingView.Default />}
    </SafeAreaView>
  );
}

function SpecChoice({ specs }: { specs: readonly OtoServiceSpec[] }) {
  const screen = useScreen();
  // Place of the spec stored for the booking, or -1 when none was chosen or it is no longer
  // offered. The ids are compared as strings, so 711 and '711' are the same spec. It is found
  // once, and later changes in the store don't move the mark.
  const [stored] = useState(() => {
    const { homeSpec } = homeSelectionStore;
    return homeSpec.isChange ? specs.findIndex(({ id }) => String(id) === String(homeSpec.id)) : -1;
  });
  // Turns -1 into 0, so the first spec is marked when nothing is stored; a stored spec at place 2
  // stays at 2.
  const [marked, setMarked] = useState(Math.max(0, stored));
  // Runs parallel to specs, one number for each place. With three specs and the second stored with
  // 4 it starts as [1, 4, 1], and with none stored as [1, 1, 1].
  const [nums, setNums] = useState(() => specs.map((_, index) => (index === stored ? homeSelectionStore.homeSpec.num : 1)));

  // Changing a number also marks its row, so the number last changed is the one confirmed unless
  // another row is marked afterwards.
  const changeNum = (place: number, value: number | string) => {
    const num = Number(value);
    // Written as a negated comparison so that NaN, from text that is no number, is refused too;
    // "num < 1" would let it through.
    if (!(num >= 1)) return Toast.show('商品数量不可小于1');
    setNums(nums.map((before, index) => (index === place ? num : before)));
    setMarked(place);
  };
  const confirm = () => {
    // Missing only when the list is empty: marked is then 0 and there is no specs[0].
    const spec = specs[marked];
    if (!spec) return Toast.show('请选择规格～');
    // isChange is what tells a chosen spec from none, here when the screen opens again and in the
    // initializer above. The price goes along with the spec because the amount is worked out from
    // it: 0.1 with num 3 makes 0.3.
    homeSelectionStore.updateHomeSpec({ ...spec, num: nums[marked] ?? 1, isChange: true });
    screen.close();
  };
  // The stepper stands beside the pressable part of the row, not inside it, so its presses don't
  // run the row's onPress; changeNum does the marking for it.
  return (
    <>
      <ScrollView>
        <Card title="请选择规格">
          {specs.map(({ id, image, name, price, unit }, index) => (
            <View key={id} style={styles.row}>
              <Touchable
                accessibilityRole="radio"
                aria-checked={index === marked}
                accessibilityLabel={name}
                onPress={() => setMarked(index)}
                containerStyle={styles.spec}
              >
                <Mark isOn={index === marked} />
                <GoodsImage source={image} style={styles.picture} />
                <View style={styles.texts}>
                  <Text numberOfLines={2} style={styles.name}>
                    {name}
                  </Text>
                  <Text style={styles.unit}>
                    ¥<Text style={styles.price}>{GetPrices(price as string)}</Text>
                    {`/${unit} 起`}
                  </Text>
                </View>
              </Touchable>
              <LongPressStepper
                defaultValue={nums[index]}
                editable={false}
                onChange={value => changeNum(index, value)}
                style={styles.stepper}
              />
            </View>
          ))}
        </Card>
      </ScrollView>
      <ServiceFooterButton btnText="确认选择" onPress={confirm} />
    </>
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  row: { paddingVertical: 14, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.lineTip },
  spec: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  picture: { width: 72, height: 72, borderRadius: 6 },
  texts: { flex: 1 },
  name: { marginBottom: 8, fontSize: 15, lineHeight: 20 },
  unit: { fontSize: 12, color: colors.theme },
  price: { fontSize: 17, fontWeight: 'bold', color: colors.theme },
  stepper: { alignSelf: 'flex-end' },
});
