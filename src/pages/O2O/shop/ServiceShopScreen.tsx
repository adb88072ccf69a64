/*
 * Shows a shop's media, header and two tabs, its reviews and its services, in one scrolling page.
 * Two stores made on mounting feed it: a ShopStore for the detail and reviews, and a PagedStore
 * for the services, which starts loading at once though the reviews tab comes first. Content
 * mounts when the detail is there. From then on further services are requested when scrolling
 * comes to rest, or when a tab is chosen while there are none.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { configApi } from '~/services/configApi';
import type { OtoShopDetail } from '~/services/otoShopApi';
import { PagedStore } from '~/stores/PagedStore';
import { getDoubleList } from '~/utils/format';
import { OtoServiceGoodsCell } from '../OtoServiceGoodsCell';
import { OtoShopMediaStrip } from './MediaStrip';
import { ShopFrame } from './ShopFrame';
import { OtoShopHeader } from './ShopHeader';
import { OtoShopReviewBlock } from './ShopReviewBlock';
import { ShopStore } from './ShopStore';
import { ShopTabs } from './ShopTabs';
import { shopMedia } from './shopRecord';

type Params = { SeverBussnessDetails: { shop_id: number | string } };

const tabs = ['用户评价', '我的服务'];

/** Scrolling has come to rest when no event came for so long; a browser doesn't report it. */
const restTime = 150;

const serviceStore = (shop_id: number | string) =>
  new PagedStore(
    1,
    async (page, held) => {
      const { list, total_count } = await configApi.getCategoryList({ page_size: 20, shop_id, page });
      // With a total_count of 41, page 1 gives 0 + 20 and page 2 gives 20 + 20, both below 41;
      // page 3 gives 40 + 1 and ends the list.
      return { rows: list, next: held + list.length < Number(total_count) ? page + 1 : undefined };
    },
    noop,
  );

/** The page of a shop that does services at home. */
export default observer(function ServiceShopScreen({ route }: ScreenProps<Params, 'SeverBussnessDetails'>) {
  const { shop_id } = route.params;
  const screen = useScreen();
  const [store] = useState(() => new ShopStore(shop_id, screen, false));
  const [services] = useState(() => serviceStore(shop_id));
  // What open() returns becomes the effect's cleanup, while void drops the promise of refresh() in
  // the next effect.
  useEffect(() => store.open(), [store]);
  useEffect(() => void services.refresh(), [services]);
  const { detail } = store;
  // While detail is missing, the frame gets no child and shows its loading view.
  return <ShopFrame shop_id={shop_id}>{detail && <Content shop_id={shop_id} {...{ store, services, detail }} />}</ShopFrame>;
});

interface ContentProps {
  shop_id: number | string;
  store: ShopStore;
  services: ReturnType<typeof serviceStore>;
  detail: OtoShopDetail;
}

/**
 * An observer of its own, because the reviews and the service rows are read here and not in the
 * screen around it.
 */
const Content = observer(function Content({ shop_id, store, services, detail }: ContentProps) {
  const { shop_info, has_category, has_bill, has_lucky, has_popular } = detail;
  const [tab, setTab] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this, a timer set shortly before leaving would still ask for a page after the unmount.
  useEffect(() => () => clearTimeout(timer.current), []);
  // Each scroll event starts the wait anew: events at 0, 100 and 200 ms lead to one load at 350
  // ms. Neither the position nor the open tab is looked at, so a rest anywhere on the page counts.
  const loadAtRest = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(services.loadMore, restTime);
  };
  const choose = (index: number) => {
    setTab(index);
    // What was refused before has no other way to be asked for again.
    if (services.rows.length === 0) void services.loadMore();
  };
  const media = shopMedia(shop_info);
  // The scroll view isn't virtualised, so the service rows loaded so far are all rendered.
  // showEmpty is true when the shop has none of the four: categories, bill, lucky or popular.
  return (
    <ScrollView scrollEventThrottle={16} onScroll={loadAtRest}>
      {media.length > 0 && <OtoShopMediaStrip banner={media} style={styles.media} />}
      <OtoShopHeader shopDetailData={detail} />
      <ShopTabs tabs={tabs} current={tab} onTab={choose} />
      {tab === 0 ? (
        <OtoShopReviewBlock
          goodsList={store.reviews}
          showEmpty={!has_category && !has_bill && !has_lucky && !has_popular}
          shop_id={shop_id}
          name={shop_info.name}
        />
      ) : (
        getDoubleList(services.rows).map(row => <OtoServiceGoodsCell key={row[0]?.id} dataList={row} />)
      )}
      <View style={styles.end} />
    </ScrollView>
  );
});

const styles = StyleSheet.create({ media: { marginTop: 10 }, end: { height: 20 } });
