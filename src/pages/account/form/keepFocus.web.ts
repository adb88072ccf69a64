/** A browser takes the focus from the text field as soon as the mouse goes down elsewhere. */
export const keepFocus = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };
