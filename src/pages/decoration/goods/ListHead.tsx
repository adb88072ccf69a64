import { useFlashListContext } from '@shopify/flash-list';
import { type ComponentType, isValidElement, type ReactElement } from 'react';
import { View } from 'react-native';

/** The list measures where its rows begin only when it is drawn itself; a head that grows by itself has it do so again. */
export function ListHead({ content: Content }: { content: ComponentType | ReactElement }) {
  const list = useFlashListContext();
  return <View onLayout={() => list?.layout()}>{isValidElement(Content) ? Content : <Content />}</View>;
}
