/*
 * Lays the header over the page in one of two forms, chosen by the fade of the scroll object.
 * Below 1 it is a dark gradient whose opacity falls as fade rises; at 1 it is a solid bar with the
 * title and the tabs. One row of buttons serves both forms and only changes its icons and colours.
 * The tabs come from the same scroll object, and a press goes back to it as an index, so the
 * header keeps no position of its own.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { CountBadge, countText } from '~/component/views/CountBadge';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { statusBarHeight } from '~/host/metrics';
import type { OtoGoodsDetail } from '~/services/otoGoodsTypes';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { DetailScroll } from './DetailScroll';
import { useFavorite } from './useFavorite';

interface GoodsHeaderProps {
  goods: OtoGoodsDetail;
  scroll: DetailScroll;
  /** Hot goods and lucky group-buys can't be kept and go into no cart. */
  isTimed?: boolean;
}

/** Over the page: a shade that fades while the banner leaves, then a bar with the goods' name and a tab for each section. */
export const GoodsHeader = observer(function GoodsHeader({ goods, scroll, isTimed = false }: GoodsHeaderProps) {
  const screen = useScreen();
  // Called for timed goods as well, since a hook may not be skipped between renders; for them its
  // second argument is false and the button that uses toggle isn't drawn.
  const { isFavorite, toggle } = useFavorite(goods, !isTimed);
  const { fade } = scroll;
  // Only exactly 1 is solid: at 0.99 the header is still the gradient, with an opacity of about
  // 0.01.
  const isSolid = fade === 1;

  // A kept goods has the same icon on either background, so that test comes first; only the unkept
  // icon depends on what lies behind it.
  const favoriteIcon = isFavorite ? Images.shouc_on_orange : isSolid ? Images.shouc_off : Images.oto_shouc_off;
  // The title stays in the row as an empty text while the header fades, because its flex pushes
  // the other buttons to the right edge. For timed goods an empty view as wide as the back
  // button's least width stands at the end, to balance the centred title.
  const row = (
    <View style={styles.row}>
      <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={() => screen.close()} containerStyle={styles.button}>
        <ControlIcon name="angle-left" size={28} color={isSolid ? colors.title : '#fff'} />
      </Touchable>
      <Text numberOfLines={1} style={[styles.title, isTimed && styles.centred]}>
        {isSolid ? goods.title : ''}
      </Text>
      {isTimed ? (
        <View style={styles.button} />
      ) : (
        <>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={isFavorite ? '取消收藏' : '收藏'}
            onPress={toggle}
            containerStyle={styles.button}
          >
            <Image source={favoriteIcon} style={styles.icon} />
          </Touchable>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="购物车"
            onPress={() => navigationService.openScreen('OtoShopCar')}
            containerStyle={styles.button}
          >
            <View>
              <Image source={isSolid ? Images.icon_buy_car_grey : Images.icon_buy_car_white} style={styles.icon} />
              <CountBadge text={countText(goods.cart_num)} isShow={goods.cart_num > 0} isAtEdge />
            </View>
          </Touchable>
        </>
      )}
    </View>
  );

  // The padding goes on the gradient or on the solid bar itself, so their background reaches up
  // behind the status bar while the row starts below it.
  const inset = { paddingTop: statusBarHeight() };
  // The opacity covers the buttons too, not just the shade: a fade of 0.25 draws the whole row at
  // 0.75.
  if (!isSolid)
    return (
      <View style={[styles.header, { opacity: 1 - fade }]}>
        <LinearGradient colors={['rgba(0,0,0,0.6)', 'rgba(0,0,0,0)']} style={inset}>
          {row}
        </LinearGradient>
      </View>
    );
  return (
    <View style={[styles.header, styles.solid, inset]}>
      {row}
      <View style={styles.tabs} role="tablist">
        {scroll.tabs.map((tab, index) => {
          // The lit tab is found by its index, so scroll.tab has to count in the order of
          // scroll.tabs. The texts serve as keys and must differ from one another.
          const isLit = index === scroll.tab;
          return (
            <Touchable key={tab} role="tab" aria-selected={isLit} onPress={() => scroll.press(index)} containerStyle={styles.tab}>
              <Text style={isLit && styles.lit}>{tab}</Text>
              <View style={[styles.bar, isLit && styles.litBar]} />
            </Touchable>
          );
        })}
      </View>
    </View>
  );
});

/**
 * The header is positioned absolutely and takes no room in the page, so the content doesn't jump
 * when the tabs add their 48 to its height.
 */
const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  solid: { backgroundColor: colors.elbg },
  row: { height: 44, flexDirection: 'row', alignItems: 'center', paddingRight: 5 },
  button: { minWidth: 42, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontSize: 16, fontWeight: 'bold' },
  centred: { textAlign: 'center' },
  icon: { width: 22, height: 22 },
  tabs: { height: 48, flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  lit: { fontWeight: 'bold' },
  bar: { width: 32, height: 4, marginTop: 6, borderRadius: 2 },
  litBar: { backgroundColor: colors.theme },
});
