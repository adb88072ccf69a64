import { type RefObject, useLayoutEffect, useState } from 'react';
import type { TextInput } from 'react-native';

/** A browser takes the focus from the text field as soon as the mouse goes down elsewhere. */
export const keepFocus = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };

const count = (text: string) => text.replace(/\s/g, '').length;

/**
 * A browser moves the caret to the end when a field changes what was typed, so that the next key lands in the wrong
 * place. Call the result with the typed text; the caret then keeps as many characters behind it as it had. It stands
 * before a blank rather than after it, where the delete key would find nothing to delete.
 */
export function useSteadyCaret(input: RefObject<TextInput | null>) {
  // State, for the caret also moves when the field ends up showing the same as before.
  const [typed, setTyped] = useState({ raw: '', behind: 0 });
  useLayoutEffect(() => {
    const field = input.current as unknown as HTMLInputElement;
    const shown = field.value;
    if (typed.behind === 0 || shown === typed.raw) return;
    let place = shown.length;
    while (place > 0 && (count(shown.slice(place)) < typed.behind || shown[place - 1] === ' ')) place -= 1;
    field.setSelectionRange(place, place);
  }, [input, typed]);
  return (raw: string) => {
    const caret = (input.current as unknown as HTMLInputElement | null)?.selectionEnd;
    setTyped({ raw, behind: count(raw.slice(caret ?? raw.length)) });
  };
}
