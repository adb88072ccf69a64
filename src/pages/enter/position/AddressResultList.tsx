/*
 * Draws found places as radio rows, with one row marked as chosen. The choice is not held here:
 * the caller passes the active index in, and a press hands the row's own index back, so the mark
 * moves once the caller renders with another index. Rows are keyed by position, so a caller that
 * swaps the whole list for another should give the list component a new key, as both screens here
 * do with the round number.
 */
import { StyleSheet, View } from 'react-native';
import { GoodList } from '~/component/goodsList/GoodList';
import { EmptyView } from '~/component/views/EmptyView';
import type { PointOfInterest } from '~/host/eventManager/types';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface AddressResultItemProps {
  data: PointOfInterest;
  index: number;
  /**
   * Counts in the same list as index. A value that matches no row leaves them all unmarked.
   */
  activeIndex: number;
  onPress: (index: number) => void;
}

/**
 * The second line joins name and address without a space: "A" with address "B" reads "AB", and a
 * missing address leaves the name alone.
 */
const AddressResultItem = ({ data: { name, address }, index, activeIndex, onPress }: AddressResultItemProps) => {
  const isActive = index === activeIndex;
  return (
    <Touchable role="radio" aria-checked={isActive} aria-label={name} onPress={() => onPress(index)} containerStyle={styles.row}>
      <View style={[styles.mark, isActive && styles.ring]}>
        <View style={[styles.dot, isActive && styles.red]} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.address}>
          {`${name}${address ?? ''}`}
        </Text>
      </View>
    </Touchable>
  );
};

interface AddressResultListProps extends Pick<AddressResultItemProps, 'activeIndex' | 'onPress'> {
  list: readonly PointOfInterest[];
  onEndReached?: () => void;
}

/** Found places, of which one is chosen. */
export const AddressResultList = ({ list, activeIndex, onPress, onEndReached }: AddressResultListProps) => (
  <GoodList<PointOfInterest>
    data={list}
    extraData={activeIndex}
    keyExtractor={(_, index) => String(index)}
    renderItem={({ item, index }) => <AddressResultItem data={item} index={index} activeIndex={activeIndex} onPress={onPress} />}
    ListEmptyComponent={<EmptyView hitText="没有数据，换个地方试试" style={styles.empty} />}
    onEndReached={onEndReached}
    onEndReachedThreshold={0.1}
    keyboardShouldPersistTaps="handled"
    style={styles.list}
  />
);

/**
 * The mark stays 16 by 16 with or without the ring, so the names don't shift when the choice
 * moves. The radii of 8 and 4 are half the sides of ring and dot, which makes both of them
 * circles.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      list: { backgroundColor: colors.elbg },
      empty: { paddingVertical: 30 },
      row: {
        height: 58,
        marginLeft: 15,
        paddingRight: 15,
        flexDirection: 'row',
        alignItems: 'center',
        borderBottomWidth: StyleSheet.hairlineWidth,
        borderBottomColor: colors.divider,
      },
      mark: { width: 16, height: 16, marginRight: 12, alignItems: 'center', justifyContent: 'center' },
      ring: { borderRadius: 8, borderWidth: 1, borderColor: colors.theme },
      dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#D8D8D8' },
      red: { backgroundColor: colors.theme },
      texts: { flex: 1 },
      name: { fontSize: 14 },
      address: { marginTop: 4, fontSize: 12, color: colors.content },
    },
    { uiWidthPx: 375 },
  ),
);
