/*
 * Checks who decides in two row components: when the owner's isShow overrides the handle of
 * TriggerComponent, and what ListItem's switch reports to its owner.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Switch, Text } from 'react-native';
import { ListItem } from './ListItem';
import { TriggerComponent, type TriggerHandle } from './TriggerComponent';

test("the owner's wish wins only when it changes", () => {
  const ref = createRef<TriggerHandle>();
  const draw = (isShow?: boolean) => (
    <TriggerComponent ref={ref} isShow={isShow}>
      <Text>建议</Text>
    </TriggerComponent>
  );
  const shown = () => screen.queryByText('建议') !== null;
  const { rerender } = render(draw(true));
  expect(shown()).toBe(true);
  act(() => ref.current?.hide());
  // The same true again is no change, so the earlier hide stands.
  rerender(draw(true));
  expect(shown()).toBe(false);
  // Passing through false makes the following true a change, which shows the content again.
  rerender(draw(false));
  rerender(draw(true));
  expect(shown()).toBe(true);
  act(() => ref.current?.trigger());
  expect(shown()).toBe(false);
});

test('the switch tells its owner to flip, without a value', () => {
  const onSwitchChange = jest.fn();
  const { rerender } = render(<ListItem title="通知" />);
  // No handler, no switch.
  expect(screen.UNSAFE_queryByType(Switch)).toBeNull();
  rerender(<ListItem title="通知" onSwitchChange={onSwitchChange} />);
  fireEvent(screen.UNSAFE_getByType(Switch), 'valueChange', true);
  // The switch sends true, but the handler must be called with no argument at all.
  expect(onSwitchChange).toHaveBeenCalledWith();
});
