import type { CaptureView } from './types';

export const captureView: CaptureView = async (view, { width, height, isSharp, quality }) => {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { ...(!isSharp && { width, height }), quality, format: 'jpg', result: 'tmpfile' });
};
