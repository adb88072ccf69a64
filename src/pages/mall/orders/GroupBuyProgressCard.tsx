/*
 * Shows how an ordinary group-buy stands for one of its orders, chosen by the group's status: 1 is
 * still forming, 3 has succeeded, and others are titled as failed. A forming group shows how many
 * are missing, the members so far and a button to invite more. A finished one shows its faces,
 * with upTo filling the empty places up to the group's size.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Card } from '~/component/views/Card';
import { settings } from '~/config/settings';
import { navigationService } from '~/core/navigationService';
import type { GroupBuyState } from '~/services/mallOrderTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface GroupBuyProgressCardProps {
  info: GroupBuyState;
  /** The goods that the group buys. */
  id?: number;
}

/** Fills the places up to `size`. */
const upTo = <T,>(size: number, members: readonly T[], rest: T) => [
  ...members,
  ...Array<T>(Math.max(0, Number(size) - members.length)).fill(rest),
];

/**
 * Centres the faces while there are fewer than `fewer`, and otherwise lets them wrap from the
 * left. Children aren't counted: with a limit of 5, four members and the invite button are
 * centred, five members are not.
 */
function Faces({ faces, fewer, children }: { faces: readonly (string | number)[]; fewer: number; children?: React.ReactNode }) {
  return (
    <View style={[styles.faces, faces.length < fewer && styles.centred]}>
      {faces.map((face, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: those without a picture look alike
        <Image key={index} source={face} style={styles.face} />
      ))}
      {children}
    </View>
  );
}

/**
 * The missing number is need_num less real_num, so 10 needed and 5 joined leaves 5. The faces come
 * from user_images, a separate field, and the invite button follows them.
 */
function Forming({ info, id }: GroupBuyProgressCardProps) {
  const invite = () => navigationService.goToRoute('ZYGoodsDetail', { pushShare: true, id });
  return (
    <>
      <Text style={styles.text}>
        还需<Text style={styles.count}>{info.need_num - info.real_num}</Text>人即可拼团成功
      </Text>
      <Faces faces={info.user_images} fewer={5}>
        <Touchable accessibilityRole="button" accessibilityLabel="邀请好友拼团" onPress={invite}>
          <Image source={Images.icon_add} style={styles.face} />
        </Touchable>
      </Faces>
      <View style={styles.arrow} />
      <Text style={styles.hint}>等待其他用户参与拼团</Text>
    </>
  );
}

/** How the group stands that an order belongs to. */
export function GroupBuyProgressCard({ info, id }: GroupBuyProgressCardProps) {
  // Both finished states pad the faces to need_num: a failed group of 5 with 3 pictures gets two
  // fail icons, a successful one gets two default avatars. A group with more pictures than places
  // shows them all, since upTo never fills a negative number. A failed group without pictures
  // shows no faces.
  const { status, auto_refund, user_images, need_num } = info;
  const title = status === 1 ? '正在拼团' : status === 3 ? '拼团成功' : '拼团失败';
  // A failed group without auto_refund 1 shows its title alone, without divider, text or faces.
  const saysNothingMore = status === 2 && auto_refund !== 1;
  return (
    <Card title={title}>
      {!saysNothingMore && <View style={styles.divider} />}
      {status === 1 && <Forming info={info} id={id} />}
      {status === 2 && !saysNothingMore && (
        <>
          <Text style={styles.text}>拼团失败</Text>
          {user_images.length > 0 && <Faces faces={upTo<string | number>(need_num, user_images, Images.icon_fail as number)} fewer={6} />}
        </>
      )}
      {status === 3 && (
        <>
          <Text style={styles.text}>拼团成功</Text>
          <Faces faces={upTo(need_num, user_images, settings.defaultAvatar)} fewer={6} />
        </>
      )}
    </Card>
  );
}

/**
 * `arrow` is an empty view whose borders draw a triangle: the sides are transparent and the bottom
 * is coloured, so it points up. Its colour must match the background of `hint`, which it sits on
 * like the tip of a speech bubble.
 */
const styles = StyleSheet.create(
  px2dp({
    divider: { height: px2dp._not(1), marginTop: 20, backgroundColor: colors.divider },
    text: { marginTop: 24, fontSize: 14, textAlign: 'center' },
    count: { color: colors.theme },
    faces: { marginTop: 24, flexDirection: 'row', flexWrap: 'wrap', gap: px2dp._px2dp(24) },
    centred: { justifyContent: 'center' },
    face: { width: 82, height: 82, borderRadius: 41 },
    arrow: {
      marginTop: 16,
      alignSelf: 'center',
      borderWidth: 5,
      borderColor: 'transparent',
      borderTopWidth: 0,
      borderBottomColor: colors.minebg,
    },
    hint: {
      paddingVertical: 10,
      paddingHorizontal: 24,
      borderRadius: 8,
      alignSelf: 'center',
      overflow: 'hidden',
      fontSize: 12,
      color: colors.content,
      backgroundColor: colors.minebg,
    },
  }),
);
