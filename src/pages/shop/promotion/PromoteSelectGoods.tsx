/*
 * Lets a merchant pick one item of goods for a promotion task from two tabs, regular and hot
 * goods. Each tab has its own paged store, while title and category are shared, and a change of
 * filters reloads both. The pick is held by the page together with its tab and place, so it can be
 * told apart from rows of the other tab. Confirming sends it out as the SELECT_PROMOTE_GOODS event
 * and closes the screen, so whoever wants the result must be listening by then.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { PlainImage } from '~/component/image/PlainImage';
import { PagedList } from '~/component/lists/PagedList';
import { KitUnderlineTabBar } from '~/component/tabs/KitUnderlineTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { EmptyView } from '~/component/views/EmptyView';
import { noop } from '~/config/constants';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { type MerchantGoods, type ShopGoodsCategory, shopGoodsService } from '~/services/shopGoodsService';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { GoodsCard } from '../form/GoodsCard';
import { GoodsPickerPage } from '../form/GoodsPickerPage';
import { SaleTime } from './SaleTime';

/**
 * The order is binding: kinds, the stores and the numbers 0 and 1 compared with tab all go by
 * these places.
 */
const tabs = ['常规商品', '爆品商品'];
/** By tab: goods that are on sale, of a timed sale only while it runs. */
const kinds = [{ source_type: 0 }, { publish_status: 2, source_type: 1 }];

/**
 * Sent to the server under these very names, since the query spreads the object.
 */
interface Filters {
  title: string;
  /** 0 for all. */
  category_id: number | string;
}

/**
 * Builds the store of one tab. The filters aren't fixed here but arrive with the load, as
 * startOver hands them over.
 */
const goodsStore = (kind: (typeof kinds)[number]) =>
  new PagedStore(1, async (number: number, held, filters: Filters) => {
    // kind is spread after the filters, so a tab's own conditions would win if both ever named the
    // same field.
    const query = { audit_status: 2, is_sales: 1, ...filters, is_promote: 1, ...kind, page: number, page_size: 20 };
    const { list, page } = await shopGoodsService.getGoodsIndex(query);
    // held is the number of rows from earlier pages. With 45 in total, page 2 finds 20 held and
    // brings 20, and 40 < 45 asks for page 3; that one brings 5, and 45 < 45 fails, so loading
    // ends.
    return { rows: list, next: held + list.length < page.total_count ? number + 1 : undefined };
  });

interface PickedGoods {
  goods: MerchantGoods;
  tab: number;
  /** Its place in the list. */
  index: number;
}

/** Where a merchant picks the goods of a promotion task. */
export default observer(function PromoteSelectGoods() {
  const screen = useScreen();
  const [stores] = useState(() => kinds.map(goodsStore));
  const [filters, setFilters] = useState<Filters>({ title: '', category_id: 0 });
  const [categories, setCategories] = useState<ShopGoodsCategory[]>();
  // The category marked in the picker, kept apart from filters so that marking one loads nothing.
  // It moves into filters on confirmation.
  const [category, setCategory] = useState<ShopGoodsCategory['id']>(0);
  const [tab, setTab] = useState(0);
  const [pick, setPick] = useState<PickedGoods>();
  // Runs on mount as well, which makes it the first load of both tabs.
  useEffect(() => {
    for (const store of stores) void store.startOver(filters);
  }, [stores, filters]);
  useEffect(() => {
    // A failure is swallowed and leaves categories undefined, and then confirming a category does
    // nothing.
    shopGoodsService.goodsCategoryList({ is_enable: 1, no_limit: 1 }).then(({ list }) => setCategories(list), noop);
  }, []);

  const confirm = () => {
    // Covers two cases at once: no pick at all, as undefined equals neither tab, and a pick made
    // on the other tab, which isn't visible now.
    if (pick?.tab !== tab) return Toast.show('请选择推广商品!');
    const { goods, index } = pick;
    // The place goes into the field of its own tab and the other gets -1. The fifth row of the
    // regular goods gives selectCG 4 and selectHot -1.
    appEvents.emit('SELECT_PROMOTE_GOODS', { goods, selectCG: tab === 0 ? index : -1, selectHot: tab === 1 ? index : -1 });
    screen.close();
  };
  return (
    <GoodsPickerPage
      categories={categories}
      chosen={category}
      hasFilter={tab === 0}
      onChoose={setCategory}
      onConfirm={() => categories && setFilters({ ...filters, category_id: category })}
      onSearch={title => setFilters({ ...filters, title })}
    >
      <TabPager
        tabs={tabs}
        page={tab}
        onPage={setTab}
        renderTabBar={bar => <KitUnderlineTabBar {...bar} activeColor={colors.theme} backgroundColor={colors.elbg} />}
        renderPage={index => {
          const store = stores[index];
          return store && <PromoteGoodsList store={store} tab={index} pick={pick} onPick={setPick} />;
        }}
      />
      {Boolean(stores[tab]?.rows.length) && <BottomBar text="确认选择" onPress={confirm} />}
    </GoodsPickerPage>
  );
});

interface PromoteGoodsListProps {
  store: ReturnType<typeof goodsStore>;
  tab: number;
  pick?: PickedGoods;
  onPick: (pick?: PickedGoods) => void;
}

const keyOf = ({ id }: MerchantGoods) => String(id);

const PromoteGoodsList = observer(function PromoteGoodsList({ store, tab, pick, onPick }: PromoteGoodsListProps) {
  // The id of the pick if it belongs to this tab. It is also the list's extraData, without which
  // rows already drawn could keep their old tick.
  const picked = pick?.tab === tab ? pick.goods.id : undefined;
  // Pressing the picked row again clears the pick, and pressing another replaces it, so at most
  // one is held.
  const renderGoods = useCallback<ListRenderItem<MerchantGoods>>(
    ({ item, index }) => {
      const isPicked = item.id === picked;
      return (
        <Touchable
          accessibilityRole="radio"
          accessibilityLabel={item.title}
          aria-checked={isPicked}
          onPress={() => onPick(isPicked ? undefined : { goods: item, tab, index })}
          containerStyle={styles.row}
        >
          <PlainImage source={isPicked ? Images.icon_checked : Images.icon_uncheck} style={styles.tick} />
          <View style={styles.goods}>
            <GoodsCard goods={item} />
            {tab === 1 && <SaleTime goods={item} />}
          </View>
        </Touchable>
      );
    },
    [picked, onPick, tab],
  );
  return (
    <PagedList
      store={store}
      renderItem={renderGoods}
      keyExtractor={keyOf}
      extraData={picked}
      onEndReachedThreshold={0.3}
      empty={<EmptyView hitText="暂无相关商品" />}
      end={store.rows.length > 10 ? '暂无更多数据~' : null}
      style={styles.list}
    />
  );
});

const styles = StyleSheet.create({
  list: { backgroundColor: colors.minebg },
  row: { marginTop: 10, paddingLeft: 12, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
  tick: { width: 20, height: 20 },
  goods: { flex: 1, minWidth: 0 },
});
