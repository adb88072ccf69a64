/*
 * Draws a diagonal gradient from the store's colours for the given tab. As an observer it redraws
 * when the page, its colours or the current slide change there.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { appStore } from '~/core/appStore';
import { statusBarHeight } from '~/host/metrics';
import { px2dp } from '~/theme/px2dp';

/** Behind the top of a tab page, in the colours of the main banner's current slide. */
export const HeadGradient = observer(function HeadGradient({ index }: { index: number }) {
  const headColor = appStore.pageAt(index).page?.headColor;
  const gradient = headColor?.colors[headColor.index];
  // Nothing is drawn without a page, without colours for the current slide, or when one of its
  // colours is empty.
  if (!gradient?.every(Boolean)) return null;
  return <LinearGradient colors={gradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.gradient} />;
});

const styles = StyleSheet.create(
  px2dp({
    gradient: { position: 'absolute', top: 0, left: 0, right: 0, height: px2dp._not(statusBarHeight() + px2dp._px2dp(270)) },
  }),
);
