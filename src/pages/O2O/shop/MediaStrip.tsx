/*
 * Shows pictures and videos as pages of a carousel, with a row of dots that marks the current
 * page. pageOf picks the view for an entry, and each mounted player enters itself in a shared Set
 * through its ref. When the carousel snaps to a page, turn moves the dot and pauses the players in
 * that Set.
 */
import { memo, type Ref, useCallback, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BannerCarousel } from '~/component/BannerCarousel';
import { Image } from '~/component/image/Image';
import { Video, type VideoRef } from '~/component/modals/Video';
import type { MediaEntry } from '~/component/pictures/MediaViewer';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { videoSnapshot } from '~/utils/videoSnapshot';

/**
 * Entries of a type other than 'img' are treated as videos. The poster is derived from the video's
 * own url.
 */
const pageOf = (film: Ref<VideoRef>, { type, url }: MediaEntry) =>
  type === 'img' ? (
    <Image source={url} resizeMode="cover" style={styles.fill} />
  ) : (
    <Video
      ref={film}
      source={url}
      poster={videoSnapshot(url, 650, 170)}
      posterResizeMode="cover"
      repeat
      audioOnly
      containerStyle={styles.fill}
    />
  );

/** A shop's videos and pictures, to swipe through. */
export const OtoShopMediaStrip = memo(function OtoShopMediaStrip({
  banner,
  style,
}: {
  banner: readonly MediaEntry[];
  style?: StyleProp<ViewStyle>;
}) {
  const [page, setPage] = useState(0);
  // The Set is changed in place and never replaced, so players can come and go without causing a
  // render.
  const [films] = useState(() => new Set<VideoRef>());
  // Since films keeps its identity, so does renderPage, and turning a page doesn't hand the
  // carousel a new renderItem.
  const renderPage = useCallback(
    ({ item }: { item: MediaEntry }) =>
      pageOf(film => {
        // The ref callback returns a cleanup, which React runs when the player goes away or the
        // callback is replaced. A render of the page makes a new callback: the old one takes the
        // player out and the new one puts it back, so the Set ends up the same.
        if (!film) return;
        films.add(film);
        return () => void films.delete(film);
      }, item),
    [films],
  );
  // The player on the page just reached is paused as well, so a snap leaves no known player
  // running.
  const turn = (to: number) => {
    setPage(to);
    for (const film of films) film.pause();
  };
  // With a Diment width of 375 a page is 355 wide. A single entry gets no dots.
  return (
    <View style={[styles.strip, style]}>
      <BannerCarousel
        data={banner}
        renderItem={renderPage}
        itemWidth={Diment.size.width - 20}
        autoplay={false}
        loop={false}
        onSnapToItem={turn}
        slideStyle={styles.page}
      />
      {banner.length > 1 && (
        <View style={styles.dots}>
          <View style={styles.pill}>
            {banner.map(({ url }, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a picture may come twice
              <View key={`${index}${url}`} style={[styles.dot, index === page && styles.current]} />
            ))}
          </View>
        </View>
      )}
    </View>
  );
});

/**
 * The percentages of fill stay outside the px2dp conversion. pointerEvents 'none' lets swipes that
 * start on the dots reach the carousel below; current comes after dot and widens it from 5 to 20.
 */
const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  ...px2dp(
    {
      strip: { height: 170 },
      page: { height: 170, borderTopLeftRadius: 10, borderTopRightRadius: 10, overflow: 'hidden', backgroundColor: colors.minebg },
      dots: {
        position: 'absolute',
        left: 0,
        right: 0,
        bottom: 10,
        flexDirection: 'row',
        justifyContent: 'center',
        pointerEvents: 'none',
      },
      pill: { padding: 3, borderRadius: 6, flexDirection: 'row', backgroundColor: 'rgba(0,0,0,0.25)' },
      dot: { width: 5, height: 5, marginHorizontal: 3, borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.6)' },
      current: { width: 20, backgroundColor: colors.elbg },
    },
    { uiWidthPx: 375 },
  ),
});
