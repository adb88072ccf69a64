import { StyleSheet } from 'react-native';
import { statusBarHeight } from '~/host/metrics';
import { Touchable } from '~/theme/Touchable';
import { videoSnapshot } from '~/utils/videoSnapshot';
import { Video } from '../modals/Video';
import { CloseCross } from './CloseCross';

export interface FilmViewerProps {
  film: string;
  onClose: () => void;
}

/** A video that plays at once. A tap on it pauses; one above or below it closes the viewer. */
export default function FilmViewer({ film, onClose }: FilmViewerProps) {
  const band = statusBarHeight() + 60;
  return (
    <Touchable accessible={false} onPress={onClose} containerStyle={[styles.frame, { paddingVertical: band }]}>
      <Video source={film} poster={videoSnapshot(film, 100, 100)} autoPlay containerStyle={styles.film} />
      <CloseCross onPress={onClose} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 }, film: { flex: 1 } });
