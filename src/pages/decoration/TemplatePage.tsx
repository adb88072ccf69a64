import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BannerCarousel } from '~/component/BannerCarousel';
import { RefreshScrollView } from '~/component/refresh/RefreshScrollView';
import { Text } from '~/component/Text';
import { noop } from '~/config/constants';
import { settings } from '~/config/settings';
import { Diment, statusBarHeight } from '~/host/metrics';
import { appStore } from '~/stores/appStore';
import type { ServerLink, TabPageConfig } from '~/stores/appTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { fetchPage } from './fetchPage';
import { SandboxLinks } from './SandboxLinks';

/** The slides of the page's main banner. */
const bannerSlides = ({ bodyComponent, headColor }: TabPageConfig) =>
  (bodyComponent.find(component => component.componentId === '10')?.componentProps ?? [])
    .filter(prop => prop.type === 'image')
    .map(({ config, businessType }) => ({
      img: config.image as string,
      height: Number(headColor.headerHeight),
      linkConfig: config.function as ServerLink,
      businessType,
    }));

/** A decorated tab page. So far it draws the main banner; the other blocks come with their components. */
export function TemplatePage({ config, markId }: { config: TabPageConfig; markId: number }) {
  const [refreshing, setRefreshing] = useState(false);
  const [slides] = useState(() => bannerSlides(config));
  const refresh = useCallback(() => {
    setRefreshing(true);
    fetchPage(markId)
      .catch(noop) // the page stays as it was
      .finally(() => setRefreshing(false));
  }, [markId]);
  const showSlide = useCallback((index: number) => appStore.changeTopColor(markId, index), [markId]);

  return (
    <View style={styles.page} testID="tab-page">
      <PageHead config={config} />
      <RefreshScrollView refreshing={refreshing} onRefresh={refresh}>
        {slides.length > 0 && (
          <BannerCarousel
            data={slides}
            renderItem={BannerCarousel.renderMainItem}
            sliderWidth={Diment.size.width}
            itemWidth={Diment.size.width}
            onSnapToItem={showSlide}
          />
        )}
        {settings.sandbox && <SandboxLinks />}
      </RefreshScrollView>
    </View>
  );
}

/** Takes the colours of the banner slide now showing. */
const PageHead = observer(function PageHead({ config }: { config: TabPageConfig }) {
  const { colors: gradients, status_bar, index } = config.headColor;
  return (
    <View style={[styles.header, { backgroundColor: gradients[index]?.[0] }]}>
      <Text style={[styles.title, status_bar[index] !== 'black' && styles.light]}>{config.business_alias}</Text>
    </View>
  );
});

const styles = StyleSheet.create(
  px2dp({
    page: { flex: 1, backgroundColor: colors.viewBackgroundColor },
    header: { height: px2dp._not(statusBarHeight() + px2dp._px2dp(88)), justifyContent: 'flex-end' },
    title: { fontSize: 17, fontWeight: 'bold', textAlign: 'center', lineHeight: px2dp._px2dp(88) },
    light: { color: '#fff' },
  }),
);
