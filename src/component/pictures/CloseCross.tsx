/*
 * Draws a cross as a button at the left edge, placed just below the status bar, and leaves the
 * closing to `onPress`.
 */
import { StyleSheet } from 'react-native';
import { statusBarHeight } from '~/host/metrics';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** In the corner of a viewer. */
export const CloseCross = ({ onPress }: { onPress: () => void }) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel="关闭"
    onPress={onPress}
    containerStyle={[styles.close, { top: statusBarHeight() }]}
  >
    <Text style={styles.cross}>✕</Text>
  </Touchable>
);

/**
 * The touch area is far larger than the glyph. `FilmViewer` adds the same 60 to its band, so
 * change both together.
 */
const styles = StyleSheet.create({
  close: { position: 'absolute', left: 0, width: 60, height: 60, alignItems: 'center', justifyContent: 'center' },
  cross: { color: '#fff', fontSize: 22 },
});
