/*
 * Renders one level's tab as a single paged list: its benefits picture, its conditions and an
 * optional heading form the list header, and the goods that lead to the level are the rows. The
 * look picks the parts that differ between the two screens, among them how a price is shown and
 * whether the first goods are already in the level. Rows come from a store that belongs to this
 * component and is first filled by an effect after mounting; the header then reads the same store
 * to decide on its heading.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { Image, ImageBackground } from '~/component/image/Image';
import { PagedList } from '~/component/lists/PagedList';
import { navigationService } from '~/core/navigationService';
import { Diment } from '~/host/metrics';
import type { Amount, MemberLevel, UpgradeGoodsItem } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { conditionsOf, levelGoods } from './levels';
import { type LevelLook, looks } from './looks';

interface LevelGoodsProps {
  level: MemberLevel;
  index: number;
  look: LevelLook;
}

/** What a level brings and asks for, over the goods that lead to it. */
export const LevelGoods = observer(function LevelGoods({ level, index, look }: LevelGoodsProps) {
  // Benefits is capitalised so that JSX takes it for a component and not for a host tag.
  const { hasFirstGoods, hasHeading, Benefits, price } = looks[look];
  // The store is made once per mount, so a later change of level, index or look does not replace
  // it. With hasFirstGoods a level without goods hands over [], which is not nullish, so the first
  // load makes no request; undefined makes levelGoods ask the server.
  const [goods] = useState(() => levelGoods(index, hasFirstGoods ? (level.goods ?? []) : undefined));
  // Loads page 1. The void matters: an effect that returned the promise would have React take it
  // for a cleanup function.
  useEffect(() => void goods.refresh(), [goods]);
  // Stays the same function between renders, because price comes from the constant looks table;
  // the rows are not handed a new renderer each time.
  const renderItem = useCallback(({ item }: { item: UpgradeGoodsItem }) => <GoodsRow goods={item} price={price(item.price)} />, [price]);
  return (
    <PagedList
      store={goods}
      renderItem={renderItem}
      keyExtractor={keyOf}
      ListHeaderComponent={
        <View>
          {level.agent_icon ? <Benefits source={level.agent_icon} /> : null}
          <Conditions level={level} />
          {hasHeading(level, goods.rows.length > 0) && (
            <View style={styles.heading}>
              <Image source={Images.update_left} style={styles.ornament} />
              <Text style={styles.headingText}>升级商品</Text>
              <Image source={Images.update_right} style={styles.ornament} />
            </View>
          )}
        </View>
      }
      needFixedBtn={halfList}
      empty={null}
      end={goods.page?.isCounted ? '我也是有底线的~' : null}
      style={styles.list}
    />
  );
});

/**
 * The index keeps keys distinct when the same goods turn up twice, for instance on two pages.
 */
const keyOf = ({ id }: UpgradeGoodsItem, index: number) => `${id}-${index}`;
/** Half of what the picture and the tabs leave of the window. */
const halfList = (Diment.size.height - px2dp._px2dp(468 + 80)) / 2;

/**
 * The card and its title stand even when nothing is asked for; only the grid is then empty. The
 * picture name can be the key because conditionsOf uses each name at most once.
 */
function Conditions({ level }: { level: MemberLevel }) {
  return (
    <View style={styles.card}>
      <Text style={styles.cardTitle}>升级条件</Text>
      <View style={styles.grid}>
        {conditionsOf(level).map(({ picture, wanted, own }) => (
          <ImageBackground key={picture} source={Images[picture]} style={styles.condition} containerStyle={styles.texts}>
            <Text numberOfLines={2} style={styles.wanted}>
              {wanted}
            </Text>
            <Text numberOfLines={1} style={styles.own}>
              {own}
            </Text>
          </ImageBackground>
        ))}
      </View>
      {level.content ? (
        <View style={styles.note}>
          <Image source={Images.tips} style={styles.tips} />
          <Text style={styles.noteText}>{level.content}</Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The price has already been through the look's price function. Goods without an id are still
 * drawn, but a press on them does nothing.
 */
function GoodsRow({ goods: { id, img, title }, price }: { goods: UpgradeGoodsItem; price: Amount }) {
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => id && navigationService.goToRoute('ZYGoodsDetail', { id })}
      containerStyle={styles.row}
    >
      <GoodsImage source={img} style={styles.picture} />
      <View style={styles.about}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text style={styles.price}>¥ {price}</Text>
      </View>
    </Touchable>
  );
}

/**
 * Two columns: the 50 is twice the card's margin of 10, twice its padding of 10 and the grid's gap
 * of 10. A window 390 wide gives 170 a piece, and the 216 to 486 ratio below then makes each about
 * 75.6 high. Change those spacings and this figure together, or the second column wraps.
 */
const conditionWidth = (Diment.size.width - 50) / 2;

const styles = StyleSheet.create({
  list: { backgroundColor: colors.minebg },
  card: { margin: 10, padding: 10, borderRadius: 8, backgroundColor: colors.elbg },
  cardTitle: { fontSize: 16, fontWeight: 'bold' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 12 },
  condition: { width: conditionWidth, height: (conditionWidth * 216) / 486 },
  texts: { paddingLeft: 10, paddingRight: 28, justifyContent: 'center' },
  wanted: { fontSize: labelSize(12), lineHeight: 16, color: colors.textColor66 },
  own: { marginTop: 4, fontSize: 16, fontWeight: 'bold' },
  note: { flexDirection: 'row', alignItems: 'center', marginTop: 12 },
  tips: { width: 16, height: 16, marginRight: 6 },
  noteText: { flex: 1, fontSize: 12, lineHeight: 17, color: colors.content },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 6, marginBottom: 12 },
  headingText: { marginHorizontal: 10, fontSize: 16, fontWeight: 'bold' },
  ornament: { width: 60, height: 12 },
  row: { flexDirection: 'row', marginHorizontal: 10, marginBottom: 10, padding: 10, borderRadius: 8, backgroundColor: colors.elbg },
  about: { flex: 1, marginLeft: 12, justifyContent: 'space-between' },
  title: { fontSize: 14, lineHeight: 20 },
  price: { fontSize: 17, fontWeight: 'bold', color: colors.theme },
  ...px2dp({ picture: { width: 200, height: 200, borderRadius: 10 } }),
});
