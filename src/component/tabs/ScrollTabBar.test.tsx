/*
 * Checks which tab ScrollTabBar holds active after taps, calls through its handle and redraws, and
 * which of these reach `onChange`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ScrollTabBar, type ScrollTabBarHandle } from './ScrollTabBar';

const active = () => screen.getAllByRole('tab').findIndex(tab => tab.props.accessibilityState.selected);

const press = (name: string) => fireEvent.press(screen.getByText(name));

test('the bar keeps the chosen tab through redraws and follows its owner when the owner turns', () => {
  const ref = createRef<ScrollTabBarHandle>();
  const onChange = jest.fn();
  const draw = (initPage?: number) => <ScrollTabBar ref={ref} data={['甲', '乙', '丙']} initPage={initPage} onChange={onChange} />;
  const { rerender } = render(draw());

  press('乙');
  expect(onChange).toHaveBeenLastCalledWith(1);
  // `initPage` is undefined both times and so stays 0: no change, hence no reset of the tapped
  // tab.
  rerender(draw());
  expect(active()).toBe(1);

  act(() => ref.current?.setActiveByIndex(2));
  expect(active()).toBe(2);
  // This tab is already active through the silent call before, so the tap reports nothing and the
  // count below stays at 1.
  press('丙');
  rerender(draw(1));
  expect(active()).toBe(1);
  expect(onChange).toHaveBeenCalledTimes(1);

  act(() => ref.current?.setActiveByIndex(0, true));
  expect(onChange).toHaveBeenLastCalledWith(0);
});
