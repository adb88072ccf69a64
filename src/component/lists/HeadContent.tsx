import { createContext, type ReactNode, useContext, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** How far the surrounding list has been scrolled; told in steps. */
export const HeadScroll = createContext(0);

const PartIsFar = createContext(false);
const farDistance = 150;

/** One of the parts below each other in the head of a long list. Its costly content leaves while it is far above the window. */
export function HeadPart({ children }: { children: ReactNode }) {
  const scrolled = useContext(HeadScroll);
  const end = useRef(Number.POSITIVE_INFINITY);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        end.current = layout.y + layout.height;
      }}
    >
      <PartIsFar value={scrolled > end.current + farDistance}>{children}</PartIsFar>
    </View>
  );
}

/** Costly content of a head's part: while the part is far away, an empty box keeps its place. */
export function HeadContent({ style, testID, children }: { style?: StyleProp<ViewStyle>; testID?: string; children: ReactNode }) {
  const isFar = useContext(PartIsFar);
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
