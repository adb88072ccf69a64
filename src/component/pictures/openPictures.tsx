import { lazy, type ReactNode, Suspense } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { LayerFrame } from '~/feedback/overlay/LayerFrame';
import { type OverlayHandle, overlay } from '~/feedback/overlay/overlay';
import type { MediaEntry } from './MediaViewer';
import type { PictureViewerProps } from './PictureViewer';

const PictureViewer = lazy(() => import('./PictureViewer'));
const FilmViewer = lazy(() => import('./FilmViewer'));
const MediaViewer = lazy(() => import('./MediaViewer'));

const ground = { dim: '#000', align: 'fill' } as const;

export interface PictureOptions extends Omit<PictureViewerProps, 'pictures' | 'index' | 'onClose'> {
  /** The back key does nothing; else it closes the viewer. */
  ignoresBack?: boolean;
}

function open(draw: (close: () => void) => ReactNode, ignoresBack = false): OverlayHandle {
  const close = () => handle.destroy();
  const viewer = (
    <LayerFrame {...ground} onBackdrop={close}>
      <Suspense fallback={<ActivityIndicator size="large" color="#fff" style={StyleSheet.absoluteFill} />}>{draw(close)}</Suspense>
    </LayerFrame>
  );
  const handle = overlay.mount(viewer, 'sheet', { animated: true, onBack: ignoresBack ? undefined : close });
  return handle;
}

/** Shows pictures over the whole screen, `index` first: to swipe, pinch and double-tap. A tap closes them. */
export const openPictures = (pictures: readonly string[], index = 0, { ignoresBack, ...options }: PictureOptions = {}) =>
  open(close => <PictureViewer {...options} pictures={pictures} index={index} onClose={close} />, ignoresBack);

/** Shows the videos and pictures of a goods carousel, with a switch between them. The back key doesn't close them. */
export const openMedia = (media: readonly MediaEntry[], index = 0) =>
  open(close => <MediaViewer media={media} index={index} onClose={close} />, true);

/** Plays a video at once, over the whole screen. */
export const openFilm = (film: string) => open(close => <FilmViewer film={film} onClose={close} />);
