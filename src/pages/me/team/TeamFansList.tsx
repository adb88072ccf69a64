/*
 * Holds two lists of fans that share their look but not their data: one sorted by column, one
 * found by a search word. Each creates its own paged store on mount and resets it when the sort or
 * the word changes. The stores' first pages also bring the summary, which goes to the header above
 * the rows.
 */
import { observer } from 'mobx-react-lite';
import { type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { navigationService } from '~/core/navigationService';
import { Diment } from '~/host/metrics';
import type { FanRecord, FansSummary } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { FanCell } from './FanCell';
import { FansListHeader, FansSortBar, sortBarHeight, sortBarTop } from './FansListHeader';
import { openFan } from './fanParts';
import { createFanSearch, createTeam, type FansSort, newestFirst } from './fansStores';

/**
 * Defined once outside the components, and with openFan as the handler, so that the memo of
 * FanCell can take effect.
 */
const renderFan = ({ item, index }: { item: FanRecord; index: number }) => <FanCell data={item} index={index} fansItemClick={openFan} />;
const keyOf = ({ id }: FanRecord, index: number) => `${id}-${index}`;

const ground = { backgroundColor: colors.bodybg };
const look = {
  style: ground,
  renderItem: renderFan,
  keyExtractor: keyOf,
  empty: null,
  end: '我也是有底线的~',
  needFixedBtn: Diment.size.height / 2,
};

/** The user's fans, sorted as they like; `fansType` 1 with those that the fans have brought in. */
export const TeamFansList = observer(function TeamFansList({ fansType = 0 }: { fansType?: number }) {
  // Made once per mount: a later change of `fansType` would not switch the store. TeamFansPage
  // therefore mounts one list for each type.
  const [team] = useState(() => createTeam(fansType === 1 ? 'all' : 'direct'));
  const [sort, setSort] = useState(newestFirst);
  const [isPinned, setPinned] = useState(false);
  // Loads with the same sort that the state starts with, so arrows and rows agree.
  useEffect(() => void team.reset(newestFirst), [team]);

  // `next` goes to both, since `sort` still holds the old value until the next render.
  const onSort = (next: FansSort) => {
    setSort(next);
    void team.reset(next);
  };
  // From an offset of 292 the copy covers the place of the bar that scrolls away; at 291 it is not
  // there. Both copies share `sort` and `onSort`.
  return (
    <View style={styles.fill}>
      <PagedList
        {...look}
        store={team}
        pinnedHeight={sortBarHeight}
        onScroll={event => setPinned(event.nativeEvent.contentOffset.y >= sortBarTop)}
        ListHeaderComponent={
          <FansListHeader
            data={team.page?.summary}
            fansType={fansType}
            sort={sort}
            onSort={onSort}
            searchClick={() => navigationService.goToRoute('FanSearchPage')}
          />
        }
      />
      {isPinned && (
        <View style={styles.pinned}>
          <FansSortBar sort={sort} onSort={onSort} />
        </View>
      )}
    </View>
  );
});

interface FoundFansListProps {
  searchKey?: string;
  /** Gets the numbers of fans once they are known. */
  head: (summary?: FansSummary) => ReactElement;
}

/** The fans of a nickname or number; without a word all of them. */
export const FoundFansList = observer(function FoundFansList({ searchKey = '', head }: FoundFansListProps) {
  const [found] = useState(createFanSearch);
  // Runs on mount and after each change of the word; an empty word is passed on as well.
  useEffect(() => void found.reset(searchKey), [found, searchKey]);
  // `head` is called as a function, not mounted as a component, so it may be any plain function of
  // the summary.
  return <PagedList {...look} store={found} ListHeaderComponent={head(found.page?.summary)} keyboardShouldPersistTaps="handled" />;
});

const styles = StyleSheet.create({ fill: { flex: 1 }, pinned: { position: 'absolute', top: 0, left: 0, right: 0 } });
