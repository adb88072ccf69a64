import { useFlashListContext } from '@shopify/flash-list';
import type { Ref } from 'react';
import { View, type ViewProps } from 'react-native';

/** A row's size is reported a little late: the list, which may have become shorter since, would throw at a row that it no longer knows. */
export function ListRow({ index, onLayout, ...rest }: ViewProps & { index: number; ref?: Ref<View> }) {
  const list = useFlashListContext();
  return <View {...rest} onLayout={event => list?.getRef()?.getLayout(index) && onLayout?.(event)} />;
}
