/*
 * Renders the field against a fake server and presses its send button twice, first while the user
 * request fails and then once it succeeds.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from '~/http/fakeServer';
import { SmsCodeInput } from './SmsCodeInput';

/**
 * Waits one setImmediate turn inside act, so that pending promise callbacks and the renders they
 * cause are done.
 */
const settled = () => act(() => new Promise(setImmediate));

it('sends no code to a number that is not known, but asks for it', async () => {
  jest.spyOn(Toast, 'show').mockImplementation();
  const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();
  let isDown = true;
  const sent = fakeServer(({ url }) => {
    if (!url.endsWith('/ucenter')) return reply(null);
    return isDown ? { body: { code: 422, message: '服务器忙' } } : reply({ user: { mobile: '13800138000' } });
  });
  // The mobile numbers of the codes requested so far, read from the form-encoded bodies.
  const codes = () =>
    sent.filter(({ url }) => url.endsWith('/sms/send')).map(({ body }) => new URLSearchParams(String(body)).get('mobile'));
  const press = async () => {
    const { unmount } = render(<SmsCodeInput type="sms" useType="sms_code" tag onChange={() => {}} />);
    fireEvent.press(screen.getByRole('button'));
    await settled();
    unmount();
  };
  // The failed lookup must end in one error toast and no code request.
  await press();
  expect(toast).toHaveBeenCalledTimes(1);
  expect(codes()).toEqual([]);
  isDown = false;
  await press();
  expect(codes()).toEqual(['13800138000']);
});
