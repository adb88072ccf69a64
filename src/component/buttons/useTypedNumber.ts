import { useEffect, useState } from 'react';

/**
 * The text of a quantity's field. What is typed stays until the field is left or its owner takes another number: an
 * emptied field can be typed into, and a refused number gives way to the one that holds.
 */
export function useTypedNumber(value: number | string, onType: (digits: string) => void) {
  const [typed, setTyped] = useState<string>();
  const [last, setLast] = useState(value);
  if (!Object.is(value, last)) {
    setLast(value);
    // An emptied field counts as 1, and must not show that before the user types on.
    if (typed !== undefined && Number(typed || 1) !== Number(value)) setTyped(undefined);
  }
  // An owner that keeps its number, as at its limit, shows no change.
  useEffect(() => {
    if (typed && Number(typed) !== Number(value)) setTyped(undefined);
  }, [typed, value]);
  return {
    value: typed ?? String(value),
    onChangeText(text: string) {
      const digits = text.replace(/\D/g, '');
      setTyped(digits);
      onType(digits);
    },
    onBlur: () => setTyped(undefined),
  };
}
