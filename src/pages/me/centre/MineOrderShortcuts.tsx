/*
 * Draws a card with a heading, an optional link at its right and a row of icons that open other
 * screens. The block's type and data go through shortcutsOf together with the order counts and a
 * config value, and what comes back is drawn as it is, so the choice of entries lies there and not
 * here. As an observer it redraws when the counts or the user in the store change.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Card } from '~/component/views/Card';
import { CountBadge } from '~/component/views/CountBadge';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { CentreMenuBlock } from '~/services/userCenterTypes';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { type BlockType, shortcutsOf } from './centreMenu';

/** A titled row of entries: to orders in each state, or to what the user's level opens. */
export const MineOrderShortcuts = observer(function MineOrderShortcuts({ type, data }: { type: BlockType; data: CentreMenuBlock }) {
  // The user is needed for type 4 only, whose heading is made from the name of the level; the
  // other types use the block's own title.
  const { userinfo, orderNum } = userStore;
  // The empty default keeps the word "undefined" out of the heading when a block comes without a
  // title.
  const { title = '', more } = data;
  const entries = shortcutsOf(type, data, orderNum, appStore.appConfig.register_invitation_type);
  // The link needs a title to appear, but a location to do anything: without one, a press on it or
  // on an entry is ignored. A badge is left out only when it is undefined, so any other value
  // reaches CountBadge.
  return (
    <Card hasRows style={styles.card}>
      <View style={styles.head}>
        <Text numberOfLines={1} style={styles.title}>
          {type === 4 ? `${userinfo.user.level?.name ?? ''}中心` : `${title}订单`}
        </Text>
        {more?.title ? (
          <Touchable
            accessibilityRole="button"
            onPress={() => more.location && navigationService.openLink(more.location, { tag: 0 })}
            containerStyle={styles.more}
          >
            <Text numberOfLines={1} style={styles.moreText}>
              {more.title}
            </Text>
          </Touchable>
        ) : null}
      </View>
      <View style={styles.entries}>
        {entries.map(({ place, title, icon, location, params, badge }) => (
          <Touchable
            key={place}
            accessibilityRole="button"
            onPress={() => location && navigationService.openLink(location, params)}
            containerStyle={styles.entry}
          >
            <View>
              <Image source={icon} style={styles.icon} />
              {badge !== undefined && <CountBadge text={badge} backgroundColor={colors.colorEf5837} />}
            </View>
            <Text numberOfLines={1} style={styles.entryTitle}>
              {title}
            </Text>
          </Touchable>
        ))}
      </View>
    </Card>
  );
});

/**
 * The link's vertical padding of 20 is half taken back by its margin of -10, so it is easier to
 * hit than the head's layout shows. Entries share the width evenly through flex: 1, however many
 * there are.
 */
const styles = StyleSheet.create({
  ...px2dp({
    card: { paddingHorizontal: 0 },
    head: {
      minHeight: px2dp._px2dp(54),
      paddingHorizontal: 24,
      flexDirection: 'row',
      justifyContent: 'space-between',
      alignItems: 'center',
    },
    more: { flexShrink: 1, marginVertical: -10, paddingVertical: 20, paddingLeft: 30 },
    entries: { paddingTop: 16, flexDirection: 'row' },
    entry: { flex: 1, paddingVertical: 10, alignItems: 'center' },
    icon: { width: 56, height: 56 },
    entryTitle: { marginTop: 12, fontSize: labelSize(12) },
  }),
  title: { flexShrink: 1, fontSize: 15, fontWeight: 'bold' },
  moreText: { fontSize: 12, color: colors.content },
});
