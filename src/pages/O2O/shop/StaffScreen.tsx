/*
 * Lists a shop's workers page by page; a press on a row opens that worker's screen. `staffStore`
 * gives a `PagedStore` the way to load a page and what to do on failure. The screen builds that
 * store once, starts it with `refresh` on mount and hands it to `PagedList`, which draws the rows.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { PagedList } from '~/component/lists/PagedList';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { type Screen, useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { type OtoShopWorker, otoShopApi } from '~/services/otoShopApi';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { experienceText, genderText, workerDistance } from '../workerTexts';

/** Any page that is refused closes the list. */
const staffStore = (shop_id: number | string, screen: Screen) =>
  new PagedStore(
    1,
    async (page, held) => {
      // Read anew for each page, so a position that changes while scrolling applies from the next
      // page on.
      const { latitude, longitude } = appStore.userLocalInfo;
      const { list, total_count } = await otoShopApi.getShopWorkerList({ shop_id, page_size: 20, page, lat: latitude, lon: longitude });
      // `held` is the number of rows from earlier pages. With 45 workers, page 1 gives 0 + 20 < 45
      // and leads to page 2, page 2 gives 40 < 45 and leads to page 3, and page 3 gives 40 + 5 =
      // 45, which ends the list. A `total_count` that is not a number ends it too, since comparing
      // with NaN is false.
      return { rows: list, next: held + list.length < Number(total_count) ? page + 1 : undefined };
    },
    error => {
      // Asked before closing, because a closed screen is no longer on top and the message would be
      // lost.
      if (screen.isOnTop()) Toast.errorHandle(error);
      screen.close();
    },
  );

const StaffRow = ({ worker }: { worker: OtoShopWorker }) => {
  // `introduction` is tested for truthiness below, so an empty one leaves out its block together
  // with the dividing line.
  const { id, avatar, name, gender, experience, distance, introduction } = worker;
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => navigationService.openScreen('StaffDetail', { id }, 'id')}
      containerStyle={styles.row}
    >
      <View style={styles.head}>
        <PlainImage source={avatar} style={styles.avatar} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text style={styles.small}>
            {genderText(gender)} 从业{experienceText(experience)}
          </Text>
        </View>
        <Text style={styles.distance}>{workerDistance(distance)}</Text>
      </View>
      {introduction ? (
        <Text numberOfLines={2} style={styles.introduction}>
          {introduction}
        </Text>
      ) : null}
    </Touchable>
  );
};

/**
 * Defined outside the component so that the list gets the same function on each render.
 */
const renderWorker = ({ item }: { item: OtoShopWorker }) => <StaffRow worker={item} />;

/** The workers that a shop recommends. */
export default function StaffScreen({ route }: ScreenProps<{ ShopRecommendStaff: { shop_id: number | string } }, 'ShopRecommendStaff'>) {
  const screen = useScreen();
  // Built once per mounted screen; a new store on each render would lose the loaded pages.
  const [store] = useState(() => staffStore(route.params.shop_id, screen));
  // `void` makes the effect return undefined; React would otherwise take the returned value for a
  // clean-up function.
  useEffect(() => void store.refresh(), [store]);
  // The keys join index and id, so a worker who turns up on two pages, as can happen when the list
  // shifts between requests, does not produce the same key twice.
  return (
    <SafeAreaView>
      <Header title="员工" containerStyle={styles.header} />
      <PagedList<OtoShopWorker>
        store={store}
        onEndReachedThreshold={0.3}
        keyExtractor={({ id }, index) => `${index}-${id}`}
        renderItem={renderWorker}
        empty="暂无员工"
        end="我也是有底线的～"
        style={styles.list}
      />
    </SafeAreaView>
  );
}

/**
 * The avatar's radius is half its side, which makes it round. `texts` takes the room between the
 * avatar and the distance, so a long name is cut off and does not push the distance out of the
 * row.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.bodybg },
  row: { marginTop: 10, marginHorizontal: 10, padding: 12, borderRadius: 10, backgroundColor: colors.elbg },
  head: { flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 50, height: 50, borderRadius: 25, backgroundColor: colors.minebg },
  texts: { flex: 1, marginHorizontal: 10 },
  name: { fontSize: 15, fontWeight: 'bold' },
  small: { marginTop: 5, fontSize: 12 },
  distance: { fontSize: 11, color: colors.content },
  introduction: {
    marginTop: 10,
    paddingTop: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lineTip,
    fontSize: 13,
    lineHeight: 19,
    color: colors.textColor66,
  },
});
