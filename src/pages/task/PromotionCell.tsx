/*
 * Draws a promotion task on offer as one card: picture, title, shop, highest reward, share
 * commission and prices. The card is a single touch target, and the button at its lower right is
 * only a picture within it. It keeps no state; the task comes in through data, and a tap goes out
 * through onOpen.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { PlainImage } from '~/component/image/PlainImage';
import { commissionName } from '~/core/commissionName';
import { GetPrices } from '~/core/getPrices';
import type { PromoteTaskItem } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface PromotionCellProps {
  data: PromoteTaskItem;
  /**
   * Gets data.task_id, not the whole task.
   */
  onOpen: (taskId: number) => void;
}

/** A promotion task to take. */
export const PromotionCell = observer(function PromotionCell({ data, onOpen }: PromotionCellProps) {
  // The observer tracks the observables that are read while this function runs, also within
  // helpers that it calls, such as commissionName. What a child component reads in its own render
  // isn't tracked here. For the amounts below, a missing or empty value becomes 0 before it
  // reaches GetPrices.
  return (
    <Touchable accessibilityRole="button" onPress={() => onOpen(data.task_id)} containerStyle={styles.card}>
      <GoodsImage source={data.img} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {data.title}
        </Text>
        <View style={styles.line}>
          <PlainImage source={Images.task_shop_icon} style={styles.shopIcon} />
          <Text numberOfLines={1} style={styles.shop}>
            {data.shop_name}
          </Text>
        </View>
        <View style={styles.reward}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.small}>
            完成任务最高可获得<Text style={styles.amount}>{GetPrices(data.amount || 0)}元</Text>红包哦！
          </Text>
        </View>
        <View style={styles.tag}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.tagText}>
            {commissionName('share')} ¥{GetPrices(data.share_commission || 0)}
          </Text>
        </View>
        <View style={styles.line}>
          <View style={styles.prices}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.price}>
              ¥{GetPrices(data.sales_price || 0)}
            </Text>
            <Text style={styles.listPrice}>¥{GetPrices(data.price || 0)}</Text>
          </View>
          <PlainImage source={Images.task_ex_button} style={styles.button} />
        </View>
      </View>
    </Touchable>
  );
});

/**
 * The texts take the width that the picture of 220 leaves. In the last line the prices take what
 * the button of 150 leaves, which keeps the button at the right edge; if both prices don't fit,
 * the list price wraps below the sales price. As gap and columnGap are converted by hand, a new
 * one here should be too. The styles after the spread don't pass through px2dp.
 */
const styles = StyleSheet.create({
  ...px2dp({
    card: { marginHorizontal: 30, marginBottom: 20, padding: 20, borderRadius: 16, flexDirection: 'row', backgroundColor: colors.elbg },
    picture: { width: 220, height: 220, borderRadius: 12 },
    texts: { flex: 1, marginLeft: 20, justifyContent: 'space-between', gap: px2dp._px2dp(8) },
    shopIcon: { width: 26, height: 26, marginRight: 8 },
    reward: { paddingHorizontal: 12, paddingVertical: 6, borderRadius: 6, backgroundColor: colors.minebg },
    tag: { alignSelf: 'flex-start', paddingHorizontal: 10, paddingVertical: 2, borderWidth: 1, borderRadius: 6, borderColor: colors.theme },
    prices: { flex: 1, marginRight: 12, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: px2dp._px2dp(12) },
    button: { width: 150, height: 54 },
  }),
  line: { flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: 14, fontWeight: 'bold' },
  shop: { flexShrink: 1, fontSize: 12, color: colors.content },
  small: { fontSize: 11, color: colors.content },
  amount: { fontSize: 11, color: colors.theme },
  tagText: { fontSize: 11, color: colors.theme },
  price: { fontSize: 17, fontWeight: 'bold', color: colors.theme },
  listPrice: { fontSize: 11, color: colors.content, textDecorationLine: 'line-through' },
});
