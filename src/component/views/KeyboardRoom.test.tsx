/*
 * Checks the bottom padding that `KeyboardRoom` gives its content once the keyboard is shown,
 * using a mocked measurement and hand-made layout events.
 */
import { act, fireEvent, render } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet, View } from 'react-native';
import { KeyboardRoom } from './KeyboardRoom';

const { measure } = jest.requireActual<{ default: { measure: jest.Mock } }>('@react-native/jest-preset/jest/MockNativeMethods').default;

// A header of 100 stands above a view that ends with the window, at 800.
test.each([
  ['covers the lower part', 500, 300],
  ['has made the window smaller', 800, 0],
])('the content ends above a keyboard that %s', async (_, screenY, paddingBottom) => {
  // The last argument is the top on the page: 100 + 700 = 800, so a keyboard starting at 500
  // covers 300.
  measure.mockImplementation(done => done(0, 100, 360, 700, 0, 100));
  const { root } = render(
    <KeyboardRoom>
      <View />
    </KeyboardRoom>,
  );
  const [, room] = root.findAll((node: { type: unknown }) => node.type === 'View');
  const event = { persist() {}, nativeEvent: { layout: { x: 0, y: 0, width: 360, height: 700 } } };
  fireEvent(root, 'layout', event);
  fireEvent(room as typeof root, 'layout', event);
  // The height is 300 in both cases, so only `screenY` tells them apart.
  await act(async () => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY, height: 300 } }));
  expect(StyleSheet.flatten(room?.props.style)).toMatchObject({ paddingBottom });
});
