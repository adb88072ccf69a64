/*
 * Renders decorated pages under fake timers to see when the splash link is opened. Page content
 * and opening duties are mocked away, so only the delay and the stored link matter.
 */
import { act, render } from '@testing-library/react-native';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { DecorationPage } from './CustomDecoration';

jest.mock('./openingDuties', () => ({ runOpeningDuties: jest.fn() }));
jest.mock('./GoodsPage', () => ({ GoodsPage: () => null }));

const page = { headComponent: [], bodyComponent: [] };
const openLink = jest.spyOn(navigationService, 'openLink').mockImplementation();
const wait = (time: number) => act(() => void jest.advanceTimersByTime(time));

test('the first custom page that stays open follows the link of the splash ad', () => {
  jest.useFakeTimers();
  const jumpConf = { type: 'applinks', applinksData: { type: 'o2o', shop_id: 8 } };
  appStore.appConfig = { ...appStore.appConfig, adConf: { jumpConf } };

  const closed = render(<DecorationPage config={page} />);
  wait(1900);
  // At 1900 ms the delay of 2000 isn't over, and unmounting clears the timer; the link stays
  // stored for the next page.
  closed.unmount();
  wait(1000);
  expect(openLink).not.toHaveBeenCalled();

  // The first round uses the link up, so the second adds no call.
  for (let opening = 0; opening < 2; opening++) {
    render(<DecorationPage config={page} />);
    wait(2000);
  }
  expect(openLink.mock.calls).toEqual([['BusinessDetails', { shop_id: 8 }]]);
});
