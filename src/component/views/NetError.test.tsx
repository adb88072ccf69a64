/*
 * Checks that a press on the button holds one overlay entry until the refresh settles, and which
 * callback wins when two are given.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { overlay } from '~/feedback/overlay/overlay';
import { NetError } from './NetError';

const press = () => act(async () => void fireEvent.press(screen.getByText('刷新')));

test('the busy overlay ends with the refresh, also when that fails', async () => {
  // Replaced once `doRefresh` runs, so that the test itself decides when the refresh fails and can
  // look at the overlay before.
  let fail = () => {};
  const doRefresh = jest.fn(() => new Promise((_, reject) => (fail = () => reject(new Error('offline')))));
  render(<NetError doRefresh={doRefresh} />);
  await press();
  expect(overlay.entries()).toHaveLength(1);
  await act(async () => fail());
  expect(overlay.entries()).toHaveLength(0);
});

test("as a screen it runs its route's refresh", async () => {
  const own = jest.fn();
  const ofRoute = jest.fn();
  render(<NetError doRefresh={own} route={{ params: { doRefresh: ofRoute } }} />);
  await press();
  expect(ofRoute).toHaveBeenCalledTimes(1);
  expect(own).not.toHaveBeenCalled();
});
