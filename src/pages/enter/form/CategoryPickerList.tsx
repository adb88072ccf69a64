/*
 * Shows a bottom sheet of entries with a radio mark on each row, for short fixed lists as well as
 * for lists loaded page by page. Both kinds go through the same PagedList: a plain array is first
 * wrapped to look like a store that has finished loading. The sheet keeps no selection of its own;
 * the owner passes the chosen index and learns of a new one through onChoose.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';
import { ThemeButton } from '~/component/buttons/ThemeButton';
import { Image } from '~/component/image/Image';
import { PagedList } from '~/component/lists/PagedList';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { enterModal } from '~/stores/enterModal';
import type { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * The id may be left out for fixed entries, in which case the row's index serves as its key.
 */
export interface Entry {
  id?: number | string;
  title: string;
}

interface CategoryPickerListProps<Row extends Entry> {
  visible: boolean;
  title: string;
  /** All of the entries, or a list that loads them. */
  categoryList: readonly Row[] | PagedStore<Row, number>;
  /** The place of the chosen entry. */
  selectIndex: number;
  onChoose: (entry: Row, index: number) => void;
  onClose: () => void;
}

/**
 * Arrays have no rows property, so its presence is enough to tell a store from a plain list.
 */
const isLoader = <Row extends Entry>(list: readonly Row[] | PagedStore<Row, number>): list is PagedStore<Row, number> => 'rows' in list;

/**
 * Supplies what PagedList reads from a store. With hasMore false and the state already 'ready',
 * there is nothing left to load, and the two functions do nothing.
 */
const complete = <Row extends Entry>(rows: readonly Row[]) =>
  ({ rows, state: 'ready', query: undefined, hasMore: false, refresh: async () => {}, loadMore: async () => {} }) as const;

/** One entry of a list, in a sheet that closes with the choice. */
export const CategoryPickerList = observer(function CategoryPickerList<Row extends Entry>({
  visible,
  title,
  categoryList,
  selectIndex,
  onChoose,
  onClose,
}: CategoryPickerListProps<Row>) {
  const chosenMark = enterModal.subjectType === 'zy' ? Images.ziying_chosen : Images.oto_chosen;
  // The owner closes before it hears of the choice, so anything that onChoose opens is not shut
  // again by onClose.
  const choose = (entry: Row, index: number) => {
    onClose();
    onChoose(entry, index);
  };
  // The Pressable has no handler: it takes the taps that land on the sheet, so that they do not
  // count as taps on the backdrop, which close it. extraData makes the rows draw again when only
  // the selection changes. A selectIndex of -1 matches no row and leaves them all unmarked.
  return (
    <ModalLayer visible={visible} align="bottom" dim="rgba(0,0,0,0.3)" onBackdrop={onClose} onBack={onClose}>
      <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
        <Text style={styles.title}>{title}</Text>
        <View style={styles.list}>
          <PagedList
            store={isLoader(categoryList) ? categoryList : complete(categoryList)}
            onRefresh={isLoader(categoryList) ? categoryList.refresh : null}
            keyExtractor={(entry, index) => String(entry.id ?? index)}
            extraData={selectIndex}
            end={null}
            style={styles.ground}
            renderItem={({ item, index }) => (
              <View style={styles.row}>
                <Text numberOfLines={1} style={styles.name}>
                  {item.title}
                </Text>
                <Touchable
                  role="radio"
                  aria-checked={index === selectIndex}
                  aria-label={item.title}
                  onPress={() => choose(item, index)}
                  containerStyle={styles.reach}
                >
                  <Image source={index === selectIndex ? chosenMark : Images.ziying_unselected} style={styles.mark} />
                </Touchable>
              </View>
            )}
          />
        </View>
        <ThemeButton title="关闭" onPress={onClose} />
      </Pressable>
    </ModalLayer>
  );
});

/**
 * The list asks for a height of 350 but may shrink, so in a low window the title and the close
 * button keep their room within the sheet's full-height limit.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      sheet: { maxHeight: '100%', borderTopLeftRadius: 10, borderTopRightRadius: 10, cursor: 'auto', backgroundColor: colors.elbg },
      title: { paddingVertical: 15, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
      list: { height: 350, flexShrink: 1 },
      ground: { backgroundColor: colors.elbg },
      row: { height: 46, paddingLeft: 15, flexDirection: 'row', alignItems: 'center' },
      name: { flex: 1, fontSize: 14 },
      reach: { paddingHorizontal: 15, alignSelf: 'stretch', justifyContent: 'center' },
      mark: { width: 18, height: 18, backgroundColor: 'transparent' },
    },
    { uiWidthPx: 375 },
  ),
);
