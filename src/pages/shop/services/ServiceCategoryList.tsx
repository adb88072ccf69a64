/*
 * Shows the shop's services for one audit status as a two-column list that loads page by page.
 * Each mounted list owns a PagedStore, which it refreshes at the start and renews whenever
 * refreshCategoryList is emitted, the event that the application form ties to its save. The edit
 * button opens that form with the service's id.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BorderButton } from '~/component/buttons/Button';
import { Image } from '~/component/image/Image';
import { PagedList } from '~/component/lists/PagedList';
import { navigationService } from '~/core/navigationService';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { type ShopServiceCategory, shopCategoryService } from './shopCategoryService';

/**
 * Uses keyOf, which is declared further down. That works because this function first runs when a
 * list is rendered, after the module has been evaluated.
 */
const newStore = (audit_status: number) =>
  new PagedStore(
    1,
    async (page, held) => {
      const { list, total } = await shopCategoryService.getCategoryList({ page, page_size: 20, audit_status });
      // Rows already held plus this page are compared with the total. With 45 services, page 1
      // gives 20 and page 2 gives 40, so page 3 follows; there 40 + 5 reaches 45 and paging ends.
      return { rows: list, next: held + list.length < total ? page + 1 : undefined };
    },
    undefined,
    keyOf,
  );

/**
 * The audit_status for which no edit button is shown.
 */
const offShelf = 3;
const keyOf = ({ home_category_id }: ShopServiceCategory) => String(home_category_id);

/** The shop's services in one state of the audit. */
export function ServiceCategoryList({ type }: { type: number }) {
  // Built once per mounted list, so the store keeps the type of the first render; another status
  // needs a list of its own.
  const [store] = useState(() => newStore(type));
  useEffect(() => {
    void store.refresh();
    // What on() returns becomes the effect's cleanup.
    return appEvents.on('refreshCategoryList', () => void store.renew());
  }, [store]);
  const renderItem = useCallback<ListRenderItem<ShopServiceCategory>>(
    ({ item }) => <ServiceCategoryItem category={item} status={type} />,
    [type],
  );
  return (
    <PagedList
      store={store}
      numColumns={2}
      renderItem={renderItem}
      keyExtractor={keyOf}
      empty="暂无服务"
      end="没有更多数据了"
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

const ServiceCategoryItem = ({ category, status }: { category: ShopServiceCategory; status: number }) => (
  <View style={styles.cell}>
    <View style={styles.card}>
      <Image source={category.image} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {category.category_name}
        </Text>
        <Text numberOfLines={1} style={styles.introduction}>
          {category.introduction}
        </Text>
        {status !== offShelf && (
          <BorderButton
            text="修改"
            onPress={() => navigationService.goToRoute('ApplyServer', { category_id: category.home_category_id })}
            borderColor={colors.theme}
            borderRadius={12}
            style={styles.button}
            textStyle={styles.buttonText}
          />
        )}
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  list: { backgroundColor: colors.minebg },
  content: { padding: 6 },
  cell: { padding: 4 },
  card: { borderRadius: 8, overflow: 'hidden', backgroundColor: colors.elbg },
  picture: { width: '100%', aspectRatio: 1 },
  texts: { padding: 8 },
  name: { fontSize: 14, fontWeight: 'bold' },
  introduction: { marginTop: 4, fontSize: 12, color: colors.content },
  button: { width: 56, height: 24, marginTop: 8, alignSelf: 'flex-end' },
  buttonText: { fontSize: 12, lineHeight: 16, letterSpacing: 0, color: colors.theme },
});
