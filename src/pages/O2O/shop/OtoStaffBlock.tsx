/*
 * Shows a shop's recommended workers as a row to scroll sideways, under a heading with the number
 * of staff. It holds no state and sends no request: its data comes from the shop detail that the
 * owner has loaded. The heading leads to the staff list of the shop, an avatar to the page of that
 * worker.
 */
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { navigationService } from '~/core/navigationService';
import type { OtoShopDetail } from '~/services/otoShopApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface StaffBlockProps {
  /**
   * Just these three fields are needed, so an owner may pass a part of the detail, or nothing
   * while it still loads.
   */
  shopDetailData?: Pick<OtoShopDetail, 'shop_info' | 'recommend_worker' | 'recommend_worker_total'>;
  /**
   * Gets the layout event of the whole card unchanged; working out an offset is up to the owner.
   */
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** The workers that a shop recommends. */
export function OtoStaffBlock({ shopDetailData, onLayout }: StaffBlockProps) {
  // Without data the card shows a count of 0 and an empty row. The defaults replace undefined but
  // not null, so recommend_worker has to be an array or be left out.
  const { shop_info, recommend_worker = [], recommend_worker_total = 0 } = shopDetailData ?? {};
  // The count comes from its own field and not from the length of the row: 3 recommended workers
  // may stand under a total of 12.
  return (
    <View onLayout={onLayout} style={styles.card}>
      <Touchable
        accessibilityRole="button"
        onPress={() => navigationService.openScreen('ShopRecommendStaff', { shop_id: shop_info?.id }, 'shop_id')}
        containerStyle={styles.head}
      >
        <Text style={styles.title}>推荐员工</Text>
        <Text style={styles.link}>共{recommend_worker_total}位员工 &gt;</Text>
      </Touchable>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {recommend_worker.map(({ id, avatar, name }) => (
          <Touchable
            key={id}
            accessibilityRole="button"
            onPress={() => navigationService.openScreen('StaffDetail', { id }, 'id')}
            containerStyle={styles.worker}
          >
            <PlainImage source={avatar} style={styles.avatar} />
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * A radius of 25 on a side of 50 makes the avatar a circle, and its background fills that circle
 * where the picture doesn't cover it.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 10, marginTop: 10, padding: 12, borderRadius: 10, backgroundColor: colors.elbg },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 12 },
  title: { fontSize: 16, fontWeight: 'bold' },
  link: { fontSize: 12, color: colors.content },
  worker: { width: px2dp._px2dp(66.5, 375), alignItems: 'center' },
  avatar: { width: 50, height: 50, borderRadius: 25, backgroundColor: colors.minebg },
  name: { marginTop: 6, fontSize: 13, fontWeight: 'bold' },
});
