/*
 * Lets the user pick a place, either from the list handed over by the route or from a keyword
 * search. `search` replaces `found` as a whole, so the places and the keyword that gets marked in
 * them belong together. `choose` writes the picked place to `appStore.nearByLocation` through
 * `changeLocation` and closes the screen; the caller gets no direct result.
 */
import { useState } from 'react';
import { FlatList, Keyboard, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { SearchHeader } from '~/component/search/SearchHeader';
import { EmptyView } from '~/component/views/EmptyView';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { type MapPoint, searchGaodePoi } from '~/services/areaApi';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { newest } from '~/utils/newest';
import { cutAt, fullName, positionOf } from './places';

interface NearbySearchProps {
  route: { params?: { addressList?: readonly MapPoint[]; locationLat?: Amount; locationLon?: Amount } };
}

/** Chooses the place around which the map shows workers. */
export default function NearbySearch({ route }: NearbySearchProps) {
  // The screen can be opened without params; it then starts with an empty list and searches
  // without a point.
  const { addressList = [], locationLat, locationLon } = route.params ?? {};
  const screen = useScreen();
  const [text, setText] = useState('');
  const [turn] = useState(newest);
  const [isLoading, setLoading] = useState(false);
  /** Without a keyword they are those around the map's centre. */
  const [found, setFound] = useState<{ places: readonly MapPoint[]; keyword?: string }>({ places: addressList });

  const search = async () => {
    if (!text) return;
    Keyboard.dismiss();
    // Taken before the request, so that an earlier search that answers late can change neither the
    // list nor the loading state.
    const isNewest = turn();
    setLoading(true);
    try {
      // The longitude comes first: latitude 39.9 and longitude 116.4 give "116.4,39.9". A latitude
      // that is missing or 0 leaves `location` out of the query.
      const near = Number(locationLat) ? { location: `${locationLon},${locationLat}` } : {};
      const places = await searchGaodePoi({ keywords: text, ...near });
      // The keyword is the one that was sent, not what the field holds by now, as the user may
      // have typed on.
      if (isNewest()) setFound({ places, keyword: text });
    } catch (error) {
      // An error is told only for the newest search and while this screen is on top; the places
      // found before stay in the list.
      if (isNewest() && screen.isOnTop()) Toast.errorHandle(error);
    }
    // An overtaken search must leave the flag alone, because the newer one is still running.
    if (isNewest()) setLoading(false);
  };

  const choose = (place: MapPoint) => {
    // A place without a usable position can't be a map centre, so nothing is stored and the screen
    // stays open. `PlaceRow` disables such rows by the same test.
    const position = positionOf(place);
    if (!position) return;
    // The position is spread in last and the address is stored with it in one change, so observers
    // don't see a new address with an old position.
    appStore.changeLocation({ address: place.location ? `${place.district ?? ''}${place.name}` : fullName(place), ...position });
    screen.close();
  };

  const { places, keyword } = found;
  // The loading view appears only when there is nothing to show; during a repeated search the
  // earlier places stay. The empty text needs a keyword, so it isn't shown before a first search
  // has answered.
  return (
    <SafeAreaView>
      <SearchHeader value={text} onChange={setText} onSearch={search} onBack={screen.close} placeholder="请输入搜索地址" autoFocus />
      {isLoading && places.length === 0 ? (
        <LoadingView.Default />
      ) : (
        <FlatList
          data={places}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item }) => <PlaceRow place={item} keyword={keyword} onPress={() => choose(item)} />}
          ListEmptyComponent={keyword === undefined ? null : <EmptyView hitText="没有找到相关地址" style={styles.empty} />}
          keyboardShouldPersistTaps="handled"
          style={styles.list}
        />
      )}
    </SafeAreaView>
  );
}

/**
 * Without a keyword the name and address take a line each. With one, the full name stands alone
 * with the match coloured.
 */
function PlaceRow({ place, keyword, onPress }: { place: MapPoint; keyword?: string; onPress: () => void }) {
  const isOpen = positionOf(place) !== undefined;
  return (
    <Touchable accessibilityRole="button" disabled={!isOpen} onPress={onPress} containerStyle={[styles.row, !isOpen && styles.closed]}>
      <Image source={Images.oto_location} style={styles.icon} />
      {keyword === undefined ? (
        <View style={styles.texts}>
          <Text style={styles.name}>{place.name}</Text>
          <Text style={styles.address}>{`${place.district ?? ''}${place.address ?? ''}`}</Text>
        </View>
      ) : (
        <MarkedName name={fullName(place)} keyword={keyword} />
      )}
    </Touchable>
  );
}

/**
 * The three parts are drawn in order inside one text, so a long name wraps as a single paragraph.
 */
function MarkedName({ name, keyword }: { name: string; keyword: string }) {
  const [before, match, after] = cutAt(name, keyword);
  return (
    <Text style={[styles.texts, styles.name]}>
      {before}
      <Text style={[styles.name, styles.match]}>{match}</Text>
      {after}
    </Text>
  );
}

const styles = StyleSheet.create({
  list: { marginTop: 8, backgroundColor: colors.elbg },
  empty: { paddingVertical: 60 },
  row: {
    paddingVertical: 12,
    marginHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineTip,
  },
  closed: { opacity: 0.4 },
  icon: { width: 18, height: 18, marginRight: 10 },
  texts: { flex: 1 },
  name: { fontSize: 14, lineHeight: 20, color: '#313131' },
  match: { color: '#F09128' },
  address: { marginTop: 4, fontSize: 12, color: colors.content },
});
