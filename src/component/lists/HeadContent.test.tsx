import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { HeadContent, HeadIsFar } from './HeadContent';

const Head = ({ isFar }: { isFar: boolean }) => (
  <HeadIsFar value={isFar}>
    <HeadContent testID="box">
      <Text>好物</Text>
    </HeadContent>
  </HeadIsFar>
);

test('content of a far head leaves, its place stays, and it comes back', async () => {
  const view = await render(<Head isFar={false} />);
  await fireEvent(screen.getByTestId('box'), 'layout', { nativeEvent: { layout: { height: 300 } } });
  await view.rerender(<Head isFar />);
  expect(screen.queryByText('好物')).toBeNull();
  expect(StyleSheet.flatten(screen.getByTestId('box').props.style)).toEqual({ height: 300 });
  await view.rerender(<Head isFar={false} />);
  expect(screen.getByText('好物')).toBeTruthy();
});
