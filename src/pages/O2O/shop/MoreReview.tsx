/*
 * Lists the reviews of one shop, fetched 20 at a time. The screen makes its store once, asks for
 * the first page after mounting, and leaves further pages to PagedList, which draws a fixed
 * heading above the rows.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { type OtoShopReview, otoShopApi } from '~/services/otoShopApi';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { ShopReview } from './ShopReviewBlock';

type Params = { MoreReview: { shop_id: number | string; name?: string } };

/** The server counts no reviews: they end at an empty page. */
const reviewStore = (shop_id: number | string) =>
  new PagedStore(1, async (page: number) => {
    // A null answer counts as an empty page, and so ends the list.
    const rows = (await otoShopApi.o2oGoodsList({ shop_id, page, page_size: 20 })) ?? [];
    // With 45 reviews, pages 1 and 2 bring 20 rows and page 3 brings 5, which still names page 4
    // as next; page 4 comes back empty and sets next to undefined. The end thus costs one request
    // more.
    return { rows, next: rows.length > 0 ? page + 1 : undefined };
  });

/** All reviews of a local shop. */
export default function MoreReview({ route }: ScreenProps<Params, 'MoreReview'>) {
  const { shop_id, name } = route.params;
  const [store] = useState(() => reviewStore(shop_id));
  // React takes an effect's return value for a cleanup, so void keeps the promise from being
  // returned.
  useEffect(() => void store.refresh(), [store]);
  // The index in the key keeps two reviews apart that share their time and nickname, or that have
  // no user.
  return (
    <SafeAreaView>
      <Header title={name} containerStyle={styles.header} />
      <PagedList<OtoShopReview>
        store={store}
        onEndReachedThreshold={0.3}
        keyExtractor={({ created_at, user }, index) => `${index}-${created_at}-${user?.nickname}`}
        renderItem={({ item, index }) => (
          <View key={`${index}-${item.created_at}`} style={styles.row}>
            <ShopReview review={item} />
          </View>
        )}
        ListHeaderComponent={head}
        empty="暂无评价"
        end="没有更多评价"
        style={styles.list}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.bodybg },
  head: { marginTop: 10, paddingVertical: 12 },
  title: { fontSize: 16, fontWeight: 'bold' },
  row: { marginHorizontal: 10, paddingHorizontal: 10, backgroundColor: colors.elbg },
});

/**
 * Must stay below styles: the element is built while the module loads, and reading styles before
 * its declaration has run would throw.
 */
const head = (
  <View style={[styles.row, styles.head]}>
    <Text style={styles.title}>用户评价</Text>
  </View>
);
