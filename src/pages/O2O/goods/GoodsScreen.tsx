/*
 * Puts together the page of a regular goods from the id in its route. The store loads the goods,
 * and GoodsPage calls the two render functions here once they are there. The scroll object links
 * the sections to the header's tabs through their texts. The worker is searched for apart from the
 * goods and goes to the staff block and into the buy bar. Two app events come in from elsewhere: a
 * choice of worker, and a change of the cart, which loads the goods again.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ShareModal } from '~/component/share/ShareModal';
import { appStore } from '~/core/appStore';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { failureTeller } from '~/feedback/failureTeller';
import { nearbyWorkerService, type Worker } from '~/services/nearbyWorkerService';
import { type OtoGoodsDetail, OtoGoodsType } from '~/services/otoGoodsTypes';
import { enterModal } from '~/stores/enterModal';
import { appEvents } from '~/utils/appEvents';
import { goodsMedia } from '../shop/shopRecord';
import { GoodsBanner } from './GoodsBanner';
import { Band, GoodsPage, recommendTab, Section, useDetailScroll } from './GoodsPage';
import { OtoGoodsSummary } from './GoodsSummary';
import { OtoGoodsManual, OtoGoodsRichDetail } from './GoodsTexts';
import { OtoBuyBar } from './OtoBuyBar';
import { OtoGoodsReviewBlock } from './OtoGoodsReviewBlock';
import { OtoGoodsStaffBlock } from './OtoGoodsStaffBlock';
import { OtoGoodsStore } from './OtoGoodsStore';
import { PromotionBlocks } from './PromotionBlocks';
import { OtoShopInfoCard } from './ShopInfoCard';

/**
 * These texts must equal the tab of the matching Section, as that is how a tab finds its block.
 * Goods with a manual have five tabs; without one, or before they are loaded, there are four.
 */
const tabsOf = (goods?: OtoGoodsDetail) => ['商品', '详情', ...(goods?.manual ? ['说明'] : []), '评价', recommendTab];

/** The worker whom the user has chosen, else the nearest one. */
function useWorker(goods_id: number | string) {
  // Kept apart from the chosen worker, so that a search which answers late can't replace the
  // user's choice.
  const [nearest, setNearest] = useState<Worker>();
  const [chosen, setChosen] = useState<Worker>();
  useEffect(() => {
    const tell = failureTeller();
    let isOpen = true;
    // An unknown position is sent as 0, 0. The search asks for one worker by rising distance, and
    // an empty list leaves nearest undefined.
    const { latitude, longitude } = appStore.userLocalInfo;
    nearbyWorkerService
      .searchWorkers({ lat: latitude || 0, lon: longitude || 0, page: 1, page_size: 1, goods_id, sort_distance: 'asc' })
      .then(({ list }) => isOpen && setNearest(list[0]))
      .catch(error => isOpen && tell(error));
    // The event may concern another goods, so the ids are compared, and as texts, because a route
    // may carry 12 where the event has '12'.
    const stop = appEvents.on('RefreshStaffSelectStatus', choice => {
      if (String(choice.goods_id) === String(goods_id)) setChosen(choice.data as Worker);
    });
    // After this an answer still under way neither sets state nor reports its error.
    return () => {
      isOpen = false;
      stop();
    };
  }, [goods_id]);
  // Undefined until a search or a choice has given someone; the buy bar then gets 0 as its worker.
  return chosen ?? nearest;
}

type Props = ScreenProps<{ ProductDetails: { productDetailId: number | string } }, 'ProductDetails'>;

/** A regular goods of local life. */
export default observer(function GoodsScreen({ route }: Props) {
  const { productDetailId: goods_id } = route.params;
  const screen = useScreen();
  // The initializer runs once, so one store serves the screen for as long as it is mounted.
  const [store] = useState(() => new OtoGoodsStore(goods_id, screen));
  const { list, scroll } = useDetailScroll(tabsOf(store.goods));
  const worker = useWorker(goods_id);

  // OtoBuyBar emits RefreshOtoCar after adding to the cart, and the reload brings the new count
  // for the header's badge. On leaving, the listener goes before the store is closed, so the event
  // can't start a load on a closed store.
  useEffect(() => {
    enterModal.subjectChange('oto');
    const close = store.open();
    const stop = appEvents.on('RefreshOtoCar', () => void store.load());
    return () => {
      stop();
      close();
    };
  }, [store]);

  // A service shows the shop card until a worker is known. Other goods keep the shop card whatever
  // the search found.
  return (
    <GoodsPage
      store={store}
      scroll={scroll}
      list={list}
      bar={goods => (
        <OtoBuyBar
          goods={goods}
          rebate_mode={store.rebate_mode}
          worker_id={worker?.id ?? 0}
          share={() => void ShareModal.show({ show: true, shareType: 1, shareParams: { id: goods_id } })}
        />
      )}
    >
      {goods => (
        <>
          {goods.image_list.length > 0 && <GoodsBanner media={goodsMedia(goods)} />}
          <OtoGoodsSummary productDetailData={goods} />
          <PromotionBlocks goods={goods} />
          {goods.type === OtoGoodsType.service && worker ? (
            <OtoGoodsStaffBlock worker={worker} goods_id={goods.id} />
          ) : (
            <OtoShopInfoCard productDetailData={goods} />
          )}
          <Band />
          <Section scroll={scroll} tab="详情">
            <OtoGoodsRichDetail html={goods.description} />
          </Section>
          <Section scroll={scroll} tab="说明">
            <OtoGoodsManual html={goods.manual} />
          </Section>
          <Section scroll={scroll} tab="评价" room={140}>
            <OtoGoodsReviewBlock goods_id={goods.id} />
          </Section>
        </>
      )}
    </GoodsPage>
  );
});
