/*
 * Shows the user's favourites in tabs, one for each kind that the server names. The page first
 * loads the kinds and shows either the tabs or a note that there are none. Each list makes its own
 * FavoriteStore, loads it when it appears and passes the store's remove on to its rows. A removal
 * thus changes the rows that PagedList draws from the same store.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { KitUnderlineTabBar } from '~/component/tabs/KitUnderlineTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { Loaded } from '~/component/views/Loaded';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { type Favorite, type FavoriteType, favoriteApi } from '~/services/favoriteApi';
import { useKnownUser } from '~/stores/useKnownUser';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { Text } from '~/theme/Text';
import { FavoriteRow } from './FavoriteRow';
import { FavoriteStore, favoriteKey } from './FavoriteStore';

/** What the operator calls each kind. */
const names = { LM: 'union_order_name', ZY: 'mall_order_name', O2O: 'o2o_order_name' } as const;

/** The goods that the user has marked, by business. */
export default function CollectionPage({ route }: ScreenProps<{ CollectionPage: { title?: string } | undefined }, 'CollectionPage'>) {
  useKnownUser();
  return (
    <SafeAreaView>
      <Header title={route.params?.title} containerStyle={styles.header} />
      <Loaded tellsFailure load={() => favoriteApi.collectTypes()}>
        {types => (types.length > 0 ? <FavoriteTabs types={types} /> : <EmptyView hitText="暂无收藏" />)}
      </Loaded>
    </SafeAreaView>
  );
}

/**
 * An observer, because the labels are read from userStore and may change after the first drawing.
 */
const FavoriteTabs = observer(function FavoriteTabs({ types }: { types: FavoriteType[] }) {
  // A place in types, not a kind, so it has to stay in step with the order of the tabs.
  const [tab, setTab] = useState(0);
  return (
    <TabPager
      tabs={types.map(type => userStore.userinfo.business_name[names[type]] ?? '')}
      page={tab}
      onPage={setTab}
      swipeEnabled={false}
      renderTabBar={props => (
        <KitUnderlineTabBar
          {...props}
          backgroundColor={colors.elbg}
          underlineColor={colors.theme}
          renderLabel={(label, isActive) => (
            <Text numberOfLines={1} style={isActive ? styles.active : styles.label}>
              {label}
            </Text>
          )}
        />
      )}
      renderPage={index => {
        // The index may lie outside types, and the server may send a kind that names doesn't hold.
        // Such a kind still gets its tab, with a blank label, so that the places of the others
        // don't shift, but it has no list.
        const type = types[index];
        return type && names[type] ? <FavoriteList type={type} /> : null;
      }}
    />
  );
});

function FavoriteList({ type }: { type: FavoriteType }) {
  // The store is made once and keeps the rows between drawings. It is tied to the type of the
  // first drawing. Taking remove out of the store works because it is an arrow function, which
  // keeps its this.
  const [{ list, remove }] = useState(() => new FavoriteStore(type));
  useEffect(() => void list.refresh(), [list]);
  // Stays the same function while type and remove do, so a new drawing of the list alone gives the
  // rows no new renderer. Only the LM list shows its rows with a coupon.
  const renderItem = useCallback(
    ({ item }: { item: Favorite }) => <FavoriteRow key={favoriteKey(item)} data={item} hasCoupon={type === 'LM'} onRemove={remove} />,
    [type, remove],
  );
  return (
    <PagedList
      store={list}
      renderItem={renderItem}
      keyExtractor={favoriteKey}
      needFixedBtn
      empty="暂无收藏"
      end="没有更多收藏"
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.bodybg },
  label: { fontSize: labelSize(18) },
  active: { fontSize: labelSize(23) },
});
