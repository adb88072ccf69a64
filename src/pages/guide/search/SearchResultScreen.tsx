/*
 * Shows the goods that match a keyword, with controls for range, order, layout and coupons. The
 * route's params make one SearchResultModel at the first render; the controls call its change
 * methods, and PagedList draws its pages. A first effect records the keyword and starts loading. A
 * further search from the head records its word and changes the key of the same model, so no
 * second screen opens.
 */
import type { RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KitSwitch } from '~/component/buttons/KitSwitch';
import { goodsKey } from '~/component/goodsList/GoodList';
import { PlainImage } from '~/component/image/PlainImage';
import { PagedList } from '~/component/lists/PagedList';
import { SegmentBar } from '~/component/tabs/SegmentBar';
import { RadiusView } from '~/component/views/RadiusView';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { GoodItemType } from '~/config/goodsLayouts';
import { appStore } from '~/core/appStore';
import type { SortOption } from '~/services/goodsTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { getCategoryList } from '~/utils/sortOptions';
import { SortBar } from '../SortBar';
import { LayoutToggle } from './LayoutToggle';
import { SearchBar } from './SearchBar';
import { SearchResultModel } from './SearchResultModel';

const serverOptions: SortOption[] = [
  { field: 'total_sales', name: '销量', is_sort: true, def: 'des' },
  { field: 'price', name: '价格', is_sort: true, def: 'asc' },
];
/**
 * Worked out once for the module, as the options depend on neither the keyword nor the model. The
 * fallback gives SortBar an empty list if there are none.
 */
const sortOptions = getCategoryList(serverOptions, '', 1) ?? [];

interface ResultParams {
  keyword?: string;
  /** 0 Taobao, 1 JD. */
  searchType?: number;
}

/** The Taobao or JD goods that match a keyword. */
export default observer(function SearchResultScreen({ route }: { route: RouteProp<{ search_result: ResultParams | undefined }> }) {
  // The defaults stand in for undefined only, so an empty keyword that is passed stays empty.
  const { keyword = '保湿面膜', searchType = 0 } = route.params ?? {};
  // A type of '1' becomes 1 here. The model and `isJd` compare strictly with the number, so a
  // string left as it is would be treated as Taobao.
  const [store] = useState(() => new SearchResultModel(keyword, '', Number(searchType)));
  // The model stays the same for the life of the screen, so this does not run again when the
  // keyword changes; `search` does its own recording and loading.
  useEffect(() => {
    appStore.addSearchRecord(store.keyword);
    void store.reloadData();
  }, [store]);

  const { searchConfig } = store;
  // JD gets a search button but no range bar, since the model sends a fixed range for it.
  const isJd = store.searchType === 1;
  const search = (word: string) => {
    appStore.addSearchRecord(word);
    // Not awaited: the outcome shows through `store.pages`, whose state turns to failed when a
    // load does.
    void store.changeKey(word);
  };

  // The first range tab, index 0, means the whole network and the second this site. The layout
  // toggle starts off, like the model's `layout`, and its value picks the item type of the list.
  // `changeLayout` and `changeCoupon` can be passed bare because the model binds them.
  return (
    <SafeAreaView>
      <SearchBar defaultValue={keyword} needFocus={false} needSearchBtn={isJd} onSearchPress={search} />
      <RadiusView>
        {!isJd && searchConfig.needRange && (
          <SegmentBar
            tabs={['全网', '站内']}
            active={searchConfig.isAllRange ? 0 : 1}
            onChange={index => void store.changeRange(index === 0)}
            underline={{ width: 60, height: 10 }}
          />
        )}
        <SortBar
          sortList={sortOptions}
          sortKey={store.sortWord}
          sortKeySuffix={store.sortWordSuffix || undefined}
          onSortChange={change => void store.changeSort(change)}
          style={styles.sortBar}
        >
          <LayoutToggle onChange={store.changeLayout} />
        </SortBar>
        {Number(appStore.appConfig.isNeedCtrlCoupon) === 1 && (
          <View style={styles.coupon}>
            <PlainImage source={Images.sou_quan} style={styles.couponIcon} />
            <Text style={styles.couponText}>仅搜索优惠券商品</Text>
            <KitSwitch label="仅搜索优惠券商品" value={searchConfig.hasCoupon} onChange={store.changeCoupon} />
          </View>
        )}
        <PagedList
          keyExtractor={goodsKey}
          store={store.pages}
          goodType={searchConfig.layout ? GoodItemType.SearchV : GoodItemType.SearchH}
          onRefresh={null}
          empty="暂无商品"
          end="没有更多商品"
        />
      </RadiusView>
    </SafeAreaView>
  );
});

/**
 * `couponText` takes the spare width of its row, which moves the switch to the right end.
 */
const styles = StyleSheet.create({
  ...px2dp({
    sortBar: { paddingRight: 16 },
    coupon: {
      height: 80,
      paddingHorizontal: 30,
      flexDirection: 'row',
      alignItems: 'center',
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.divider,
    },
    couponIcon: { width: 36, height: 36, marginRight: 12 },
  }),
  couponText: { flex: 1, fontSize: 12 },
});
