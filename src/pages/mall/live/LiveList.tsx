/*
 * Shows live rooms in a paged list with a share button. Each mounted screen makes its own
 * PagedStore, refreshes it once after mounting and hands it to PagedList. The fetcher puts the
 * service's answer on the page next to the rows, and the render reads the share pictures and the
 * mini_share data from there.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { PageShareButton } from '~/component/goodsList/PageShareButton';
import { PlainImage } from '~/component/image/PlainImage';
import { PagedList } from '~/component/lists/PagedList';
import { SeparatorLine } from '~/component/rows/SeparatorLine';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { settings } from '~/config/settings';
import { getJumpRoute } from '~/links/jump';
import { makerGoodsApi } from '~/services/makerGoodsApi';
import type { LiveRoom, LiveRoomPage } from '~/services/makerGoodsTypes';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';

/**
 * Sent with the request and compared with the number of rows that come back, so a page shorter
 * than this counts as the last.
 */
const limit = 10;

/** An answer without rooms changes nothing. */
function createStore() {
  // `start` is an offset, not a page number: 0, then 10, then 20. The type is written out because
  // the fetcher reads `rooms` inside its own initialiser, where TypeScript can't infer it.
  const rooms: PagedStore<LiveRoom, number, void, { answer?: LiveRoomPage }> = new PagedStore(0, async (start: number) => {
    const answer = await makerGoodsApi.getLiveList({ start, limit });
    const { list } = answer;
    // The spread carries the held page's `answer` along, so the share button stays. Before any
    // page is held it spreads undefined, which adds nothing.
    if (list.length === 0) return { ...rooms.page, rows: start === 0 ? rooms.rows : list };
    // Ten rows from start 20 give 30 as the next offset; seven rows give undefined, and the foot
    // of the list then says that there is no more.
    return { rows: list, next: list.length === limit ? start + limit : undefined, answer };
  });
  return rooms;
}

/** Every room opens the same page of the mini program. */
const openRooms = () => void getJumpRoute({ type: 'third_party', data: { name: 'xiaochengxuzhibo' } });

const time = (seconds: number) => datefmt(seconds, 'yyyy/MM/dd hh:mm');

const LiveRoomCell = ({ room }: { room: LiveRoom }) => {
  // A room without a live_status takes badge 0. A status with no badge of its own draws none.
  const badge = settings.liveBadges[room.live_status ?? 0];
  return (
    <SingleTouchable onPress={openRooms} style={styles.room}>
      <View style={styles.cover}>
        <PlainImage source={room.cover_img} style={styles.picture} />
        {badge && <PlainImage source={badge} style={styles.badge} />}
        <View style={styles.shadow}>
          <Text numberOfLines={1} style={styles.time}>
            直播时间：{time(room.start_time)} - {time(room.end_time)}
          </Text>
        </View>
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {room.name}
        </Text>
        <Text style={styles.id}>ID：{room.roomid}</Text>
      </View>
    </SingleTouchable>
  );
};

/**
 * Kept outside the component, so the list gets the same function on every render.
 */
const renderItem = ({ item }: { item: LiveRoom }) => <LiveRoomCell room={item} />;

/**
 * The index keeps keys apart when offset paging brings a room twice: room 5 at places 3 and 10
 * becomes 5-3 and 5-10.
 */
const keyOf = ({ roomid }: LiveRoom, index: number) => `${roomid}-${index}`;

/** The operator's live rooms, as a screen of its own or in a tab. */
export default observer(function LiveList({ businessName, isTab = false }: { businessName?: string; isTab?: boolean }) {
  // React calls createStore once per mount, because the function itself is passed and not its
  // result.
  const [store] = useState(createStore);
  // `void` hides the promise: React would take a returned value for the cleanup function.
  useEffect(() => void store.refresh(), [store]);
  // Before the first answer these are undefined, and without live_share_btn_image the share button
  // is not drawn.
  const { live_share_btn_image, mini_app_live_share_image, mini_share } = store.page?.answer ?? {};
  const shareOption = {
    shareInfo: {
      share_icon: live_share_btn_image,
      mini_share_image: store.rows[0]?.cover_img ?? '',
      share_image: mini_app_live_share_image,
    },
    mini_share,
  };
  // `||` lets an empty businessName fall back to the default title as well.
  return (
    <SafeAreaView>
      <Header title={businessName || '岚禾直播'} containerStyle={styles.header} leftComponent={isTab ? null : undefined} />
      <PagedList
        store={store}
        renderItem={renderItem}
        keyExtractor={keyOf}
        empty="暂无直播"
        end={store.page?.next === undefined ? '暂无更多' : <SeparatorLine text="正在加载中" needIndicator />}
        style={styles.list}
      />
      {live_share_btn_image && <PageShareButton shareType={9} shareOption={shareOption} />}
    </SafeAreaView>
  );
});

/**
 * Only the last group goes through px2dp. The cover's height follows from its width by the ratio
 * 710:568, so a width of 355 gives 284.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.minebg },
  cover: { width: '100%', aspectRatio: 710 / 568 },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  time: { fontSize: 12, color: '#fff' },
  name: { fontSize: 15, lineHeight: 21, fontWeight: 'bold' },
  id: { marginTop: 4, fontSize: 11, color: colors.content },
  ...px2dp({
    room: { marginHorizontal: 20, marginTop: 20, borderRadius: 16, overflow: 'hidden', backgroundColor: colors.elbg },
    badge: { position: 'absolute', top: 0, left: 0, width: 140, height: 48 },
    shadow: {
      position: 'absolute',
      bottom: 0,
      width: '100%',
      height: 60,
      paddingHorizontal: 20,
      justifyContent: 'center',
      backgroundColor: 'rgba(0,0,0,0.4)',
    },
    texts: { padding: 20 },
  }),
});
