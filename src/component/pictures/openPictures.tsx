import { lazy, Suspense } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { LayerFrame } from '~/feedback/overlay/LayerFrame';
import { type OverlayHandle, overlay } from '~/feedback/overlay/overlay';
import type { MediaEntry, MediaViewerProps } from './MediaViewer';
import type { PictureViewerProps } from './PictureViewer';

const PictureViewer = lazy(() => import('./PictureViewer'));
const MediaViewer = lazy(() => import('./MediaViewer'));

const ground = { dim: '#000', align: 'fill' } as const;

const Viewer = (props: PictureViewerProps | MediaViewerProps) => (
  <Suspense fallback={<ActivityIndicator size="large" color="#fff" style={StyleSheet.absoluteFill} />}>
    {'media' in props ? <MediaViewer {...props} /> : <PictureViewer {...props} />}
  </Suspense>
);

export interface PictureOptions extends Omit<PictureViewerProps, 'pictures' | 'index' | 'onClose'> {
  /** The back key does nothing; else it closes the viewer. */
  ignoresBack?: boolean;
}

function open(draw: (close: () => void) => PictureViewerProps | MediaViewerProps, ignoresBack = false): OverlayHandle {
  const close = () => handle.destroy();
  const viewer = (
    <LayerFrame {...ground} onBackdrop={close}>
      <Viewer {...draw(close)} />
    </LayerFrame>
  );
  const handle = overlay.mount(viewer, 'sheet', { animated: true, onBack: ignoresBack ? undefined : close });
  return handle;
}

/** Shows pictures over the whole screen, `index` first: to swipe, pinch and double-tap. A tap closes them. */
export const openPictures = (pictures: readonly string[], index = 0, { ignoresBack, ...options }: PictureOptions = {}) =>
  open(onClose => ({ ...options, pictures, index, onClose }), ignoresBack);

/** Shows the videos and pictures of a goods carousel, with a switch between them. The back key doesn't close them. */
export const openMedia = (media: readonly MediaEntry[], index = 0) => open(onClose => ({ media, index, onClose }), true);
