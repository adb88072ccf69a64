import { useFlashListContext } from '@shopify/flash-list';
import { type ComponentType, isValidElement, type ReactElement, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { HeadScroll } from '~/component/lists/HeadContent';
import { Diment } from '~/host/metrics';

export interface ListHeadHandle {
  scrolledTo: (offset: number) => void;
}

interface ListHeadProps {
  content: ComponentType | ReactElement;
  /** How far below the window's top the rows begin. */
  onRowsBelow: (distance: number) => void;
  ref?: Ref<ListHeadHandle>;
}

/** Each step of a scroll costs a redraw. */
const inSteps = (distance: number) => Math.max(0, Math.floor(distance / 100) * 100);

/** The list measures where its rows begin only when it is drawn itself; a head that grows by itself has it do so again. */
export function ListHead({ content: Content, onRowsBelow, ref }: ListHeadProps) {
  const list = useFlashListContext();
  const height = useRef(0);
  const offset = useRef(0);
  const [scrolled, setScrolled] = useState(0);
  const update = () => {
    setScrolled(inSteps(Math.min(offset.current, height.current + Diment.size.height)));
    onRowsBelow(inSteps(height.current - offset.current));
  };
  useImperativeHandle(ref, () => ({
    scrolledTo: y => {
      offset.current = y;
      update();
    },
  }));
  return (
    <HeadScroll value={scrolled}>
      <View
        onLayout={event => {
          height.current = event.nativeEvent.layout.height;
          update();
          list?.layout();
        }}
      >
        {isValidElement(Content) ? Content : <Content />}
      </View>
    </HeadScroll>
  );
}
