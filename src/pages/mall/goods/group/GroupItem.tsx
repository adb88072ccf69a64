/*
 * Shows the part of a group-buy page where open groups stand, either as a list or as a line of
 * text. GroupItem puts the total above the rows and passes each press on to the page with the id
 * of the group. GroupEmpty picks its text by the status, and a status without a text of its own
 * gets that of 3.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import type { OpenGroup } from '~/services/makerGoodsTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { emptyGroupTexts } from '../goodsState';
import { GroupInfoItem } from './GroupInfoItem';

interface GroupItemProps {
  /**
   * May be missing: the head is then drawn over an empty list.
   */
  dataList?: readonly OpenGroup[];
  /** There are more than these. */
  showMore: boolean;
  /**
   * Shown as it comes, not counted from `dataList`, so it can be larger than the number of rows
   * below.
   */
  group_total: number;
  /**
   * Reached through 查看全部, which is there just while `showMore` is true.
   */
  showGroupModal: () => void;
  /**
   * Handed unchanged to each GroupInfoItem, which calls it with the id of its group, or 0 if it
   * has none.
   */
  goGroup: (group: number | string) => void;
}

/** The groups that a buyer can join at once. */
export const GroupItem = ({ dataList = [], showMore, group_total, showGroupModal, goGroup }: GroupItemProps) => (
  <View style={styles.block}>
    <View style={styles.head}>
      <Text style={styles.title}>
        <Text style={styles.red}>{group_total}人</Text>正在拼单，可直接参与
      </Text>
      {showMore && (
        <Touchable accessibilityRole="button" onPress={showGroupModal} containerStyle={styles.more}>
          <Text style={styles.moreText}>查看全部</Text>
          <Image source={Images.left_Arrow} style={styles.arrow} />
        </Touchable>
      )}
    </View>
    {dataList.map(group => (
      <GroupInfoItem key={group.id} params={group} goGroup={goGroup} />
    ))}
  </View>
);

/** Stands in the place of the groups when there are none to join. */
export const GroupEmpty = ({ groupBuyStatus }: { groupBuyStatus: number }) => (
  <View style={styles.block}>
    <Text style={styles.empty}>{emptyGroupTexts[groupBuyStatus] ?? emptyGroupTexts[3]}</Text>
  </View>
);

/**
 * `block` serves both the list and the empty text, so the two look alike when one replaces the
 * other.
 */
const styles = StyleSheet.create(
  px2dp({
    block: { marginBottom: 20, paddingVertical: 12, backgroundColor: colors.elbg },
    head: { paddingVertical: 12, paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center' },
    title: { flex: 1, fontSize: 14 },
    red: { color: colors.theme },
    more: { flexDirection: 'row', alignItems: 'center' },
    moreText: { fontSize: 12, color: colors.content },
    arrow: { width: 28, height: 28 },
    empty: { paddingVertical: 28, fontSize: 13, textAlign: 'center', color: colors.content },
  }),
);
