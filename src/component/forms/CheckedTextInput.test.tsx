/*
 * Drives the field through raw change and blur events, because `isComposing` decides whether an
 * unfit text is held as a draft or refused at once. `accept` records what reaches the owner,
 * `toast` records refusals, and `shown` reads what the user sees.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '~/feedback/Toast';
import { CheckedTextInput } from './CheckedTextInput';

const toast = jest.spyOn(Toast, 'show').mockImplementation();
const accept = jest.fn();
// Clears the recorded calls but keeps the empty implementation of `Toast.show`, so no test shows a
// real toast.
beforeEach(() => jest.clearAllMocks());

function show(reg: RegExp, value = '') {
  render(<CheckedTextInput type="input" title="名称" value={value} reg={reg} toast="只可输入汉字" onBlur={accept} />);
  const input = screen.getByLabelText('名称');
  return {
    type: (text: string, isComposing?: boolean) => fireEvent(input, 'change', { nativeEvent: { text, isComposing } }),
    leave: () => fireEvent(input, 'blur'),
    shown: () => screen.getByLabelText('名称').props.value,
  };
}

/**
 * The star lets an empty text match too.
 */
const chinese = /^[\u4E00-\u9FA5]*$/;

test('Latin letters on their way to Chinese ones are let through, and never reach the owner', () => {
  const field = show(chinese);
  for (const text of ['g', 'gong si']) field.type(text, true);
  expect(field.shown()).toBe('gong si');
  field.type('公司', true);
  expect([toast.mock.calls.length, accept.mock.calls]).toEqual([0, [['公司']]]);

  // An explicit `false` says that typing has finished, so the text is refused at once instead of
  // waiting for blur.
  field.type('公司a', false);
  expect(toast).toHaveBeenCalledWith('只可输入汉字');
  expect(field.shown()).toBe('公司');
});

test('a phone that tells nothing of its input method is judged when the field is left', () => {
  const field = show(chinese, '公司');
  field.type('公司abc');
  expect(toast).not.toHaveBeenCalled();
  field.leave();
  expect(toast).toHaveBeenCalledTimes(1);
  expect(field.shown()).toBe('公司');
  expect(accept).not.toHaveBeenCalled();
});

test('other texts are refused at once; clearing always counts', () => {
  // The starting value isn't checked against the pattern: "12-3" stays although it doesn't match.
  const field = show(/^\d*$/, '12-3');
  field.type('12-34');
  expect(field.shown()).toBe('12-3');
  field.type('');
  expect(accept.mock.calls).toEqual([['']]);
});

// Blanks must go before the cut: "138 0013 8000" cut to 11 characters first would keep only nine
// digits.
test.each([
  ['a pasted number in groups is taken whole', /^\d*$/, '138 0013 8000', '13800138000'],
  ['what is too long is cut', /^\d*$/, '138001380001', '13800138000'],
  ['a number that may be anything is joined before it is cut, too', '', '138 0013 8000', '13800138000'],
])('%s', (_, reg, typed, taken) => {
  render(<CheckedTextInput type="input" title="电话" reg={reg as RegExp} keyboardType="numeric" maxLength={11} onBlur={accept} />);
  fireEvent(screen.getByLabelText('电话'), 'change', { nativeEvent: { text: typed } });
  expect(accept.mock.calls).toEqual([[taken]]);
  expect(toast).not.toHaveBeenCalled();
});

// Without its blank the text equals the accepted "138", so the field judges it as typed and the
// pattern refuses it.
test('a single blank is refused', () => {
  const field = show(/^\d*$/, '138');
  field.type('138 ');
  expect(toast).toHaveBeenCalledTimes(1);
  expect(field.shown()).toBe('138');
});
