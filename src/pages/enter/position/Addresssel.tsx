/*
 * Lets the user pick a place and writes its name and coordinates to the enter form before the
 * screen closes. The map announces a new search through dealPages and delivers results through
 * onPOISearchDone; one PoiList takes in both. The list below the map and the search modal read
 * that same PoiList, so a typed search also replaces what stands under the map. A place is taken
 * either with the confirm button or by a tap in the modal.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeButton } from '~/component/buttons/ThemeButton';
import { GaodeMap, type GaodeMapHandle } from '~/component/GaodeMap';
import { Image } from '~/component/image/Image';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import type { PointOfInterest } from '~/host/eventManager/types';
import { enterFormStore } from '~/stores/enterFormStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { useExitQuestion } from '../form/useExitQuestion';
import { AddressResultList } from './AddressResultList';
import { PoiList } from './PoiList';
import { PoiSearchModal } from './PoiSearchModal';

/**
 * In milliseconds: after ten seconds without an answer the loading view gives way to the list,
 * which is then still empty.
 */
const longestWait = 10_000;

/** Puts the shop on the map: at one of the places around the pin, or at one found by its name. */
export default observer(function Addresssel() {
  const screen = useScreen();
  const { prompt } = useExitQuestion();
  const map = useRef<GaodeMapHandle>(null);
  // The initializer runs once, so the same PoiList lives as long as the screen. Built directly in
  // the body, it would be replaced at each render and lose its results.
  const [places] = useState(() => new PoiList());
  const [isSearching, setIsSearching] = useState(false);

  // A timer that fires after an answer does no harm, since endLoading just clears a flag that
  // receive has cleared already. It can be handed over as a bare function because PoiList binds
  // its actions.
  useEffect(() => {
    const timer = setTimeout(places.endLoading, longestWait);
    return () => clearTimeout(timer);
  }, [places]);

  const take = (place?: PointOfInterest) => {
    // With an empty list nothing is chosen, and the confirm button then leaves both the form and
    // the screen as they are.
    if (!place) return;
    enterFormStore.poiSelect(place.name, place.longitude, place.latitude);
    screen.close();
  };
  const loadMore = () => {
    // The call itself counts the page as pending, so a second end signal before the answer gets
    // undefined and asks for nothing. After a first page found by "茶馆" it gives page 2 with that
    // keyword.
    const next = places.nextPage();
    if (next) map.current?.loadMore(next.page, next.keyword);
  };

  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="选择商铺地址" containerStyle={styles.white} />
      <Touchable accessibilityRole="button" onPress={() => setIsSearching(true)} containerStyle={styles.bar}>
        <Image source={Images.fans_search_gray} style={styles.magnifier} />
        <Text style={styles.hint}>输入城市名查询</Text>
      </Touchable>
      <GaodeMap
        ref={map}
        height={px2dp._px2dp(220, 375)}
        dealPages={() => places.search()}
        onNoPosition={places.endLoading}
        onPOISearchDone={(list, kind) => {
          // False comes back when a first page is not an array, and the screen closes. A further
          // page that fails gives true, so the places already shown stay usable.
          if (!places.receive(list, kind)) screen.close();
        }}
      />
      <View style={styles.separator} />
      <View style={styles.list}>
        {places.isLoading ? (
          <LoadingView text="加载中" />
        ) : (
          <AddressResultList
            key={places.round}
            list={places.list}
            activeIndex={places.active}
            onPress={places.choose}
            onEndReached={loadMore}
          />
        )}
      </View>
      <ThemeButton title="确定" borderRadius={4} style={styles.confirm} onPress={() => take(places.chosen)} />
      <PoiSearchModal
        visible={isSearching}
        poiData={places.list}
        round={places.round}
        onChange={keyword => {
          // Noted before the map is asked: receive takes the last typed text as the keyword of the
          // new list, and later pages are requested with it.
          places.search(keyword);
          map.current?.searchBykeyword(keyword);
        }}
        onChoose={take}
        setModalVisible={setIsSearching}
      />
      {prompt}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create(
  px2dp(
    {
      white: { backgroundColor: colors.elbg },
      bar: {
        height: 34,
        marginHorizontal: 15,
        marginVertical: 8,
        paddingHorizontal: 12,
        borderRadius: 17,
        flexDirection: 'row',
        alignItems: 'center',
        backgroundColor: colors.minebg,
      },
      magnifier: { width: 14, height: 14, marginRight: 8, backgroundColor: 'transparent' },
      hint: { fontSize: 14, color: colors.content },
      separator: { height: 8, backgroundColor: colors.minebg },
      list: { flex: 1 },
      confirm: { marginHorizontal: 15, marginVertical: 8 },
    },
    { uiWidthPx: 375 },
  ),
);
