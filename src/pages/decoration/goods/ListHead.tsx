import { useFlashListContext } from '@shopify/flash-list';
import { type ComponentType, isValidElement, type ReactElement, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { HeadIsFar } from '~/component/lists/HeadContent';
import { Diment } from '~/host/metrics';

export interface ListHeadHandle {
  scrolledTo: (offset: number) => void;
}

/** The list measures where its rows begin only when it is drawn itself; a head that grows by itself has it do so again. */
export function ListHead({ content: Content, ref }: { content: ComponentType | ReactElement; ref?: Ref<ListHeadHandle> }) {
  const list = useFlashListContext();
  const height = useRef(0);
  const [isFar, setIsFar] = useState(false);
  useImperativeHandle(ref, () => ({ scrolledTo: offset => setIsFar(offset > height.current + Diment.size.height) }), []);
  return (
    <HeadIsFar value={isFar}>
      <View
        onLayout={event => {
          height.current = event.nativeEvent.layout.height;
          list?.layout();
        }}
      >
        {isValidElement(Content) ? Content : <Content />}
      </View>
    </HeadIsFar>
  );
}
