/*
 * Shows one fan's card and, below it in the same scrolling list, the people that fan has brought
 * in. The route supplies the id, from which the card loads the person and the store loads the
 * followers, independently of each other.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { SeparatorLine } from '~/component/rows/SeparatorLine';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { FanRecord } from '~/services/userCenterTypes';
import { useKnownUser } from '~/stores/useKnownUser';
import { colors } from '~/theme/colors';
import { FanFollowerRow } from './FanFollowerRow';
import { FanPersonCard } from './FanPersonCard';
import { ListTitle } from './fanParts';
import { createFollowers } from './fansStores';

interface FansDetailPageProps {
  route: { params?: { fan_user_id?: number | string; tag?: string; nickname?: string; username?: string } };
}

const renderFollower = ({ item }: { item: FanRecord }) => <FanFollowerRow data={item} />;
/**
 * The index keeps keys unique if an id comes twice: 7 at places 0 and 20 gives "7-0" and "7-20".
 */
const keyOf = ({ id }: FanRecord, index: number) => `${id}-${index}`;

/** One fan, and whom the fan has brought in. */
export default observer(function FansDetailPage({ route: { params = {} } }: FansDetailPageProps) {
  // The id falls back to '' and not to undefined, for which FanPersonCard would show the user's
  // own inviter.
  const { fan_user_id = '', tag, nickname = '' } = params;
  // The function form creates the store once per mount, not on every render.
  const [followers] = useState(() => createFollowers(fan_user_id));
  useKnownUser();
  // `void` drops the promise, as an effect may return only a cleanup function or nothing.
  useEffect(() => void followers.refresh(), [followers]);
  return (
    <SafeAreaView>
      <Header title={nickname} containerStyle={styles.white} />
      <PagedList
        store={followers}
        renderItem={renderFollower}
        keyExtractor={keyOf}
        ListHeaderComponent={
          <>
            <FanPersonCard fan_user_id={fan_user_id} tag={tag} />
            {followers.rows.length > 0 && <ListTitle title="他的粉丝" />}
          </>
        }
        empty={<SeparatorLine text="暂无粉丝" textStyle={styles.end} />}
        end="我也是有底线的~"
        style={styles.list}
      />
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.bodybg },
  end: { color: colors.content },
});
