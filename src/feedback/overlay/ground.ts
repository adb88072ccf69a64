import type { View } from 'react-native';

/** Keeps the keyboard's focus out of the screens while something stands above them. Phones do this by themselves. */
export function holdGround(_host: View | null, _held: boolean) {}
