/*
 * Animates a worker's card in and out of view. The `worker` prop says whether the card should be
 * up, while `shown` holds the worker that is drawn, so the content lasts until the downward slide
 * has ended.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { useNativeDriver } from '~/feedback/overlay/motion';
import type { Worker } from '~/services/nearbyWorkerService';
import { Images } from '~/theme/icons/images';
import { Touchable } from '~/theme/Touchable';
import { openWorker, openWorkerShop, WorkerCard } from './WorkerCard';

/** Slides up over the map's lower edge with a worker, and down again without one. */
export function NearbyCard({ worker, onClose }: { worker?: Worker; onClose: () => void }) {
  const [shown, setShown] = useState(worker);
  const [progress] = useState(() => new Animated.Value(0));
  // Set during render, so a newly chosen worker replaces the old one without a frame of the old.
  // An undefined prop is passed over and the last worker stays drawn.
  if (worker && worker !== shown) setShown(worker);
  const isUp = worker !== undefined;
  useEffect(() => {
    const slide = Animated.timing(progress, { toValue: isUp ? 1 : 0, duration: 300, useNativeDriver });
    // A slide that was stopped reports `finished` as false. Choosing a worker while the card goes
    // down therefore doesn't clear it.
    slide.start(({ finished }) => finished && !isUp && setShown(undefined));
    return () => slide.stop();
  }, [progress, isUp]);
  if (!shown) return null;
  // At 0 the card sits 230 below its resting place, at 1 it is in place.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [230, 0] });
  return (
    <Animated.View style={[styles.card, { transform: [{ translateY }] }]}>
      <WorkerCard
        worker={shown}
        toStaffDetail={openWorker}
        toStoreDetail={openWorkerShop}
        button="预约"
        toSelect={openWorker}
        noIntroduction="暂无简介"
        style={styles.content}
      />
      <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={onClose} containerStyle={styles.close}>
        <Image source={Images.oto_local_close} style={styles.cross} />
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { position: 'absolute', left: 12, right: 12, bottom: 15, borderRadius: 10, overflow: 'hidden' },
  content: { paddingTop: 24 },
  close: { position: 'absolute', top: 0, right: 0, padding: 7 },
  cross: { width: 14, height: 14 },
});
