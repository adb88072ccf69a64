/*
 * Draws up to three sideways strips: the tabs, the goods orders and the shop orders. It holds no
 * choice of its own: a tap goes out through a callback, and the owner sends the new index back as
 * a prop, so two bars drawn from the same props agree. The flags and the chosen tab decide which
 * strips appear.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useMouseDrag } from '~/component/views/useMouseDrag';
import type { SortChange } from '~/pages/guide/LoadListBaseModel';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * A choice among these is reported by its index alone, so their order is part of what
 * `shopOrderChange` means to the owner.
 */
const shopOrders = ['综合', '热门', '离我最近'].map(name => ({ name }));

export interface GoodsSortOption {
  /** Empty: the combined order. */
  field: string;
  name?: string;
  def?: string;
}

interface TemplateSortBarProps {
  shopGoodTabList: { name: string }[];
  goodList: GoodsSortOption[];
  isMainShop: boolean;
  isShowGoods: boolean;
  /**
   * Brings the tab strip, and then tab 0 shows the shop orders and tab 1 the goods orders. The
   * other two flags each show one set of orders whatever the tab is.
   */
  isShopGoods: boolean;
  /** The chosen tab, goods order and shop order. The bar is drawn twice while it sticks, so its owner keeps them. */
  tab: number;
  goodsSort: number;
  shopOrder: number;
  tabChange: (index: number) => void;
  goodTabChange: (index: number, change: SortChange) => void;
  shopOrderChange: (index: number) => void;
}

/** Over the lists of a local-life page: the shop and goods tabs, and how both are ordered. */
export function TemplateSortBar(props: TemplateSortBarProps) {
  const { shopGoodTabList, goodList, isMainShop, isShowGoods, isShopGoods, tab, goodsSort, shopOrder } = props;
  const sortGoods = (index: number) => {
    // An option without `def` sorts with "des": field "price" gives `sortK` "price_des". An empty
    // field, or an index with no option, gives an empty `sortK` and `sortKey`, though the suffix
    // is still filled in.
    const { field = '', def = 'des' } = goodList[index] ?? {};
    props.goodTabChange(index, { sortK: field && `${field}_${def}`, sortKey: field, sortKeySuffix: def });
  };
  return (
    <View style={styles.bar}>
      {isShopGoods && (
        <Strip>
          {shopGoodTabList.map(({ name }, index) => (
            <Touchable
              key={name}
              accessibilityRole="tab"
              accessibilityState={{ selected: index === tab }}
              onPress={() => props.tabChange(index)}
            >
              <LinearGradient
                colors={index === tab ? ['#F89168', colors.theme] : ['#fff', '#fff']}
                start={{ x: 0, y: 0 }}
                end={{ x: 1, y: 0 }}
                style={styles.tab}
              >
                <Text style={[styles.tabName, index === tab && styles.chosenTab]}>{name}</Text>
              </LinearGradient>
            </Touchable>
          ))}
        </Strip>
      )}
      {((isShopGoods && tab === 1) || isShowGoods) && <Chips options={goodList} chosen={goodsSort} onChoose={sortGoods} />}
      {((isShopGoods && tab === 0) || isMainShop) && <Chips options={shopOrders} chosen={shopOrder} onChoose={props.shopOrderChange} />}
    </View>
  );
}

interface ChipsProps {
  options: { name?: string }[];
  chosen: number;
  onChoose: (index: number) => void;
}

/**
 * Tapping the chosen chip reports nothing, so `onChoose` hears of changes only; the tabs above
 * report a tap on the chosen one too. Names serve as keys and must differ within one strip.
 */
const Chips = ({ options, chosen, onChoose }: ChipsProps) => (
  <Strip>
    {options.map(({ name }, index) => (
      <Touchable
        key={name}
        accessibilityRole="button"
        aria-selected={index === chosen}
        onPress={() => index !== chosen && onChoose(index)}
        containerStyle={[styles.chip, index === chosen && styles.chosenChip]}
      >
        <Text style={[styles.chipName, index === chosen && styles.chosenName]}>{name}</Text>
      </Touchable>
    ))}
  </Strip>
);

/**
 * Each strip has a scroller ref of its own, so dragging one with the mouse does not move the
 * others.
 */
function Strip({ children }: { children: React.ReactNode }) {
  const scroller = useRef<ScrollView>(null);
  useMouseDrag(scroller);
  return (
    <ScrollView ref={scroller} horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {children}
    </ScrollView>
  );
}

/**
 * The text styles stand outside the `px2dp` call, so their font sizes are not converted here.
 */
const styles = StyleSheet.create({
  ...px2dp({
    // Stuck to the top, it reaches just past the coloured head behind the page.
    bar: { paddingTop: 10, paddingBottom: 16, backgroundColor: colors.elbg },
    strip: { paddingHorizontal: 20, paddingVertical: 10 },
    tab: { height: 64, paddingHorizontal: 32, borderRadius: 32, marginRight: 20, justifyContent: 'center' },
    chip: {
      height: 56,
      paddingHorizontal: 28,
      borderRadius: 28,
      marginRight: 20,
      justifyContent: 'center',
      backgroundColor: colors.minebg,
    },
  }),
  tabName: { fontSize: 15, color: colors.font },
  chosenTab: { color: '#fff', fontWeight: 'bold' },
  chosenChip: { backgroundColor: '#FFE7E1' },
  chipName: { fontSize: 13, color: colors.title },
  chosenName: { color: colors.theme },
});
