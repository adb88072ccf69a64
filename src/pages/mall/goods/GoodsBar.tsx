/** The bars at the foot of the goods detail: of ordinary goods, and of goods that groups buy. */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { Image } from '~/component/image/Image';
import { appStore } from '~/core/appStore';
import { commissionName } from '~/core/commissionName';
import { GetPrices } from '~/core/getPrices';
import { Toast } from '~/feedback/Toast';
import type { MallGoods } from '~/services/makerGoodsTypes';
import type { GoodsDetailStore } from '~/stores/goodsDetail';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { goodsNotice, groupNotice, isUsable } from './goodsState';

/** 1 favourite, 2 customer service, 3 cart, 4 share, 5 buy, 6 begin a group. */
export type BarAction = 1 | 2 | 3 | 4 | 5 | 6;

interface BarProps {
  data: MallGoods;
  store: GoodsDetailStore;
  itemClick1: (action: BarAction) => void;
}

/**
 * Being an observer, it draws again when the chosen sku or the favourite status changes in the
 * store. A booking has no cart cell, and its share cell is plain.
 */
export const BottomWithBuyAndCol = observer(function BottomWithBuyAndCol({ data, store, itemClick1 }: BarProps) {
  const { booking_type, booking_price, self_commission = 0 } = data;
  // A chosen sku's stock stands in for that of the goods. With `??` a sku stock of 0 counts as 0,
  // even when the goods have 9.
  const canBuy = isUsable(data, store.sku?.stock ?? data.stock);
  const isBooking = booking_type === 2;
  const isFavorite = store.favoriteStatus.status;
  // Makes the handler for a cell. `send(3, false)` gives one that shows the toast and never
  // reaches `itemClick1`; without a second argument the action goes through.
  const send =
    (action: BarAction, enabled = true) =>
    () =>
      enabled ? itemClick1(action) : Toast.show('商品失效');
  // Compared as a number, since the string '0' would pass a plain truth test.
  const earns = Number(self_commission) > 0;
  // A booking shows its deposit before anything is said of earnings. The line break makes two rows
  // in `BigCell`.
  const buyTitle = isBooking
    ? `定金:${store.sku?.booking_price ?? booking_price}`
    : earns
      ? `${commissionName('self')}\n ¥${GetPrices(self_commission)}`
      : '立即购买';
  return (
    <Bar notice={goodsNotice(data)}>
      <IconCell title="收藏" picture={isFavorite ? Images.dou_sc_on : Images.sc_off} isOn={isFavorite} onPress={send(1)} />
      <IconCell title="客服" picture={Images.ZY_Goods_kf} onPress={send(2)} />
      {!isBooking && (
        <IconCell
          title="加入购物车"
          picture={canBuy ? Images.ZY_Goods_jg : Images.ZY_Goods_bgjg}
          isGrey={!canBuy}
          onPress={send(3, canBuy)}
        />
      )}
      <ShareCell data={data} isPlain={isBooking} onPress={send(4)} />
      <BigCell title={buyTitle} picture={Images.ZY_GoodsDetail_selfbuy} isGrey={!canBuy} onPress={send(5, canBuy)} />
    </Bar>
  );
});

/**
 * The group status comes from the parent, and its default of 0 keeps the button grey until a
 * status of 1 arrives.
 */
export const BottomByGroup = observer(function BottomByGroup({
  data,
  store,
  itemClick1,
  groupBuyStatus = 0,
}: BarProps & { groupBuyStatus?: number }) {
  // Usable goods are not enough: with a status of 0, 2 or 3 the button stays grey and its press
  // does nothing.
  const canStart = isUsable(data, store.sku?.stock ?? data.stock) && groupBuyStatus === 1;
  // Begins with the line break, so that the title below has one row when there is no saving and
  // two when there is.
  const saving = Number(data.self_commission) > 0 ? `\n省 ¥${GetPrices(data.self_commission)}` : '';
  // 0 and 1 share the title and differ only in grey; 2 says ended, and anything above it sold out.
  const title = groupBuyStatus < 2 ? `发起拼团${saving}` : groupBuyStatus === 2 ? '拼团已结束' : '商品已售罄';
  return (
    <Bar notice={groupNotice(data, groupBuyStatus)}>
      <IconCell title="客服" picture={Images.ZY_Goods_kf} onPress={() => itemClick1(2)} />
      <ShareCell data={data} onPress={() => itemClick1(4)} />
      <BigCell title={title} isGrey={!canStart} onPress={() => canStart && itemClick1(6)} />
    </Bar>
  );
});

/**
 * The notice lies above the row of cells, outside its fixed height, so the bar grows by it when
 * there is one.
 */
const Bar = ({ notice, children }: { notice?: string; children: ReactNode }) => (
  <View>
    {notice && <Text style={styles.notice}>{notice}</Text>}
    <View style={styles.bar}>{children}</View>
  </View>
);

interface CellProps {
  /**
   * Read out as well: `PressCell` uses it as the accessibility label.
   */
  title: string;
  picture?: number;
  /**
   * Changes only the colours. The press still arrives, so whoever passes `onPress` has to refuse
   * the action.
   */
  isGrey?: boolean;
  onPress: () => void;
}

/**
 * The press behaviour that both kinds of cell share. The label drops all whitespace, so '发起拼团\n省
 * ¥3' is read as '发起拼团省¥3', without the break that serves the layout.
 */
function PressCell({
  style,
  children,
  onPress,
  title,
}: { style: StyleProp<ViewStyle>; children: ReactNode } & Pick<CellProps, 'title' | 'onPress'>) {
  // The press goes through the guard, not straight to `onPress`; a new cell should be built on
  // this component to keep that.
  const press = usePressGuard(1000, onPress);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title.replace(/\s+/g, '')}
      onPress={press}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}

/**
 * `styles.on` comes after `styles.grey`, so a cell that is both takes the theme colour.
 */
const IconCell = ({ title, picture, isGrey, isOn, onPress }: CellProps & { isOn?: boolean }) => (
  <PressCell title={title} onPress={onPress} style={styles.iconCell}>
    <Image source={picture} style={styles.icon} />
    <Text numberOfLines={1} style={[styles.iconTitle, isGrey && styles.grey, isOn && styles.on]}>
      {title}
    </Text>
  </PressCell>
);

const warm = ['#FFB45E', '#FF8A3D'] as const;
/**
 * The same colour twice: a gradient needs at least two, and equal ones give a flat fill.
 */
const theme = [colors.theme, colors.theme] as const;
const grey = ['#C3C3C3', '#C3C3C3'] as const;

/**
 * Grey wins over any `gradient` passed in. The title is split at its line breaks and each row
 * shrinks to fit the width by itself. The row's text is its key, so the rows of a title must
 * differ.
 */
const BigCell = ({ title, picture, isGrey, gradient = theme, onPress }: CellProps & { gradient?: readonly [string, string] }) => (
  <PressCell title={title} onPress={onPress} style={styles.bigCell}>
    <LinearGradient colors={isGrey ? grey : gradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.fill}>
      {picture && <Image source={picture} style={styles.bigIcon} />}
      <View style={styles.bigTitles}>
        {title.split('\n').map(line => (
          <Text key={line} numberOfLines={1} adjustsFontSizeToFit style={styles.bigTitle}>
            {line}
          </Text>
        ))}
      </View>
    </LinearGradient>
  </PressCell>
);

/** `isPlain`: says nothing of earnings. */
const ShareCell = observer(function ShareCell({ data, isPlain, onPress }: { data: MallGoods; isPlain?: boolean; onPress: () => void }) {
  // An empty view of the same width holds the place, so the neighbouring cells keep their size and
  // position.
  if (appStore.appConfig.is_audit_version) return <View style={styles.bigCell} />;
  const { predict_price = 0 } = data;
  // The negated comparison also catches a price that is no number: `NaN > 0` is false, and the
  // title falls back to '分享'.
  const title = isPlain || !(Number(predict_price) > 0) ? '分享' : `${commissionName('share')}\n ¥${GetPrices(predict_price)}`;
  // Chosen by the finished title, so a commission name that itself contains '分享' keeps the share
  // picture too.
  const picture = title.includes('分享') ? Images.ZY_GoodsDetail_share : Images.ZY_GoodsDetail_selfbuy;
  return <BigCell title={title} picture={picture} gradient={warm} onPress={onPress} />;
});

/**
 * The sizes pass through `px2dp` before React Native gets them, so new ones belong inside that
 * call.
 */
const styles = StyleSheet.create(
  px2dp({
    notice: { paddingVertical: 12, fontSize: 13, textAlign: 'center', color: '#fff', backgroundColor: 'rgba(0,0,0,0.65)' },
    bar: { height: 108, flexDirection: 'row', backgroundColor: colors.elbg },
    pressed: { transform: [{ scale: 0.95 }] },
    iconCell: { flexGrow: 1, flexShrink: 1, paddingHorizontal: 6, alignItems: 'center', justifyContent: 'center' },
    icon: { width: 40, height: 40 },
    iconTitle: { marginTop: 6, fontSize: 10 },
    grey: { color: '#C3C3C3' },
    on: { color: colors.theme },
    bigCell: { width: 220, height: '100%' },
    fill: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    bigIcon: { width: 36, height: 36, marginRight: 10 },
    bigTitles: { flexShrink: 1 },
    bigTitle: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: '#fff' },
  }),
);
