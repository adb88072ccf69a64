/*
 * Draws the bar at the foot of the goods page, with a collect button and the share and buy
 * buttons. The figures and the collected mark are read from the store, and being an observer the
 * bar follows their changes. Taps go straight to the handlers in `flows`, so the bar keeps no
 * state. An app setting switches to a plainer form without the share button and the commission
 * figures.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import type { PictureSource } from '~/component/image/pictureSource';
import { appStore } from '~/core/appStore';
import { commissionName } from '~/core/commissionName';
import { colors } from '~/theme/colors';
import { FontAntDesignIcon } from '~/theme/icons/FontAntDesignIcon';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { DetailStore } from './DetailStore';
import type { GoodsFlows } from './goodsFlows';

interface ActionButtonProps {
  /**
   * Drawn to the left of the texts.
   */
  icon: PictureSource;
  label: string;
  /** In yuan; shown when it is more than nothing. */
  figure?: number | string;
  /**
   * Runs from the left edge to the right.
   */
  gradient: [string, string];
  /** Stands alone. */
  isRound?: boolean;
  onPress: () => void;
}

/**
 * `Number(undefined)` is NaN, and NaN > 0 is false, so a missing figure is left out just like 0. A
 * string such as '12.5' passes the test and is shown as it came. A long figure shrinks to fit its
 * single line.
 */
const ActionButton = ({ icon, label, figure, gradient, isRound, onPress }: ActionButtonProps) => (
  <Touchable accessibilityRole="button" onPress={onPress} containerStyle={styles.action}>
    <LinearGradient colors={gradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={[styles.ground, isRound && styles.round]}>
      <Image source={icon} style={styles.icon} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
        {Number(figure) > 0 && <Text numberOfLines={1} adjustsFontSizeToFit style={styles.figure}>{`¥ ${figure}`}</Text>}
      </View>
    </LinearGradient>
  </Touchable>
);

/** Keeps, shares or buys the goods. */
export const DetailBottomBar = observer(function DetailBottomBar({ store, flows }: { store: DetailStore; flows: GoodsFlows }) {
  // The defaults cover fields that the store doesn't have yet. `buy_commission` needs none,
  // because `ActionButton` leaves out an undefined figure.
  const { isCollect = false, share_commission = 0, buy_commission } = store.bottomMenuInfo;
  // Decides the form of the bar: when set, the share button is gone and the buy button has a plain
  // label and no figure.
  const isAudit = appStore.appConfig.is_audit_version;
  // In the plain form an empty view holds the left half, so the buy button keeps its place and
  // width. It then needs `isRound`, because the clipping of `actions` rounds the outer corners of
  // the pair and would leave the button's left side square.
  return (
    <View style={styles.bar}>
      <Touchable accessibilityRole="button" aria-pressed={isCollect} onPress={flows.collect} containerStyle={styles.collect}>
        <FontAntDesignIcon name={isCollect ? 'heart' : 'hearto'} size={20} color={isCollect ? colors.theme : colors.title} />
        <Text style={styles.collectText}>收藏</Text>
      </Touchable>
      <View style={styles.actions}>
        {isAudit ? (
          <View style={styles.action} />
        ) : (
          <ActionButton
            icon={Images.ZY_GoodsDetail_share}
            label={commissionName('share')}
            figure={Number(share_commission)}
            gradient={['#FFB03A', colors.deepMainColor]}
            onPress={flows.share}
          />
        )}
        <ActionButton
          icon={Images.ZY_GoodsDetail_selfbuy}
          label={isAudit ? '立即购买' : commissionName('self')}
          figure={isAudit ? undefined : buy_commission}
          gradient={['#F89168', colors.theme]}
          isRound={isAudit}
          onPress={flows.buy}
        />
      </View>
    </View>
  );
});

/**
 * `collect` and `actions` share the width 27 to 70. The radius 38 is half the height 76, which
 * makes the ends half circles; `actions` needs `overflow: 'hidden'` to cut the square buttons
 * inside to that shape.
 */
const styles = StyleSheet.create(
  px2dp({
    bar: {
      height: 96,
      paddingRight: 20,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.elbg,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.divider,
    },
    collect: { flex: 27, height: '100%', alignItems: 'center', justifyContent: 'center' },
    collectText: { marginTop: 4, fontSize: 11 },
    actions: { flex: 70, height: 76, flexDirection: 'row', borderRadius: 38, overflow: 'hidden' },
    action: { flex: 1, height: '100%' },
    ground: { flex: 1, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    round: { borderRadius: 38 },
    icon: { width: 36, height: 36, marginRight: 12 },
    texts: { flexShrink: 1, alignItems: 'center' },
    label: { fontSize: 14, lineHeight: 18, fontWeight: '600', color: '#fff' },
    figure: { fontSize: 12, lineHeight: 15, color: '#fff' },
  }),
);
