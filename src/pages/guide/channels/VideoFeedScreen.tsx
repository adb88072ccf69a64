/*
 * Loads the film categories and shows the feed of the chosen one beneath a header that floats over
 * it. The header reports an index, which picks the category whose `id` the feed loads.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyView } from '~/component/views/EmptyView';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { statusBarHeight } from '~/host/metrics';
import { goodsApi } from '~/services/goodsApi';
import { px2dp } from '~/theme/px2dp';
import { TikTokHeader } from './TikTokHeader';
import { TikTokList } from './TikTokList';

export interface TiktokCategory {
  id: number;
  name: string;
}

/** Goods in short films, one on each page. */
export default function VideoFeedScreen() {
  const screen = useScreen();
  // Undefined means still loading; an empty array means there are no films to show.
  const [categories, setCategories] = useState<TiktokCategory[]>();
  const [active, setActive] = useState(0);
  useEffect(() => {
    // An answer without a list closes the screen.
    void goodsApi.getTiktokCategory().then(list => {
      if (list) setCategories(list);
      else screen.close();
    });
  }, [screen]);

  // Undefined while loading or with no categories. The `key` below mounts a new list for each
  // category, since a list keeps its first store.
  const category = categories?.[active];
  return (
    <View style={styles.page}>
      <View style={styles.feed}>
        {category && <TikTokList key={category.id} id={category.id} />}
        {!categories && <LoadingView.Default />}
        {categories?.length === 0 && <EmptyView hitText="暂无视频" />}
      </View>
      <TikTokHeader data={categories ?? []} onChange={setActive} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  feed: { flex: 1, marginTop: statusBarHeight() + px2dp._px2dp(88) },
});
