/*
 * Draws one promotion task as a card and works out which actions its state allows. The card holds
 * no state: it reads the task from data and the merchant's permissions from shopStore, and reports
 * presses through four callbacks that receive the task's id. Permissions decide whether the delete
 * and edit buttons are there at all, while the task's own state decides whether they are enabled.
 * Time is exported because the page with a task's claims shows its times in the same way.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { shopStore } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { GoodsCard } from '../form/GoodsCard';
import { SmallButton } from '../form/SmallButton';
import type { PromoteTask } from './promoteService';

/**
 * The id is passed on instead of the whole task, so a list can hand the same function to all its
 * cards.
 */
type OnTask = (id: PromoteTask['id']) => void;

export interface PromoTaskItemProps {
  data: PromoteTask;
  itemClick: OnTask;
  lookDetails: OnTask;
  onEdit: OnTask;
  onDel: OnTask;
}

/** A promotion task with what its merchant may do with it. */
export const PromoTaskItem = observer(function PromoTaskItem({ data, itemClick, lookDetails, onEdit, onDel }: PromoTaskItemProps) {
  // publish_status counts the stages from 1 as the tabs do: 1 is waiting to start, 2 is running
  // and 3 is ended. It is separate from data.status, which tells whether the task is enabled and
  // picks the tag or the stamp.
  const { id, publish_status } = data;
  const { pusk_delete, pusk_edit } = shopStore.permission;
  // Decides both the goods type line and the badge over the goods card, so the two can't disagree.
  // Any source other than 1 reads as regular goods.
  const isHot = data.goods_source === 1;
  // Whoever has taken a task counts on it while it runs.
  const isFree = data.is_record === 0;
  // Blocked just for a running task that somebody has taken. With publish_status 2 and is_record 1
  // this is false, while with publish_status 3 it is true whatever is_record holds.
  const canDelete = publish_status !== 2 || isFree;
  // Stricter than deletion: an ended task can still be deleted but no longer edited. A waiting
  // task can be edited without a look at is_record.
  const canEdit = publish_status === 1 || (publish_status === 2 && isFree);
  // GoodsCard takes goods under other field names than a task carries, so they are mapped here.
  // The single picture becomes a list of one.
  const goods = {
    image_list: [data.goods_image],
    title: data.goods_name,
    sales_price: data.goods_price,
    price: data.goods_origin_price,
    stock: data.goods_stock,
  };
  return (
    <Touchable onPress={() => itemClick(id)} containerStyle={styles.card}>
      <View style={styles.head}>
        <Text numberOfLines={2} style={styles.title}>
          {data.title}
        </Text>
        {data.status === 1 ? (
          <LinearGradient colors={['#F89168', colors.theme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.tag}>
            <Text style={styles.tagText}>已启用</Text>
          </LinearGradient>
        ) : (
          <View accessibilityRole="image" accessibilityLabel="已停用" style={styles.stamp}>
            <PlainImage source={Images.ting} style={StyleSheet.absoluteFill} />
          </View>
        )}
      </View>
      <Line label="推广时间">
        <View style={styles.period}>
          <Time icon={Images.start} at={data.publish_start_at} />
          <View style={styles.stroke} />
          <Time icon={Images.end} at={data.publish_end_at} />
        </View>
      </Line>
      <Line label="创建时间">
        <Time icon={Images.time} at={data.created_at} />
      </Line>
      <Line label="商品类型">
        <Text style={styles.value}>{isHot ? '爆品商品' : '常规商品'}</Text>
      </Line>
      <Line label="商品属性">
        <Text style={styles.value}>{data.goods_type === 1 ? '到店商品' : '到家商品'}</Text>
      </Line>
      <View>
        <GoodsCard goods={goods} style={styles.goods} />
        {isHot && <Text style={styles.hot}>爆品</Text>}
      </View>
      <View style={styles.level}>
        <Text style={styles.small}>可领任务最低会员等级</Text>
        <Text numberOfLines={1} style={styles.levelName}>
          {data.level_name}
        </Text>
      </View>
      <View style={styles.buttons}>
        {pusk_delete && <SmallButton label="删除" disabled={!canDelete} onPress={() => onDel(id)} />}
        <SmallButton label="推广明细" onPress={() => lookDetails(id)} />
        {pusk_edit && <SmallButton label="编辑" disabled={!canEdit} onPress={() => onEdit(id)} />}
      </View>
    </Touchable>
  );
});

/**
 * The label's fixed width of 68 lines up the values of all rows, whatever the length of the label.
 */
const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.line}>
    <Text style={styles.label}>{label}</Text>
    {children}
  </View>
);

/** A time with its picture. */
export const Time = ({ icon, at }: { icon: (typeof Images)[keyof typeof Images]; at: number }) => (
  <View style={styles.time}>
    <PlainImage source={icon} style={styles.icon} />
    <Text style={styles.value}>{datefmt(at)}</Text>
  </View>
);

/**
 * Some sizes depend on each other. The stamp is 56 high, but its margins of -8 and -22 leave it 26
 * in the layout, so it hangs over the lines below without raising the head above its minimum of
 * 30. The stroke between the two times has a left margin of 7 and a width of 1, which centres it
 * under an icon 15 wide.
 */
const styles = StyleSheet.create({
  card: { marginTop: 10, padding: 12, backgroundColor: colors.elbg },
  head: { minHeight: 30, marginBottom: 4, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flex: 1, minWidth: 0, fontSize: 15, lineHeight: 21, fontWeight: 'bold' },
  tag: { marginLeft: 10, paddingHorizontal: 8, paddingVertical: 3, borderRadius: 4 },
  tagText: { fontSize: 12, color: '#fff' },
  stamp: { width: 56, height: 56, marginLeft: 10, marginTop: -8, marginBottom: -22 },
  line: { minHeight: 26, paddingVertical: 4, flexDirection: 'row' },
  label: { width: 68, fontSize: 13, lineHeight: 18, color: colors.content },
  value: { fontSize: 13, lineHeight: 18, color: colors.textColor66 },
  period: { gap: 2 },
  stroke: { width: 1, height: 6, marginLeft: 7, backgroundColor: colors.lineTip },
  time: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 15, height: 15, marginRight: 6 },
  goods: { marginTop: 6, backgroundColor: colors.bodybg },
  hot: {
    position: 'absolute',
    top: 18,
    left: 12,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderTopLeftRadius: 6,
    borderBottomRightRadius: 6,
    overflow: 'hidden',
    fontSize: 11,
    color: '#fff',
    backgroundColor: colors.theme,
  },
  level: {
    marginTop: 8,
    paddingHorizontal: 12,
    height: 34,
    borderRadius: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: colors.bodybg,
  },
  levelName: { flexShrink: 1, marginLeft: 10, fontSize: 13, color: colors.theme },
  small: { fontSize: 13, color: colors.textColor66 },
  buttons: {
    marginTop: 12,
    paddingTop: 12,
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lineTip,
  },
});
