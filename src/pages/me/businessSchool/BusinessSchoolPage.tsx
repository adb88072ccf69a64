/*
 * Shows the school's contents in tabs, below a carousel of recommended ones, with a search entry
 * above and a floating share button. The lists live in a SchoolLists, while banners and share
 * configuration are local state, each loaded by its own request. One load function serves both the
 * first display and the pull to refresh, and the carousel and tab bar scroll along as the list's
 * header.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { SearchEntryHeader } from '~/component/search/SearchEntryHeader';
import { ShareModal } from '~/component/share/ShareModal';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { businessCollegeService, type SchoolContent, type SchoolShareConfig } from '~/services/businessCollegeService';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { SchoolCarousel } from './SchoolCarousel';
import { SchoolList, SchoolTabBar } from './SchoolList';
import { SchoolLists } from './SchoolLists';

/**
 * Differs from undefined: SchoolCarousel keeps its place free for undefined and disappears for an
 * empty list.
 */
const noBanners: SchoolContent[] = [];

/** Films, sounds and articles to learn from, as a screen of its own or in a tab. */
export default observer(function BusinessSchoolPage({ isTab = false }: { isTab?: boolean }) {
  // The title is taken out of the query before it goes to contents, as this page does not search
  // by title.
  const [school] = useState(() => new SchoolLists(({ title: _, ...query }) => businessCollegeService.contents(query), 0, ''));
  const [banners, setBanners] = useState<readonly SchoolContent[]>();
  const [share, setShare] = useState<SchoolShareConfig>();

  // The three requests run side by side. When the banners fail, those already held stay, and only
  // a first failure puts the empty list in, which frees the carousel's place. A failed share
  // request leaves share as it was.
  const load = useCallback(() => {
    // Without one of these the page only lacks its carousel or its share button.
    businessCollegeService.banner().then(setBanners, () => setBanners(held => held ?? noBanners));
    businessCollegeService.shareConfig({ id: 0, type: 'list' }).then(setShare, () => {});
    void school.load(0);
  }, [school]);
  // load can be the effect itself because its body returns nothing; a returned promise would be
  // taken for a cleanup. It depends only on school, which never changes, so it runs once on mount.
  useEffect(load, [load]);

  const header = (
    <View>
      <SchoolCarousel banners={banners} />
      <SchoolTabBar school={school} />
    </View>
  );
  // The search page receives the current index and so begins with the tab chosen here. The share
  // button exists only once its configuration is known, as its picture comes from there.
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <SearchEntryHeader
        hint="输入视频/音频标题搜索"
        isTab={isTab}
        onPress={() => navigationService.goToRoute('BusinessFindPage', { tabIndex: school.index })}
      />
      <SchoolList school={school} header={header} onRefresh={load} />
      {share && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="分享"
          onPress={() => ShareModal.show({ show: true, shareType: 7, shareParams: { ...share } })}
          containerStyle={styles.share}
        >
          <Image source={share.config.list_share_button_image} style={styles.sharePicture} />
        </Touchable>
      )}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create(
  px2dp({
    share: { position: 'absolute', right: 30, bottom: 280, borderRadius: 55, overflow: 'hidden' },
    sharePicture: { width: 110, height: 110 },
  }),
);
