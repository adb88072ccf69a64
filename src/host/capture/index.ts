import type { CaptureView } from './types';

export const captureView: CaptureView = async (view, options) => {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { ...options, format: 'jpg', result: 'tmpfile' });
};
