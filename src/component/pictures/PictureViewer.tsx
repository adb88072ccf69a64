/*
 * Draws the pictures side by side on a strip and hands every touch on it to one PictureMotion,
 * which decides what moves. The movement itself runs through animated values, without a render for
 * each step. PictureMotion reports a turn, a tap or a hold through `events`; a turn changes
 * `current`, which decides which pages are mounted. In return each page writes its picture's
 * fitted size into its placement, from which PictureMotion works out how far the picture may move.
 */
import { memo, useEffect, useMemo, useState } from 'react';
import { ActivityIndicator, Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { systemAlert } from '~/feedback/overlay/systemAlert';
import { Diment, statusBarHeight } from '~/host/metrics';
import { saveImgToAlbum } from '~/native/media';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { CachedImage } from '../image/CachedImage';
import { pictureSource } from '../image/pictureSource';
import { ModalSheet } from '../modals/ActionSheet';
import { PictureMotion, type Placement } from './PictureMotion';

export interface PictureViewerProps {
  pictures: readonly string[];
  /** The picture shown first. */
  index?: number;
  /**
   * Told after a turn only, not for the picture shown first.
   */
  onIndex?: (index: number) => void;
  /**
   * Called by a single tap, once no second one has followed, and by the back arrow of the bar.
   */
  onClose: () => void;
  /** A bar with a back arrow and the picture's number. */
  counter?: boolean;
  /** A long press offers to save the picture. */
  canSave?: boolean;
  /** The next picture comes after half a width or a flick only, in place of any drag. */
  turnsLate?: boolean;
}

const saveOption = '保存图片';

async function savePicture(fromUrl?: string) {
  systemAlert((await saveImgToAlbum({ fromUrl })) ? '已保存到系统相册' : '保存失败！');
}

/** Swiping, zoomable pictures that fill their owner. Screens use `openPictures`, which loads this on demand. */
export default function PictureViewer({ pictures, index = 0, onIndex, onClose, counter, canSave, turnsLate = false }: PictureViewerProps) {
  // Keeps the start inside the list: of three pictures, index 7 gives 2 and -1 gives 0. An empty
  // list gives 0 too.
  const [current, setCurrent] = useState(Math.min(Math.max(index, 0), Math.max(pictures.length - 1, 0)));
  const [asksToSave, setAsksToSave] = useState(false);
  // Stands in until `onLayout` has measured the real frame. Page widths, the strip's shift and the
  // middle for touches all derive from it, so they change together.
  const [frame, setFrame] = useState(Diment.size);

  const events = {
    // PictureMotion has already moved its own index when it calls this. `current` only follows it;
    // setting `current` elsewhere would not move the strip.
    onTurn: (next: number) => {
      setCurrent(next);
      onIndex?.(next);
    },
    onTap: onClose,
    // Without `canSave` nothing opens, but the finger still counts as held, so lifting it doesn't
    // close the viewer.
    onHold: () => setAsksToSave(canSave === true),
  };
  // Made once, so that a gesture and its animated values survive renders. The number of pictures
  // and `turnsLate` are therefore fixed from the first render on.
  const [motion] = useState(() => new PictureMotion(pictures.length, current, turnsLate, events));
  // Runs after every render, as `events` closes over the current props. Without it PictureMotion
  // would go on calling the callbacks of the first render and measure drags by the first frame.
  useEffect(() => {
    motion.events = events;
    motion.frame = frame;
  });
  // A tap or hold still waiting on its timer would otherwise call back after the viewer has gone.
  useEffect(() => () => motion.stop(), [motion]);

  // Counts from the middle of the frame, about which pictures are enlarged: at a width of 400, a
  // touch at 300 becomes 100. `touches` holds the fingers still down, so PictureMotion also learns
  // when one of several leaves.
  const follow = ({ nativeEvent }: GestureResponderEvent) =>
    motion.follow(
      nativeEvent.touches.map(({ locationX, locationY }) => ({ x: locationX - frame.width / 2, y: locationY - frame.height / 2 })),
    );
  // May follow an end that already told of no fingers; PictureMotion ignores a second empty list.
  const release = () => motion.follow([]);
  // The strip's place is counted in pictures: 1.5 at a width of 400 shifts it by -600. Kept
  // between renders, and made anew when the width changes.
  const left = useMemo(() => Animated.multiply(motion.strip.value, -frame.width), [motion, frame.width]);

  // The surface claims every touch and refuses to give it up, so no parent can take over a drag
  // halfway. Only the present page and its neighbours are mounted; each lies at its own absolute
  // `left`, so the missing ones leave no gap to close.
  return (
    <View style={styles.frame} onLayout={({ nativeEvent }) => setFrame(nativeEvent.layout)}>
      <View
        style={styles.surface}
        testID="pictures"
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderStart={follow}
        onResponderMove={follow}
        onResponderEnd={follow}
        onResponderRelease={release}
        onResponderTerminate={release}
      >
        <Animated.View style={[styles.strip, { transform: [{ translateX: left }] }]}>
          {pictures.map((picture, place) =>
            // The neighbours load ahead.
            Math.abs(place - current) > 1 ? null : (
              <Page
                // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand in several places
                key={place}
                picture={picture}
                label={`第${place + 1}张图片，共${pictures.length}张`}
                placement={motion.placement(place)}
                left={place * frame.width}
                width={frame.width}
                height={frame.height}
              />
            ),
          )}
        </Animated.View>
      </View>
      {counter && (
        <View style={[styles.bar, { top: statusBarHeight() }]}>
          <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={onClose} containerStyle={styles.back}>
            <ControlIcon name="angle-left" size={25} color="#fff" />
          </Touchable>
          <Text style={styles.number}>{`${current + 1} / ${pictures.length}`}</Text>
        </View>
      )}
      <ModalSheet
        visible={asksToSave}
        setModalVisible={setAsksToSave}
        options={[saveOption]}
        cancelOption
        selectOption={() => {
          setAsksToSave(false);
          void savePicture(pictures[current]);
        }}
      />
    </View>
  );
}

interface PageProps {
  picture: string;
  label: string;
  /**
   * Belongs to PictureMotion and stays the same object for a place, even while its page is
   * unmounted, so `memo` can skip pages whose other props haven't changed.
   */
  placement: Placement;
  left: number;
  width: number;
  height: number;
}

const Page = memo(function Page({ picture, label, placement, left, width, height }: PageProps) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  // The shift stands before the scale in the transform, so it isn't enlarged with the picture: x
  // and y stay in the frame's own units, as PictureMotion reckons them.
  const { x, y, scale } = placement;
  return (
    <Animated.View
      style={[styles.page, { left, width, height, transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }] }]}
    >
      <CachedImage
        source={pictureSource(picture)}
        contentFit="contain"
        accessibilityLabel={label}
        onLoad={({ source }) => {
          setState('shown');
          // The size that `contain` gives: 1000 by 500 in a frame of 400 by 800 fits at 0.4, so
          // 400 by 200. A frame without width or a source of no size gives 0, Infinity or NaN and
          // is not recorded; PictureMotion then goes by the frame's size.
          const fit = Math.min(width / source.width, height / source.height);
          if (fit > 0 && fit < Infinity) placement.size = { width: source.width * fit, height: source.height * fit };
        }}
        onError={() => setState('failed')}
        // Phones keep only as many pixels as the view has: drawn at double size, an enlarged picture stays sharp.
        style={[styles.picture, { width: 2 * width, height: 2 * height }]}
      />
      {state === 'loading' && <ActivityIndicator size="large" color="#fff" />}
      {state === 'failed' && <Text style={styles.failed}>图片加载失败</Text>}
    </Animated.View>
  );
});

/**
 * `picture` is laid out at twice the page's size and drawn at half scale from its top left corner,
 * so it covers the page exactly; another origin would shift it.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  // The browser neither scrolls nor zooms the page itself here.
  surface: { flex: 1, touchAction: 'none', userSelect: 'none' } as object,
  // Touches are then told from the surface's own corner, not from a picture's.
  strip: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  page: { position: 'absolute', top: 0, alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute', top: 0, left: 0, transform: [{ scale: 0.5 }], transformOrigin: 'top left' },
  failed: { color: '#C3C3C3' },
  bar: { position: 'absolute', left: 0, right: 0, height: 44, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  back: { position: 'absolute', left: 0, width: 54, height: 44, alignItems: 'center', justifyContent: 'center' },
  number: { color: '#fff', fontSize: 16 },
});
