/*
 * Shows the affiliate guide's materials as a paged list and shares them as posters. A tap on share
 * copies the text, has MaterialGoodsStore fetch a poster for the goods that allow it, and opens
 * ShareImagePanel with the result. Two stores live as long as the component: one for the rows, one
 * for the posters and their loading state, which puts a loading view over the list.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { noop } from '~/config/constants';
import { QdzPageName } from '~/config/pageNames';
import { copyText } from '~/core/copyText';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { saveImgsToAlbum } from '~/native/media';
import { type HotMaterial, sucaiAPI } from '~/services/sucaiAPI';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { ShareImagePanel } from '../share/ShareImagePanel';
import { MaterialGoodsStore } from './MaterialGoodsStore';
import { MaterialHead, PictureTiles } from './MaterialParts';

const openGoods = (goodsId: string) => navigationService.goToRoute(QdzPageName.GoodDetail, { goodsId });

/** A shorter page is the last one. */
const pageSize = 10;

/**
 * The cursor starts at 1 and is then the min_id of the last answer. After 10 rows the list goes on
 * from min_id; after 7, or none, next is undefined and it ends.
 */
const createStore = () =>
  new PagedStore<HotMaterial, number | string>(
    1,
    async cursor => {
      const { min_id, advise_list: rows } = await sucaiAPI.loadHotGoodsData({ min_id: cursor });
      return { rows, next: rows.length < pageSize ? undefined : min_id };
    },
    noop,
  );

/** The share materials of the affiliate guide. */
export const TbkMaterialList = observer(function TbkMaterialList() {
  const screen = useScreen();
  const [store] = useState(createStore);
  const [goodsStore] = useState(() => new MaterialGoodsStore());
  const [shareVisible, setShareVisible] = useState(false);
  const [posters, setPosters] = useState<string[]>([]);
  useEffect(() => void store.refresh(), [store]);

  const share = useCallback(
    async ({ copy_text, item_list }: HotMaterial) => {
      // fetchInfo sets loading before it first waits, so a second tap is ignored until the posters
      // are there or have failed.
      if (goodsStore.loading) return;
      // Copied before the posters are asked for, so the text doesn't depend on their success.
      void copyText(copy_text);
      // The callback runs just when the requests succeeded, even with an empty list. If a poster
      // request is refused, fetchInfo swallows the error and no panel opens.
      await goodsStore.fetchInfo(item_list, 'TM', answered => {
        // The answer may come after the user has moved on; neither the toast nor the panel belongs
        // on another screen.
        if (!screen.isOnTop()) return;
        // A reply may carry an empty address. Of 'a', '' and 'b' the panel gets two pictures; if
        // none is left, the toast is shown instead.
        const drawn = answered.filter(Boolean);
        if (drawn.length === 0) return Toast.show('分享图片请求失败,商品可能已下架');
        setPosters(drawn);
        setShareVisible(true);
      });
    },
    [goodsStore, screen],
  );
  // done is called once saving has ended, and the results go back to the panel that asked.
  const saveToPhoto = async (done: () => void) => {
    const results = await saveImgsToAlbum(posters);
    done();
    return results;
  };

  return (
    <View style={styles.fill}>
      <PagedList
        store={store}
        renderItem={({ item }) => <MaterialCell material={item} onShare={share} />}
        keyExtractor={({ add_time }, index) => `${add_time}-${index}`}
        onRefresh={null}
        empty="暂无商品"
        end="没有更多商品"
        ItemSeparatorComponent={Separator}
      />
      {goodsStore.loading && (
        <View style={StyleSheet.absoluteFill}>
          <LoadingView />
        </View>
      )}
      <ShareImagePanel
        visible={shareVisible}
        setModalVisible={setShareVisible}
        shareUrl={posters}
        saveToPhoto={saveToPhoto}
        callback={() => setShareVisible(false)}
      />
    </View>
  );
});

/**
 * Defined at module level so that it stays the same component between renders; one created inline
 * would be mounted anew each time.
 */
const Separator = () => <View style={styles.separator} />;

function MaterialCell({ material, onShare }: { material: HotMaterial; onShare: (material: HotMaterial) => void }) {
  // Goods with the id 0 have no detail to open, so their tile gets no onPress. MaterialGoodsStore
  // leaves out the same goods when it collects posters.
  const { author_avatar, name, add_time, share_times, copy_text, item_list } = material;
  return (
    <View style={styles.cell}>
      <MaterialHead avatar={author_avatar} name={name} time={add_time} share={share_times} onShare={() => onShare(material)} />
      <Text style={styles.text}>{copy_text}</Text>
      <PictureTiles
        tiles={item_list.map(({ item_id, item_pic, item_end_price }) => ({
          image: item_pic,
          price: item_end_price,
          onPress: Number(item_id) === 0 ? undefined : () => openGoods(item_id),
        }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cell: { padding: 10, paddingTop: 0, backgroundColor: colors.elbg },
  text: { marginBottom: 10, fontSize: 14, lineHeight: 22 },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: colors.divider },
});
