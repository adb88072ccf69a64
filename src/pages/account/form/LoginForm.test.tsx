/*
 * Renders the login form with its real inputs and rules and drives it as a user would, by label,
 * text and role. The server is faked and the toast is silenced, so what is checked is the visible
 * text, the disabled state of the buttons and the values handed to the submit callback.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from '~/http/fakeServer';
import { FIELD } from './fieldRules';
import { LoginForm } from './LoginForm';

/**
 * Replaced for all the tests below, so calls are recorded and nothing is drawn.
 */
const toast = jest.spyOn(Toast, 'show').mockImplementation();
/**
 * Waits in real time, inside act, so that the inputs' zero-delay timers for preset values have
 * fired and the state they set is rendered.
 */
const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 5)));
/**
 * Works because each input carries its placeholder as its label.
 */
const field = (label: string) => screen.getByLabelText(label);
/**
 * False means that no disabled button has this name, which is also the result when there is no
 * such button.
 */
const isDisabled = (name: string) => screen.queryByRole('button', { name, disabled: true }) !== null;

// With the number preset and no code yet, the code button is enabled while the submit button still
// waits. The number is shown in groups but submitted without blanks.
it('takes a preset number like a typed one and hands on plain digits', async () => {
  fakeServer(() => reply(true));
  const onSubmit = jest.fn();
  render(<LoginForm fields={[FIELD.MOBILE, FIELD.SMS_CODE]} fieldsValue={['13800000001']} smsType="log_in" onSubmit={onSubmit} />);
  await settle();
  expect(screen.getByDisplayValue('138 0000 0001')).toBeTruthy();
  expect([isDisabled('获取验证码'), isDisabled('确定')]).toEqual([false, true]);

  fireEvent.press(screen.getByText('获取验证码'));
  await settle();
  expect(toast).toHaveBeenCalledWith('验证码发送成功');

  fireEvent.changeText(field('短信验证码'), '1234');
  fireEvent.press(screen.getByText('确定'));
  expect(onSubmit).toHaveBeenCalledWith({ mobile: '13800000001', sms_code: '1234' });
});

// Types before settling, while the timer for the preset "owner" is still pending; that timer must
// not overwrite "staff".
it('keeps what is typed as soon as the form is there', async () => {
  render(<LoginForm fields={[FIELD.USER_NAME, FIELD.PWD]} fieldsValue={['owner']} />);
  fireEvent.changeText(field('请输入用户名'), 'staff');
  fireEvent.changeText(field('请输入密码'), 'a123456');
  await settle();
  expect(screen.getByDisplayValue('staff')).toBeTruthy();
  expect(screen.getByDisplayValue('a123456')).toBeTruthy();
  expect(isDisabled('确定')).toBe(false);
});

// The three characters of "abc" are too few for the password rule, yet the tip appears only on
// blur and goes on focus. Emptying the field must leave it masked.
it('blames a field when it is left, until it is entered again', async () => {
  render(<LoginForm fields={[FIELD.USER_NAME, FIELD.PWD]} />);
  await settle();
  const tip = '密码必须是6-12位的数字、英文和符号组合';
  fireEvent.changeText(field('请输入密码'), 'abc');
  expect(screen.queryByText(tip)).toBeNull();
  fireEvent(field('请输入密码'), 'blur');
  expect(screen.getByText(tip)).toBeTruthy();
  fireEvent(field('请输入密码'), 'focus');
  expect(screen.queryByText(tip)).toBeNull();

  fireEvent.press(screen.getByLabelText('清空'));
  expect(field('请输入密码').props.value).toBe('');
  expect(field('请输入密码').props.secureTextEntry).toBe(true);
  fireEvent.press(screen.getByLabelText('显示密码'));
  expect(field('请输入密码').props.secureTextEntry).toBe(false);
});
