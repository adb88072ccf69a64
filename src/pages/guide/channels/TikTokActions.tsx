/*
 * Draws the column of buttons beside a film: buy, collect and save. Each handler is wrapped in an
 * async lock and rebuilt only when the goods change. The collected mark is local state that starts
 * from the goods and flips when `doCollect` calls back, so the icon follows the outcome and not
 * the tap.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import type { PictureSource } from '~/component/image/pictureSource';
import { QdzPageName } from '~/config/pageNames';
import { navigationService } from '~/core/navigationService';
import { doCollect } from '~/links/jump';
import { saveVideo } from '~/native/media';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { withAsyncLock } from '~/utils/asyncLock';
import type { ChannelGoods } from '~/utils/convertGoods';

/**
 * Renames the fields to the ones that `doCollect` is given; `uid` becomes `item_id`, for example,
 * and `boughtNum` becomes `buyers_amount`.
 */
const recordOfGoods = ({ uid, shortTitle, img, item_type, finalPrice, couponMoney, boughtNum }: ChannelGoods) => ({
  item_id: uid,
  title: shortTitle,
  pict_url: img,
  type: item_type,
  zk_final_price: finalPrice,
  coupon_amount: couponMoney,
  buyers_amount: boughtNum,
});

/** What the user can do with the goods of a film. */
export function TikTokActions({ goods, top }: { goods: ChannelGoods; top: number }) {
  // Read at mount only. `TikTokList` has the `uid` in its row keys, so other goods mount a new
  // column with their own mark.
  const [isCollected, setCollected] = useState(Boolean(goods.isCollect));
  // The status comes in as an argument because the memo depends on `goods` alone; a captured
  // `isCollected` would stay at its first value. The memo also lets the lock's state outlast a
  // render.
  const collect = useMemo(
    () => withAsyncLock((oldStatus: boolean) => doCollect({ oldStatus, ...recordOfGoods(goods) }, () => setCollected(!oldStatus))),
    [goods],
  );
  const save = useMemo(() => withAsyncLock(() => saveVideo(goods.tiktokUrl ?? '')), [goods]);
  const buy = useMemo(() => withAsyncLock(() => navigationService.goToRoute(QdzPageName.GoodDetail, { goodsId: goods.uid })), [goods]);
  return (
    <View style={[styles.column, { top }]}>
      <Action title="去购买" onPress={buy}>
        <Image source={goods.img} placeholder={Images.sou_photo} style={styles.goods} />
      </Action>
      <Action title="收藏" icon={isCollected ? Images.dou_sc_on : Images.dou_sc_off} onPress={() => void collect(isCollected)} />
      <Action title="保存" icon={Images.dou_download} onPress={save} />
    </View>
  );
}

interface ActionProps {
  title: string;
  /**
   * Used when there are no `children`; the buy button passes the goods picture instead.
   */
  icon?: PictureSource;
  onPress: () => void;
  children?: React.ReactNode;
}

/**
 * `title` serves both as the visible text and as the label for screen readers.
 */
const Action = ({ title, icon, onPress, children }: ActionProps) => (
  <Touchable accessibilityRole="button" accessibilityLabel={title} onPress={onPress} containerStyle={styles.action}>
    {children ?? <Image source={icon} style={styles.icon} />}
    <Text style={styles.title}>{title}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  ...px2dp({
    column: { position: 'absolute', right: 40 },
    action: { marginBottom: 36, alignItems: 'center' },
    goods: { width: 80, height: 80, borderRadius: 40 },
    icon: { width: 64, height: 64 },
  }),
  title: { marginTop: 4, fontSize: 12, color: '#fff' },
});
