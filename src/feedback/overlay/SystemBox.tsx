/*
 * Draws a centred box with content and a row or column of buttons on a `LayerFrame`. It keeps no
 * state and closes nothing itself: taps go to the callbacks, and whoever mounted the box has to
 * remove it.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { LayerFrame } from './LayerFrame';

interface SystemBoxProps {
  children: ReactNode;
  /**
   * Up to two stand side by side, more are stacked. The text is the React key as well, so no two
   * buttons of a box may share one.
   */
  buttons: { text: string; onPress: () => void }[];
  /** A tap anywhere but on a button. */
  onOutside?: () => void;
}

/** A light grey box that looks like a phone's own alert. */
export function SystemBox({ children, buttons, onOutside }: SystemBoxProps) {
  // The box is pressable itself, so a tap on its content counts as outside just like one on the
  // backdrop. The buttons lie deeper and take their own taps first.
  return (
    <LayerFrame dim="rgba(55,55,55,0.85)" onBackdrop={onOutside}>
      <Pressable accessible={false} tabIndex={-1} onPress={onOutside} style={styles.box}>
        <View style={styles.content}>{children}</View>
        <View style={[styles.buttons, buttons.length > 2 && styles.stacked]}>
          {buttons.map(({ text, onPress }, index) => (
            <Pressable
              key={text}
              role="button"
              aria-label={text}
              onPress={onPress}
              style={({ pressed }) => [
                styles.button,
                buttons.length > 2 ? styles.row : index > 0 && styles.next,
                pressed && styles.pressed,
              ]}
            >
              <Text style={styles.label} numberOfLines={1}>
                {text}
              </Text>
            </Pressable>
          ))}
        </View>
      </Pressable>
    </LayerFrame>
  );
}

/**
 * Shared by the lines above, between and below the buttons.
 */
const rule = 'rgba(60,60,67,0.29)';
/**
 * `row` follows `button` in the style list, so its `flex: -1` replaces the 1 and stacked buttons
 * keep their height.
 */
const styles = px2dp(
  {
    box: { width: 270, borderRadius: 14, overflow: 'hidden', backgroundColor: '#e9e9e9', alignSelf: 'center', cursor: 'auto' },
    content: { minHeight: dp(65), paddingVertical: 12, paddingHorizontal: 16, justifyContent: 'center' },
    buttons: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: rule },
    stacked: { flexDirection: 'column' },
    button: { flex: 1, height: 45, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
    row: { flex: -1, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: rule },
    next: { borderLeftWidth: px2dp._not(StyleSheet.hairlineWidth), borderLeftColor: rule },
    pressed: { backgroundColor: 'rgba(0,0,0,0.08)' },
    label: { color: '#007AFF', fontSize: 17 },
  },
  { uiWidthPx: 375 },
);
