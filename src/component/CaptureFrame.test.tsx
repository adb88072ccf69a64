/*
 * Checks when the frame captures its pictures. The test itself fires their load and error events,
 * hostControl answers the capture with a fixed file, and fake timers let the frame's waiting pass.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { hostControl } from '~/host/control';
import { CaptureFrame, CapturePicture } from './CaptureFrame';

beforeEach(() => {
  jest.useFakeTimers();
  hostControl.reset();
  hostControl.answer('capture.captureView', 'file:///picture.jpg');
});
afterEach(() => jest.useRealTimers());

/**
 * Queries skip elements hidden from accessibility unless told otherwise, so this finds a picture
 * whether it is hidden or not.
 */
const happens = (picture: string, event: 'load' | 'error') =>
  fireEvent(screen.getByTestId(picture, { includeHiddenElements: true }), event, { nativeEvent: {} });
/**
 * The async form also runs promise callbacks between timers, so an awaited capture can reach its
 * handler.
 */
const wait = () => act(() => jest.advanceTimersByTimeAsync(500));

function draw(...sources: string[]) {
  const handlers = { onCapture: jest.fn(), onError: jest.fn() };
  render(
    <CaptureFrame width={10} height={10} {...handlers}>
      {sources.map((source, place) => (
        <CapturePicture key={String(place + 1)} testID={String(place + 1)} source={source} />
      ))}
    </CaptureFrame>,
  );
  return handlers;
}

test('waits for every picture, however often one reports, and captures once', async () => {
  const { onCapture } = draw('https://a.example/1.png', 'https://a.example/2.png', '');
  happens('1', 'load');
  // A bare count of load events would reach two here with the second picture still outstanding.
  // The late repeat further down must likewise not bring a second capture.
  happens('1', 'load');
  await wait();
  expect(onCapture).not.toHaveBeenCalled();
  happens('2', 'load');
  await wait();
  happens('2', 'load');
  await wait();
  expect(onCapture.mock.calls).toEqual([['file:///picture.jpg']]);
});

test('without any picture there is nothing to wait for', async () => {
  const { onCapture } = draw('');
  await wait();
  expect(onCapture).toHaveBeenCalledTimes(1);
});

test('a picture that fails is told, and nothing is captured', async () => {
  const { onCapture, onError } = draw('https://a.example/1.png');
  happens('1', 'error');
  await wait();
  expect([onCapture.mock.calls.length, onError.mock.calls.length]).toEqual([0, 1]);
});
