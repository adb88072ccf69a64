/*
 * Loads a local-life shop and draws its sales, its figures and two buttons, one for the
 * back-office address and one for the picture of the shop's code. `loadShop` works through the
 * shared `enterModal` and joins its address with the answer of the shop request. The page keeps
 * the result in its own state and hands it to `ShopCenter`, which draws from that prop alone.
 * Until then the page shows a loading view, or an error view whose refresh runs the same `load`.
 */
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemeButton } from '~/component/buttons/ThemeButton';
import { Image } from '~/component/image/Image';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { hostApp } from '~/host/app';
import { saveImgToAlbum } from '~/native/media';
import { otoEnterApi } from '~/services/enterApi';
import type { OtoShopCenter } from '~/services/enterTypes';
import { enterModal } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { withAsyncLock } from '~/utils/asyncLock';
import { datefmt } from '~/utils/format';
import { copyAddress } from './copyAddress';

interface ShopAtAGlance extends OtoShopCenter {
  /** Of the back-office. */
  url?: string;
}

/**
 * The steps depend on their order: the subject is switched before the entry is fetched, and `url`
 * is read only after that fetch, as an earlier read would take it from the record held before. The
 * subject stays 'oto' in the shared store afterwards. If either request fails, the whole call
 * rejects and no half-filled shop is returned.
 */
async function loadShop(): Promise<ShopAtAGlance> {
  enterModal.subjectChange('oto');
  await enterModal.fetchEntering();
  const { url } = enterModal.shopData;
  return { ...(await otoEnterApi.fetchOtoShopData()), url };
}

/**
 * Wrapped once for the module, so the presses share one lock however often the page is drawn.
 */
const saveCode = withAsyncLock(async (fromUrl?: string) => {
  // A rejection becomes false, so a thrown error and a save that reports false end in the same
  // message.
  const isSaved = await underLoading(saveImgToAlbum({ fromUrl })).catch(() => false);
  Toast.show(isSaved ? '商家小程序二维码已保存至相册' : '保存失败，请重新尝试');
});

/** The owner's view of a local-life shop. */
export default function Busioverview_o() {
  const [shop, setShop] = useState<ShopAtAGlance>();
  // Matters only while there is no shop: the render tests `shop` first, so a loaded shop would
  // stay on screen even if this were true.
  const [isFailed, setIsFailed] = useState(false);
  // The empty dependency list keeps `load` the same function between renders. The effect below
  // depends on it and so runs on mount, not after each state change. Both outcomes are handled
  // here, so callers get no rejection.
  const load = useCallback(
    () =>
      loadShop().then(
        answer => {
          setShop(answer);
          setIsFailed(false);
        },
        () => setIsFailed(true),
      ),
    [],
  );
  useEffect(() => void load(), [load]);
  return (
    <SafeAreaView>
      <Header title="商家中心" containerStyle={styles.header} />
      {shop ? <ShopCenter shop={shop} /> : isFailed ? <NetError doRefresh={load} /> : <LoadingView.Default />}
    </SafeAreaView>
  );
}

/**
 * The date line needs a positive `pass_time`: a missing one becomes NaN, an empty one 0, and both
 * fail the comparison. Comparing also yields a boolean, whereas a bare 0 before `&&` would be
 * drawn outside a `Text`, which React Native refuses.
 */
function ShopCenter({ shop }: { shop: ShopAtAGlance }) {
  // The titles double as React keys and must stay distinct. A value that is null or undefined is
  // drawn as 0.
  const figures = [
    [shop.today_order_num, '今日订单数'],
    [shop.prepare_income_amount, '未结算金额(元)'],
    [shop.balance_amount, '可提现金额(元)'],
  ];
  return (
    <ScrollView>
      <Card style={styles.head}>
        <Image source={shop.logo || Images.default_icon} style={styles.logo} />
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.name}>{`${shop.shop_name ?? ''}的店铺`}</Text>
          {Number(shop.pass_time) > 0 && <Text style={styles.caption}>{`${datefmt(Number(shop.pass_time))} 入驻`}</Text>}
        </View>
      </Card>
      <Card style={styles.column}>
        <Text style={styles.sales}>{`¥${shop.today_sales_amount ?? 0}`}</Text>
        <Text style={styles.caption}>今日销售额</Text>
        <View style={styles.figures}>
          {figures.map(([value, title]) => (
            <View key={title} style={[styles.column, styles.figure]}>
              <Text numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
                {value ?? 0}
              </Text>
              <Text style={styles.caption}>{title}</Text>
            </View>
          ))}
        </View>
      </Card>
      <ThemeButton title="复制商家后台登陆地址" borderRadius={3} style={styles.button} onPress={() => copyAddress(shop.url)} />
      <ThemeButton title="下载商家小程序二维码" borderRadius={3} style={styles.button} onPress={() => void saveCode(shop.mini_qrcode)} />
      <View style={styles.notes}>
        <Text style={styles.note}>备注：</Text>
        <Text style={styles.note}>1.商家后台账号为当前APP账号绑定的手机号；</Text>
        <Text style={styles.note}>{`2.${hostApp.displayName}APP与商家后台登录密码独立管理，登录商家后台后，请尽快修改密码。`}</Text>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create(
  px2dp(
    {
      header: { backgroundColor: colors.elbg },
      head: { flexDirection: 'row', alignItems: 'center' },
      logo: { width: 50, height: 50, borderRadius: 25 },
      names: { flex: 1, marginLeft: 12 },
      name: { fontSize: 16, fontWeight: 'bold' },
      caption: { marginTop: 6, fontSize: 12, color: colors.content },
      column: { alignItems: 'center' },
      sales: { fontSize: 26, fontWeight: 'bold', color: colors.theme },
      figures: { marginTop: 20, alignSelf: 'stretch', flexDirection: 'row' },
      figure: { flex: 1 },
      value: { fontSize: 16, fontWeight: 'bold' },
      button: { marginTop: 16, marginHorizontal: 10 },
      notes: { padding: 15 },
      note: { marginTop: 6, fontSize: 12, lineHeight: 18, color: colors.content },
    },
    { uiWidthPx: 375 },
  ),
);
