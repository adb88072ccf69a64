/*
 * Tests the overlay store together with the host that draws it and the `ModalLayer` that feeds it.
 * The store belongs to the module and outlives a test, so what a test mounts it must also close.
 * Back presses come in as host events and end either at an element's `onBack` or at the app's
 * exit.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, TextInput } from 'react-native';
import { hostControl } from '~/host/control';
import { ModalLayer } from './ModalLayer';
import { OverlayHost } from './OverlayHost';
import { type OverlayHandle, overlay } from './overlay';

/** `act` hands back no values. */
function mount(...args: Parameters<typeof overlay.mount>) {
  let handle: OverlayHandle | undefined;
  act(() => {
    handle = overlay.mount(...args);
  });
  return handle as OverlayHandle;
}
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});

const pressBack = () => act(() => hostControl.emit('app.back'));
const exits = () => hostControl.callsTo('app.exitApp').length;

test('layers keep their order whatever was mounted first, and the back key goes to the topmost element', () => {
  const onBack = jest.fn();
  // Mounted before there is a host: the store keeps the entry, and the host finds it on its first
  // render.
  const early = overlay.mount(<Text>toast</Text>, 'toast');
  render(<OverlayHost />);
  const dialog = mount(<Text>dialog</Text>, 'dialog', { animated: true });
  const sheet = mount(<Text>sheet</Text>, 'sheet', { onBack });
  expect(screen.getAllByText(/./).map(element => element.props.children)).toEqual(['sheet', 'dialog', 'toast']);

  // The dialog has no `onBack`, yet it swallows the key; the sheet below must not get it.
  pressBack();
  expect(onBack).not.toHaveBeenCalled();
  // From here on the sheet is topmost, even while the dialog fades out, for closing entries are
  // passed over.
  act(dialog.destroy);
  pressBack();
  expect(onBack).toHaveBeenCalledTimes(1);
  act(() => {
    sheet.destroy();
    sheet.destroy();
  });
  const before = exits();
  pressBack(); // nothing but a toast is left, which doesn't hold the key
  expect(exits()).toBe(before + 1);
  act(early.destroy);
  expect(screen.queryAllByText(/./)).toEqual([]);
});

/**
 * The name lives in the owner, outside the host, so typed text returns to the field only if each
 * render of the owner updates the mounted element.
 */
function Owner({ visible = true }: { visible?: boolean }) {
  const [name, setName] = useState('a');
  return (
    <ModalLayer visible={visible}>
      <TextInput value={name} onChangeText={setName} />
      <Text>hello {name}</Text>
    </ModalLayer>
  );
}

test('a modal layer follows its owner, keeps the state of its children and leaves with it', () => {
  const app = (owner: React.ReactNode) => (
    <>
      {owner}
      <OverlayHost />
    </>
  );
  render(app(<Owner />));
  fireEvent.changeText(screen.getByDisplayValue('a'), 'b');
  screen.getByText('hello b');
  // Hiding destroys the entry, and showing mounts a new one. The `b` survives because the owner
  // stayed mounted.
  screen.rerender(app(<Owner visible={false} />));
  expect(screen.queryByText('hello b')).toBeNull();
  screen.rerender(app(<Owner />));
  screen.getByText('hello b');
  // Here the owner itself goes, so only the cleanup of `ModalLayer` can take the layer away.
  screen.rerender(app(null));
  expect(screen.queryByText('hello b')).toBeNull();
});

const Broken = (): never => {
  throw new Error('no goods');
};

test('a dialog that cannot be drawn says so and can be closed', () => {
  const failure = jest.spyOn(console, 'error').mockImplementation(); // React writes each caught failure there
  const onBack = jest.fn();
  render(<OverlayHost />);
  mount(<Broken />, 'dialog', { onBack });
  screen.getByText('组件加载失败');
  // The fallback's button calls `onBack` first and then removes the entry at once, without a fade.
  fireEvent.press(screen.getByText('确定'));
  expect(onBack).toHaveBeenCalled();
  expect(overlay.entries()).toEqual([]);
  failure.mockRestore();
});
