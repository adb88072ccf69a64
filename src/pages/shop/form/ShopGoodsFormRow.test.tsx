/*
 * Drives the form row through its three less obvious paths: a length limit that bends while
 * Chinese is being composed, a week sheet that answers its owner, and a freight picker with
 * nothing to pick from. Toasts are replaced by a spy, so refusals can be counted.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { OverlayHost } from '~/feedback/overlay/OverlayHost';
import { Toast } from '~/feedback/Toast';
import { ShopGoodsFormRow } from './ShopGoodsFormRow';
import type { WeekDayChoice } from './ShopWeekPicker';

const toast = jest.spyOn(Toast, 'show').mockImplementation();
// Clearing wipes the recorded calls but keeps the empty implementation, so no test shows a real
// toast.
beforeEach(() => jest.clearAllMocks());

/**
 * The row shows only what its owner passes back, so typing needs an owner with state; onHold
 * mirrors that state to the test.
 */
function Owner({ first, onHold }: { first: string; onHold: (text: string) => void }) {
  const [content, setContent] = useState(first);
  const hold = (text: string) => {
    setContent(text);
    onHold(text);
  };
  return <ShopGoodsFormRow title="名称" content={content} isEdit isTextAll isTextAllLen textAllLen={5} inputPress={hold} />;
}

test('a text that is too long is refused, but Latin letters on their way to Chinese ones are not', () => {
  let held = '四个汉字';
  render(<Owner first={held} onHold={text => (held = text)} />);
  const input = screen.getByLabelText('名称');
  const type = (text: string, isComposing?: boolean) => fireEvent(input, 'change', { nativeEvent: { text, isComposing } });

  // Phones don't tell whether the input method has finished. What is seen is what a save would send.
  type('四个汉字zi');
  expect([input.props.value, held]).toEqual(['四个汉字zi', '四个汉字zi']);
  type('四个汉字字');
  expect(held).toBe('四个汉字字');
  expect(toast).not.toHaveBeenCalled();

  type('四个汉字字字', false);
  expect([held, toast.mock.calls]).toEqual(['四个汉字字', [['最多可输入5个字']]]);

  // Six, then seven characters pass as composing. Leaving the field brings back the five that
  // stood before them, with the second toast.
  type('四个汉字字z');
  type('四个汉字字zi');
  fireEvent(input, 'blur');
  expect([input.props.value, held]).toEqual(['四个汉字字', '四个汉字字']);
  expect(toast).toHaveBeenCalledTimes(2);
});

test('the week sheet starts from the chosen days and answers with all seven', () => {
  const onComfig = jest.fn();
  render(
    <>
      <ShopGoodsFormRow title="时间" content="" isWeenk selectPickerWeek="1,3" onComfig={onComfig} />
      <OverlayHost />
    </>,
  );
  fireEvent.press(screen.getByLabelText(/时间/));
  fireEvent.press(screen.getByText('周三'));
  fireEvent.press(screen.getByText('周日'));
  fireEvent.press(screen.getByText('确定'));
  // Days 1 and 3 were ticked; the taps clear 3 and tick 7, which leaves Monday and Sunday.
  const [days] = onComfig.mock.calls[0] as [WeekDayChoice[]];
  expect(days.map(({ isSelect }) => isSelect)).toEqual([true, false, false, false, false, false, true]);
});

test('freight templates must exist before one can be chosen', () => {
  render(<ShopGoodsFormRow title="运费" showPicker isFreight pickerList={[]} />);
  fireEvent.press(screen.getByLabelText(/运费/));
  expect(toast).toHaveBeenCalledWith('请先添加物流模版');
});
