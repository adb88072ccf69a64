/*
 * Shows the picture, description and prices of the package on the order page. Both amounts are
 * printed as they came, and only the test for a zero original price calculates with them. An
 * `origin_price` of '0' reads 免费, one of '1200' reads ¥1200.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Card } from '~/component/views/Card';
import type { EnterOrder } from '~/services/enterTypes';
import type { EnterSubject } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { subjectTheme } from '~/theme/subjectTheme';
import { Text } from '~/theme/Text';
import { money } from '~/utils/money';

interface EnterOrderSummaryProps {
  /**
   * Required here, because `entryPayment` gives no payment for an order without goods. For local
   * life the goods are rebuilt there: `images` comes from the primary image and `description` from
   * the synopsis.
   */
  data: NonNullable<EnterOrder['goods']>;
  subject: EnterSubject;
}

/** The package that is paid for. */
export function EnterOrderSummary({ data: { images, description, price, origin_price }, subject }: EnterOrderSummaryProps) {
  // Colours the price alone, in the same subject colour that EnterPayBar uses for the total.
  const color = subject === 'zy' ? subjectTheme.zyColor : subjectTheme.otoColor;
  return (
    <Card style={styles.card}>
      <Image source={String(images ?? '').split(',')[0]} resizeMode="cover" style={styles.picture} />
      <View style={styles.text}>
        <Text numberOfLines={2} style={styles.name}>
          {description}
        </Text>
        <View style={styles.prices}>
          <Text style={[styles.price, { color }]}>{`¥ ${price}`}</Text>
          <Text style={styles.original}>{money(origin_price).eq(0) ? '免费' : `¥${origin_price}`}</Text>
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create(
  px2dp(
    {
      card: { flexDirection: 'row' },
      picture: { width: 85, height: 85, borderRadius: 4 },
      text: { flex: 1, marginLeft: 12, justifyContent: 'space-between' },
      name: { fontSize: 14, lineHeight: 20 },
      prices: { flexDirection: 'row', alignItems: 'baseline' },
      price: { marginRight: 8, fontSize: 16, fontWeight: 'bold' },
      original: { fontSize: 12, color: colors.content, textDecorationLine: 'line-through' },
    },
    { uiWidthPx: 375 },
  ),
);
