/** For controls inside a text field. On phones a tap on them leaves the focus where it is. */
export const keepFocus = {};
