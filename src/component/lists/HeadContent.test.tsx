/*
 * Plays the part of the layout engine and of the scrolling list: layout events tell the box its
 * height and the part its end, and each rerender with another scroll value decides whether the
 * text is drawn.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { HeadContent, HeadPart, HeadScroll } from './HeadContent';

const Head = ({ scrolled }: { scrolled: number }) => (
  <HeadScroll value={scrolled}>
    <HeadPart>
      <HeadContent testID="box">
        <Text>好物</Text>
      </HeadContent>
    </HeadPart>
  </HeadScroll>
);

test('content far above the window leaves, its place stays, and it comes back', async () => {
  const view = await render(<Head scrolled={0} />);
  await fireEvent(screen.getByTestId('box'), 'layout', { nativeEvent: { layout: { height: 300 } } });
  // The part ends at 500 + 300 = 800, so its content leaves beyond 800 + 150 = 950: at 900 it is
  // still drawn, at 1000 it isn't.
  await fireEvent(screen.root as never, 'layout', { nativeEvent: { layout: { y: 500, height: 300 } } });
  await view.rerender(<Head scrolled={900} />);
  expect(screen.getByText('好物')).toBeTruthy();
  await view.rerender(<Head scrolled={1000} />);
  expect(screen.queryByText('好物')).toBeNull();
  expect(StyleSheet.flatten(screen.getByTestId('box').props.style)).toEqual({ height: 300 });
  await view.rerender(<Head scrolled={800} />);
  expect(screen.getByText('好物')).toBeTruthy();
});
