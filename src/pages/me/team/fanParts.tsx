/*
 * Small pieces that the team pages share, along with the way to a fan's page and the setting that
 * governs income. The components are plain functions of their props. showsIncome is a function so
 * that the store is read on each call, during the render that needs it; a constant would keep the
 * value from import time.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { PlainImage } from '~/component/image/PlainImage';
import { navigationService } from '~/core/navigationService';
import type { FanRecord } from '~/services/userCenterTypes';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';

export const gold = colors.colorCBAA6B;

/** The operator lets users see what their fans earn. */
export const showsIncome = () => userStore.userinfo.myConfig.show_team_fans_income === '1';

/**
 * The record's `id` travels as `fan_user_id`, the name under which FansDetailPage looks for it.
 */
export const openFan = ({ tag, id, username, nickname }: FanRecord) =>
  navigationService.goToRoute('FansDetailPage', { tag, fan_user_id: id, username, nickname });

interface FanAvatarProps {
  avatar?: string;
  /** The picture of the member's level. */
  badge?: string;
  /**
   * Width and height alike; half of it is the radius, so 46 gives a circle with a radius of 23.
   */
  size: number;
  /** In place of a missing picture. */
  fallback?: keyof typeof Images;
}

/**
 * The default icon lies beneath and stays visible until the picture covers it. `||` lets an empty
 * address fall back as well, which `??` would not. The badge comes last in order to lie on top.
 */
export const FanAvatar = ({ avatar, badge, size, fallback = 'default_icon' }: FanAvatarProps) => (
  <View style={{ width: size, height: size }}>
    <PlainImage source={Images.default_icon} style={[StyleSheet.absoluteFill, { width: size, height: size, borderRadius: size / 2 }]} />
    <PlainImage source={avatar || Images[fallback]} style={{ width: size, height: size, borderRadius: size / 2 }} />
    {badge ? <PlainImage source={badge} style={styles.badge} /> : null}
  </View>
);

/** What the fan is to the user. */
export const FanTag = ({ tag, isFilled = tag === '直属' }: { tag?: string; isFilled?: boolean }) =>
  tag ? (
    <View style={[styles.tag, isFilled && styles.filled]}>
      <Text numberOfLines={1} style={[styles.tagText, isFilled && styles.filledText]}>
        {tag}
      </Text>
    </View>
  ) : null;

/**
 * Separated by a text bar; a count that is missing leaves only its label.
 */
export const FanCounts = ({ fan }: { fan: FanRecord }) => (
  <View style={styles.counts}>
    <Text style={styles.small}>直属粉丝:{fan.direct_fans_number}</Text>
    <Text style={styles.small}>|</Text>
    <Text style={styles.small}>订单数量:{fan.order_number}</Text>
  </View>
);

export const ListTitle = ({ title }: { title: string }) => (
  <View style={styles.title}>
    <Text style={styles.titleText}>{title}</Text>
  </View>
);

export const SearchGlass = ({ size = 16 }: { size?: number }) => (
  <Image source={Images.fans_search_gray} style={{ width: size, height: size }} />
);

/**
 * The badge reaches 3 to the right and 2 below the avatar. A tag is gold on an outline; `filled`
 * paints the ground gold, so `filledText` must come with it to keep the text readable. Unless told
 * otherwise, FanTag fills only "直属".
 */
const styles = StyleSheet.create({
  badge: { position: 'absolute', right: -3, bottom: -2, width: 18, height: 18 },
  tag: { maxWidth: 90, paddingHorizontal: 6, borderWidth: 1, borderRadius: 9, borderColor: gold },
  filled: { backgroundColor: gold },
  tagText: { fontSize: 10, lineHeight: 15, color: gold },
  filledText: { color: '#fff' },
  counts: { flexDirection: 'row', gap: 8 },
  small: { fontSize: 12, color: colors.content },
  title: { paddingHorizontal: 15, paddingTop: 15, paddingBottom: 10 },
  titleText: { fontSize: 15, fontWeight: 'bold' },
});
