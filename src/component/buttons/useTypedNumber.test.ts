import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import { useTypedNumber } from './useTypedNumber';

test.each([
  ['more than the owner takes', '9', '2'],
  ['a number that it takes', '01', '01'],
  ['nothing', '', ''],
])('a field after typing %s', (_, text, shown) => {
  const { result } = renderHook(() => {
    const [value, setValue] = useState(2);
    return useTypedNumber(value, digits => digits && setValue(Math.min(2, Number(digits))));
  });
  act(() => result.current.onChangeText(text));
  expect(result.current.value).toBe(shown);
});
