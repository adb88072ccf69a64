/*
 * Shows one write-off record as a column of cards. The record arrives whole in the route params,
 * so nothing is fetched here. The `cards` table pairs a title with the function that draws the
 * body, and the page walks through it in order, giving each body the same record. The texts for
 * the rows come from the helpers in recordRows, while the bodies decide on layout.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import type { ScreenProps } from '~/core/routeTypes';
import { FoldedOrderInfo } from '~/pages/shop/orders/FoldedOrderInfo';
import type { VoucherUseRecord } from '~/services/shopDataService';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { pointsRow, timesRows, verifiedOrderRows } from './recordRows';
import { VoucherGoodsRow } from './VoucherGoodsRow';

/**
 * The param is the record that VerificationRecord passes when a card in its list is pressed.
 */
type Props = ScreenProps<{ verificationResultDetail?: { data?: VoucherUseRecord } }, 'verificationResultDetail'>;

/** One write-off. */
export default function VerificationDetail({ route }: Props) {
  // Without a record the page keeps its header and shows no cards, so the bodies below can rely on
  // `record` being set.
  const data = route.params?.data;
  return (
    <SafeAreaView contentBg="#EFEFEF">
      <Header title="核销明细" containerStyle={styles.white} />
      {data && (
        <ScrollView contentContainerStyle={styles.page}>
          {cards.map(([title, Content]) => (
            <Card key={title} title={title}>
              {title !== '已核销' && <View style={styles.rule} />}
              <Content record={data} />
            </Card>
          ))}
        </ScrollView>
      )}
    </SafeAreaView>
  );
}

interface ContentProps {
  record: VoucherUseRecord;
}

const VerifyOrderInfo = ({ record }: ContentProps) => <FoldedOrderInfo sn={record.order.sn} rows={verifiedOrderRows(record)} atFirst={1} />;

/**
 * The label doubles as the React key, so the labels that `timesRows` returns must differ from each
 * other.
 */
const VerifyTimesInfo = ({ record }: ContentProps) =>
  timesRows(record).map(([label, value]) => (
    <View key={label} style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  ));

const VerifyBuyerInfo = ({ record: { user } }: ContentProps) => (
  <View style={styles.buyer}>
    <Image source={user.avatar} style={styles.avatar} />
    <Text numberOfLines={1} style={styles.name}>
      {user.nickname}
    </Text>
  </View>
);

/**
 * An observer of its own because it reads `appStore.appConfig`: a change of the points' name
 * redraws this card and not the page. The amount passes through Number, so "12.50" shows as 12.5,
 * and a missing or non-numeric amount shows as 0.
 */
const VerifyGoodsInfo = observer(function VerifyGoodsInfo({ record: { order, orderGoods } }: ContentProps) {
  // The result is a pair of label and value, or something falsy when there is no such row to show;
  // the row is then left out.
  const points = pointsRow(orderGoods, order.credit_mode, appStore.appConfig.credit_name);
  return (
    <>
      <VoucherGoodsRow goods={orderGoods} more={orderGoods.is_promotion && <Text style={styles.tag}>推广商品</Text>}>
        <Text style={styles.count}>x{orderGoods.goods_num}</Text>
      </VoucherGoodsRow>
      {points && (
        <View style={styles.row}>
          <Text style={styles.label}>{points[0]}</Text>
          <Text style={[styles.value, styles.red]}>{points[1]}</Text>
        </View>
      )}
      <Text style={styles.amount}>¥ {Number(orderGoods.goods_amount) || 0}</Text>
    </>
  );
});

/**
 * The order here is the order on the page. The first card has a title and no body, and the page
 * compares that title to leave out the line beneath it, so both places must change together.
 * Titles are also the React keys. The table stands outside the component because its functions are
 * rendered as components: made anew in a render, they would count as new types, and the bodies
 * would remount.
 */
const cards: [title: string, content: (props: ContentProps) => React.ReactNode][] = [
  ['已核销', () => null],
  ['订单信息', VerifyOrderInfo],
  ['核销信息', VerifyTimesInfo],
  ['买家信息', VerifyBuyerInfo],
  ['商品信息', props => <VerifyGoodsInfo {...props} />],
];

const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    page: { paddingBottom: 40 },
    rule: { height: StyleSheet.hairlineWidth, marginTop: 20, backgroundColor: colors.lineColor },
    row: { marginTop: 20, flexDirection: 'row', justifyContent: 'space-between' },
    label: { marginRight: 20, fontSize: 13, lineHeight: 19, color: colors.content },
    value: { flex: 1, fontSize: 13, lineHeight: 19, textAlign: 'right' },
    buyer: { marginTop: 20, flexDirection: 'row', alignItems: 'center' },
    avatar: { width: 80, height: 80, marginRight: 20, borderRadius: 40 },
    name: { flex: 1, fontSize: 14 },
    tag: {
      marginTop: 10,
      paddingVertical: 2,
      paddingHorizontal: 10,
      alignSelf: 'flex-start',
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: colors.theme,
      borderRadius: 4,
      fontSize: 10,
      color: colors.theme,
    },
    count: { marginLeft: 16, fontSize: 12, color: colors.content },
    red: { color: colors.theme },
    amount: { marginTop: 16, fontSize: 15, textAlign: 'right', color: colors.theme },
  }),
);
