import type { ReactNode } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Diment } from '~/host/metrics';

const edge = 8;
const arrowSize = 12;

/** Where a popover points: its top, and how far from the app's right edge. */
export interface PopoverAnchor {
  top: number;
  toRight: number;
}

/** The place below the middle of a view. */
export function anchorBelow(view: View | null, done: (anchor: PopoverAnchor) => void) {
  view?.measure((_x, _y, width, height, pageX, pageY) => {
    // In a wide browser window the app is a column in the middle.
    const columnEnd = (Dimensions.get('window').width + Diment.size.width) / 2;
    done({ top: pageY + height + arrowSize, toRight: columnEnd - pageX - width / 2 });
  });
}

interface PopoverProps {
  /** Without it the popover is closed. */
  anchor?: PopoverAnchor;
  colour: string;
  /** Centred under the anchor as far as the edges allow; else as wide as its content, at the edge. */
  width?: number;
  onClose: () => void;
  children: ReactNode;
}

/** A small box with an arrow that points at what has opened it. */
export function Popover({ anchor, colour, width, onClose, children }: PopoverProps) {
  const room = width ? Diment.size.width - width - edge : edge;
  const right = anchor && width ? Math.max(edge, Math.min(room, anchor.toRight - width / 2)) : edge;
  return (
    <ModalLayer visible={anchor !== undefined} dim="transparent" align="fill" onBackdrop={onClose} onBack={onClose}>
      {anchor && (
        <View style={[styles.box, width ? { width } : styles.wide, { top: anchor.top, right, backgroundColor: colour }]}>
          <View style={[styles.arrow, { right: anchor.toRight - right - arrowSize / 2, borderBottomColor: colour }]} />
          {children}
        </View>
      )}
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', minHeight: 12, borderRadius: 8 },
  wide: { minWidth: 145 },
  arrow: {
    position: 'absolute',
    top: -arrowSize / 2,
    borderLeftWidth: arrowSize / 2,
    borderRightWidth: arrowSize / 2,
    borderBottomWidth: arrowSize / 2,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
});
