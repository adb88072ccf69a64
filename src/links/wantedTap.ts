import { topScreen } from '~/core/useScreen';

let newestTap = 0;

/**
 * For links that ask the server before they open anything. Called at the tap, it returns whether the user still wants the
 * page: they have neither left the screen on which they tapped nor tapped another such link.
 */
export function wantedTap() {
  const tap = ++newestTap;
  const screen = topScreen();
  return () => tap === newestTap && screen.isOnTop();
}
