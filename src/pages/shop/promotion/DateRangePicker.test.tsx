/*
 * Confirms the start, then the end, in one picker and checks what its owner is told after each.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DateRangePicker } from './DateRangePicker';

test('each side is confirmed by itself, and the labels name the days', () => {
  const sureClick = jest.fn();
  // Month 2 is March. The 900 milliseconds make sure that seconds are cut off and not rounded up.
  const nowDate = new Date(2026, 2, 5, 14, 30, 15, 900);
  render(<DateRangePicker mode="date" nowDate={nowDate} sureClick={sureClick} />);
  const seconds = Math.floor(nowDate.getTime() / 1000);
  fireEvent.press(screen.getByText('确定'));
  // The end is still 0, as nothing has been chosen for it.
  expect(sureClick).toHaveBeenLastCalledWith({ startTimeStamp: seconds, endTimeStamp: 0 });
  screen.getByText('2026年03月05日');
  fireEvent.press(screen.getByText('结束时间'));
  fireEvent.press(screen.getByText('确定'));
  expect(sureClick).toHaveBeenLastCalledWith({ startTimeStamp: seconds, endTimeStamp: seconds });
});
