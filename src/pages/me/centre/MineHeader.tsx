/*
 * Draws the top of the personal centre over a background picture, from the user and the app config
 * in the stores. One flag chooses between two layouts, a row with the text beside the avatar and a
 * centred column, and most styles come in pairs for them. The audit setting takes away the invite
 * code, the level, the shop pictures and the upgrade button. The header reaches below its own
 * content so that the next card can overlap it.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { hasInviteCodes } from '~/core/appConfig';
import { appStore } from '~/core/appStore';
import { copyAndSay } from '~/feedback/copyAndSay';
import { statusBarHeight } from '~/host/metrics';
import type { UserInfo } from '~/services/userCenterTypes';
import { userStore } from '~/stores/userStore';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { openUpgrade } from './openUpgrade';

/** Who the user is: picture, name, invite code, level and shops. */
export const MineHeader = observer(function MineHeader() {
  const { user, headStyle, settled } = userStore.userinfo;
  const { is_audit_version } = appStore.appConfig;
  // The number 2 and the text '2' both give the row; anything else, a missing value included,
  // gives the column.
  const isRow = Number(headStyle) === 2;
  // Number comes before Boolean because the text '0' is truthy by itself: '0' becomes 0 and hides
  // the button, '1' shows it. A missing value becomes NaN, which hides it too.
  const canUpgrade = !is_audit_version && Boolean(Number(user.showUpgrade));
  // An empty code drops the whole line with its copy button, whether the app has no invite codes
  // or this user has none.
  const code = hasInviteCodes(appStore.appConfig) ? user.inviteCode : '';
  // Keeps long text from running under the upgrade picture, which lies at the right edge and is 81
  // wide. The row's padding of 15 and this margin of 72 leave 87 free, so 6 remain between them.
  // The column centres its text and gets no margin.
  const besideBadge = isRow && canUpgrade && styles.besideBadge;
  // In audit mode an invisible line of text stands in for the code and the tags, so the block
  // keeps a line's height of 20 under the name.
  return (
    <View style={isRow ? styles.row : styles.column}>
      <Image source={Images.wd_bg} style={StyleSheet.absoluteFill} />
      <Image source={user.avatar || Images.default_icon} placeholder={Images.default_icon} style={styles.avatar} />
      <View style={isRow ? styles.besideAvatar : styles.belowAvatar}>
        <Text numberOfLines={1} style={[styles.name, besideBadge]}>
          {user.nickname}
        </Text>
        {is_audit_version ? (
          <Text style={[styles.code, styles.hidden]}>撑起高度</Text>
        ) : (
          <>
            {code ? (
              <View style={[styles.line, besideBadge]}>
                <Text numberOfLines={1} style={styles.code}>
                  邀请码 {code}
                </Text>
                <Touchable
                  accessibilityRole="button"
                  accessibilityLabel="复制邀请码"
                  onPress={() => void copyAndSay(code, '邀请码复制成功')}
                  containerStyle={styles.reach}
                >
                  <Image source={Images.wd_i_fz} style={styles.copy} />
                </Touchable>
              </View>
            ) : null}
            <View style={[styles.tags, !isRow && styles.centred]}>
              <LevelBadge user={user} />
              {[settled?.level_img, settled?.o2o_level_img].map((picture, place) =>
                // biome-ignore lint/suspicious/noArrayIndexKey: the two places are fixed
                picture ? <Image key={place} source={picture} resizeMode="contain" style={styles.shopTag} /> : null,
              )}
            </View>
          </>
        )}
      </View>
      {canUpgrade && (
        <Touchable accessibilityRole="button" accessibilityLabel="立即升级" onPress={openUpgrade} containerStyle={styles.upgrade}>
          <Image source={Images.i_up} style={styles.upgradePicture} />
        </Touchable>
      )}
    </View>
  );
});

/**
 * A level needs both a name and an icon to be shown; with one of them missing there is no badge at
 * all, not even the expiry date.
 */
function LevelBadge({ user: { level, expired_time } }: Pick<UserInfo, 'user'>) {
  if (!level?.name || !level.icon) return null;
  // A missing time becomes NaN and an empty one 0. Neither is greater than 0, so the badge then
  // shows the level without a date.
  const end = Number(expired_time);
  return (
    <View style={styles.badge}>
      <View style={styles.level}>
        <Image source={level.icon} style={styles.levelIcon} />
        <Text numberOfLines={1} style={styles.levelName}>
          {level.name}
        </Text>
      </View>
      {end > 0 && <Text style={styles.end}>{datefmt(end, 'yyyy-MM-dd')} 到期</Text>}
    </View>
  );
}

/**
 * Distances are meant from the lower edge of the status bar, whose height is added here: the row's
 * content begins 34 below it, the column's 44. The sum is worked out once, as the module loads.
 */
const top = (below: number) => dp(statusBarHeight() + px2dp._px2dp(below, 375));
/** The first card lies over the end of the picture. */
const overlap = px2dp._px2dp(40, 375);
/**
 * The negative margin pulls the next card up over the picture, and the equal padding keeps the
 * header's own content clear of it. Both must stay the same size, or the card covers text or
 * leaves a gap.
 */
const end = { marginBottom: -overlap, paddingBottom: overlap };
const gold = '#F3D9A4';

/**
 * The copy icon of 14 gets a tap area of 14 + 2 × 15 = 44. The negative margins take that padding
 * out of the layout again, except for 6 on the left, which remain as the space between code and
 * icon.
 */
const styles = StyleSheet.create({
  row: {
    ...end,
    minHeight: top(200),
    paddingTop: top(34),
    paddingHorizontal: 15,
    flexDirection: 'row',
    alignItems: 'flex-start',
  },
  column: { ...end, minHeight: top(226), paddingTop: top(44), paddingHorizontal: 15, alignItems: 'center' },
  avatar: { width: 60, height: 60, borderRadius: 30 },
  besideAvatar: { flex: 1, marginLeft: 12, paddingTop: 8 },
  belowAvatar: { alignItems: 'center', alignSelf: 'stretch', paddingTop: 6 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: '#fff' },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  code: { flexShrink: 1, fontSize: 12, lineHeight: 20, color: gold },
  hidden: { opacity: 0 },
  reach: { margin: -15, marginLeft: -9, padding: 15 },
  copy: { width: 14, height: 14 },
  tags: { marginTop: 6, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  centred: { justifyContent: 'center' },
  badge: {
    maxWidth: '100%',
    height: 18,
    borderRadius: 9,
    overflow: 'hidden',
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '#5C4C33',
  },
  level: {
    flexShrink: 1,
    height: 18,
    paddingHorizontal: 7,
    borderRadius: 9,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: gold,
  },
  levelIcon: { width: 13, height: 13, marginRight: 3 },
  levelName: { flexShrink: 1, fontSize: 11, lineHeight: 18, color: '#5A4320' },
  end: { paddingLeft: 5, paddingRight: 8, fontSize: labelSize(10), lineHeight: 18, color: gold },
  shopTag: { width: 58, height: 16 },
  upgrade: { position: 'absolute', right: 0, top: dp(statusBarHeight() + px2dp._px2dp(88) + 4) },
  upgradePicture: { width: 81, height: 32 },
  besideBadge: { marginRight: 72 },
});
