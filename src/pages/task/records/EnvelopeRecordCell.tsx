/*
 * Draws one taken promotion task as a card, with the goods and their prices above and four figures
 * on its progress below. It loads nothing and keeps no state: everything comes from the item, and
 * a press anywhere on the card opens the task's own screen by its task_id. As an observer it also
 * redraws when an observable field of the item changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { PlainImage } from '~/component/image/PlainImage';
import { commissionName } from '~/core/commissionName';
import { navigationService } from '~/core/navigationService';
import type { PromoteTaskItem } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** A promotion task that was taken, with what it has come to. */
export const EnvelopeRecordCell = observer(function EnvelopeRecordCell({ item }: { item: PromoteTaskItem }) {
  const { task_id, title, img, sales_price, price, share_commission } = item;
  // A missing or empty count becomes 0, so that the card shows a number instead of a blank.
  const valid = item.valid_num || 0;
  const invalid = item.invalid_num || 0;
  // The number of promoted copies is not read from the item but added up from valid and invalid
  // ones. Both are converted first, because counts that come as text would be joined: '3' and '2'
  // would give '32' instead of 5. The labels double as React keys below, so they must stay
  // distinct.
  const figures = [
    ['推广份数', Number(valid) + Number(invalid)],
    ['有效份数', valid],
    ['失效份数', invalid],
    ['推广红包(元)', item.amount || 0],
  ] as const;
  // The prices are printed as they come, with 0 in place of a missing one; no formatting is
  // applied here. Title and figure labels are cut to their line limits, while a long value shrinks
  // to fit its quarter of the row.
  return (
    <Touchable accessibilityRole="button" onPress={() => navigationService.goToRoute('PullTask', { task_id })} containerStyle={styles.card}>
      <View style={styles.goods}>
        <GoodsImage source={img} style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <View style={styles.prices}>
            <Text style={styles.price}>¥{sales_price || 0}</Text>
            <Text style={styles.listPrice}>¥{price || 0}</Text>
          </View>
          <View style={styles.chip}>
            <Text style={styles.chipText}>
              {commissionName('share')} ¥{share_commission || 0}
            </Text>
          </View>
        </View>
        <PlainImage source={Images.rightContentme} style={styles.arrow} />
      </View>
      <View style={styles.figures}>
        {figures.map(([label, value]) => (
          <View key={label} style={styles.figure}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
              {value}
            </Text>
            <Text numberOfLines={1} style={styles.label}>
              {label}
            </Text>
          </View>
        ))}
      </View>
    </Touchable>
  );
});

/**
 * Two scales live side by side: sizes in the first group pass through px2dp, those after it are
 * used as written. A style moved from one group to the other changes its size on screen.
 */
const styles = StyleSheet.create({
  ...px2dp({
    card: { marginHorizontal: 20, marginTop: 20, paddingHorizontal: 20, borderRadius: 16, backgroundColor: colors.elbg },
    goods: { paddingVertical: 20, flexDirection: 'row', alignItems: 'center' },
    picture: { width: 170, height: 170, borderRadius: 12 },
    texts: { flex: 1, marginHorizontal: 20, gap: px2dp._px2dp(12) },
    chip: { alignSelf: 'flex-start', paddingHorizontal: 12, paddingVertical: 4, borderRadius: 6, backgroundColor: '#FDEEEA' },
    arrow: { width: 24, height: 24 },
    figures: {
      paddingVertical: 22,
      flexDirection: 'row',
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.divider,
    },
  }),
  title: { fontSize: 14, lineHeight: 20 },
  prices: { flexDirection: 'row', alignItems: 'baseline', columnGap: 6 },
  price: { fontSize: 16, fontWeight: 'bold', color: colors.theme },
  listPrice: { fontSize: 12, color: colors.content },
  chipText: { fontSize: 11, color: colors.theme },
  figure: { flex: 1, alignItems: 'center' },
  value: { fontSize: 16, fontWeight: 'bold' },
  label: { marginTop: 4, fontSize: labelSize(11), color: colors.content },
});
