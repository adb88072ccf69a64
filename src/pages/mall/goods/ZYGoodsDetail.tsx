/*
 * Shows one goods of the mall, with a GoodsDetailFlow doing the work: the page opens it on mount,
 * leaves it on unmount, and draws what its state and store hold. The state picks between a loading
 * view, an error with a retry, and the goods itself. Presses in the bottom bar travel as action
 * numbers to methods of the flow, and the sections call the flow or open other screens. Whether
 * the goods is a group-buy decides the bar and many of the sections.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { PinCountDown } from '~/component/goodsList/parts/CountDownBars';
import { OptionRow } from '~/component/orders/OptionRow';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { openCustomerService } from '~/links/openCustomerService';
import type { MallGoods } from '~/services/makerGoodsTypes';
import { colors } from '~/theme/colors';
import { appEvents } from '~/utils/appEvents';
import { GoodsCommentHeader } from '../reviews/GoodsCommentHeader';
import type { BarAction } from './GoodsBar';
import { GoodsDetailFlow } from './GoodsDetailFlow';
import {
  BottomByGroup,
  BottomWithBuyAndCol,
  GroupEmpty,
  GroupInfoItem,
  GroupItem,
  GroupModal,
  ImageSwipe,
  LikeBanner,
  PullTaskItem,
  ShopEnter,
  ShopGoodsDetail,
  SingleComment,
  Standard,
  TitleWithPrice,
  ZySearchBar,
} from './goodsDetailParts';

interface GoodsParams {
  id: number | string;
  /** Open the share sheet once the goods are here. */
  pushShare?: boolean;
}

type Props = ScreenProps<{ ZYGoodsDetail: GoodsParams }, 'ZYGoodsDetail'>;

/** A goods of the mall. */
export default observer(function ZYGoodsDetail({ route, navigation }: Props) {
  // `id` is read for the flow on the first render; a later change of the parameter doesn't build
  // another flow.
  const { id, pushShare } = route.params;
  const screen = useScreen();
  // The initializer runs once per mounted page, so the flow and what it has loaded outlive
  // re-renders. Building it in the body would give each render a new flow and run the effect below
  // again.
  const [flow] = useState(() => new GoodsDetailFlow(id, screen));
  // Read during render inside an observer, so that MobX can redraw the page when an observable
  // among them changes.
  const { store, state } = flow;
  const { goodsDetail: goods } = store;

  // biome-ignore lint/correctness/useExhaustiveDependencies: later parameters don't open the share sheet again
  useEffect(() => {
    // Opening and subscribing belong together: the cleanup ends the subscription first, so the
    // event can't reach a flow that has been left. `refresh` is passed without its object and must
    // not depend on how it is called.
    void flow.open(pushShare);
    const end = appEvents.on('RefreshZYGoods', flow.refresh);
    return () => {
      end();
      flow.leave();
    };
  }, [flow]);
  // useCallback keeps the effect the same between renders; without it useFocusEffect would run
  // again after each render instead of on focus. What `returnToTop` returns is handed on, and
  // React Navigation takes a returned function as the cleanup on blur.
  useFocusEffect(useCallback(() => flow.returnToTop(), [flow]));

  // The Record type makes the compiler ask for a handler for each BarAction. The methods are
  // stored apart from the flow and called through this table, so they must be bound to the flow.
  const actions: Record<BarAction, () => unknown> = {
    1: flow.toggleFavorite,
    2: openCustomerService,
    3: flow.addToCart,
    4: flow.share,
    5: flow.buy,
    // Wrapped because it needs an argument: it passes 0 where the rows of open groups pass the id
    // of their group.
    6: () => flow.goGroup(0),
  };
  // Shared by both bottom bars. The handlers may return anything, promises included, and `void`
  // drops it.
  const bar = { store, itemClick1: (action: BarAction) => void actions[action]() };

  // The search bar stands outside the states, so the way back is there while loading and after a
  // failure. The bottom bar and the SKU choice come after the ScrollView and don't scroll with the
  // sections. `open` pushes a screen just while this one is on top, so a late press can't stack a
  // screen over another.
  return (
    <SafeAreaView>
      <ZySearchBar navigations={navigation} />
      {state === 'loading' && <LoadingView.Default />}
      {state === 'failed' && <NetError doRefresh={() => void flow.load()} />}
      {state === 'ready' && goods && (
        <>
          <ScrollView>
            <Sections
              flow={flow}
              goods={goods}
              open={(name, params) => screen.isOnTop() && navigation.push(name, params)}
              params={route.params}
            />
          </ScrollView>
          {goods.is_group_buy === 1 ? (
            <>
              {goods.group_buy?.group_id || goods.group_buy?.id ? (
                <GroupInfoItem params={goods.group_buy} isRecommend goGroup={flow.goGroup} style={styles.recommended} />
              ) : null}
              <BottomByGroup data={goods} groupBuyStatus={flow.groupBuyStatus} {...bar} />
            </>
          ) : (
            <BottomWithBuyAndCol data={goods} {...bar} />
          )}
          {flow.isChoosing && (
            <Standard store={store} data={goods} num={flow.seleData.num} modalSure={flow.modalSure} modalCancel={flow.modalCancel} />
          )}
        </>
      )}
    </SafeAreaView>
  );
});

interface SectionsProps {
  flow: GoodsDetailFlow;
  goods: MallGoods;
  /**
   * Does nothing while the page isn't on top; see where the page passes it.
   */
  open: (name: string, params: object) => void;
  params: GoodsParams;
}

/**
 * An observer of its own: changes to what it reads, such as the groups or the reviews, can redraw
 * the sections without the page around them.
 */
const Sections = observer(function Sections({ flow, goods, open, params }: SectionsProps) {
  const { store, groupBuyStatus, group_total } = flow;
  const { couponList, Dvaluatelists: reviews } = store;
  // Undefined when the list is empty, and then no review is drawn. The header above it depends on
  // `total_count` instead.
  const [firstReview] = reviews.list;
  const isGroupBuy = goods.is_group_buy === 1;
  const { group_buy_start_time: beginTime, group_buy_end_time: endTime, stock, shop_id } = goods;
  // Both are needed for the list of groups. Status 1 with a total of 0 leads to GroupEmpty, and so
  // does status 2 with a total of 3, since groups can't be joined once the buying has ended.
  const hasGroups = groupBuyStatus === 1 && group_total > 0;
  // The key holds both times and the stock, so a change in one of them mounts a new countdown
  // instead of leaving the old one running on old values. A group-buy leaves out the member price,
  // the promotion task and the coupons. CommentList receives all parameters of this page, with the
  // number of reviews added.
  return (
    <>
      <ImageSwipe data={goods} />
      {isGroupBuy && (
        <PinCountDown
          key={`${beginTime}-${endTime}-${stock}`}
          isD
          width={750}
          height={110}
          stock={stock}
          data={{ beginTime, endTime }}
          groupBuyStatusCallBack={flow.groupBuyStatusCallBack}
        />
      )}
      <TitleWithPrice data={goods} ptStatus={groupBuyStatus} />
      {!appStore.appConfig.is_audit_version && goods.status === 1 && !isGroupBuy && <LikeBanner data={goods} />}
      {goods.task_id && !isGroupBuy ? <PullTaskItem task_id={goods.task_id} task_amount={goods.task_amount} /> : null}
      {goods.is_stage === 1 && <OptionRow title="服务" moreStr=" 当前商品支持花呗分期 " disabled height={48} style={styles.option} />}
      <OptionRow title="规格" seleSku={flow.seleData.data} itemClick={flow.choose} height={48} style={styles.option} />
      {isGroupBuy && hasGroups && (
        <GroupItem
          dataList={flow.groupList}
          showMore={flow.showMoreGroup}
          group_total={group_total}
          showGroupModal={() => GroupModal.show({ show: true, goodsId: goods.id, goGroup: flow.goGroup })}
          goGroup={flow.goGroup}
        />
      )}
      {isGroupBuy && !hasGroups && <GroupEmpty groupBuyStatus={groupBuyStatus} />}
      {!isGroupBuy && goods.has_coupon === 1 && (
        <OptionRow
          title="领取优惠券"
          couponList={couponList}
          itemClick={() => open('Pickupcoupons', { shop_id, good_id: goods.id })}
          height={48}
          style={styles.option}
        />
      )}
      {reviews.total_count > 0 && (
        <GoodsCommentHeader
          height={37}
          moreStr="查看全部"
          num={reviews.total_count}
          itemClick={() => open('CommentList', { ...params, num: reviews.total_count })}
        />
      )}
      {firstReview && <SingleComment data={firstReview} />}
      <ShopEnter data={goods} itemClick={() => navigationService.openScreen('ShopIndex', { shop_id }, 'shop_id')} />
      <ShopGoodsDetail data={goods} />
    </>
  );
});

const styles = StyleSheet.create({
  recommended: { backgroundColor: '#FFF4EC' },
  option: { marginHorizontal: 0, marginTop: 0, marginBottom: 10, borderRadius: 0, backgroundColor: colors.elbg },
});
