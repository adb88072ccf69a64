/*
 * Loads the goods of one configured module and shows them in a sideways row, or nothing while
 * there are none. The business type decides what is requested, and together with the source type
 * of the first goods item it decides the layout. GoodsRow owns the scroll offset, the last
 * position and whether the row has moved, so these outlive a rebuilt Strip. The same offset drives
 * the page indicator.
 */
import { type ReactNode, type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView, StyleSheet, View } from 'react-native';
import { GoodItem } from '~/component/goodsList/GoodItem';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { Image } from '~/component/image/Image';
import { HeadContent } from '~/component/lists/HeadContent';
import { useMouseDrag } from '~/component/views/useMouseDrag';
import { GoodItemType, localLife, mall, noop, QdzPageName, SubCategoryType } from '~/config/constants';
import { settings } from '~/config/settings';
import { navigationService } from '~/core/navigationService';
import { useNativeDriver } from '~/feedback/overlay/motion';
import { hostApp } from '~/host/app';
import { goodsApi } from '~/services/goodsApi';
import { getDiffList } from '~/stores/areaParams';
import { colors } from '~/theme/colors';
import { StartImages } from '~/theme/icons/startImages';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import type { BlockProps } from './blockTypes';

interface GoodsModule {
  goods: GoodsItem[];
  title?: string;
}

interface ModuleAnswer {
  now?: number;
  title?: string;
  source_data?: { item_list?: GoodsItem[] };
}

/**
 * The query is spread last and may override the type and page number. The answer's `now` is copied
 * to each item as `nowTime`, so an item carries the server's time with it; a missing list becomes
 * an empty one.
 */
async function loadModule(query: object): Promise<GoodsModule> {
  const { now, title, source_data } = await goodsApi.getSubCategoryList<ModuleAnswer>({
    type: SubCategoryType.GoodModule,
    page_no: 1,
    ...query,
  });
  return { title, goods: (source_data?.item_list ?? []).map(item => ({ ...item, nowTime: now })) };
}

/** The goods of one server-side module. In local life they follow the place; only the answer for the newest place counts. */
function useModule({ config, district, localData, userLocalInfo }: BlockProps): GoodsModule {
  const [module, setModule] = useState<GoodsModule>({ goods: [] });
  const { data, businessType } = moduleSettings(config);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a place is known by these
  useEffect(() => {
    // Belongs to one run of the effect. When the module or place changes, the cleanup clears it,
    // and a slow answer to the earlier request can no longer replace the newer one.
    let isNewest = true;
    // `accept` decides whether an answer may replace the goods on show. The module's id is added
    // last, so no query can override it. A failed request is ignored and leaves the state as it
    // was.
    const load = (query: object, accept: (answer: GoodsModule) => boolean) =>
      loadModule({ ...query, id: data.id }).then(answer => {
        if (isNewest && accept(answer)) setModule(answer);
      }, noop);

    // Here an empty answer is not accepted, so goods already on show stay.
    if (businessType !== localLife) {
      // Nothing is requested until district, place and user location are all known.
      void load({ page_size: 10 }, ({ goods }) => goods.length > 0);
    } else if (district && localData && userLocalInfo) {
      // On Android the previous place's goods go at once; elsewhere they stay until the answer
      // comes.
      if (hostApp.os === 'android') setModule({ goods: [] });
      const area = getDiffList(district, localData, userLocalInfo);
      // A field "sales" is sent as "sales_des", no field as an empty sort. An empty answer is
      // accepted here, since goods of the former place must not remain.
      void load({ page_size: 5, sort: data.field ? `${data.field}_des` : '', ...area }, () => true);
    }
    return () => {
      isNewest = false;
    };
  }, [data.id, district?.id, localData?.name, userLocalInfo?.id]);
  return module;
}

/**
 * Only the first configured item counts. Without one the business type is 1 and the data is empty.
 */
const moduleSettings = ([item]: BlockProps['config']) => ({
  businessType: Number(item?.businessType ?? 1),
  data: (item?.config.data ?? {}) as { id?: number | string; field?: string },
});

/**
 * The pair of business and source type has to match; source type 2 outside local life, for
 * instance, gets the default layout. The caller passes the first item's source type, so the whole
 * row shares one layout.
 */
function layoutOf(businessType: number, sourceType: number) {
  if (businessType === localLife && sourceType === 2) return GoodItemType.OtoLuckyCriticHor;
  if (businessType === mall && sourceType === 3) return GoodItemType.ZyLuckyCriticHor;
  return GoodItemType.DefaultV;
}

/** Until the user moves a row, it draws what the window shows and as much again. */
const firstGoods = 4;

/** A row of goods that scrolls sideways. */
export function HorizontalGoodList(props: BlockProps) {
  const module = useModule(props);
  if (module.goods.length === 0) return null;
  // Other goods start a row of their own, at its beginning.
  return <GoodsRow key={module.goods.map(({ item_id }) => item_id).join()} config={props.config} {...module} />;
}

function GoodsRow({ config, goods, title }: GoodsModule & Pick<BlockProps, 'config'>) {
  const { data, businessType } = moduleSettings(config);
  const [offset] = useState(() => new Animated.Value(0));
  const left = useRef(0);
  // Becomes true with the first scroll event and stays so: a row of 10 draws 4 goods at first and
  // all 10 from then on.
  const [isMoved, setIsMoved] = useState(false);
  const layout = layoutOf(businessType, Number(goods[0]?.source_type));
  const isLucky = layout === GoodItemType.OtoLuckyCriticHor;
  // Only the lucky layout takes its title from the server's answer; the other opens under a fixed
  // one.
  const openModule = () =>
    navigationService.goToRoute(QdzPageName.GoodModule, {
      field: data.field,
      modId: data.id,
      title: isLucky ? title : '爆品商城',
      businessType,
    });

  const row = (
    <Strip offset={offset} left={left} onMove={setIsMoved}>
      {(isMoved ? goods : goods.slice(0, firstGoods)).map((item, index) => (
        <View key={item.item_id} style={index > 0 && !isLucky && styles.apart}>
          <GoodItem data={item} type={layout} businessType={businessType} />
        </View>
      ))}
      {businessType === localLife && (
        <Touchable accessibilityRole="button" accessibilityLabel="查看更多" onPress={openModule} containerStyle={styles.more}>
          <Image
            source={isLucky ? `${settings.storageUrl}/lucky/more.svg` : StartImages.horGoodListMore}
            style={isLucky ? styles.luckyMore : styles.hotMore}
          />
        </Touchable>
      )}
    </Strip>
  );
  // Outside local life the row has neither the coloured card nor the indicator.
  if (businessType !== localLife) return <HeadContent style={styles.plain}>{row}</HeadContent>;
  return (
    <View style={styles.ground}>
      <HeadContent style={isLucky ? styles.luckyCard : styles.hotCard}>{row}</HeadContent>
      {isLucky && <PageIndicator offset={offset} count={goods.length} />}
    </View>
  );
}

interface StripProps {
  offset: Animated.Value;
  /** Where the user left the strip: it is built again after the page's head has been far away. */
  left: RefObject<number>;
  onMove: (isMoved: true) => void;
  children: ReactNode;
}

function Strip({ offset, left, onMove, children }: StripProps) {
  const scroller = useRef<ScrollView>(null);
  // Puts a rebuilt strip back where it was before it is painted. A position above 0 came from a
  // scroll event, which also set `isMoved`, so the full list is there to scroll into.
  useLayoutEffect(() => {
    if (left.current > 0) scroller.current?.scrollTo({ x: left.current, animated: false });
  }, [left]);
  useMouseDrag(scroller);
  return (
    <Animated.ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
        useNativeDriver,
        // Runs beside the animated event, which by itself gives JavaScript no position to keep.
        listener: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
          left.current = event.nativeEvent.contentOffset.x;
          onMove(true);
        },
      })}
    >
      {children}
    </Animated.ScrollView>
  );
}

const trackWidth = 39;
/**
 * Must equal the width of `luckyCard`, because the indicator counts the scroll distance in cards.
 */
const cardWidth = px2dp._px2dp(710);

function PageIndicator({ offset, count }: { offset: Animated.Value; count: number }) {
  // Four goods make 3 steps: the thumb is 39 / 3 = 13 wide and travels 26 while the row scrolls
  // three cards. The lower limit of 1 prevents a division by zero with a single item, whose thumb
  // fills the track and stays still.
  const steps = Math.max(1, count - 1);
  const thumb = trackWidth / steps;
  const translateX = offset.interpolate({
    inputRange: [0, cardWidth * steps],
    outputRange: [0, trackWidth - thumb],
    extrapolate: 'clamp',
  });
  return (
    <View style={styles.indicator}>
      <View style={styles.track}>
        <Animated.View style={[styles.thumb, { width: thumb, transform: [{ translateX }] }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    plain: { padding: 20, backgroundColor: colors.elbg },
    ground: { backgroundColor: colors.divider },
    hotCard: { width: 710, marginTop: 20, marginLeft: 20, padding: 10, borderRadius: 16, backgroundColor: colors.theme },
    luckyCard: { width: 710, margin: 20, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.minebg },
    apart: { marginLeft: 20 },
    more: { marginLeft: 10, justifyContent: 'center' },
    hotMore: { width: 72, height: 420 },
    luckyMore: { width: 90, height: 330 },
    indicator: { marginTop: px2dp._not(-10), paddingVertical: px2dp._not(10), alignItems: 'center', backgroundColor: colors.minebg },
    track: { width: px2dp._not(trackWidth), height: px2dp._not(3), overflow: 'hidden', backgroundColor: 'rgba(255, 109, 77, 0.23)' },
    thumb: { height: px2dp._not(3), backgroundColor: '#EF5B39' },
  }),
);
