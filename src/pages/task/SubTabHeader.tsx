/*
 * Draws the two sub-tab titles and, below them, either the chip with the chosen area or the chips
 * that order the mall's goods. It keeps no state: everything shown is read from the
 * PromotionListStore, and presses go back to it, except that the area chip calls onArea. The page
 * shows one copy in the scrolled content and a pinned one under its title bar; as both read the
 * same store, a choice in one shows in the other.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { PromotionListStore } from './PromotionListStore';
import { orangeGradient } from './taskColors';

/**
 * The position is the value given to chooseSort, and the store sends it plus one as the source:
 * the first entry asks for 1, the last for 3. Putting the names in another order would therefore
 * mislabel the results.
 */
const sorts = ['推广时间', '任务红包', '结束时间'];

/**
 * Fixed, because TaskHome adds it to the title bar's height for the list's pinnedHeight. Titles of
 * 70 and chips of 56 leave 44 of the 170, which space-evenly splits into three gaps of about 14.7.
 */
export const subTabHeaderHeight = px2dp._px2dp(170);

interface SubTabHeaderProps {
  promotion: PromotionListStore;
  /**
   * The sheet for the area belongs to the page, so both copies open the same one.
   */
  onArea: () => void;
  /** The copy that stays under the title bar. */
  isPinned?: boolean;
}

/** Services or the mall, with the area of the ones and the order of the others. */
export const SubTabHeader = observer(function SubTabHeader({ promotion, onArea, isPinned = false }: SubTabHeaderProps) {
  const { subTab, titles, sort, chipText } = promotion;
  return (
    <View style={[styles.header, isPinned && styles.pinned]}>
      <View style={styles.titles}>
        {titles.map((title, index) => (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: the server names the tabs anew
            key={index}
            accessibilityRole="tab"
            aria-selected={index === subTab}
            onPress={() => promotion.chooseSubTab(index)}
            containerStyle={styles.title}
          >
            <Text numberOfLines={1} style={[styles.titleText, index === subTab && styles.chosenTitle]}>
              {title}
            </Text>
            {index === subTab && <Gradient style={styles.underline} />}
          </Touchable>
        ))}
      </View>
      <View style={styles.chips}>
        {subTab === 0 ? (
          <Touchable accessibilityRole="button" accessibilityLabel="选择地区" onPress={onArea} containerStyle={[styles.chip, styles.area]}>
            {isPinned && <Gradient style={StyleSheet.absoluteFill} />}
            <PlainImage source={isPinned ? Images.tab_local_white : Images.task_location} style={styles.pin} />
            <Text numberOfLines={1} style={[styles.areaText, isPinned && styles.white]}>
              {chipText}
            </Text>
            <PlainImage source={isPinned ? Images.task_local_sel_white : Images.task_loca_sel} style={styles.arrow} />
          </Touchable>
        ) : (
          sorts.map((name, index) => (
            <Touchable
              key={name}
              accessibilityRole="button"
              aria-selected={index === sort}
              onPress={() => promotion.chooseSort(index)}
              containerStyle={[styles.chip, isPinned && styles.greyChip]}
            >
              {index === sort && <Gradient style={StyleSheet.absoluteFill} />}
              <Text style={[styles.sortText, index === sort && styles.white]}>{name}</Text>
            </Touchable>
          ))
        )}
      </View>
    </View>
  );
});

/**
 * Runs from left to right. As the background of a chip it has to come before the icon and text,
 * which are then painted over it, and the chip's hidden overflow cuts it to the round corners.
 */
const Gradient = ({ style }: { style: object }) => (
  <LinearGradient colors={orangeGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={style} />
);

/**
 * The pinned copy lies over the moving list, so it needs a background of its own or the rows would
 * show through between its chips.
 */
const styles = StyleSheet.create({
  header: { height: subTabHeaderHeight, justifyContent: 'space-evenly' },
  pinned: { backgroundColor: colors.elbg },
  titles: { flexDirection: 'row' },
  ...px2dp({
    title: { flex: 1, height: 70, alignItems: 'center', justifyContent: 'center' },
    underline: { position: 'absolute', bottom: 0, width: 60, height: 6, borderRadius: 3 },
    chips: { paddingHorizontal: 30, flexDirection: 'row', columnGap: px2dp._px2dp(20) },
    chip: { height: 56, paddingHorizontal: 24, borderRadius: 28, overflow: 'hidden', flexDirection: 'row', alignItems: 'center' },
    area: { maxWidth: '100%', backgroundColor: colors.elbg },
    pin: { width: 28, height: 28, marginRight: 8 },
    arrow: { width: 20, height: 20, marginLeft: 8 },
  }),
  titleText: { fontSize: labelSize(15), color: colors.content },
  chosenTitle: { fontWeight: 'bold', color: colors.font },
  greyChip: { backgroundColor: colors.minebg },
  areaText: { flexShrink: 1, fontSize: 13 },
  sortText: { fontSize: labelSize(13), color: colors.content },
  white: { color: '#fff' },
});
