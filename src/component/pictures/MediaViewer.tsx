/*
 * Fills its owner with one video or with the swipeable pictures, under a close cross and a row of
 * tabs. The entry at `index` decides which of the two comes first; after that only the tabs change
 * it, through one state flag. Pressing around the video, tapping a picture and the cross all end
 * in `onClose`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { videoSnapshot } from '~/utils/videoSnapshot';
import { Video } from '../modals/Video';
import { CloseCross } from './CloseCross';
import PictureViewer from './PictureViewer';

export interface MediaEntry {
  type: 'video' | 'img';
  url: string;
}

export interface MediaViewerProps {
  media: readonly MediaEntry[];
  /** The entry shown first. */
  index: number;
  onClose: () => void;
}

/** A video or the pictures, with a switch between them. */
export default function MediaViewer({ media, index, onClose }: MediaViewerProps) {
  // An index outside the list falls back to the first entry. An empty list leaves this undefined,
  // hence the `?.` and the check further down.
  const entry = media[index] ?? media[0];
  // `filter` keeps the same objects, so `indexOf(entry)` below finds the place among the pictures
  // alone: for video, img, img and index 2 it is 1. For a video it is -1, which PictureViewer
  // raises to 0.
  const pictures = media.filter(({ type }) => type === 'img');
  const video = entry?.type === 'video' ? entry : media.find(({ type }) => type === 'video');
  const [showsVideo, setShowsVideo] = useState(entry?.type === 'video');

  const choice = (title: string, isVideo: boolean) => (
    <Touchable
      accessibilityRole="tab"
      aria-selected={showsVideo === isVideo}
      onPress={() => setShowsVideo(isVideo)}
      containerStyle={styles.choice}
    >
      <Text style={[styles.text, showsVideo === isVideo && styles.active]}>{title}</Text>
    </Touchable>
  );
  return (
    <View style={styles.frame}>
      {showsVideo && video ? (
        <Touchable accessible={false} onPress={onClose} containerStyle={styles.around}>
          <Video source={video.url} poster={videoSnapshot(video.url, 100, 100)} repeat audioOnly containerStyle={styles.video} />
        </Touchable>
      ) : (
        <PictureViewer pictures={pictures.map(({ url }) => url)} index={entry ? pictures.indexOf(entry) : 0} onClose={onClose} />
      )}
      <CloseCross onPress={onClose} />
      <View style={styles.switch}>
        {video && choice('视频', true)}
        {choice('图片', false)}
      </View>
    </View>
  );
}

/**
 * The row of tabs spans the whole width; `box-none` lets touches beside the tabs reach the viewer
 * under it.
 */
const styles = StyleSheet.create({
  frame: { flex: 1 },
  around: { flex: 1, justifyContent: 'center' },
  video: { width: '100%', aspectRatio: 1 },
  switch: {
    position: 'absolute',
    bottom: 40,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  choice: { paddingHorizontal: 16, paddingVertical: 12 },
  text: { color: '#C3C3C3', fontSize: 15 },
  active: { color: '#fff', fontWeight: 'bold' },
});
