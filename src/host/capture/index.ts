/*
 * Takes a picture of a view into a temporary file with react-native-view-shot, which is loaded
 * when a picture is taken.
 */
import { PixelRatio } from 'react-native';
import { hostApp } from '~/host/app';
import type { CaptureView } from './types';

export const captureView: CaptureView = async (view, { width, height, isSharp, quality }) => {
  const { captureRef } = await import('react-native-view-shot');
  // The library takes pixels on Android, and on iPhones points.
  const unit = hostApp.os === 'ios' ? PixelRatio.get() : 1;
  // At a pixel ratio of 3, a width of 900 is passed as 300 on iPhones and as 900 on Android.
  const size = isSharp ? {} : { width: width / unit, height: height / unit };
  return captureRef(view, { ...size, quality, format: 'jpg', result: 'tmpfile' });
};
