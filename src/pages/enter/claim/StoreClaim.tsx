/*
 * Lists shops near the chosen area that an applicant can take over, and sends the applicant on to
 * the entry form with one of them or with an empty form. The area and the searched name live in
 * one ref, and each load hands a copy of it to the paged list. A tap on a card only stores the
 * shop in state, which opens the confirm dialog. Confirming fills the shared form store from that
 * shop, and only then does the page move to 'Entersigning' with the shop's id. Area changes arrive
 * as an app event, not through the route.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { PagedList } from '~/component/lists/PagedList';
import { goHome } from '~/component/PopoverMenu';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { useBackKey } from '~/feedback/useBackKey';
import { currentArea } from '~/pages/O2O/area/areaModes';
import type { ClaimableShop } from '~/services/otoEvaluateApi';
import { enterFormStore } from '~/stores/enterFormStore';
import { enterModal } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { ClaimConfirmModal } from './ClaimConfirmModal';
import { claimableShops, fillFormFrom, searchedName } from './ClaimStore';

/**
 * Cuts names longer than three characters so that the search box keeps its width: a five-character
 * name shows its first three and "...", while a name of exactly three stays whole.
 */
const shorten = (name: string) => (name.length > 3 ? `${name.slice(0, 3)}...` : name);

/**
 * Gets nothing back from the page it opens. A new area reaches this label only through the
 * 'RefreshStoreClaim' listener further down.
 */
const AreaButton = ({ name }: { name: string }) => (
  <Touchable accessibilityRole="button" onPress={() => navigationService.goToRoute('OtoLocaltion')} containerStyle={styles.area}>
    <Image source={Images.o2o_location} style={styles.pin} />
    <Text style={styles.areaName}>{shorten(name)}</Text>
    <Image source={Images.o2o_moreDown} style={styles.down} />
  </Touchable>
);

interface ShopCardProps {
  shop: ClaimableShop;
  onClaim: (shop: ClaimableShop) => void;
}

/**
 * The address parts are joined with no separator, and join turns null or undefined parts into
 * empty text, so a missing district leaves no gap. The button hands the whole shop to onClaim,
 * because the dialog needs its name and the claim its id.
 */
const ShopCard = ({ shop, onClaim }: ShopCardProps) => (
  <View style={styles.card}>
    <View style={styles.shop}>
      <Text numberOfLines={1} style={styles.name}>
        {shop.name}
      </Text>
      <View style={styles.place}>
        <Image source={Images.address_o} style={styles.placePin} />
        <Text numberOfLines={2} style={styles.address}>
          {[shop.province_name, shop.city_name, shop.district_name, shop.address].join('')}
        </Text>
      </View>
    </View>
    <View style={styles.divider} />
    <Touchable accessibilityRole="button" onPress={() => onClaim(shop)} containerStyle={styles.claim}>
      <Text style={styles.claimText}>认领店铺</Text>
    </Touchable>
  </View>
);

/**
 * The form store is shared, so it is emptied first; otherwise details of a shop claimed before
 * could show up in the new one. No shop_id goes with the route, which leaves the form's shop_id
 * undefined.
 */
function createShop() {
  enterModal.subjectChange('oto');
  enterFormStore.empty();
  navigationService.goToRoute('Entersigning');
}

/** Which shop a paid applicant of local life opens: one that is listed already, or a new one. */
export default observer(function StoreClaim() {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  // Kept in state so that one list serves every render. The loading effect depends on it and would
  // subscribe and load again if it changed.
  const [shops] = useState(claimableShops);
  const [text, setText] = useState('');
  const [area, setArea] = useState(() => String(currentArea().name));
  // A ref, because the event listener is set up once and must still read the latest query.
  // Changing it draws nothing; each change has to be followed by a reset of the list. An area
  // without an id is sent as -1.
  const query = useRef({ district_id: currentArea().id ?? -1, shop_name: '' });
  // Doubles as the dialog's switch: undefined means closed, a shop means that its claim awaits
  // confirmation.
  const [chosen, setChosen] = useState<ClaimableShop>();
  // Does the same as the header's back button. Returning true marks the key press as handled, as
  // is usual with React Native's BackHandler.
  useBackKey(() => {
    goHome();
    return true;
  });

  // Loads once on mount and then on each area event. The value returned by appEvents.on is the
  // effect's cleanup, so the subscription ends with the page.
  useEffect(() => {
    // The list gets a copy, since the ref's object is changed in place later and a query already
    // handed over must not change with it.
    const load = () => void shops.reset({ ...query.current });
    load();
    return appEvents.on('RefreshStoreClaim', ({ id }) => {
      // Has to come before load, which reads the ref. The name searched last stays in force, and
      // ?? replaces only null and undefined, so an id of 0 would be kept.
      query.current.district_id = id ?? -1;
      setArea(searchedName(id));
      load();
    });
  }, [shops]);

  // Runs when the input loses focus, which the search key also causes on a single-line input.
  // Until then the typed text is not part of the query, so an area change in the middle of typing
  // still loads with the previous name.
  const search = () => {
    query.current.shop_name = text;
    void shops.reset({ ...query.current });
  };

  // The lock keeps a second claim from starting while one is under way, as both would write to the
  // same form store.
  const claim = (shop: ClaimableShop) =>
    runOnce(async () => {
      try {
        // The form opens only after the store is filled and only for a truthy result; a falsy one
        // leaves the applicant here without a message, while a thrown error is shown as a toast.
        if (await underLoading(fillFormFrom(shop, screen))) navigationService.goToRoute('Entersigning', { shop_id: shop.id });
      } catch (error) {
        Toast.errorHandle(error);
      }
    });
  const close = () => setChosen(undefined);
  // Typing must not draw the rows anew.
  const renderShop = useCallback(({ item }: { item: ClaimableShop }) => <ShopCard shop={item} onClaim={setChosen} />, []);

  // The closing text under the list appears from two rows on: with one row or none, end is null.
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <Header
        title="店铺认领"
        onBack={goHome}
        containerStyle={styles.white}
        rightComponent={
          <Touchable accessibilityRole="button" onPress={createShop} containerStyle={styles.create}>
            <Text style={styles.createText}>创建店铺</Text>
          </Touchable>
        }
      />
      <View style={styles.bar}>
        <AreaButton name={area} />
        <View style={styles.search}>
          <Image source={Images.fans_search_gray} style={styles.magnifier} />
          <TextInput
            allowFontScaling={false}
            accessibilityLabel="请输入查询"
            value={text}
            onChangeText={setText}
            onBlur={search}
            placeholder="请输入查询"
            placeholderTextColor={colors.content}
            returnKeyType="search"
            style={styles.input}
          />
        </View>
      </View>
      <PagedList
        store={shops}
        keyExtractor={keyOf}
        renderItem={renderShop}
        onEndReachedThreshold={0.3}
        empty="暂无相关数据哦"
        end={shops.rows.length > 1 ? '暂无更多数据~' : null}
      />
      <ClaimConfirmModal
        modalVisible={chosen !== undefined}
        storeName={chosen?.name}
        onClose={close}
        onConfirm={() => {
          // Closing first does not lose the shop: chosen is a constant of this render, so the next
          // line still sees the old value after the state is set to undefined.
          close();
          if (chosen) void claim(chosen);
        }}
      />
    </SafeAreaView>
  );
});

/**
 * May stand below the component that uses it, because the component's body runs only after the
 * whole module has been evaluated.
 */
const keyOf = ({ id }: ClaimableShop) => String(id);

/**
 * In a card, shop takes the width that the divider and the button leave, so long names are cut and
 * addresses wrap inside it. The input's minWidth of 0 lets it shrink beside the area button.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      white: { backgroundColor: colors.elbg },
      create: { paddingVertical: 10 },
      createText: { fontSize: 13, color: colors.theme },
      bar: { height: 50, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
      area: { paddingVertical: 10, marginRight: 10, flexDirection: 'row', alignItems: 'center' },
      pin: { width: 13, height: 16, backgroundColor: 'transparent' },
      areaName: { marginHorizontal: 4, fontSize: 14 },
      down: { width: 12, height: 12, backgroundColor: 'transparent' },
      search: {
        flex: 1,
        height: 32,
        paddingHorizontal: 12,
        borderRadius: 16,
        flexDirection: 'row',
        alignItems: 'center',
        backgroundColor: colors.minebg,
      },
      magnifier: { width: 14, height: 14, marginRight: 8, backgroundColor: 'transparent' },
      input: { flex: 1, minWidth: 0, height: 32, padding: 0, fontSize: 13, color: colors.font },
      card: {
        marginHorizontal: 12,
        marginTop: 10,
        padding: 12,
        borderRadius: 8,
        flexDirection: 'row',
        alignItems: 'center',
        backgroundColor: colors.elbg,
      },
      shop: { flex: 1 },
      name: { fontSize: 15, fontWeight: 'bold' },
      place: { marginTop: 8, flexDirection: 'row' },
      placePin: { width: 11, height: 13, marginTop: 2, marginRight: 5, backgroundColor: 'transparent' },
      address: { flex: 1, fontSize: 12, lineHeight: 17, color: colors.content },
      divider: { width: px2dp._not(1), height: 36, marginHorizontal: 12, backgroundColor: colors.divider },
      claim: {
        height: 28,
        paddingHorizontal: 10,
        borderRadius: 14,
        borderWidth: 1,
        borderColor: colors.theme,
        justifyContent: 'center',
      },
      claimText: { fontSize: 12, color: colors.theme },
    },
    { uiWidthPx: 375 },
  ),
);
