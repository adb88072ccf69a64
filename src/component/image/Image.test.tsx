/*
 * Checks two behaviours of the pictures in Image: how NetImage derives its height from the loaded
 * size, and how isFocusHide drops the source while the screen is not focused. No picture is
 * fetched; load events and a small navigation object stand in for the outside world.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Image, NetImage } from './Image';

const picture = () => screen.getByTestId('picture');
const size = () => {
  const { width, height } = StyleSheet.flatten(picture().props.style);
  return [width, height];
};
/**
 * expo-image passes the content of nativeEvent on to onLoad, where NetImage reads source.
 */
const load = (width: number, height: number) => fireEvent(picture(), 'load', { nativeEvent: { source: { width, height } } });

test('a network picture takes its own proportions, and those of the next picture when the address changes', () => {
  const { rerender } = render(<NetImage testID="picture" source="http://h/a.png" width={300} />);
  expect(size()).toEqual([300, 300]);
  load(750, 1500);
  expect(size()).toEqual([300, 600]);
  // A second load for the same address is ignored; it would otherwise give a height of about
  // 600.8.
  load(749, 1500);
  expect(size()).toEqual([300, 600]);

  rerender(<NetImage testID="picture" source="http://h/b.png" width={300} />);
  expect(size()).toEqual([300, 300]);
  load(100, 50);
  expect(size()).toEqual([300, 150]);
});

test('a picture that hides with its screen comes back with it', () => {
  let focused = true;
  const listeners = new Set<() => void>();
  const navigation = {
    isFocused: () => focused,
    // Focus and blur subscribe the same function, which the set holds once.
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  const focus = (value: boolean) =>
    act(() => {
      // The value must change before the listeners run, because they make the hook read isFocused
      // again.
      focused = value;
      for (const listener of listeners) listener();
    });
  render(
    <NavigationContext.Provider value={navigation as never}>
      <Image testID="picture" source="http://h/a.png" isFocusHide />
    </NavigationContext.Provider>,
  );
  // The fallback keeps stringify from returning undefined when the source is dropped.
  const shown = () => JSON.stringify(picture().props.source ?? []).includes('a.png');
  expect(shown()).toBe(true);
  focus(false);
  expect(shown()).toBe(false);
  focus(true);
  expect(shown()).toBe(true);
});
