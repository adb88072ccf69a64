/** Sets a one-line text smaller until it fits its box. */
export type FitText = (text: unknown) => void;
