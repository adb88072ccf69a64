/*
 * Shows the detail page of one goods: a list with the sections as its head, the description and
 * similar goods below, and a header that fades in over it. The screen makes one store and one set
 * of flows and keeps them for its lifetime; an effect starts the load, and the store's changes
 * then redraw what reads them. Until a title is known a loading view stands in for the list, while
 * the header is there from the start so that the user can go back. Scrolling bypasses React's
 * state and drives the header and the top button directly.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native';
import { GoodList, type GoodListHandle } from '~/component/goodsList/GoodList';
import { Image } from '~/component/image/Image';
import type { PictureSource } from '~/component/image/pictureSource';
import { FixedButton, type FixedButtonRef } from '~/component/modals/FixedButton';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { Diment } from '~/host/metrics';
import type { TbkGoods } from '~/services/goodsTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { BuyerNotice } from './BuyerNotice';
import { DetailBottomBar } from './DetailBottomBar';
import { DetailRowView, type PictureHeights } from './DetailRowView';
import { DetailHead } from './DetailSections';
import { DetailStore } from './DetailStore';
import { type DetailRow, detailRows } from './detailRows';
import { goodsFlows } from './goodsFlows';

interface TaoDetailsParams {
  /** A sample goods when absent. */
  goodsId?: string;
  goodType?: string;
  /** What the list that opened the detail knows of the goods. */
  simpleInfo?: Partial<TbkGoods>;
}

const sampleGoods = '955433646836';

/** One goods of Taobao, Tmall or JD. */
export default observer(function TaoDetailsScreen({ route }: { route: { params?: TaoDetailsParams } }) {
  // The defaults replace undefined alone, so an empty id gets through to the effect, which turns
  // it away.
  const { goodsId = sampleGoods, goodType = 'TM', simpleInfo } = route.params ?? {};
  const screen = useScreen();
  // Made in a state initialiser so that it happens once; other route params on a later render
  // don't change the store. String() evens out an id that arrives as a number.
  const [store] = useState(() => new DetailStore(String(goodsId), goodType, simpleInfo));
  const [flows] = useState(() => goodsFlows(store, screen));
  const list = useRef<GoodListHandle>(null);
  const topButton = useRef<FixedButtonRef>(null);
  const [offset] = useState(() => new Animated.Value(0));
  // Kept by the screen rather than by the pictures, whose own state is lost when their row is
  // unmounted on scrolling away.
  const [heights] = useState<PictureHeights>(() => new Map());

  useEffect(() => {
    // By the time a load fails the user may have opened another screen on top or left; closing is
    // therefore allowed only while this one is in front.
    const leave = () => {
      if (screen.isOnTop()) screen.close();
    };
    if (store.goodsId) {
      void store.fetchInfo(undefined, leave);
      return;
    }
    Toast.show('暂无信息');
    leave();
  }, [store, screen]);

  // Read during rendering so that the observer follows them.
  const { descImgs, guessList, isJd, goodMsgs } = store;
  // A list hands on what it knows; a link brings an id alone.
  const isKnown = Boolean(store.baseInfo.title);
  // JD's similar goods are never loaded, so the store's six placeholders would stand there
  // forever; an empty list leaves the whole section out.
  const rows = useMemo(() => detailRows(descImgs, isJd ? [] : guessList), [descImgs, guessList, isJd]);
  // The element stays the same between renders. The sections still update, as they observe the
  // store themselves.
  const head = useMemo(() => <DetailHead store={store} onBuy={flows.buy} />, [store, flows]);
  const renderRow = useCallback(({ item }: { item: DetailRow }) => <DetailRowView row={item} heights={heights} />, [heights]);

  /** Draws nothing anew but the header's colours and, when it comes or goes, the button. */
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    offset.setValue(y);
    // The button appears at the offset where the header has become fully opaque: one screen width.
    topButton.current?.setIsShow(y >= Diment.size.width);
  };
  // Maps the offset to a style value over the first screen width. On a width of 400, an offset of
  // 200 gives an opacity of 0.5 and anything from 400 on gives 1. The clamp holds the ends when
  // the list is pulled below 0 or scrolled further.
  const fade = <T extends string | number>(from: T, to: T) =>
    offset.interpolate({ inputRange: [0, Diment.size.width], outputRange: [from, to] as string[] | number[], extrapolate: 'clamp' });

  return (
    <SafeAreaView contentBg={colors.elbg}>
      {isKnown ? (
        <GoodList
          ref={list}
          data={rows}
          renderItem={renderRow}
          keyExtractor={keyOf}
          getItemType={typeOf}
          ListHeaderComponent={head}
          onScroll={follow}
          style={styles.list}
        />
      ) : (
        <LoadingView.Default />
      )}
      <FixedButton ref={topButton} onPress={() => list.current?.scrollTo({ offset: 0, animated: true })} />
      <Header
        float
        title="商品详情"
        containerStyle={{ backgroundColor: fade('rgba(255,255,255,0)', 'rgba(255,255,255,1)') }}
        centerContainerStyle={{ opacity: fade(0, 1) }}
        leftComponent={<HeaderButton icon={Images.shadow_back} label="返回" onPress={() => screen.isOnTop() && screen.close()} />}
        rightComponent={<HeaderButton icon={Images.shadow_top} label="首页" onPress={() => navigationService.goToRoute('Home')} />}
      />
      {appStore.appConfig.needGoodReport && goodMsgs.length > 0 && <BuyerNotice messages={goodMsgs} />}
      {isKnown && <DetailBottomBar store={store} flows={flows} />}
    </SafeAreaView>
  );
});

/**
 * Pictures and pairs count from 0 separately, so the type in front keeps picture0 and goods0
 * apart; the two titles differ by their text. As pairs are keyed by place, loaded goods take over
 * the rows of their placeholders.
 */
const keyOf = (row: DetailRow) => (row.type === 'title' ? row.text : `${row.type}${row.place}`);
/**
 * Lets the list tell rows of different layout apart: a title, a picture and a pair of goods share
 * no structure worth reusing.
 */
const typeOf = (row: DetailRow) => row.type;

interface HeaderButtonProps {
  icon: PictureSource;
  label: string;
  onPress: () => void;
}

const HeaderButton = ({ icon, label, onPress }: HeaderButtonProps) => (
  <Touchable accessibilityRole="button" accessibilityLabel={label} hitSlop={10} onPress={onPress}>
    <Image source={icon} style={styles.headerButton} />
  </Touchable>
);

const styles = StyleSheet.create(
  px2dp({
    list: { backgroundColor: colors.minebg },
    headerButton: { width: 60, height: 60 },
  }),
);
