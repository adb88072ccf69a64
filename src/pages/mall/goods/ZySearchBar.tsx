/*
 * Draws the bar above the goods detail: back at the left, a field in the middle that only looks
 * like an input, and cart and menu at the right. Pressing the field opens the search page, where
 * the typing happens. The screen passes in its navigation, and the bar calls just its pop and
 * push.
 */
import { StyleSheet, View } from 'react-native';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { Image } from '~/component/image/Image';
import { SimpleHeader } from '~/component/views/HeaderBar';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ZyPopoverMenu } from '../ZyPopoverMenu';

/**
 * Names the two methods the bar needs, so whatever offers pop and push will do, not just the
 * navigation of one route.
 */
interface ZySearchBarProps {
  /** Of the screen below the bar. */
  navigations: { pop(): void; push(name: string): void };
}

/** The head of the goods detail: back, the mall's search, its cart and its menu. */
export function ZySearchBar({ navigations }: ZySearchBarProps) {
  // Each button has its own guard with its own callback. The arrow functions look up `navigations`
  // when pressed and call the methods on it, so these keep their object.
  const back = usePressGuard(1000, () => navigations.pop());
  const search = usePressGuard(1000, () => navigations.push('GoodSearchPage'));
  const openCart = usePressGuard(1000, () => navigations.push('Shoppingcart'));
  // Back and cart are bare icons and need a label for screen readers; the search field is read by
  // its hint text.
  return (
    <SimpleHeader
      containerStyle={styles.bar}
      leftComponent={
        <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={back} containerStyle={styles.reach}>
          <Image source={Images.left_searchArrow} style={styles.icon} />
        </Touchable>
      }
      centerComponent={
        <Touchable accessibilityRole="button" onPress={search} containerStyle={styles.field}>
          <Image source={Images.fans_search_gray} style={styles.small} />
          <Text numberOfLines={1} style={styles.hint}>
            搜索你想要的宝贝
          </Text>
        </Touchable>
      }
      rightComponent={
        <View style={styles.right}>
          <Touchable accessibilityRole="button" accessibilityLabel="购物车" onPress={openCart} containerStyle={styles.reach}>
            <Image source={Images.ZY_Goods_car} style={styles.icon} />
          </Touchable>
          <ZyPopoverMenu info={{ image: Images.ziying_sangang }} style={styles.icon} />
        </View>
      }
    />
  );
}

/**
 * The padding widens the area for the finger: an icon of 44 with 16 on both sides can be pressed
 * over 76. The field has a radius of half its height, which rounds its ends fully.
 */
const styles = StyleSheet.create(
  px2dp({
    bar: { backgroundColor: colors.elbg },
    reach: { padding: 16 },
    icon: { width: 44, height: 44 },
    field: {
      height: 60,
      paddingHorizontal: 20,
      borderRadius: 30,
      borderWidth: 1,
      borderColor: colors.divider,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.minebg,
    },
    small: { width: 30, height: 30, marginRight: 12 },
    hint: { flex: 1, fontSize: 13, color: colors.content },
    right: { flexDirection: 'row', alignItems: 'center' },
  }),
);
