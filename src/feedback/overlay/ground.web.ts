import type { View } from 'react-native';

/** Else Enter would press the button below once more that opened the dialog. */
export function holdGround(host: View | null, held: boolean) {
  const element = host as unknown as HTMLElement | null;
  for (const sibling of element?.parentElement?.children ?? []) if (sibling !== element) (sibling as HTMLElement).inert = held;
}
