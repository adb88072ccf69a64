/*
 * Shows the city picker and passes the choice to one of two modes, picked by the route's type. The
 * city list is loaded once and turned into rows, from which the letter index and the search both
 * draw. Pressing a city, a chip or a district ends in a function of the screen that stores the
 * choice in the mode and then closes. A located chip without a usable position starts another
 * search for the position instead. The parts that read the mode are observers, so they redraw when
 * its stores change.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodList } from '~/component/goodsList/GoodList';
import { Image } from '~/component/image/Image';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { CityRecord } from '~/core/appTypes';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { failureTeller } from '~/feedback/failureTeller';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { fetchCityList } from '~/services/areaApi';
import { noPosition } from '~/stores/otoLocationStore';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { pause } from '~/utils/pause';
import { type AreaMode, communityFeed, localLife } from './areaModes';
import { type CityRow, citiesIn, cityIndex, cityRows, getName, searchCities } from './cityRows';
import { CityName, OtoCitySearchModal, rowHeight } from './OtoCitySearchModal';

/**
 * A record with this name is no city yet, so chooseCity ignores it. The text has to equal the name
 * that the located record carries during the search.
 */
const locating = '定位中';
/** Some phones report neither a position nor that there is none. */
const longestSearch = 10_000;

/**
 * Covers the screen with Loading until the position is settled or ten seconds have passed. Nothing
 * is returned: the chips read mode.located again when it changes.
 */
async function locateAgain({ locate }: AreaMode) {
  Loading.show();
  // The race only ends the waiting. It does not cancel locate(), which may still finish later.
  await Promise.race([locate(), pause(longestSearch)]);
  Loading.hide();
}

/** Lets the user choose a city, or a district of the present one. */
export default function OtoLocaltion({ route }: ScreenProps<{ OtoLocaltion: { type?: string } | undefined }, 'OtoLocaltion'>) {
  // A route without a type counts as 'oto'; any other type leads to the community feed.
  const mode = (route.params?.type ?? 'oto') === 'oto' ? localLife : communityFeed;
  const screen = useScreen();
  const runOnce = useAsyncLock();
  // Undefined until the first answer, then the rows or 'failed'. The three cases are drawn
  // differently below.
  const [rows, setRows] = useState<CityRow[] | 'failed'>();
  const [text, setText] = useState('');
  const [isSearching, setSearching] = useState(false);

  // Serves the opening of the screen and the retry in NetError. During a retry rows stays
  // 'failed', so the error view remains until an answer arrives.
  const load = async () => {
    Loading.show();
    const tell = failureTeller();
    try {
      setRows(cityRows(await fetchCityList()));
    } catch (error) {
      setRows('failed');
      tell(error);
    } finally {
      Loading.hide();
    }
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the screen opens
  useEffect(() => void load(), []);

  // Empty while loading and after a failure, since neither undefined nor 'failed' is an array.
  // Kept between renders so that typing does not flatten the rows again.
  const cities = useMemo(() => (Array.isArray(rows) ? citiesIn(rows) : []), [rows]);
  // Shared by the modal and the list on the page. With an empty text it holds every city, so the
  // modal opens on the full list.
  const found = useMemo(() => searchCities(cities, text), [cities, text]);
  const toggleSearch = () => setSearching(is => !is);
  // Takes cities from the list, the search and the chips, so it must sort out records that are no
  // real city before anything is stored.
  const chooseCity = (city: CityRecord) => {
    if (city.name === locating) return;
    if (!city.name || city.name === noPosition) {
      // The screen stays open. A city found this way is not chosen by itself; the user has to
      // press its chip again.
      void runOnce(() => locateAgain(mode));
      return;
    }
    mode.chooseCity(city);
    screen.close();
  };
  // District chips need no such checks: each press is stored and closes the screen.
  const chooseDistrict: AreaMode['chooseDistrict'] = district => {
    mode.chooseDistrict(district);
    screen.close();
  };

  // The text outlives the modal. After 'chang' is typed and the search is cancelled, the page
  // lists the matches instead of the letters until the text is cleared. While rows is undefined
  // nothing is drawn below the head.
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <View style={styles.head}>
        <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={() => screen.close()} containerStyle={styles.close}>
          <Image source={Images.oto_local_close} style={styles.closeIcon} />
        </Touchable>
        <Touchable accessibilityRole="search" onPress={toggleSearch} containerStyle={styles.box}>
          <ControlIcon name="search1" size={15} color={colors.searchTipColor} />
          <Text numberOfLines={1} style={styles.hint}>
            {text || '输入城市名字或首字母查询'}
          </Text>
        </Touchable>
      </View>
      {rows === 'failed' ? (
        <NetError doRefresh={load} />
      ) : text === '' ? (
        rows && <CityList mode={mode} rows={rows} onCity={chooseCity} onDistrict={chooseDistrict} />
      ) : (
        <GoodList
          data={found}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <CityName city={item} onPress={chooseCity} />}
          style={styles.list}
        />
      )}
      <OtoCitySearchModal
        visible={isSearching}
        value={text}
        onChange={setText}
        searchArray={found}
        setModalVisible={toggleSearch}
        changeLocalData={chooseCity}
      />
    </SafeAreaView>
  );
}

interface CityListProps {
  mode: AreaMode;
  /**
   * Their order matters: the places in the index are positions in this very array.
   */
  rows: CityRow[];
  onCity: (city: CityRecord) => void;
  onDistrict: AreaMode['chooseDistrict'];
}

/** All cities by their letters, with an index at the right. */
function CityList({ mode, rows, onCity, onDistrict }: CityListProps) {
  // Null until the list is mounted; a jump before that does nothing.
  const list = useRef<FlashListRef<CityRow>>(null);
  // The index counts data rows only, so the district header above them does not shift it.
  const jumpTo = (index: number) => void list.current?.scrollToIndex({ index, animated: false });
  return (
    <View style={styles.fill}>
      <GoodList<CityRow>
        forwardRef={list}
        data={rows}
        keyExtractor={({ key }) => key}
        getItemType={({ type }) => type}
        renderItem={({ item }) => {
          if (item.type === 'city') return <CityName city={item.city} onPress={onCity} />;
          if (item.type === 'location') return <LocationChips mode={mode} onPress={onCity} />;
          // What is left is a letter heading, by the types of CityRow.
          return <Text style={styles.letter}>{item.name}</Text>;
        }}
        ListHeaderComponent={<Districts mode={mode} onPress={onDistrict} />}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
      <View style={styles.index}>
        {cityIndex(rows).map(({ label, place }) => (
          <Touchable
            key={label}
            accessibilityRole="button"
            accessibilityLabel={`到${label}`}
            onPress={() => jumpTo(place)}
            containerStyle={styles.entry}
          >
            <Text style={styles.entryText}>{label}</Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/**
 * Has to be an observer, and to read the mode while rendering: values read outside would not
 * redraw it when a store changes.
 */
const Districts = observer(function Districts({ mode, onPress }: { mode: AreaMode; onPress: CityListProps['onDistrict'] }) {
  const [isOpen, setOpen] = useState(false);
  const { current, districts, districtId, endsWithCity } = mode;
  const toggle = () => {
    setOpen(!isOpen);
    // isOpen is still the value from before the press, so the districts are asked for on opening
    // and not on closing. The panel opens at once and fills when they arrive.
    if (!isOpen) mode.findDistricts().catch(Toast.errorHandle);
  };
  // With endsWithCity the last chip reads 全城 whatever its own name is, though pressing it still
  // hands over its record. The key joins id and name because an id may be null.
  return (
    <>
      <View style={styles.current}>
        <Text numberOfLines={1} style={styles.fill}>
          当前： {current}
        </Text>
        <Touchable accessibilityRole="button" aria-expanded={isOpen} onPress={toggle} containerStyle={styles.change}>
          <Text style={styles.changeText}>切换区县</Text>
          <ControlIcon name={isOpen ? 'caret-up' : 'caret-down'} size={13} color={colors.content} />
        </Touchable>
      </View>
      {isOpen && (
        <View style={styles.chips}>
          {districts.map((district, place) => (
            <Touchable
              key={`${district.id}-${district.name}`}
              accessibilityRole="button"
              aria-selected={district.id === districtId}
              onPress={() => onPress(district)}
              containerStyle={[styles.chip, district.id === districtId && styles.chosen]}
            >
              <Text numberOfLines={1} style={styles.chipText}>
                {endsWithCity && place === districts.length - 1 ? '全城' : getName(district.name)}
              </Text>
            </Touchable>
          ))}
        </View>
      )}
    </>
  );
});

/**
 * The located city comes first and the recent ones follow. It has a fixed key because the same
 * city may also be among the recent ones, where its id would appear twice. A chip without a usable
 * name invites a retry, which chooseCity carries out.
 */
const LocationChips = observer(function LocationChips({ mode, onPress }: { mode: AreaMode; onPress: CityListProps['onCity'] }) {
  return (
    <View style={styles.chips}>
      {[mode.located, ...mode.recent].map((city, place) => (
        <Touchable
          key={place === 0 ? 'located' : city.id}
          accessibilityRole="button"
          onPress={() => onPress(city)}
          containerStyle={[styles.chip, styles.location]}
        >
          {place === 0 && <Image source={Images.oto_location} style={styles.pin} />}
          <Text numberOfLines={1} style={styles.chipText}>
            {city.name && city.name !== noPosition ? city.name : `${noPosition}，点我重试`}
          </Text>
        </Touchable>
      ))}
    </View>
  );
});

/**
 * Used twice and to be kept equal: the index floats over the list, and the list's content leaves
 * the same width free at its right.
 */
const indexWidth = 36;

/**
 * Three chips fit in a row: each takes 30% and a margin of 3%, 99% together. A wider chip or
 * margin would push the third onto the next row. Headings use rowHeight as their line height too,
 * which centres their text.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { backgroundColor: colors.elbg },
  content: { paddingRight: indexWidth },
  hint: { flexShrink: 1, marginLeft: 6, fontSize: 13, color: colors.searchTipColor },
  current: { height: rowHeight, paddingLeft: 15, flexDirection: 'row', alignItems: 'center' },
  change: { height: rowHeight, paddingHorizontal: 8, flexDirection: 'row', alignItems: 'center' },
  changeText: { marginRight: 4, fontSize: 13, color: colors.content },
  letter: {
    height: rowHeight,
    paddingLeft: 15,
    lineHeight: rowHeight,
    fontSize: 13,
    color: colors.content,
    backgroundColor: colors.bodybg,
  },
  chips: { paddingLeft: 15, flexDirection: 'row', flexWrap: 'wrap' },
  chip: {
    width: '30%',
    height: 33,
    marginVertical: 8,
    marginRight: '3%',
    paddingHorizontal: 4,
    borderRadius: 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.minebg,
  },
  // A failed position needs the room of two.
  location: { width: 'auto', minWidth: '30%', maxWidth: '95%', paddingHorizontal: 10 },
  chosen: { backgroundColor: '#FBDCD3' },
  chipText: { flexShrink: 1, fontSize: 13 },
  pin: { width: 12, height: 14, marginRight: 4 },
  index: { position: 'absolute', top: 0, right: 0, bottom: 0, width: indexWidth, justifyContent: 'center' },
  entry: { flexShrink: 1, height: 24, alignItems: 'center', justifyContent: 'center' },
  entryText: { fontSize: 11, color: colors.theme },
  ...px2dp({
    head: { height: 88, paddingRight: 30, flexDirection: 'row', alignItems: 'center' },
    close: { height: 88, paddingHorizontal: 30, justifyContent: 'center' },
    closeIcon: { width: 30, height: 30 },
    box: {
      flex: 1,
      height: 64,
      paddingHorizontal: 24,
      borderRadius: 32,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.minebg,
    },
  }),
});
