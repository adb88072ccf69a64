/*
 * Renders goods cells for many combinations of layout and business, so that their appearance can
 * be compared on one page. Each group pairs a business number with layout keys and records; the
 * component goes through the groups, then the keys, then the records. The records share common
 * defaults and differ in prices, commissions and sale times. Those times are computed from the
 * clock when the module loads.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { cellLayouts } from '~/component/goodsList/cellLayouts';
import { GoodItem } from '~/component/goodsList/GoodItem';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { GoodItemType as T } from '~/config/goodsLayouts';
import { settings } from '~/config/settings';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

const picture = (name: string) => `${settings.storageUrl}/goods/${name}.svg`;
/**
 * Unix time in whole seconds, taken once, so sale windows are relative to loading and not to
 * opening the page.
 */
const now = Math.floor(Date.now() / 1000);
/**
 * In seconds, to match now: now + 3 * hour lies 10800 seconds ahead.
 */
const hour = 3600;

/**
 * Spread first into each record, so that fields written after it win. The second item thus
 * replaces the coupon amount '20' with '160' but keeps the stock of 200.
 */
const common: GoodsItem = {
  coupon_amount: '20',
  share_commission: '8.32',
  self_buy_commission: '6.24',
  discount: '7.5',
  level_discount: '9.5',
  status_name: '已抢 86%',
  distance: 1234,
  street_name: '文艺路街道',
  tip: '',
  stock: 200,
};

/**
 * The first sale starts in three hours; the second began an hour ago and ends in five. Publishing
 * and group-buying times are kept equal, so layouts reading either pair show the same phase.
 */
const goods: GoodsItem[] = [
  {
    ...common,
    item_id: 1,
    item_type: 'TM',
    title: '明前龙井绿茶 250g 罐装 一芽一叶 春茶礼盒',
    item_description: '一芽一叶，清香回甘',
    shop_name: '山间茶事旗舰店',
    pict_url: picture('tea-1'),
    zk_final_price: '168.00',
    coupon_after_price: '118.00',
    buyers_amount: 12680,
    publish_start_at: now + 3 * hour,
    publish_end_at: now + 90 * hour,
    group_buy_start_time: now + 3 * hour,
    group_buy_end_time: now + 90 * hour,
  },
  {
    ...common,
    item_id: 2,
    item_type: 'JD',
    title: '头戴式无线降噪耳机 长续航 50 小时 久戴不夹耳',
    shop_name: '声动数码专营店',
    pict_url: picture('headphones-2'),
    zk_final_price: '1299.00',
    coupon_after_price: '1139.50',
    coupon_amount: '160',
    share_commission: '91.16',
    upgrade_earn: '1',
    upgrade_share_commission: '136.74',
    self_buy_commission: '68.37',
    buyers_amount: 8652,
    publish_start_at: now - hour,
    publish_end_at: now + 5 * hour,
    group_buy_start_time: now - hour,
    group_buy_end_time: now + 5 * hour,
  },
];

/** Further states of a timed sale. */
const timed: GoodsItem[] = [
  { begin: 200, end: 300 },
  { begin: -9, end: 130 },
  { begin: -9, end: -1 },
  { begin: -9, end: 9, stock: 0 },
].map(({ begin, end, stock = 9 }, index) => ({
  ...(goods[index % 2] as GoodsItem),
  item_id: 10 + index,
  stock,
  publish_start_at: now + begin * hour,
  publish_end_at: now + end * hour,
  group_buy_start_time: now + begin * hour,
  group_buy_end_time: now + end * hour,
}));

/**
 * The status counts down with the index: the first item gets 1 and 已开抢, the second gets 0 and
 * 即将开抢. The text and the number have to change together.
 */
const flash = goods.map((item, index) => ({ ...item, boughtNum: 1860, status: 1 - index, flashStatusText: index ? '即将开抢' : '已开抢' }));
/**
 * Six records in all. The timed ones take ids 10 to 13, clear of ids 1 and 2, so the ids still
 * work as React keys.
 */
const hot = [...goods, ...timed].map(item => ({ ...item, source_type: 1 }));

/**
 * Tried in three businesses with the two basic records, except FlashSale, which gets the flash
 * records.
 */
const general = [T.Default, T.DefaultZg, T.SearchH, T.SearchHZg, T.FlashSale, T.DefaultV, T.SearchV, T.SearchVZg, T.Hot, T.HotZg, T.Newer];
const bestSellers = [T.DefaultBp, T.DefaultZgBp, T.SearchHBp, T.SearchHZgBp, T.SearchVBp, T.SearchVZgBp];
/**
 * Shown with the timed records as well, so each layout appears before, during and after a sale and
 * once sold out.
 */
const groupBuys = [
  T.HorPinShareShop,
  T.HorPinShareDesc,
  T.HorPinSelfShop,
  T.HorPinSelfDesc,
  T.VerPinShareShop,
  T.VerPinSelfShop,
  T.ZyDefaultV,
];

/**
 * Business 2 and business 3 each occur twice with different layouts and records. Titles differ
 * between the groups, and the React key is built from title and layout for that reason.
 */
const groups: { title: string; business: number; keys: string[]; goods: GoodsItem[] }[] = [
  { title: '导购', business: 1, keys: general, goods },
  { title: '本地', business: 2, keys: general, goods },
  { title: '本地爆品', business: 2, keys: [T.DefaultV, T.SearchV, ...bestSellers], goods: hot },
  { title: '自营', business: 3, keys: general, goods },
  { title: '自营拼团', business: 3, keys: groupBuys, goods: [...goods, ...timed] },
];

/** Every goods cell in every business that shows it. */
export default function GoodsCells() {
  // A ScrollView mounts all its content at once, here 48 blocks: eleven layouts in three groups,
  // plus eight and seven. Layouts with two columns get a wrapping row; a key without an entry in
  // cellLayouts falls back to plain stacking.
  return (
    <ScrollView style={styles.page}>
      {groups.flatMap(({ title, business, keys, goods: records }) =>
        keys.map(key => (
          <View key={title + key} testID={`${business}-${key}`}>
            <Text style={styles.title}>
              {title} {key}
            </Text>
            <View style={cellLayouts[key]?.columns === 2 && styles.pairs}>
              {(key === T.FlashSale ? flash : records).map(record => (
                <GoodItem key={record.item_id} data={record} type={key} businessType={business} />
              ))}
            </View>
          </View>
        )),
      )}
    </ScrollView>
  );
}

/**
 * The whole object passes through px2dp first, so the numbers are its input and not the final
 * sizes.
 */
const styles = StyleSheet.create(
  px2dp({
    page: { flex: 1, backgroundColor: '#EFEFEF' },
    title: { margin: 20, fontSize: 12, color: colors.content },
    pairs: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', paddingHorizontal: 20 },
  }),
);
