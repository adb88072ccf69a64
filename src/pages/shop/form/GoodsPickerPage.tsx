/*
 * Frames a list of goods, given as `children`, with a header, a search bar and a category filter.
 * The page keeps only whether the filter is open; the chosen category, the keyword and the list
 * belong to the caller.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ShopGoodsCategory } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Touchable } from '~/theme/Touchable';
import { CategoryFilterModal } from './CategoryFilterModal';
import { GoodsSearchBar } from './GoodsSearchBar';

interface GoodsPickerPageProps {
  /** Those of the shop, once they are here. */
  categories?: readonly ShopGoodsCategory[];
  /** The marked one; 0 for the entry of all. */
  chosen?: ShopGoodsCategory['id'];
  /**
   * Without it the filter can't be opened, as its button is the only thing that opens it.
   */
  hasFilter?: boolean;
  /**
   * Called at each tap on a category, while the filter stays open.
   */
  onChoose: (id: ShopGoodsCategory['id']) => void;
  /** The filter was closed: by its button, or otherwise where `onClose` is given. */
  onConfirm?: () => void;
  /**
   * Called when the filter is dismissed, not when the page is left.
   */
  onClose?: () => void;
  /**
   * Gets the text when the search button is pressed.
   */
  onSearch: (text: string) => void;
  children?: ReactNode;
}

/** Where a merchant picks goods by keyword and category. */
export function GoodsPickerPage({
  categories,
  chosen,
  hasFilter = true,
  onChoose,
  onClose,
  onConfirm = onClose,
  onSearch,
  children,
}: GoodsPickerPageProps) {
  // In the parameters above, `onClose` must stand before `onConfirm`, whose default reads it.
  const [isChoosing, setChoosing] = useState(false);
  // Builds a handler that first hides the filter and then tells the caller, if there is anyone to
  // tell.
  const closeWith = (then?: () => void) => () => {
    setChoosing(false);
    then?.();
  };
  // Until the categories arrive the filter is empty; then 全部, with the id 0, comes before them.
  return (
    <SafeAreaView>
      <ShopHeader
        title="选择商品"
        containerStyle={styles.white}
        rightComponent={
          hasFilter && (
            <Touchable
              accessibilityRole="button"
              accessibilityLabel="筛选"
              onPress={() => setChoosing(true)}
              containerStyle={styles.filter}
            >
              <PlainImage source={Images.icon_select} style={styles.icon} />
            </Touchable>
          )
        }
      />
      <GoodsSearchBar searchBtn={onSearch} />
      {children}
      <CategoryFilterModal
        modalVisible={isChoosing}
        items={categories ? [{ title: '全部', id: 0 }, ...categories] : []}
        chosen={chosen}
        onChoose={onChoose}
        onClose={closeWith(onClose)}
        onConfirm={closeWith(onConfirm)}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  filter: { height: '100%', paddingLeft: 16, justifyContent: 'center' },
  icon: { width: 20, height: 20 },
});
