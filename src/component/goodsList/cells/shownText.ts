import { screen } from '@testing-library/react-native';

interface Element {
  children?: (Element | string)[] | null;
}
const textOf = (node: Element | string): string => (typeof node === 'string' ? node : (node.children ?? []).map(textOf).join(''));

/** For tests: all that the screen says, in one piece. */
export const shownText = () => textOf({ children: [screen.toJSON()].flat() as Element[] });
