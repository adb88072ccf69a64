/*
 * Checks that turning goes to the host module on iOS and to the screen's options on Android. The
 * second half runs after os.restore(), so the test setup's own system must not be iOS.
 */
import { NativeModules, Platform } from 'react-native';
import { orientation } from './index';

test('iPhones turn by the host, Android phones with the screen in front', () => {
  const turned = jest.fn();
  NativeModules.DeviceOrientation = { orientation: turned };
  const setOptions = jest.fn();

  const os = jest.replaceProperty(Platform, 'OS', 'ios');
  orientation.turn('landscape', { setOptions });
  orientation.turn('portrait', { setOptions });
  expect(turned.mock.calls).toEqual([['right'], ['left']]);
  expect(setOptions).not.toHaveBeenCalled();
  os.restore();

  orientation.turn('landscape', { setOptions });
  orientation.turn('portrait', { setOptions });
  expect(setOptions.mock.calls).toEqual([[{ orientation: 'landscape_right' }], [{ orientation: 'portrait' }]]);
  // Still two calls, both from the iOS half.
  expect(turned).toHaveBeenCalledTimes(2);
});
