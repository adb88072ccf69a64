import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/** For controls inside a text field. On phones a tap on them leaves the focus where it is. */
export const keepFocus = {};

/** Phones keep the caret in place themselves when a field changes what was typed. */
export const useSteadyCaret = (_input: RefObject<TextInput | null>) => (_raw: string) => {};
