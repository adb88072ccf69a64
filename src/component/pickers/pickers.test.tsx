/*
 * Renders the pickers and drives them as a user would, with scroll events on the wheels and a
 * press on the confirm button, then compares what the callbacks received. Wheels are addressed by
 * their place among the rendered scroll views, counted from 0 on the left.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { KitColumnPickerModal } from './KitColumnPickerModal';
import { KitDatePickerModal } from './KitDatePickerModal';
import { PointsFilterPicker } from './PointsFilterPicker';
import { wheelRowHeight } from './WheelColumn';

const confirm = () => fireEvent.press(screen.getByText('确定'));
/**
 * The 4 extra units leave the wheel slightly off the row, so the tests also cover the rounding:
 * row 2 gives 104, and 104 / 50 rounds to 2.
 */
const turn = (wheel: number, row: number) =>
  fireEvent.scroll(screen.UNSAFE_getAllByType(ScrollView)[wheel] as never, {
    nativeEvent: { contentOffset: { x: 0, y: row * wheelRowHeight + 4 } },
  });

// An empty, negative or too large selection falls back to the first entry, and confirming reports
// that index although no wheel was turned.
test.each([
  [1, 1],
  ['', 0],
  [-1, 0],
  [7, 0],
])('an unturned column opened at %p reports the entry on show', (selectedValue, index) => {
  const chosen = jest.fn();
  render(<KitColumnPickerModal pickerList={['一次性付款', '分期付款']} selectedValue={selectedValue} onComfig={chosen} />);
  confirm();
  expect(chosen).toHaveBeenCalledWith(index);
});

// The count stays at 1 after the second confirm, since an empty list has no entry to report.
test('a turned column reports its new entry, an empty one nothing', () => {
  const chosen = jest.fn();
  const { rerender } = render(<KitColumnPickerModal pickerList={['一次性付款', '分期付款']} selectedValue={1} onComfig={chosen} />);
  turn(0, 0);
  confirm();
  expect(chosen.mock.calls).toEqual([[0]]);
  rerender(<KitColumnPickerModal pickerList={[]} onComfig={chosen} />);
  confirm();
  expect(chosen).toHaveBeenCalledTimes(1);
});

test('the points filters report under their names', () => {
  const chosen = jest.fn();
  render(<PointsFilterPicker datatype="type" title="积分" type={2} sureClick={chosen} />);
  expect(screen.getByText('积分扣减')).toBeTruthy();
  confirm();
  const year = String(new Date().getFullYear());
  render(<PointsFilterPicker datatype="date" year={year} day="10" sureClick={chosen} />);
  confirm();
  turn(0, 0);
  // Row 2 of the month wheel is March.
  turn(1, 2);
  expect(screen.getByText('2015-3')).toBeTruthy();
  confirm();
  expect(chosen.mock.calls).toEqual([[{ type: '2' }], [{ date: `${year}-10` }], [{ date: '2015-3' }]]);
});

test('the date picker starts at the moment of its opening', () => {
  jest.useFakeTimers({ now: new Date(2030, 0, 5, 9, 30) });
  const chosen = jest.fn();
  render(<KitDatePickerModal mode="date" sureClick={chosen} />);
  confirm();
  // The third wheel holds the days. Its row 1 is the 6th, so it begins at the 5th, the day of
  // opening.
  turn(2, 1);
  confirm();
  expect(chosen.mock.calls).toEqual([[new Date(2030, 0, 5, 9, 30)], [new Date(2030, 0, 6, 9, 30)]]);
  jest.useRealTimers();
});

// The offset stays at 2 × 50 = 100, where the wheel started, even after the turn to row 0.
test('turning a wheel never moves it: Android scrolls to every new offset that it is given', () => {
  render(<KitColumnPickerModal pickerList={['一', '二', '三']} selectedValue={2} />);
  const offset = () => screen.UNSAFE_getByType(ScrollView).props.contentOffset;
  turn(0, 0);
  expect(offset()).toEqual({ x: 0, y: 2 * wheelRowHeight });
});
