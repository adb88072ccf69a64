/*
 * Checks how numbers are masked and what the user sees when a call can't be made.
 */
import { systemAlert } from '~/feedback/overlay/systemAlert';
import { Toast } from '~/feedback/Toast';
import { hostControl } from '~/host/control';
import { kitPhoneHelper } from './kitPhoneHelper';

jest.mock('~/feedback/overlay/systemAlert', () => ({ systemAlert: jest.fn() }));
jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn() } }));

// Five characters are the fewest that get masked; there the first three and last four overlap, so
// "12345" shows its 2 and 3 twice.
test.each([
  ['13800138000', '138****8000'],
  ['12345', '123****2345'],
  ['1234', undefined],
  [undefined, undefined],
])('%s is shown as %s', (text, masked) => {
  expect(kitPhoneHelper.dataDesensitization(text)).toBe(masked);
});

test('without a dialler the number is shown; a failing one is reported', async () => {
  await kitPhoneHelper.call('10086');
  expect(systemAlert).toHaveBeenCalledWith('提示', '您的设备不支持该功能，请手动拨打 10086', expect.anything());

  hostControl.answer('app.canOpenURL', true);
  // Now the dialler is found but opening fails, which leads to the toast instead of the alert.
  hostControl.answer('app.openURL', false);
  await kitPhoneHelper.call('10086');
  expect(Toast.show).toHaveBeenCalledWith(expect.stringMatching(/^出错了：./));
});
