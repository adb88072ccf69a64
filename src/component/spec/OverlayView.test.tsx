/*
 * Presses through the rendered panel and checks what reaches `confirm` and `closeModal`. The cases
 * cover a list with a choice, a list that lacks the wanted id, and goods without specs.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { OverlayView } from './OverlayView';

jest.useFakeTimers(); // a toast would keep the run open

const spec = (id: string, size: string, stock: string) => ({
  id,
  stock,
  sales_price: '9.9',
  spec_info: [{ spec_text: '尺码', spec_value: size }],
});

// Size 's' is sold out, so 'm' is chosen at opening. The typed text keeps its digits, 12, and plus
// makes 13, within the stock of 20.
test('the typed quantity goes out as a number, and the panel closes', () => {
  const confirm = jest.fn();
  const closeModal = jest.fn();
  const list = [spec('s', '小', '0'), spec('m', '中', '20')];
  render(<OverlayView specData={list} confirm={confirm} closeModal={closeModal} />);
  fireEvent.changeText(screen.getByLabelText('数量'), '1a2');
  fireEvent.press(screen.getByText('＋'));
  fireEvent.press(screen.getByText('确认'));
  expect(confirm).toHaveBeenCalledWith({ id: 'm', specGoodData: list[1], specObj: list[1] }, 13);
  expect(closeModal).toHaveBeenCalledTimes(1);
});

test('a wanted combination that the new list lacks leaves nothing chosen', () => {
  const confirm = jest.fn();
  const draw = (id: string, list = [spec('s', '小', '3')]) => (
    <OverlayView specData={list} specID={id} confirm={confirm} closeModal={() => {}} />
  );
  const { rerender } = render(draw('s'));
  // Both props change together, because the chooser takes over a new list only with a new id.
  rerender(draw('gone', [spec('x', '大', '3')]));
  fireEvent.press(screen.getByText('确认'));
  expect(confirm).not.toHaveBeenCalled();
});

test('goods without specs answer with the id "0"', () => {
  const confirm = jest.fn();
  // Null is needed here; leaving `specData` out would open the chooser with an empty list.
  render(<OverlayView specData={null} carItem={{ goods_price: '39.9', stock: 6 }} confirm={confirm} closeModal={() => {}} />);
  screen.getByText('库存：6');
  fireEvent.press(screen.getByText('确认'));
  expect(confirm).toHaveBeenCalledWith({ id: '0' });
});
