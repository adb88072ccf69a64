/*
 * Shows a shop's hot goods and its lucky group-buys as cards, each fed by a paged store that its
 * component creates. The hot zone begins with three goods, grows on request and can fold back; the
 * lucky zone stays at its first rows and links to the market. A zone without rows renders nothing,
 * so it takes no space while loading or when empty.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { otoGoodsApi } from '~/services/otoGoodsApi';
import type { OtoShopGoods } from '~/services/otoGoodsTypes';
import type { OtoShopDetail } from '~/services/otoShopApi';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { CardTitle, marketOpener } from './CardTitle';
import { TimedGoodsCell } from './TimedGoodsCell';

type Id = number | string;

/** Until more are asked for. */
const few = { page: 1, page_size: 3 };
/** Begins with the few, which the store leaves out. */
const firstMany = { page: 1, page_size: 10 };

const zoneStore = (shop_id: Id, category_id: Id) =>
  new PagedStore(few, async place => {
    const { list, total_count } = await otoGoodsApi.shopMarketCategoryShopList({ ...place, category_id, shop_id });
    // Compares by identity: only the `few` object itself leads to `firstMany`, which starts at
    // page 1 again with a larger size. With 15 goods the places are 3 from page 1, 10 from page 1,
    // then page 2, where 2 * 10 is no longer below 15 and the list ends.
    const next = place === few ? firstMany : { ...place, page: place.page + 1 };
    return { rows: list, next: place.page * place.page_size < total_count ? next : undefined };
  });

/**
 * The store is made on the first render only. Other ids on a later render don't replace it; that
 * takes a new mount.
 */
function useZone(shop_id: Id, category_id: Id) {
  const [store] = useState(() => zoneStore(shop_id, category_id));
  useEffect(() => void store.refresh(), [store]);
  return store;
}

const Zone = ({ title, rows, foot }: { title: ReactNode; rows: readonly OtoShopGoods[]; foot?: ReactNode }) => (
  <View style={styles.zone}>
    {title}
    {rows.map(item => (
      <View key={item.id} style={styles.row}>
        <TimedGoodsCell data={item} />
      </View>
    ))}
    {foot}
  </View>
);

interface HotZoneProps {
  shop_id: Id;
  /** The zone folds back: the page shows its beginning. */
  toTop: () => void;
}

/** A shop's hot goods. */
export const OtoHotZone = observer(function OtoHotZone({ shop_id, toTop }: HotZoneProps) {
  const store = useZone(shop_id, 0);
  const { rows, hasMore } = store;
  if (rows.length === 0) return null;

  // Rows aren't cut here: the refresh makes the store load its beginning again.
  const fold = () => {
    toTop();
    void store.refresh();
  };
  // Three goods or fewer with nothing more to load need no button. Otherwise it loads more until
  // the end is reached, and then folds.
  const foot = (hasMore || rows.length > few.page_size) && (
    <Touchable accessibilityRole="button" onPress={hasMore ? store.loadMore : fold} containerStyle={styles.foot}>
      <Text style={styles.footText}>{hasMore ? '更多爆品' : '收起'}</Text>
      <Image source={Images.o2o_moreDown} style={[styles.arrow, !hasMore && styles.up]} />
    </Touchable>
  );
  return <Zone title={<CardTitle title="爆品专区" />} rows={rows} foot={foot} />;
});

/** The first of a shop's lucky group-buys; its market shows all. */
export const OtoLuckyZone = observer(function OtoLuckyZone({ shop_id, shopDetailData }: { shop_id: Id; shopDetailData: OtoShopDetail }) {
  const { rows } = useZone(shop_id, 2);
  if (rows.length === 0) return null;
  return <Zone title={<CardTitle title="幸运拼团专区" link="查看更多" onLink={marketOpener(shop_id, shopDetailData, 2)} />} rows={rows} />;
});

const styles = StyleSheet.create({
  zone: { marginHorizontal: 10, marginTop: 10, borderRadius: 10, overflow: 'hidden', backgroundColor: colors.elbg },
  row: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.lineTip },
  foot: { paddingVertical: 11, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  footText: { fontSize: 12, color: colors.content },
  arrow: { width: 12, height: 12, marginLeft: 4 },
  up: { transform: [{ rotate: '180deg' }] },
});
