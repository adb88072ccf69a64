/*
 * Checks how `Loaded` behaves when its first read is refused, and what a press on the retry brings
 * after that.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '~/feedback/Toast';
import { Text } from '~/theme/Text';
import { Loaded } from './Loaded';

test('a refusal is told only where asked, and another try brings the record', async () => {
  const toast = jest.spyOn(Toast, 'errorHandle').mockReturnValue();
  // Just the first call rejects, so the read that the retry starts gets the record.
  const load = jest.fn(async () => '记录').mockRejectedValueOnce({ message: '已删除' });
  const draw = (record: string) => <Text>{record}</Text>;
  const view = render(
    <Loaded tellsFailure load={load}>
      {draw}
    </Loaded>,
  );
  fireEvent.press(await screen.findByText(/刷新|重试/));
  await screen.findByText('记录');
  expect(toast.mock.calls).toEqual([[{ message: '已删除' }]]);

  view.unmount();
  render(<Loaded load={() => Promise.reject({ message: '已删除' })}>{draw}</Loaded>);
  await screen.findByText(/刷新|重试/);
  // Still the one call from the first view.
  expect(toast).toHaveBeenCalledTimes(1);
});
