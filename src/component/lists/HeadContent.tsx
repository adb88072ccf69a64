import { createContext, type ReactNode, useContext, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** Whether the head of the surrounding list has been scrolled far out of the window. */
export const HeadIsFar = createContext(false);

/** Costly content in the head of a long list: while the head is far away, an empty box keeps its place. */
export function HeadContent({ style, testID, children }: { style?: StyleProp<ViewStyle>; testID?: string; children: ReactNode }) {
  const isFar = useContext(HeadIsFar);
  const height = useRef<number>(undefined);
  return (
    <View
      testID={testID}
      style={isFar ? [style, { height: height.current }] : style}
      onLayout={event => {
        height.current = event.nativeEvent.layout.height;
      }}
    >
      {isFar && height.current !== undefined ? null : children}
    </View>
  );
}
