/*
 * Checks the watermark stamping through the real overlay host, with the size lookup and the native
 * capture replaced. One test covers a second photo that arrives before the first is done, the
 * other a photo whose size can't be read.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { OverlayHost } from '~/feedback/overlay/OverlayHost';
import { overlay } from '~/feedback/overlay/overlay';
import { hostControl } from '~/host/control';
import { WaterMark } from './WaterMark';

/**
 * Reports the photo as loaded, then moves the fake clock on by 500 ms so that the timers and
 * promises before the capture can run.
 */
const loadPhoto = async () => {
  fireEvent(screen.getByTestId('photo', { includeHiddenElements: true }), 'load', { nativeEvent: {} });
  await act(() => jest.advanceTimersByTimeAsync(500));
};

beforeEach(() => {
  jest.useFakeTimers();
  hostControl.answer('capture.captureView', 'file:///stamped.jpg');
});
afterEach(() => jest.useRealTimers());

test('of two photos in a row only the second is stamped, with all the pixels of a frame 375 wide', async () => {
  jest.spyOn(Image, 'getSize').mockImplementation(((_: string, done: (w: number, h: number) => void) => done(1080, 1440)) as never);
  const first = jest.fn();
  const second = jest.fn();
  render(<OverlayHost />);
  act(() => WaterMark.show('file:///a.jpg', first));
  // This call destroys the first overlay, so `loadPhoto` finds a single photo.
  act(() => WaterMark.show('file:///b.jpg', second));
  await loadPhoto();
  // A photo of 1080 by 1440 scaled to a width of 375 is 1440 * 375 / 1080 = 500 high.
  expect(hostControl.callsTo('capture.captureView')).toEqual([[{ width: 375, height: 500, isSharp: true, quality: 1 }]]);
  expect(second).toHaveBeenCalledWith('file:///stamped.jpg');
  expect(first).not.toHaveBeenCalled();
  expect(overlay.entries()).toHaveLength(0);
});

test('a photo that cannot be read leaves nothing open and hands over nothing', () => {
  jest.spyOn(Image, 'getSize').mockImplementation(((_: string, __: unknown, failed: () => void) => failed()) as never);
  const done = jest.fn();
  render(<OverlayHost />);
  act(() => WaterMark.show('file:///gone.jpg', done));
  expect(overlay.entries()).toHaveLength(0);
  expect(done).not.toHaveBeenCalled();
});
