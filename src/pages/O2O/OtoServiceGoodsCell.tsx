/*
 * Draws a row of home-service cards with cover, name, introduction and starting price; a tap opens
 * 'ServiceGoods' with the category's id. The component is memoised on its props, so a list changed
 * in place isn't redrawn: pass a new array.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { GetPrices } from '~/core/getPrices';
import { navigationService } from '~/core/navigationService';
import type { OtoServiceCategoryItem } from '~/services/configApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

export type { OtoServiceCategoryItem };

/** One or two home-service categories side by side. */
export const OtoServiceGoodsCell = memo(function OtoServiceGoodsCell({ dataList = [] }: { dataList?: OtoServiceCategoryItem[] }) {
  // The cards share the width equally, so a single one fills the row. Nothing here limits the
  // count to two; a third card would just make each narrower. An empty list still leaves the row's
  // top margin.
  return (
    <View style={styles.row}>
      {dataList.map(({ id, cover, name, introduction, category_spec }, index) => (
        <Touchable
          key={id}
          accessibilityRole="button"
          containerStyle={[styles.card, index > 0 && styles.second]}
          onPress={() => navigationService.goToRoute('ServiceGoods', { id })}
        >
          <GoodsImage source={cover} resizeMode="cover" style={styles.cover} />
          <View style={styles.text}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <Text numberOfLines={1} style={styles.introduction}>
              {introduction}
            </Text>
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.price}>
              ¥{GetPrices(category_spec.price)}
              <Text style={styles.unit}>/{category_spec.unit} 起</Text>
            </Text>
          </View>
        </Touchable>
      ))}
    </View>
  );
});

/**
 * Boxes and gaps are given for a design 375 wide and go through `px2dp`; the text styles stand
 * outside it and are used as written. Keep a new style in the group whose units it is written in.
 */
const styles = StyleSheet.create({
  ...px2dp(
    {
      row: { flexDirection: 'row', paddingHorizontal: 12, marginTop: 10 },
      card: { flex: 1, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.elbg },
      second: { marginLeft: 10 },
      cover: { width: '100%', height: 112 },
      text: { padding: 8 },
    },
    { uiWidthPx: 375 },
  ),
  name: { fontSize: 15, fontWeight: 'bold' },
  introduction: { marginTop: 4, fontSize: 12, color: colors.content },
  price: { marginTop: 4, fontSize: 16, fontWeight: '600', color: colors.theme },
  unit: { fontSize: 11, color: colors.theme },
});
