/*
 * Draws the row of category names with a toggle button laid over its right end. It keeps no state
 * of its own: the parent passes in the active index and whether the panel is open, and hears of
 * taps through the two callbacks. The entries are reduced to their names before they reach the tab
 * bar, so a position in `data` is what links a tab to its category.
 */
import { StyleSheet, View } from 'react-native';
import type { CategoryEntry } from '~/services/goodsTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { PlainImage } from '../image/PlainImage';
import { ScrollTabBar } from '../tabs/ScrollTabBar';
import { storedPicture } from './storedPictures';

export interface CategoryTopTabsProps {
  /**
   * An entry without a name becomes an empty tab instead of being dropped, which keeps the later
   * indexes in step with this list.
   */
  data: readonly CategoryEntry[];
  activeIndex: number;
  /** The panel of all categories is open. */
  onShow: boolean;
  changeIndex: (index: number) => void;
  /**
   * Gets the wanted state: a tap while `onShow` is true sends false.
   */
  showModal: (open: boolean) => void;
}

/** A strip of the first-level categories, with the button that opens the panel of all of them. */
export function CategoryTopTabs({ data, activeIndex, onShow, changeIndex, showModal }: CategoryTopTabsProps) {
  return (
    <View style={styles.strip}>
      <ScrollTabBar
        data={data.map(({ name = '' }) => name)}
        initPage={activeIndex}
        onChange={changeIndex}
        color={colors.title}
        scrollContentStyle={styles.names}
      />
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={onShow ? '收起全部分类' : '展开全部分类'}
        onPress={() => showModal(!onShow)}
        containerStyle={styles.toggle}
      >
        <PlainImage source={storedPicture('category_btn_bg')} resizeMode="stretch" style={styles.ground} />
        <View style={[styles.arrow, onShow && styles.turned]}>
          <PlainImage source={storedPicture('category_btn_more')} style={styles.glyph} />
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  ...px2dp({
    strip: { height: 74, flexDirection: 'row', backgroundColor: colors.elbg },
    // The last name can leave the button behind.
    names: { height: 74, paddingLeft: 10, paddingRight: 110 },
    toggle: { position: 'absolute', right: 0, top: 0, width: 98, height: 74, alignItems: 'center', justifyContent: 'center' },
    ground: { position: 'absolute', width: 98, height: 74 },
    arrow: { marginLeft: 24 },
    glyph: { width: 40, height: 40 },
  }),
  turned: { transform: [{ rotate: '180deg' }] },
});
