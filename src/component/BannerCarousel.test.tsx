/*
 * Drives the carousel by faked scroll events and fake timers, since it takes a slide as settled
 * only after scrolling has been quiet for a while.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { Diment } from '~/host/metrics';
import { jumpFn } from '~/links/jump';
import { BannerCarousel } from './BannerCarousel';

jest.mock('~/links/jump', () => ({ jumpFn: jest.fn() }));

const { width } = Diment.size;
const scroller = () => screen.UNSAFE_getByType(ScrollView);
/**
 * The place counts the leading copy, so with a loop place 1 is the first slide. The 200 ms outlast
 * the carousel's rest time of 120.
 */
const restAt = (place: number) => {
  fireEvent.scroll(scroller(), { nativeEvent: { contentOffset: { x: place * width } } });
  act(() => jest.advanceTimersByTime(200));
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the copies at both ends count as the slides that they stand for', () => {
  const turned: number[] = [];
  const drawn = jest.fn(({ item }: { item: string }) => <Text>{item}</Text>);
  const draw = () => (
    <BannerCarousel data={['甲', '乙', '丙']} renderItem={drawn} autoplay={false} onSnapToItem={index => turned.push(index)} />
  );
  const { rerender } = render(draw());
  // With three slides, place 2 is index 1, and its repeat reports nothing. Place 4, the copy at
  // the end, gives (4 - 1 + 3) % 3 = 0; place 0 gives (0 - 1 + 3) % 3 = 2.
  for (const place of [2, 2, 4, 0]) restAt(place);
  expect(turned).toEqual([1, 0, 2]);

  // The data array is new at each draw, but its strings and the renderer are the same, so the
  // memoized slides are not drawn again.
  const before = drawn.mock.calls.length;
  rerender(draw());
  expect(drawn).toHaveBeenCalledTimes(before);
});

test('without a loop there are no copies', () => {
  render(<BannerCarousel data={['甲', '乙']} renderItem={({ item }) => <Text>{item}</Text>} loop={false} />);
  expect(screen.getAllByText(/./)).toHaveLength(2);
});

test('a record jumps, also without a link', () => {
  render(BannerCarousel.renderMainItem({ item: { img: 1, businessType: 2 } }));
  fireEvent.press(screen.root);
  expect(jumpFn).toHaveBeenCalledWith(undefined, 2);
});
