/*
 * Checks that a failing child leaves its neighbour standing, is reported once for the same
 * failure, and is drawn again when its data is good.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { hostControl } from '~/host/control';
import { ErrorBoundary } from './ErrorBoundary';

/**
 * Without a price, `toFixed` is called on undefined and throws a TypeError during drawing.
 */
function Price({ goods }: { goods: { price?: number } }) {
  return <Text>{(goods.price as number).toFixed(2)}</Text>;
}
const row = (goods: { price?: number }) => (
  <>
    <ErrorBoundary name="Goods" fallback={<Text>加载失败</Text>}>
      <Price goods={goods} />
    </ErrorBoundary>
    <Text>neighbour</Text>
  </>
);

test('a failing part costs its own place only, is reported once, and comes back with its next record', () => {
  hostControl.reset();
  jest.spyOn(console, 'error').mockImplementation(); // React writes each caught failure there
  render(row({}));
  screen.getByText('加载失败');
  screen.getByText('neighbour');
  // `row` builds new child elements, so the boundary tries again; the same failure text must not
  // be reported twice.
  screen.rerender(row({}));
  screen.getByText('加载失败');
  expect(hostControl.callsTo('nativeMethod.errorUpload')).toEqual([[expect.stringContaining('组件Goods-----TypeError')]]);
  screen.rerender(row({ price: 5 }));
  screen.getByText('5.00');
  expect(screen.queryByText('加载失败')).toBeNull();
});
