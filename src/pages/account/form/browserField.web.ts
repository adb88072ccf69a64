import { type RefObject, useLayoutEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/** A browser takes the focus from the text field as soon as the mouse goes down elsewhere. */
export const keepFocus = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };

const count = (text: string) => text.replace(/\s/g, '').length;

/**
 * A browser moves the caret to the end when a field changes what was typed, so that the next key lands in the wrong
 * place. Call the result with the typed text; the caret then keeps as many characters behind it as it had.
 */
export function useSteadyCaret(input: RefObject<TextInput | null>, shown: string) {
  const behind = useRef(0);
  useLayoutEffect(() => {
    if (behind.current === 0) return;
    let place = shown.length;
    while (place > 0 && count(shown.slice(place)) < behind.current) place -= 1;
    behind.current = 0;
    (input.current as unknown as HTMLInputElement).setSelectionRange(place, place);
  }, [input, shown]);
  return (raw: string) => {
    const caret = (input.current as unknown as HTMLInputElement | null)?.selectionEnd;
    behind.current = count(raw.slice(caret ?? raw.length));
  };
}
