import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Indebox } from '~/component/buttons/Indebox';
import { PlainImage } from '~/component/image/PlainImage';
import { SlidingRow } from '~/component/rows/SlidingRow';
import { navigationService } from '~/core/navigationService';
import type { CartLine } from '~/services/cartApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { subjectTheme } from '~/theme/subjectTheme';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { plainMoney } from '~/utils/money';
import { cartStore } from './cartStore';

export const Selector = ({ label, isOn, onPress }: { label: string; isOn: boolean; onPress: () => void }) => (
  <Touchable accessibilityRole="checkbox" accessibilityLabel={label} aria-checked={isOn} onPress={onPress} containerStyle={styles.selector}>
    <PlainImage source={isOn ? Images.ziying_chosen : Images.ziying_unselected} style={styles.mark} />
  </Touchable>
);

interface CartGoodsRowProps {
  line: CartLine;
  shopIndex: number;
  lineIndex: number;
  /** Of its shop. */
  isLast: boolean;
}

/** A goods in the cart. It slides to the left to be deleted. */
export const CartGoodsRow = observer(function CartGoodsRow({ line, shopIndex, lineIndex, isLast }: CartGoodsRowProps) {
  const { id, goods_id, title, img, spec_value, price, num, typed, select, timeout } = line;
  const openGoods = () => navigationService.goToRoute('ZYGoodsDetail', { id: goods_id });
  return (
    <View style={[styles.frame, isLast && styles.last]}>
      <SlidingRow button={<Text style={styles.deleteText}>删除</Text>} onPress={() => void cartStore.delete(String(id))}>
        <View style={styles.row}>
          {timeout ? (
            <View style={styles.selector}>
              <Text style={styles.gone}>失效</Text>
            </View>
          ) : (
            <Selector label={`选择${title}`} isOn={select} onPress={() => cartStore.changeItem(shopIndex, lineIndex)} />
          )}
          <Touchable accessibilityRole="button" accessibilityLabel={title} onPress={openGoods}>
            <PlainImage source={img || Images.sou_photo} style={styles.picture} />
          </Touchable>
          <View style={styles.texts}>
            <Touchable accessible={false} onPress={openGoods} containerStyle={styles.names}>
              <Text numberOfLines={2} style={[styles.title, timeout && styles.faded]}>
                {title}
              </Text>
              {spec_value ? (
                <Text numberOfLines={1} style={styles.spec}>
                  {spec_value}
                </Text>
              ) : null}
            </Touchable>
            <View style={styles.foot}>
              <Text numberOfLines={1} style={[styles.price, timeout && styles.faded]}>
                ¥ {plainMoney(price)}
              </Text>
              {!timeout && (
                <Indebox
                  number={typed ?? num}
                  addMent={() => void cartStore.increaseNumber(shopIndex, lineIndex, id)}
                  deMent={() => void cartStore.decreaseNumber(shopIndex, lineIndex, id)}
                  onChangeNumber={text => void cartStore.onChangeNumber(shopIndex, lineIndex, id, text.replace(/\D/g, ''))}
                  onBlur={() => cartStore.onBlur(shopIndex, lineIndex, id)}
                />
              )}
            </View>
          </View>
        </View>
      </SlidingRow>
    </View>
  );
});

const styles = StyleSheet.create({
  ...px2dp({
    frame: { marginHorizontal: 20, backgroundColor: colors.elbg, overflow: 'hidden' },
    last: { marginBottom: 20, borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
    row: { paddingVertical: 20, paddingRight: 20, flexDirection: 'row' },
    selector: { width: 72, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
    mark: { width: 36, height: 36 },
    picture: { width: 180, height: 180, borderRadius: 12 },
    spec: {
      alignSelf: 'flex-start',
      maxWidth: '100%',
      marginTop: 8,
      paddingHorizontal: 12,
      paddingVertical: 4,
      borderRadius: 6,
      fontSize: 11,
      color: colors.content,
      backgroundColor: colors.minebg,
    },
  }),
  gone: { fontSize: 11, color: colors.content },
  texts: { flex: 1, marginLeft: 10, justifyContent: 'space-between' },
  names: { flexGrow: 1 },
  title: { fontSize: 13, lineHeight: 18 },
  faded: { color: colors.content },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  price: { flexShrink: 1, marginRight: 8, fontSize: 15, fontWeight: 'bold', color: subjectTheme.zyColor },
  deleteText: { fontSize: 14, color: '#fff' },
});
