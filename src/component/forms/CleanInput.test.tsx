/*
 * Checks what a phone field of at most 11 digits reports after cleaning and cutting.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CleanInput } from './CleanInput';

// The first text has 13 characters, so cutting before cleaning would lose two digits. In the last
// case the old value wins.
it.each([
  ['a pasted number keeps its last digits', '', '138 0013 8000', '13800138000'],
  ['what is too long is cut', '', '138 0013 80001', '13800138000'],
  ['a full field loses nothing to a key in its middle', '13800138000', '138900138000', '13800138000'],
])('%s', async (_, value, typed, taken) => {
  const onChangeText = jest.fn();
  await render(
    <CleanInput aria-label="电话" value={value} maxLength={11} clean={text => text.replace(/\D/g, '')} onChangeText={onChangeText} />,
  );
  await fireEvent.changeText(screen.getByLabelText('电话'), typed);
  expect(onChangeText).toHaveBeenCalledWith(taken);
});
