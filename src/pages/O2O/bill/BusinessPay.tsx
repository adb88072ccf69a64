/*
 * Lets the user type what a shop bill comes to, shows the price that the server makes of it and
 * hands the order on to the payment options. One BillDraft for each mounted screen holds the
 * state; the amount card and the points row call its methods and, as observers, redraw when what
 * they read changes. The draft asks for prices by itself after typing or a toggle. The pay button
 * works only while the price belongs to what is typed and no order is being made.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { KitSwitch } from '~/component/buttons/KitSwitch';
import { PlainImage } from '~/component/image/PlainImage';
import { Header } from '~/component/views/HeaderBar';
import { KeyboardRoom } from '~/component/views/KeyboardRoom';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Diment } from '~/host/metrics';
import type { OtoShopDetail } from '~/services/otoShopApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { subjectTheme } from '~/theme/subjectTheme';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { BillDraft } from './BillDraft';
import { BusinessPayNotes } from './BusinessPayNotes';
import { type BillMode, billMode, offerTag, pointsLabel } from './billTexts';

/**
 * Goes to the payment screen as both `type` and `TYPES`; the request in BillDraft carries the same
 * number as its category.
 */
const bill = 4;

/** Pays a bill in a shop. */
export default observer(function BusinessPay({
  route,
}: ScreenProps<{ BusinessPay: { shopDetail?: Partial<OtoShopDetail> } }, 'BusinessPay'>) {
  // The route may come without params or without a shop; the screen then draws with an empty name
  // and id 0.
  const { shopDetail = {} } = route.params ?? {};
  const { id = 0, name = '' } = shopDetail.shop_info ?? {};
  const screen = useScreen();
  // The initializer runs for the first render only, so typed amounts outlive redraws. The draft
  // keeps the shop id of that render.
  const [draft] = useState(() => new BillDraft(id));
  useEffect(() => {
    void draft.loadMode();
    // Can be passed bare because the draft binds its methods. On unmount it stops a waiting timer
    // and makes a price still under way count as out of date.
    return draft.leave;
  }, [draft]);

  // `rebate_mode` is 1 until `loadMode` has its answer, and stays so if that fails, which words
  // the offer as a discount. With 2, the shop's red bag decides between envelope and cash back.
  const mode = billMode(draft.rebate_mode, shopDetail);
  const submit = async () => {
    const order = await draft.submit();
    // Making the order takes time, and the user may have gone to another screen meanwhile; the
    // payment must not open on top of that one.
    if (!order || !screen.isOnTop()) return;
    const { pay_amount, remain_time, balance_amount, order_id, set_pay_password, order_no, order_type } = order;
    // `has_red_bag` follows the mode, not the shop's own flag: a shop with a red bag passes false
    // while the rebate mode is 1. `credit_amount` is from the draft's last price, the other
    // amounts from the order.
    navigationService.goToRoute('PaymentOptions', {
      order_no,
      order_type,
      pay_amount,
      remain_time,
      balance_amount,
      order_id,
      set_pay_password,
      type: bill,
      TYPES: bill,
      shopLen: 1,
      isDetails: true,
      backOne: true,
      credit_amount: draft.credit_amount,
      shopId: id,
      has_red_bag: mode === 'envelope',
    });
  };
  // A total that is out of date stays on view beside a grey button until the new price comes.
  // Number drops the zeros at the end, so '95.00' reads ¥95. With `handled`, a tap on the checkbox
  // or the switch counts at once while the keyboard is open.
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <Header
        containerStyle={styles.header}
        centerComponent={
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        }
      />
      <KeyboardRoom>
        <ScrollView style={styles.fill} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <AmountCard draft={draft} />
          <PointsRow draft={draft} shop={shopDetail} mode={mode} />
          <BusinessPayNotes shopDetail={shopDetail} mode={mode} />
        </ScrollView>
        <View style={styles.bar}>
          <Text>实付金额：</Text>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.total}>
            ¥{Number(draft.total_amount)}
          </Text>
          <Touchable accessibilityRole="button" aria-disabled={!draft.toPay} disabled={!draft.toPay} onPress={submit}>
            <LinearGradient colors={draft.toPay ? subjectTheme.otoBottomColor : off} style={styles.pay}>
              <Text style={styles.payText}>确认买单</Text>
            </LinearGradient>
          </Touchable>
        </View>
      </KeyboardRoom>
    </SafeAreaView>
  );
});

/**
 * A gradient takes at least two colours, so a plain grey is given twice.
 */
const off = ['#C8C8C8', '#C8C8C8'] as const;

/**
 * The inputs show what the draft holds, so a text that `type` refuses does not stay in the field.
 */
const AmountCard = observer(function AmountCard({ draft }: { draft: BillDraft }) {
  // Called as a function, not used as a component: a component defined anew in each render would
  // remount its input and lose the focus at every key. Eight characters are just enough for the
  // highest amount, 99999.99. The input is locked during submission, so the amount cannot change
  // under the order. `hint` brings the large type down to placeholder size while the field is
  // empty.
  const field = (name: 'allPrice' | 'sutPrice', label: string, placeholder = '') => (
    <View style={styles.amount}>
      <Text style={styles.sign}>￥</Text>
      <TextInput
        accessibilityLabel={label}
        allowFontScaling={false}
        autoFocus
        editable={!draft.isSubmitting}
        keyboardType="numeric"
        maxLength={8}
        onChangeText={text => draft.type(name, text)}
        placeholder={placeholder}
        placeholderTextColor={colors.searchTipColor}
        returnKeyType="next"
        style={[styles.input, draft[name] === '' && styles.hint]}
        underlineColorAndroid="transparent"
        value={draft[name]}
      />
    </View>
  );
  // The second field mounts when the box is ticked and takes the focus through `autoFocus`.
  // Unticking removes the field but not its text: the draft keeps `sutPrice`, sends '0' in its
  // place, and the text is back at the next tick.
  return (
    <View style={styles.card}>
      <Text style={styles.title}>
        消费金额<Text style={styles.grey}>（请询问店员后输入）</Text>
      </Text>
      {field('allPrice', '消费金额')}
      <View style={styles.line} />
      <Touchable
        accessibilityRole="checkbox"
        aria-checked={draft.check}
        disabled={draft.isSubmitting}
        onPress={draft.toggleCheck}
        containerStyle={styles.toggle}
      >
        <PlainImage source={draft.check ? Images.oto_chosen : Images.ziying_unselected} style={styles.mark} />
        <Text style={styles.toggleText}>输入不参与优惠金额(如套餐)</Text>
      </Touchable>
      {draft.check && field('sutPrice', '不参与优惠金额', '（请询问店员后输入）')}
    </View>
  );
});

/**
 * `discount` has no entry, as its title is the name of the points.
 */
const offerNames = { cashBack: '商家返现', envelope: '随机红包' };

const PointsRow = observer(function PointsRow({ draft, shop, mode }: { draft: BillDraft; shop: Partial<OtoShopDetail>; mode: BillMode }) {
  const { credit_name, is_audit_version } = appStore.appConfig;
  // A missing `checkBill` becomes NaN and hides the row just as 0 does.
  if (Number(shop.checkBill) !== 1 || !credit_name || is_audit_version) return null;
  const title = mode === 'discount' ? credit_name : offerNames[mode];
  const tag = offerTag(mode, shop);
  // 'stale' counts too, so the label does not vanish at each key; until the answer comes it tells
  // the points of the earlier amount. An empty field is 0 to Number and clears the label at once.
  const isReckoned = draft.switch && draft.priced !== 'no' && Number(draft.allPrice) > 0;
  // Two flags share a name: the shop's came with the route and decides whether the row is there,
  // the draft's comes with each price. An offer that has ended since the screen opened is
  // therefore told inside the row.
  return (
    <View style={[styles.card, styles.points]}>
      <Text style={styles.title}>{title}</Text>
      {tag && <Text style={styles.tag}>{tag}</Text>}
      <Text numberOfLines={2} style={styles.use}>
        {isReckoned && (draft.checkBill === 1 ? pointsLabel(mode, credit_name, draft) : `${credit_name}活动已结束`)}
      </Text>
      <KitSwitch label={title} value={draft.switch} disabled={draft.isSubmitting} onChange={draft.toggleSwitch} />
    </View>
  );
});

/**
 * `total` and `use` take the width that is left, which keeps the button and the switch at the
 * right edge.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { backgroundColor: colors.elbg },
  name: { maxWidth: Diment.size.width / 3, alignSelf: 'center', fontSize: 16, fontWeight: 'bold' },
  content: { paddingBottom: 20 },
  card: { marginTop: 10, marginHorizontal: 10, padding: 14, borderRadius: 8, backgroundColor: colors.elbg },
  title: { fontSize: 15, fontWeight: 'bold' },
  grey: { fontSize: 12, fontWeight: 'normal', color: colors.content },
  amount: { height: 56, flexDirection: 'row', alignItems: 'center' },
  sign: { fontSize: 22, fontWeight: 'bold' },
  // A browser's input has a width of its own.
  input: { flex: 1, minWidth: 0, height: 44, padding: 0, fontSize: 28, fontWeight: 'bold', color: colors.title },
  hint: { fontSize: 14, fontWeight: 'normal' },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: colors.lineColor },
  toggle: { paddingTop: 14, flexDirection: 'row', alignItems: 'center' },
  mark: { width: 18, height: 18 },
  toggleText: { marginLeft: 8, fontSize: 13, color: colors.textColor66 },
  points: { flexDirection: 'row', alignItems: 'center' },
  tag: {
    marginLeft: 8,
    paddingHorizontal: 5,
    borderRadius: 3,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 17,
    color: colors.theme,
    backgroundColor: '#FFEDE8',
  },
  use: { flex: 1, marginHorizontal: 10, fontSize: 12, textAlign: 'right', color: colors.textColor66 },
  bar: { height: 52, paddingLeft: 14, paddingRight: 10, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
  total: { flex: 1, fontSize: 18, fontWeight: 'bold', color: subjectTheme.otoColor },
  pay: { width: 110, height: 38, borderRadius: 19, alignItems: 'center', justifyContent: 'center' },
  payText: { fontSize: 15, color: '#fff' },
});
