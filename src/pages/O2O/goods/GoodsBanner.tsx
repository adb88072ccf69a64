/*
 * Draws the square at the head of a goods page: a carousel over the media, with a snapshot and a
 * play mark where the entry is a video. A snap of the carousel writes the page state, and the dots
 * or the counter read it back to mark the current place. A tap hands the whole list and the tapped
 * index to the full-screen viewer, so paging can go on from there. Without media a picture with no
 * source fills the same square, and the children come last, so they lie on top either way.
 */
import { memo, type ReactNode, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BannerCarousel } from '~/component/BannerCarousel';
import { GoodsImage } from '~/component/image/GoodsImage';
import { playMark } from '~/component/modals/Video';
import type { MediaEntry } from '~/component/pictures/MediaViewer';
import { openMedia } from '~/component/pictures/openPictures';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { videoSnapshot } from '~/utils/videoSnapshot';

interface GoodsBannerProps {
  /** Videos first. */
  media: readonly MediaEntry[];
  /** Dots in place of the page's number. */
  hasDots?: boolean;
  /** Lies over the pictures. */
  children?: ReactNode;
}

/** A goods' videos and pictures. A tap shows them over the whole screen. */
export const GoodsBanner = memo(function GoodsBanner({ media, hasDots, children }: GoodsBannerProps) {
  // Counts from 0 and outlives a change of media, so the counter clamps it: with page 4 and a list
  // that has shrunk to 3 entries, min(5, 3) shows 3/3.
  const [page, setPage] = useState(0);
  // Depends on media alone, so a snap, which renders the banner again for its new page, still
  // gives the carousel the same function.
  const drawPage = useCallback(
    ({ item: { type, url }, index }: { item: MediaEntry; index: number }) => (
      <Touchable
        accessibilityRole="imagebutton"
        accessibilityLabel={type === 'video' ? '播放视频' : `图片${index + 1}`}
        onPress={() => openMedia(media, index)}
        containerStyle={styles.page}
      >
        <GoodsImage
          source={type === 'video' ? videoSnapshot(url, 1000, 1000) : url}
          resizeMode={type === 'video' ? 'cover' : 'stretch'}
          style={styles.page}
        />
        {type === 'video' && <View style={styles.play}>{playMark}</View>}
      </Touchable>
    ),
    [media],
  );
  // Dots are mapped only from two entries on, so a single picture has none, while the counter
  // shows 1/1 for it.
  return (
    <View style={styles.box}>
      {media.length > 0 ? (
        <>
          <BannerCarousel data={media} renderItem={drawPage} onSnapToItem={setPage} />
          {hasDots ? (
            <View style={styles.dots}>
              {(media.length > 1 ? media : []).map(({ url }, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: a picture may come twice
                <View key={`${index}${url}`} style={[styles.dot, index === page && styles.currentDot]} />
              ))}
            </View>
          ) : (
            <View style={styles.pill}>
              <Text style={styles.place}>{`${Math.min(page + 1, media.length)}/${media.length}`}</Text>
            </View>
          )}
        </>
      ) : (
        <GoodsImage style={styles.page} />
      )}
      {children}
    </View>
  );
});

/**
 * Read once, when the module loads. The box and its pages share it, so one page fills the box
 * exactly.
 */
const side = Diment.size.width;

const styles = StyleSheet.create({
  box: { width: side, height: side, backgroundColor: colors.minebg },
  page: { width: side, height: side },
  play: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  pill: {
    position: 'absolute',
    right: 15,
    bottom: 20,
    paddingHorizontal: 12,
    paddingVertical: 3,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  place: { fontSize: 12, color: '#fff' },
  dots: { position: 'absolute', left: 0, right: 0, bottom: 12, flexDirection: 'row', justifyContent: 'center', gap: 8 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.8)' },
  currentDot: { backgroundColor: '#000' },
});
