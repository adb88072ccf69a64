/*
 * Builds the detail page of goods that are sold between two times, out of two stores: one loads
 * the goods record, the other keeps where the sale stands. Each loaded record is handed to the
 * sale, which derives a lucky group-buy's state from it, while the countdowns in the strip report
 * changes that make the record load again. The state then picks the bar at the foot and the blocks
 * on progress, outcome and participants. `lucky_info` on the record tells the two kinds of sale
 * apart.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LuckyParticipants } from '~/component/lucky/LuckyParticipants';
import { LuckyResult } from '~/component/lucky/LuckyResult';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import type { OtoGoodsDetail } from '~/services/otoGoodsTypes';
import { colors } from '~/theme/colors';
import { appEvents } from '~/utils/appEvents';
import { goodsMedia } from '../shop/shopRecord';
import { afterSaleText, LuckyState } from './activityState';
import { GoodsBanner } from './GoodsBanner';
import { Band, GoodsPage, recommendTab, Section, useDetailScroll } from './GoodsPage';
import { OtoGoodsSummary } from './GoodsSummary';
import { OtoGoodsManual, OtoGoodsRichDetail } from './GoodsTexts';
import { LuckyGroupProgress, LuckyStatusBanner, NormalCell } from './LuckyBlocks';
import { OtoGoodsStore } from './OtoGoodsStore';
import { OtoHotBuyBar } from './OtoHotBuyBar';
import { OtoLuckyBuyBar } from './OtoLuckyBuyBar';
import { PromotionBlocks } from './PromotionBlocks';
import { OtoPurchaseNotes } from './PurchaseNotes';
import { RuleTab } from './RuleTab';
import { SaleStrip } from './SaleStrip';
import { OtoShopInfoCard } from './ShopInfoCard';
import { TimedSale } from './TimedSale';

/**
 * The manual's tab is there only when the goods have a manual, so the list can grow from four to
 * five once the record arrives. The labels must match the `tab` of the sections below.
 */
const tabsOf = (goods?: OtoGoodsDetail) => ['商品', '须知', '详情', ...(goods?.manual ? ['说明'] : []), recommendTab];

type Props = ScreenProps<{ ExplosiveProductsDetails: { productDetailId: number | string } }, 'ExplosiveProductsDetails'>;

/** A hot goods or a lucky group-buy of local life: sold between two times. */
export default observer(function TimedGoodsScreen({ route }: Props) {
  const { productDetailId } = route.params;
  const screen = useScreen();
  // The initializers run once per mounted screen, so the store and the sale live as long as it
  // does. The store comes first because the sale reads its `goods_id` while it is constructed.
  const [store] = useState(() => new OtoGoodsStore(productDetailId, screen, { endsAtTotal: true, isQuiet: true }));
  const [sale] = useState(() => new TimedSale(store));
  const { list, scroll } = useDetailScroll(tabsOf(store.goods));
  const { goods: loaded } = store;

  useEffect(() => store.open(), [store]);
  // Who has paid and comes back must not be asked to join again.
  useEffect(() => appEvents.on('RefreshOtoCar', () => void store.load()), [store]);
  // Runs for each new record object, even one with equal values. For a lucky group-buy `follow`
  // also refreshes the participants, and the winners once they are drawn.
  useEffect(() => {
    if (loaded) sale.follow(loaded);
  }, [loaded, sale]);

  // Hot goods have a bar in every state, a lucky group-buy only before and during its sale. A new
  // sale starts at `HotState.before`, which is -1 like `LuckyState.changing`, so a lucky group-buy
  // gets no bar until `follow` has read its record.
  const bar = (goods: OtoGoodsDetail) => {
    const props = { goods, activeType: sale.state, rebate_mode: store.rebate_mode, reload: () => void store.load() };
    if (!goods.lucky_info) return <OtoHotBuyBar {...props} />;
    return sale.state === LuckyState.before || sale.state === LuckyState.running ? <OtoLuckyBuyBar {...props} /> : null;
  };

  // The banner and the strip appear together, and only if there is a picture or a video to show.
  return (
    <GoodsPage store={store} scroll={scroll} list={list} isTimed bar={bar}>
      {goods => (
        <>
          {goods.image_list.length + goods.video.length > 0 && (
            <>
              <GoodsBanner media={goodsMedia(goods)}>
                {goods.lucky_info?.rule ? <RuleTab rule={goods.lucky_info.rule} /> : null}
              </GoodsBanner>
              <SaleStrip goods={goods} sale={sale} />
            </>
          )}
          <Section scroll={scroll} tab="商品">
            <OtoGoodsSummary productDetailData={goods} isHot isLuck={Boolean(goods.lucky_info)} />
            {goods.lucky_info && <LuckyTerms goods={goods} lucky={goods.lucky_info} sale={sale} />}
            <PromotionBlocks goods={goods} />
            {goods.lucky_info && <Participants total={goods.lucky_info.pay_num} sale={sale} />}
            <OtoShopInfoCard productDetailData={goods} />
            <Band />
          </Section>
          <Section scroll={scroll} tab="须知">
            <OtoPurchaseNotes goods={goods} isLuck={Boolean(goods.lucky_info)} />
          </Section>
          <Section scroll={scroll} tab="详情">
            <OtoGoodsRichDetail html={goods.description} />
          </Section>
          <Section scroll={scroll} tab="说明">
            <OtoGoodsManual html={goods.manual} />
          </Section>
        </>
      )}
    </GoodsPage>
  );
});

interface LuckyTermsProps {
  goods: OtoGoodsDetail;
  /**
   * Passed apart from `goods` because the screen has already checked that it is there, so the
   * block need not check again.
   */
  lucky: NonNullable<OtoGoodsDetail['lucky_info']>;
  sale: TimedSale;
}

/** How the draw stands and what its winners get. */
const LuckyTerms = observer(function LuckyTerms({ goods, lucky, sale: { state, winners } }: LuckyTermsProps) {
  const { group_num_total: total, pay_num, buy_num, after_sale } = lucky;
  // These states are told by a banner. `drawn` shows the winners instead, and `running` shows the
  // progress: with a group of 10 and 7 paid, 3 are left.
  const isTold = state === LuckyState.drawing || state === LuckyState.failed || state === LuckyState.unpaid;
  return (
    <>
      {isTold && <LuckyStatusBanner status={state} />}
      {state === LuckyState.drawn && (
        <View style={styles.winners}>
          <LuckyResult buyers={winners} />
        </View>
      )}
      <Band />
      {state === LuckyState.running && <LuckyGroupProgress total={total} left={total - pay_num} width={690} />}
      <NormalCell title="可抢购成功人数" detail={buy_num} />
      <NormalCell type="afterSaleDes" title="售后说明" detail={afterSaleText(goods.type, after_sale)} />
    </>
  );
});

const Participants = observer(function Participants({ total, sale: { state, participants } }: { total: number; sale: TimedSale }) {
  // A failed load counts as asked too, so the block and its `getJoinUsers` callback are there
  // although no page has arrived.
  const isAsked = participants.page !== undefined || participants.state === 'failed';
  // `follow` refreshes the list in this state as well, but the block stays hidden until the sale
  // has started.
  if (state === LuckyState.before || !isAsked) return null;
  return (
    <>
      <LuckyParticipants
        totalNum={total}
        data={participants.rows}
        hasMore={participants.hasMore}
        getJoinUsers={isFolding => void (isFolding ? participants.refresh() : participants.loadMore())}
      />
      <Band />
    </>
  );
});

const styles = StyleSheet.create({ winners: { marginTop: 10, backgroundColor: colors.elbg } });
