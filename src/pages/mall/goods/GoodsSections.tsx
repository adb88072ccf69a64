/** What the goods detail says of a goods, from top to bottom. */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { HtmlContentView } from '~/component/HtmlContentView';
import { Image } from '~/component/image/Image';
import { GetPrices } from '~/core/getPrices';
import { copyAndSay } from '~/feedback/copyAndSay';
import type { MallGoods } from '~/services/makerGoodsTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * What TitleWithPrice, LikeBanner and ShopEnter share: each gets the whole goods and picks its own
 * fields from it.
 */
interface GoodsProps {
  data: MallGoods;
}

/** Copied with a tap. */
function useCopy(text: string, notice: string) {
  // `void` drops the promise of the copy, so the guard gets nothing back to wait for. The notice
  // is handed over with the text because the words differ for title and description.
  return usePressGuard(1000, () => void copyAndSay(text, notice));
}

/** `ptStatus`: 0 before the group-buy of the goods has begun. */
export const TitleWithPrice = observer(function TitleWithPrice({ data, ptStatus = 0 }: GoodsProps & { ptStatus?: number }) {
  // Title and description each have a guard of their own. Both hooks run on each render, even for
  // a goods without a description, since React needs the same hooks in the same order every time.
  const copyTitle = useCopy(data.title, '商品名称已复制');
  const copyDescription = useCopy(data.description, '商品简介已复制');
  // Both counts are turned into numbers before they are added: '12' and 30 give 42, where a plain
  // + would join them to '1230'. The sum is taken before `|| 0`, so a count that is no number
  // makes the whole sum NaN and the line shows 0.
  const sold = Number(data.sale_num) + Number(data.base_sale_num) || 0;
  // A strict comparison with the number 1. ZYGoodsDetail tests the same field in the same way, so
  // the sold line here and the sections around it agree on what a group-buy is.
  const isGroupBuy = data.is_group_buy === 1;
  // A group-buy at ptStatus 0 shows no count: `ptStatus > 0` is then false, which React skips. The
  // tag and the description end in `: null` instead of `&&`, because an empty string would
  // otherwise land directly in a View, and React Native wants text inside Text. After a tag the
  // title starts with a space to keep the two apart.
  return (
    <View style={styles.block}>
      <View style={styles.priceRow}>
        <View style={styles.prices}>
          {!data.is_upgrade && <Image source={Images.jdzyicon} style={styles.badge} />}
          <Text style={styles.price}>
            <Text style={styles.sign}>￥</Text>
            {GetPrices(data.price)}
          </Text>
          <Text style={styles.origin}>原价¥{GetPrices(data.origin_price)}</Text>
        </View>
        {isGroupBuy ? ptStatus > 0 && <Text style={styles.sold}>{`已拼${sold}件`}</Text> : <Text style={styles.sold}>{`已售${sold}`}</Text>}
      </View>
      <Touchable accessibilityHint="复制商品名称" onPress={copyTitle} containerStyle={styles.name}>
        {data.tag ? (
          <Text numberOfLines={1} style={styles.tag}>
            {data.tag}
          </Text>
        ) : null}
        <Text style={styles.title}>{data.tag ? ` ${data.title}` : data.title}</Text>
      </Touchable>
      {data.description ? (
        <Touchable accessibilityHint="复制商品简介" onPress={copyDescription}>
          <Text style={styles.description}>{data.description}</Text>
        </Touchable>
      ) : null}
    </View>
  );
});

/** What members pay. */
export const LikeBanner = observer(function LikeBanner({ data: { level_discount = 0, real_price = 0 } }: GoodsProps) {
  // The discount is counted in tenths of the price, so 8.5 means paying 85% of it and 10 means the
  // full price. Both 10 and 0 therefore leave nothing to announce. Number() lets '10' count as 10
  // and null as 0, and a missing field has already become 0 through the default.
  if ([0, 10].includes(Number(level_discount))) return null;
  // The fallback after GetPrices works on its result, not on the price that goes in: whatever
  // falsy value comes back is shown as 0.
  return (
    <View style={styles.member}>
      <Text style={styles.memberText}>
        您现在等级享有<Text style={styles.gold}>{level_discount}</Text>折优惠
      </Text>
      <Text style={styles.memberText}>
        会员价<Text style={styles.memberPrice}> ¥ {GetPrices(real_price) || 0}</Text>
      </Text>
    </View>
  );
});

/**
 * Knows nothing of navigation: the press goes straight to `itemClick`, and the page decides which
 * screen opens. A long shop name is cut to one line, so the button keeps its place at the right.
 */
export const ShopEnter = ({ data, itemClick }: GoodsProps & { itemClick: () => void }) => (
  <View style={[styles.block, styles.shop]}>
    <Image source={data.shop_logo} style={styles.shopLogo} />
    <Text numberOfLines={1} style={styles.shopName}>
      {data.shop_name}
    </Text>
    <Touchable accessibilityRole="button" onPress={itemClick} containerStyle={styles.enter}>
      <Text style={styles.enterText}>进店逛逛</Text>
    </Touchable>
  </View>
);

/**
 * Asks for no more than the three fields it reads, so the page can pass the whole goods as `data`.
 */
interface ShopGoodsDetailProps {
  /**
   * Each field may be missing. An absent body becomes an empty string, the colour falls back to
   * that of the other blocks, and padding to false. Defaults replace undefined but not null, so a
   * null body would reach HtmlContentView as it is.
   */
  data: { body?: string; bgColor?: string; padding?: boolean };
}

/** The merchant's own description. */
export const ShopGoodsDetail = ({ data: { body = '', bgColor = colors.elbg, padding = false } }: ShopGoodsDetailProps) => (
  <View style={[styles.body, { backgroundColor: bgColor }]}>
    <View style={styles.heading}>
      <View style={styles.line} />
      <Text style={styles.headingText}>商品详情</Text>
      <View style={styles.line} />
    </View>
    <HtmlContentView html={body} paddings={padding} />
  </View>
);

/**
 * Plain numbers are design sizes that the outer px2dp gets to convert, while the column gap and
 * the line height of the tag are converted by hand. The tag takes at most 40% of its row, and the
 * title, with flex 1 and minWidth 0, wraps within the rest. The logo is round because its radius
 * of 44 is half its side of 88.
 */
const styles = StyleSheet.create(
  px2dp({
    block: { marginBottom: 20, padding: 24, backgroundColor: colors.elbg },
    priceRow: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
    // A long list price moves to a line of its own.
    prices: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: px2dp._px2dp(12) },
    badge: { width: 60, height: 28 },
    price: { fontSize: 26, fontWeight: 'bold', color: colors.theme },
    sign: { fontSize: 15, color: colors.theme },
    origin: { fontSize: 12, color: colors.content, textDecorationLine: 'line-through' },
    sold: { marginLeft: 16, marginBottom: 8, fontSize: 12, color: colors.content },
    name: { marginTop: 16, flexDirection: 'row' },
    tag: {
      maxWidth: '40%',
      height: 34,
      marginTop: 4,
      paddingHorizontal: 8,
      borderRadius: 4,
      borderWidth: 1,
      borderColor: colors.theme,
      fontSize: 11,
      lineHeight: px2dp._px2dp(32),
      color: colors.theme,
    },
    title: { flex: 1, minWidth: 0, fontSize: 16, lineHeight: 22, fontWeight: 'bold' },
    description: { marginTop: 12, fontSize: 13, lineHeight: 18, color: colors.content },

    member: {
      marginHorizontal: 20,
      marginBottom: 20,
      paddingVertical: 20,
      paddingHorizontal: 24,
      borderRadius: 12,
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      backgroundColor: '#3B3531',
    },
    memberText: { fontSize: 13, color: '#F5DFB8' },
    gold: { fontWeight: 'bold', color: '#FFD27A' },
    memberPrice: { fontSize: 15, fontWeight: 'bold', color: '#FFD27A' },

    shop: { flexDirection: 'row', alignItems: 'center' },
    shopLogo: { width: 88, height: 88, borderRadius: 44 },
    shopName: { flex: 1, marginHorizontal: 20, fontSize: 15, fontWeight: 'bold' },
    enter: { paddingVertical: 10, paddingHorizontal: 24, borderRadius: 30, borderWidth: 1, borderColor: colors.theme },
    enterText: { fontSize: 12, color: colors.theme },

    body: { paddingTop: 24 },
    heading: { marginBottom: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    line: { width: 120, height: px2dp._not(StyleSheet.hairlineWidth), backgroundColor: colors.content },
    headingText: { marginHorizontal: 24, fontSize: 14 },
  }),
);
