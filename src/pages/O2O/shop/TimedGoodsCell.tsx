/*
 * Draws goods sold for a limited time as a tappable cell, with one of two layouts chosen by the
 * source type. Both layouts get the same data and `inMarket` flag and share the parts for price,
 * old price and commission. The flag changes the order of lines; for a lucky group-buy it also
 * shrinks the picture and moves the countdown from the picture to the texts. Pressing the cell
 * opens the product page by the goods' id.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { CountDownBar } from '~/component/goodsList/parts/CountDownBars';
import { GoodsImage } from '~/component/image/GoodsImage';
import { ProgressView } from '~/component/spec/ProgressView';
import { commissionName } from '~/core/commissionName';
import { GetPrices } from '~/core/getPrices';
import { navigationService } from '~/core/navigationService';
import { type OtoShopGoods, OtoSourceType } from '~/services/otoGoodsTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ActivityCountdown } from './ActivityCountdown';

interface TimedGoodsCellProps {
  data: OtoShopGoods;
  /** Among all goods of the shop, where its lines stand in another order than in the zones of the shop's page. */
  inMarket?: boolean;
}

/** Hot goods or a lucky group-buy of a local shop. */
export const TimedGoodsCell = ({ data, inMarket = false }: TimedGoodsCellProps) => {
  // The number conversion lets a source type that comes as text match too. Whatever isn't lucky
  // gets the hot layout.
  const Cell = Number(data.source_type) === OtoSourceType.lucky ? LuckyGoods : HotGoods;
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => navigationService.goToRoute('ExplosiveProductsDetails', { productDetailId: data.id })}
      containerStyle={styles.cell}
    >
      <Cell data={data} inMarket={inMarket} />
    </Touchable>
  );
};

/**
 * The default of `inMarket` is settled in TimedGoodsCell, so the layouts can count on a boolean.
 */
type CellProps = Required<TimedGoodsCellProps>;

/** A countdown keeps what it was created with: other times or another stock make it a new one. */
const saleKey = ({ id, publish_start_at, publish_end_at, stock }: OtoShopGoods) => [id, publish_start_at, publish_end_at, stock].join('-');
/**
 * Gives the sale's times the names that both countdown components take.
 */
const timesOf = ({ publish_start_at, publish_end_at }: OtoShopGoods) => ({ beginTime: publish_start_at, endTime: publish_end_at });

/**
 * In the market the commission stands above the status, elsewhere below it. Only the market keeps
 * an empty line when there is nothing to earn, so the lines under it stay at the same height from
 * cell to cell. The discount badge is left out for 0, an empty text or anything that isn't a
 * number.
 */
function HotGoods({ data, inMarket }: CellProps) {
  const { image, title, introduction, status_name, stock, discount } = data;
  const commission = <Commission data={data} keepsLine={inMarket} />;
  const status = <Text style={styles.small}>{status_name}</Text>;
  return (
    <>
      <View>
        <GoodsImage source={image} style={styles.picture} />
        <CountDownBar key={saleKey(data)} data={timesOf(data)} stock={stock} height={50} style={styles.countdown} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.small}>
          {introduction}
        </Text>
        {inMarket ? commission : status}
        {inMarket ? status : commission}
        <View style={styles.prices}>
          <Price data={data} />
          {Number(discount) > 0 && <Text style={styles.discount}>{discount}折</Text>}
        </View>
        <OldPrice data={data} />
      </View>
    </>
  );
}

/**
 * The countdown is built once and placed in one of two spots: as a card with the picture, or as
 * text under the title in the market.
 */
function LuckyGoods({ data, inMarket }: CellProps) {
  const { image, title, stock, luckyInfo } = data;
  const countdown = <ActivityCountdown key={saleKey(data)} data={timesOf(data)} stock={stock} showType={inMarket ? 'text' : 'card'} />;
  // `|| 0` covers both a missing `luckyInfo` and a value that can't be read as a number. A total
  // of 0 then gives an empty bar instead of a division by zero. With 3 paid of 5 the bar stands at
  // 0.6; with 7 of 5 it stops at 1, though the text below still reads 7/5.
  const paid = Number(luckyInfo?.pay_num) || 0;
  const total = Number(luckyInfo?.group_num_total) || 0;
  return (
    <>
      <View>
        <GoodsImage source={image} style={[styles.picture, inMarket && styles.smallPicture]} />
        {!inMarket && countdown}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {inMarket && countdown}
        <ProgressView percent={total ? Math.min(paid / total, 1) : 0} width={lineWidth} height={6} hideBorder />
        <View style={styles.group}>
          <Text style={styles.small}>{total}人成团</Text>
          <Text style={styles.small}>
            <Text style={styles.paid}>{paid}</Text>/{total}
          </Text>
        </View>
        <Commission data={data} />
        <View style={styles.prices}>
          <Price data={data} />
          <OldPrice data={data} />
        </View>
      </View>
    </>
  );
}

/**
 * An observer of its own: observable values read while it renders redraw this text alone, not the
 * whole cell.
 */
const Price = observer(function Price({ data }: { data: OtoShopGoods }) {
  return (
    <Text style={styles.price}>
      <Text style={styles.sign}>￥</Text>
      {GetPrices(data.sales_price)}
    </Text>
  );
});

const OldPrice = observer(function OldPrice({ data }: { data: OtoShopGoods }) {
  return <Text style={styles.oldPrice}>￥{GetPrices(data.price)}</Text>;
});

/** What sharing the goods earns. */
const Commission = observer(function Commission({ data, keepsLine = false }: { data: OtoShopGoods; keepsLine?: boolean }) {
  // Number() accepts 1 as well as "1"; any other value means the ordinary commission.
  const amount = Number(data.upgrade_earn) === 1 ? data.upgrade_share_commission : data.share_commission;
  // Written as a negated `> 0` so that NaN, from a missing or unreadable amount, counts as nothing
  // to earn. `<= 0` would let it through and print it.
  if (!(Number(amount) > 0)) return keepsLine ? <View style={styles.noCommission} /> : null;
  return (
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.commission}>
      {commissionName('share')} ￥{amount}
    </Text>
  );
});

/** Any smaller, and the countdown wouldn't fit the picture. */
const side = Math.max(px2dp._px2dp(105, 375), 105);
/** Beside the picture of a market's narrower column. */
const lineWidth = px2dp._px2dp(193, 375) - 10;

/**
 * `side` has already been through px2dp, so it is wrapped in `_not` inside the converted block and
 * used bare in `countdown`. Both must use the same value for the bar to span the picture. Likewise
 * `noCommission` has to stay as high as the line height of `commission`, 16, or the kept line
 * would differ from a filled one.
 */
const styles = StyleSheet.create({
  ...px2dp(
    {
      cell: { flexDirection: 'row', padding: 10 },
      picture: { width: px2dp._not(side), height: px2dp._not(side), borderRadius: 6, backgroundColor: colors.minebg },
      smallPicture: { width: 90, height: 90 },
    },
    { uiWidthPx: 375 },
  ),
  countdown: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: side,
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
    overflow: 'hidden',
  },
  texts: { flex: 1, marginLeft: 10, gap: 4 },
  title: { fontSize: 15, fontWeight: 'bold' },
  small: { fontSize: 12, color: colors.content },
  paid: { fontSize: 12, color: colors.font },
  group: { flexDirection: 'row', justifyContent: 'space-between', width: lineWidth },
  prices: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', columnGap: 6 },
  price: { fontSize: 17, fontWeight: '600', color: colors.theme },
  sign: { fontSize: 12, color: colors.theme },
  oldPrice: { fontSize: 11, color: colors.content, textDecorationLine: 'line-through' },
  discount: {
    paddingHorizontal: 5,
    borderWidth: 1,
    borderColor: colors.theme,
    borderRadius: 8,
    fontSize: 10,
    lineHeight: 14,
    color: colors.theme,
  },
  commission: {
    alignSelf: 'flex-start',
    paddingHorizontal: 5,
    borderRadius: 3,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 16,
    color: colors.theme,
    backgroundColor: '#FFEDE8',
  },
  noCommission: { height: 16 },
});
