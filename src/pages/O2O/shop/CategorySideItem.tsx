/*
 * Draws one category of the side column, with a bar and bold text while it is selected. The row
 * keeps no state: it asks the store whether its category is the chosen one and hands a press back
 * to the store.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { OtoGoodsCategory } from '~/services/otoGoodsTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { ShopMarketStore } from './shopMarketStore';

/** A category in the column beside a shop's goods. */
export const OtoCategorySideItem = observer(function OtoCategorySideItem({
  data,
  allData,
}: {
  data: OtoGoodsCategory;
  allData: ShopMarketStore;
}) {
  // Read while rendering inside observer, so a change of the observables behind it redraws the
  // row.
  const isSelected = allData.isSelected(data);
  return (
    <Touchable
      accessibilityRole="tab"
      aria-selected={isSelected}
      onPress={() => allData.select(data)}
      containerStyle={[styles.item, isSelected && styles.selected]}
    >
      {isSelected && <View style={styles.bar} />}
      <Text numberOfLines={1} style={[styles.title, isSelected && styles.bold]}>
        {data.title}
      </Text>
    </Touchable>
  );
});

/**
 * selected stands after item in the style list, and so its background wins.
 */
const styles = StyleSheet.create({
  ...px2dp(
    {
      item: { height: 43, paddingHorizontal: 6, justifyContent: 'center', backgroundColor: colors.minebg },
      bar: { position: 'absolute', left: 0, width: 2, height: 20, backgroundColor: colors.theme },
    },
    { uiWidthPx: 375 },
  ),
  selected: { backgroundColor: colors.elbg },
  title: { textAlign: 'center', fontSize: 13 },
  bold: { fontWeight: 'bold' },
});
