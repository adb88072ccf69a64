/*
 * Drives the teller with a fake navigator whose route follows `key`, so one assignment changes the
 * screen. The messages that reach the spied `Toast.errorHandle` show which failures were told.
 */
import { navigationRef, type TopLevelNavigator } from '~/core/navigationRef';
import { failureTeller } from './failureTeller';
import { Toast } from './Toast';

let key = 'list';
const navigator = {
  isReady: () => true,
  getCurrentRoute: () => ({ key }),
  getRootState: () => ({ routes: [{ key, name: key }] }),
} as unknown as TopLevelNavigator;

test('a failure is told on the screen where the load began, and while the app starts', () => {
  const toast = jest.spyOn(Toast, 'errorHandle').mockReturnValue();
  navigationRef.current = null;
  const atStart = failureTeller();
  navigationRef.current = navigator;
  atStart({ message: '1' });

  const ofList = failureTeller();
  ofList({ message: '2' });
  key = 'detail';
  ofList({ message: '3' });

  // The route stays the same between load and failure, so the code 401 is what silences this one.
  key = 'phoneLogin';
  const ofEndedSession = failureTeller();
  ofEndedSession({ code: 401, message: '4' });
  expect(toast.mock.calls.map(([error]) => (error as { message: string }).message)).toEqual(['1', '2']);
});
