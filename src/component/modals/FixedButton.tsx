/*
 * Shows or hides a round floating button, with visibility held in its own state. Two sources write
 * that state: the isShow prop when it changes, and setIsShow on the ref at any time. A call
 * through the ref redraws this button alone, not its parent.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { Diment } from '~/host/metrics';
import { StartImages } from '~/theme/icons/startImages';
import { Image } from '../image/Image';

export interface FixedButtonRef {
  setIsShow: (isShow: boolean) => void;
}

export interface FixedButtonProps {
  isShow?: boolean;
  /** Diameter. */
  size?: number;
  /** Distance from the right edge. */
  x?: number;
  onPress?: () => void;
  ref?: Ref<FixedButtonRef>;
}

/** The round back-to-top button over a list. The list's scroll handler switches it, without drawing the screen anew. */
export function FixedButton({ isShow = false, size = 40, x = 20, onPress, ref }: FixedButtonProps) {
  const [shown, setShown] = useState(isShow);
  const [lastIsShow, setLastIsShow] = useState(isShow);
  // Copies the prop during rendering, and just when it has changed. If isShow stays false and the
  // ref has set true, a parent's redraw finds false equal to false and leaves the button up.
  // Without lastIsShow that redraw would hide it.
  if (isShow !== lastIsShow) {
    setLastIsShow(isShow);
    setShown(isShow);
  }
  // React keeps the state setter the same for the component's life, so the handle needs no
  // dependencies.
  useImperativeHandle(ref, () => ({ setIsShow: setShown }), []);
  if (!shown) return null;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="回到顶部"
      activeOpacity={0.8}
      onPress={onPress}
      style={[styles.button, { right: x, width: size, height: size, borderRadius: size / 2 }]}
    >
      <Image source={StartImages.totopbotton} style={{ width: size, height: size, borderRadius: size / 2 }} />
    </TouchableOpacity>
  );
}

/**
 * bottom is worked out once, when the module loads: a height of 800 gives 80.
 */
const styles = StyleSheet.create({
  button: { position: 'absolute', bottom: Diment.size.height * 0.1, boxShadow: [{ offsetX: 0, offsetY: 0, blurRadius: 5, color: '#000' }] },
});
