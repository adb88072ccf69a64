/*
 * Shows one package with its pictures, prices and texts in a scrolling area, and keeps the entry
 * button below it in view. The price line is worked out from `price`, `origin_price` and the
 * subject, before anything is drawn. The card starts nothing itself: a press goes to the parent
 * through `payment`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { BannerCarousel } from '~/component/BannerCarousel';
import { ThemeButton } from '~/component/buttons/ThemeButton';
import { GetPrices } from '~/core/getPrices';
import type { EnterPackage } from '~/services/enterTypes';
import type { EnterSubject } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { subjectTheme } from '~/theme/subjectTheme';
import { Text } from '~/theme/Text';
import { isAmount, money } from '~/utils/money';
import { ServerText } from '../ServerText';

interface EnterPackageCardProps {
  data: EnterPackage;
  subjectType: EnterSubject;
  /**
   * Gets the price of this card; EnterOne ignores it and passes on the whole package instead.
   */
  payment: (price: EnterPackage['price']) => void;
}

/** One entry package, and the way into it. */
export function EnterPackageCard({ data, subjectType, payment }: EnterPackageCardProps) {
  // `images` is one string with commas between the pictures. A missing or empty one ends as an
  // empty list, since the empty piece left by the split is filtered out.
  const { price, origin_price, images, synopsis, description, content } = data;
  // A missing price must not pass for a free one, so it shows neither an amount nor 免费. The button
  // stays, and `startEntry` then rejects the package before it asks the server anything.
  const hasPrice = isAmount(price);
  const isFree = hasPrice && money(price).eq(0);
  const isMall = subjectType === 'zy';
  // A zero original price is left out. For a price of '0.00' and an original of '1000', the mall
  // shows 免费 beside the struck ¥ amount, while local life shows no price at all. For a price of
  // '800' both subjects show the two amounts.
  const hasOriginal = !money(origin_price).eq(0) && (isMall || !isFree);
  const color = isMall ? subjectTheme.zyColor : subjectTheme.otoColor;
  return (
    <View style={styles.page}>
      <ScrollView style={styles.page}>
        <BannerCarousel
          data={String(images ?? '')
            .split(',')
            .filter(Boolean)}
          renderItem={BannerCarousel.renderMainItem}
          containerCustomStyle={styles.banner}
        />
        <View style={styles.text}>
          <View style={styles.prices}>
            {hasPrice && !isFree && <Text style={[styles.price, { color }]}>{`¥\u00a0${GetPrices(price)}`}</Text>}
            {isFree && isMall && <Text style={[styles.price, { color }]}>免费</Text>}
            {hasOriginal && <Text style={styles.original}>{`原价¥${GetPrices(origin_price)}`}</Text>}
          </View>
          <Text style={styles.synopsis}>{synopsis}</Text>
          <Text style={styles.description}>{description}</Text>
          <View style={styles.divider}>
            <View style={styles.line} />
            <Text style={styles.dividerText}>套餐详情</Text>
            <View style={styles.line} />
          </View>
          <ServerText html={content} />
        </View>
      </ScrollView>
      <ThemeButton title="立即入驻" onPress={() => payment(price)} />
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp(
    {
      page: { flex: 1, backgroundColor: colors.elbg },
      banner: { height: 190, flexGrow: 0 },
      text: { padding: 15 },
      prices: { flexDirection: 'row', alignItems: 'baseline' },
      price: { marginRight: 10, fontSize: 22, fontWeight: 'bold' },
      original: { fontSize: 13, color: colors.content, textDecorationLine: 'line-through' },
      synopsis: { marginTop: 10, fontSize: 16, lineHeight: 22, fontWeight: '500' },
      description: { marginTop: 6, fontSize: 14, lineHeight: 20, color: colors.content },
      divider: { marginTop: 24, marginBottom: 12, flexDirection: 'row', alignItems: 'center' },
      dividerText: { marginHorizontal: 12, fontSize: 14, color: colors.content },
      line: { flex: 1, height: px2dp._not(1), backgroundColor: colors.divider },
    },
    { uiWidthPx: 375 },
  ),
);
