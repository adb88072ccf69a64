/*
 * Draws a track with a fill inside it, whose width is the given fraction of the room within the
 * border.
 */
import { View } from 'react-native';
import { colors } from '~/theme/colors';

export interface ProgressViewProps {
  /** All sizes in layout units. */
  width?: number;
  /**
   * Half of it is the corner radius, which makes the ends round.
   */
  height?: number;
  /** The filled fraction, not clamped. */
  percent?: number;
  activeColor?: string;
  bgColor?: string;
  hideBorder?: boolean;
}

/** A rounded progress bar. */
export function ProgressView({
  width = 150,
  height = 10,
  percent = 0,
  activeColor = colors.theme,
  bgColor = '#FFE7E1',
  hideBorder = false,
}: ProgressViewProps) {
  // The border lies inside the given size, so it is taken off on both sides: 150 leaves 148, and a
  // `percent` of 0.5 fills 74.
  const border = hideBorder ? 0 : 1;
  const barHeight = height - 2 * border;
  return (
    <View style={{ width, height, backgroundColor: bgColor, borderRadius: height / 2, borderWidth: border, borderColor: activeColor }}>
      <View
        testID="progress-fill"
        style={{ width: (width - 2 * border) * percent, height: barHeight, borderRadius: barHeight / 2, backgroundColor: activeColor }}
      />
    </View>
  );
}
