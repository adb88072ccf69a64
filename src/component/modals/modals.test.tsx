/*
 * Drives the dialogs and the back-to-top button as their owners do, through a ref, a static `open`
 * or changed properties, then checks what is on screen and which callbacks ran. The dialog tests
 * also render an `OverlayHost`, where an opened dialog can appear. Buttons are found by their
 * Chinese labels, so a changed wording fails here too.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { OverlayHost } from '~/feedback/overlay/OverlayHost';
import { hostApp } from '~/host/app';
import { ConfirmDialog } from './ConfirmDialog';
import { FixedButton, type FixedButtonRef } from './FixedButton';
import { Modal } from './Modal';
import { OkModal, type OkModalRef } from './OkModal';

const press = (label: string) => fireEvent.press(screen.getByText(label));

test('OkModal starts every opening from its defaults', () => {
  const modal = createRef<OkModalRef>();
  const first = jest.fn();
  const second = jest.fn();
  render(
    <>
      <OkModal ref={modal} />
      <OverlayHost />
    </>,
  );
  act(() => modal.current?.show({ title: '发货', sureText: '立即发货', onSure: first, needCancel: false }));
  expect(screen.queryByText('取消')).toBeNull();
  // Neither title, `sureText` nor `onSure` is passed again: the old title must be gone, the button
  // must read '确定', and `first` must stay uncalled.
  act(() => modal.current?.show({ text: '确认删除？', onCannel: second }));
  expect(screen.queryByText('发货')).toBeNull();
  press('确定');
  expect(first).not.toHaveBeenCalled();
  expect(screen.queryByText('确认删除？')).toBeNull();
  act(() => modal.current?.show({ text: '确认删除？', onCannel: second }));
  press('取消');
  expect(second).toHaveBeenCalledTimes(1);
});

test('Modal answers by its buttons only', () => {
  const setVisible = jest.fn();
  const answer = jest.fn();
  render(
    <>
      <Modal visible setModalVisible={setVisible} onConfirm={answer} />
      <OverlayHost />
    </>,
  );
  // The argument is worked out before the mocked value takes effect, so the tap sees a clock fixed
  // one second ahead of the real time.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000);
  fireEvent.press(screen.getByTestId('overlay-backdrop', { includeHiddenElements: true }));
  now.mockRestore();
  // The tap asks the owner to hide the dialog but gives no answer. `visible` stays true here, so
  // both buttons can still be pressed below.
  expect([setVisible.mock.calls, answer.mock.calls]).toEqual([[[false]], []]);
  press('取消');
  press('确定');
  expect(answer.mock.calls).toEqual([[false], [true]]);
});

test('the Android question counts a tap beside its buttons as cancel, once', () => {
  expect(hostApp.os).toBe('android');
  render(<OverlayHost />);
  const cancelfn = jest.fn();
  act(() => ConfirmDialog.open({ title: '取消订单？', cancelfn }));
  const title = screen.getByText('取消订单？');
  // `fireEvent` climbs from the title to the nearest ancestor that handles a press, which stands
  // for a tap beside the buttons.
  fireEvent.press(title);
  expect(cancelfn).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('取消订单？')).toBeNull();
});

test('the back-to-top button keeps what its owner set until the property changes', () => {
  const button = createRef<FixedButtonRef>();
  const isShown = () => screen.queryByLabelText('回到顶部') !== null;
  render(<FixedButton ref={button} />);
  act(() => button.current?.setIsShow(true));
  screen.rerender(<FixedButton ref={button} size={50} />);
  expect(isShown()).toBe(true);
  // `isShow` was missing in both renders above, so the ref's value stood. Going to true and back
  // to missing is a change, and that hides the button.
  screen.rerender(<FixedButton ref={button} isShow />);
  screen.rerender(<FixedButton ref={button} />);
  expect(isShown()).toBe(false);
});
