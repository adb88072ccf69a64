/*
 * Runs the hook inside a small owner that keeps the number in its own state, because the hook's
 * answer depends on what the owner does with the digits it reports.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import { useTypedNumber } from './useTypedNumber';

test.each([
  ['more than the owner takes', '9', '2'],
  ['a number that it takes', '01', '01'],
  ['nothing', '', ''],
])('a field after typing %s', (_, text, shown) => {
  const { result } = renderHook(() => {
    // The owner caps at 2. Typing 9 leaves its state at 2, so the field falls back to 2; 01 equals
    // the new 1 and stays as typed.
    const [value, setValue] = useState(2);
    return useTypedNumber(value, digits => digits && setValue(Math.min(2, Number(digits))));
  });
  act(() => result.current.onChangeText(text));
  expect(result.current.value).toBe(shown);
});

test('a field emptied over a 3 stays empty while its owner counts 1, and follows the next step', () => {
  const { result } = renderHook(() => {
    const [value, setValue] = useState(3);
    // Emptying takes the owner from 3 to 1, which an empty field counts as, so the text stays
    // empty. The step to 2 differs and replaces it.
    return { ...useTypedNumber(value, digits => setValue(Number(digits || 1))), setValue };
  });
  act(() => result.current.onChangeText(''));
  expect(result.current.value).toBe('');
  act(() => result.current.setValue(2));
  expect(result.current.value).toBe('2');
});
