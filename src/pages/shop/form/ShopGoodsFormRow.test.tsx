import { fireEvent, render, screen } from '@testing-library/react-native';
import { OverlayHost } from '~/feedback/overlay/OverlayHost';
import { Toast } from '~/feedback/Toast';
import { ShopGoodsFormRow } from './ShopGoodsFormRow';
import type { WeekDayChoice } from './ShopWeekPicker';

const toast = jest.spyOn(Toast, 'show').mockImplementation();
beforeEach(() => jest.clearAllMocks());

test('a text that is too long is refused, but Latin letters on their way to Chinese ones are not', () => {
  const inputPress = jest.fn();
  render(<ShopGoodsFormRow title="名称" content="四个汉字" isEdit isTextAll isTextAllLen textAllLen={5} inputPress={inputPress} />);
  const input = screen.getByLabelText('名称');
  const type = (text: string, isComposing?: boolean) => fireEvent(input, 'change', { nativeEvent: { text, isComposing } });
  type('四个汉字zi', true);
  expect(input.props.value).toBe('四个汉字zi');
  expect(inputPress).not.toHaveBeenCalled();
  type('四个汉字字', true);
  expect(inputPress.mock.calls).toEqual([['四个汉字字']]);
  expect(toast).not.toHaveBeenCalled();
  type('四个汉字字字', false);
  expect(toast).toHaveBeenCalledWith('最多可输入5个字');
  expect(input.props.value).toBe('四个汉字');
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
  const [days] = onComfig.mock.calls[0] as [WeekDayChoice[]];
  expect(days.map(({ isSelect }) => isSelect)).toEqual([true, false, false, false, false, false, true]);
});

test('freight templates must exist before one can be chosen', () => {
  render(<ShopGoodsFormRow title="运费" showPicker isFreight pickerList={[]} />);
  fireEvent.press(screen.getByLabelText(/运费/));
  expect(toast).toHaveBeenCalledWith('请先添加物流模版');
});
