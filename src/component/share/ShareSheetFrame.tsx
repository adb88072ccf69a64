/*
 * Lays out a share sheet: the shared content in the free area, and below it a panel with an
 * optional note, a row of targets and a cancel button. The panel's position follows the overlay's
 * progress. `useSheetAtRest` belongs to the same opening phase: it holds back the caller's heavy
 * work until the slide has had time to finish. The frame keeps no state; presses go straight to
 * the caller's callbacks.
 */
import { type ReactNode, useEffect } from 'react';
import { ActivityIndicator, Animated, type ImageSourcePropType, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { LayerFrame } from '~/feedback/overlay/LayerFrame';
import { useOverlayProgress } from '~/feedback/overlay/motion';
import { hostApp } from '~/host/app';
import { Diment, navigationBarHeight } from '~/host/metrics';
import { reqWrite } from '~/native/permissions';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { DebouncedTouchable } from '../buttons/DebouncedTouchable';
import { BaseImage } from '../image/Image';

/**
 * One button in the row. `sharemedia` is both the value given to `onTarget` and the React key, so
 * it must be unique within a list.
 */
export interface ShareTarget<Media> {
  sharemedia: Media;
  name: string;
  icon: ImageSourcePropType;
}

interface ShareSheetFrameProps<Media> {
  targets: readonly ShareTarget<Media>[];
  onTarget: (sharemedia: Media) => void;
  /**
   * Called by the cancel button and by a press on the backdrop.
   */
  modalHide: () => void;
  /** Above the targets. */
  note?: string;
  /** What is shared. */
  children: ReactNode;
}

/** Pictures over the dimmed screens, and below them where they can go. */
export function ShareSheetFrame<Media extends number>({ targets, onTarget, modalHide, note, children }: ShareSheetFrameProps<Media>) {
  // The panel starts a third of the screen height too low and ends in place. With a height of 900
  // the offset is 300 at progress 0, 150 at 0.5 and 0 at 1.
  const slide = useOverlayProgress().interpolate({ inputRange: [0, 1], outputRange: [Diment.size.height / 3, 0] });
  return (
    <LayerFrame align="fill" onBackdrop={modalHide}>
      <View style={styles.area}>{children}</View>
      <Animated.View style={[styles.panel, { transform: [{ translateY: slide }] }]}>
        {note && <Text style={styles.note}>{note}</Text>}
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.targets}>
          {targets.map(({ sharemedia, name, icon }) => (
            <DebouncedTouchable key={sharemedia} onPress={() => onTarget(sharemedia)} style={styles.target}>
              <BaseImage source={icon} resizeMode="contain" style={styles.icon} />
              <Text style={styles.label}>{name}</Text>
            </DebouncedTouchable>
          ))}
        </ScrollView>
        <Pressable accessibilityRole="button" onPress={modalHide} style={({ pressed }) => [styles.cancel, pressed && styles.pressed]}>
          <Text style={styles.cancelText}>取消</Text>
        </Pressable>
      </Animated.View>
    </LayerFrame>
  );
}

/** A sheet first comes to rest, so that drawing its pictures can't make it stutter. */
export function useSheetAtRest(begin: () => void) {
  // `begin` must keep its identity between renders: a new function would cancel the timer, start
  // the wait again and, on Android, repeat `reqWrite`. The cleanup also keeps `begin` from running
  // after the sheet is unmounted within the 250 ms.
  useEffect(() => {
    if (hostApp.os === 'android') reqWrite();
    const timer = setTimeout(begin, 250);
    return () => clearTimeout(timer);
  }, [begin]);
}

export const SheetSpinner = () => <ActivityIndicator size="large" color={colors.bodybg} />;

/**
 * `box-none` on `area` lets presses beside the picture through to what lies beneath, while the
 * picture itself can still receive them.
 */
const styles = StyleSheet.create(
  px2dp({
    area: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
    panel: {
      paddingBottom: px2dp._not(navigationBarHeight),
      borderTopLeftRadius: 24,
      borderTopRightRadius: 24,
      backgroundColor: colors.elbg,
      overflow: 'hidden',
    },
    note: { paddingTop: 24, paddingHorizontal: 30, fontSize: 12, lineHeight: 17, color: colors.content },
    targets: { paddingVertical: 30 },
    target: { width: 166.67, alignItems: 'center' },
    icon: { width: 68, height: 68, borderRadius: 34 },
    label: { marginTop: 12, fontSize: 12, lineHeight: 17 },
    cancel: { height: 90, alignItems: 'center', justifyContent: 'center', borderTopWidth: 1, borderTopColor: '#EDEDED' },
    cancelText: { fontSize: 16 },
    pressed: { backgroundColor: colors.minebg },
  }),
);
