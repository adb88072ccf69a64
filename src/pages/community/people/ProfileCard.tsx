/*
 * Draws the head of the user's own page: picture, name and a row of four figures for fans,
 * follows, posts and audits. The counts come straight from the profile it is given, and it neither
 * loads nor changes them. A press on a figure only navigates, and the fans and follows share one
 * route, told apart by pageName.
 */
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { CountBadge, countText } from '~/component/views/CountBadge';
import { settings } from '~/config/settings';
import { navigationService } from '~/core/navigationService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { CommunityProfile } from '../socialService';

/** The user with their figures, each of which leads on. */
export const ProfileCard = ({ profile }: { profile: CommunityProfile }) => {
  // The picture may be empty, and the default one stands in. new_fans_count goes only to the fans
  // figure, as its badge.
  const { avatar, nickname, fans_count, new_fans_count, follow_count, feed_count, audit_count } = profile;
  return (
    <View style={styles.card}>
      <PlainImage source={avatar || settings.defaultAvatar} style={styles.avatar} />
      <Text numberOfLines={1} style={styles.name}>
        {nickname}
      </Text>
      <View style={styles.figures}>
        <Figure
          label="粉丝"
          count={fans_count}
          added={new_fans_count}
          onPress={() => navigationService.goToRoute('MyCommunityFans', { pageName: 'fans' })}
        />
        <Figure label="关注" count={follow_count} onPress={() => navigationService.goToRoute('MyCommunityFans', { pageName: 'follow' })} />
        <Figure label="发布" count={feed_count} onPress={() => navigationService.goToRoute('CommunityPushPosting')} />
        <Figure label="审核" count={audit_count} onPress={() => navigationService.goToRoute('UserCommunityAuditList')} />
      </View>
    </View>
  );
};

/**
 * What one figure needs: its name, its total and where a press leads. Only the added number is
 * optional.
 */
interface FigureProps {
  label: string;
  count: number;
  /** How many of them are new. */
  added?: number;
  onPress: () => void;
}

/**
 * Without added the number is 0 and the badge stays hidden; with 3 it is shown. The accessibility
 * label joins name and total, so 12 fans are announced as "粉丝 12".
 */
const Figure = ({ label, count, added = 0, onPress }: FigureProps) => (
  <Touchable accessibilityRole="button" accessibilityLabel={`${label} ${count}`} onPress={onPress} containerStyle={styles.figure}>
    <View>
      <Text style={styles.count}>{count}</Text>
      <CountBadge text={countText(added)} isShow={added > 0} backgroundColor="#FF3B3B" style={styles.badge} />
    </View>
    <Text style={styles.label}>{label}</Text>
  </Touchable>
);

/**
 * The card centres its children, so figures needs alignSelf 'stretch' to span the full width,
 * which flex: 1 then shares equally among the four. The badge's left of 100% is measured against
 * the View around the count, so it starts at the right edge of the number however many digits that
 * has.
 */
const styles = StyleSheet.create({
  card: { paddingTop: 16, alignItems: 'center', backgroundColor: colors.elbg },
  avatar: { width: 60, height: 60, borderRadius: 30 },
  name: { marginTop: 8, paddingHorizontal: 20, fontSize: 16, lineHeight: 24, fontWeight: 'bold' },
  figures: { alignSelf: 'stretch', flexDirection: 'row' },
  figure: { flex: 1, paddingVertical: 14, alignItems: 'center' },
  count: { fontSize: 18, lineHeight: 26, fontWeight: 'bold' },
  badge: { left: '100%' },
  label: { fontSize: 13, lineHeight: 20, color: colors.textColor66 },
});
