/*
 * Plays finger movements into a PictureMotion without drawing anything, then reads where the strip
 * and the present picture came to rest and which events were told. A fake clock drives the glides
 * and the waits for a tap or a hold, so each gesture has to let time pass before its result is
 * read.
 */
import { PictureMotion, type Point } from './PictureMotion';

// The phone's own animations don't run here.
jest.mock('~/feedback/overlay/motion', () => ({ useNativeDriver: false }));

/**
 * The square just fits the width. At scale 2 it measures 800 by 800, which leaves 200 of room to
 * either side and none up or down.
 */
const frame = { width: 400, height: 800 };
const square = { width: 400, height: 400 };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * No image loads here, so the sizes that PictureViewer would report are set by hand.
 */
function setUp({ count = 3, index = 1, turnsLate = false, size = square } = {}) {
  const events = { onTurn: jest.fn(), onTap: jest.fn(), onHold: jest.fn() };
  const motion = new PictureMotion(count, index, turnsLate, events);
  motion.frame = frame;
  for (let i = 0; i < count; i++) motion.placement(i).size = size;
  // Outlasts both the glide of 240 ms and the 250 ms in which a second tap may come, yet stays
  // below the 500 ms of a hold.
  const rest = () => jest.advanceTimersByTime(300);
  /** One finger along these places, 100 ms apart. */
  const drag = (...places: Point[]) => {
    // The first place only puts the finger down; movement needs a second one. Time also passes
    // after the last place, so the finger has rested longer than 50 ms when it leaves and no drag
    // here throws the picture.
    for (const place of places) {
      motion.follow([place]);
      jest.advanceTimersByTime(100);
    }
    motion.follow([]);
    rest();
  };
  // No time passes here, so two calls in a row make a double tap.
  const tap = (place: Point = { x: 0, y: 0 }) => {
    motion.follow([place]);
    motion.follow([]);
  };
  const place = () => {
    const { scale, x, y } = motion.placement(motion.index);
    // Adding 0 turns -0 into 0, which `toEqual` tells apart.
    return [scale.at, x.at, y.at].map(value => Math.round(value * 100) / 100 + 0);
  };
  return { events, motion, rest, drag, tap, place };
}

const x = (value: number) => ({ x: value, y: 0 });

// In a frame of 400 a turn needs 10 / 400 = 0.025 of a width: 12 passes with 0.03, 7 fails with
// 0.0175. Turning late, a last step of -2 counts as slow and needs half a width, while one of -32
// is a flick and needs no distance.
test.each([
  ['a short drag to the left brings the next picture', {}, [0, -12], 2],
  ['a short drag to the right brings the one before', {}, [0, 12], 0],
  ['a tiny one stays', {}, [0, -7], 1],
  ['after the last comes none', { index: 2 }, [0, -300], 2],
  ['turning late: a slow drag of a third stays', { turnsLate: true }, [0, -130, -132], 1],
  ['turning late: one that ends quickly moves on', { turnsLate: true }, [0, -100, -132], 2],
  ['turning late: a slow drag of half a width moves on', { turnsLate: true }, [0, -199, -200], 2],
  ['turning late: any drag goes back', { turnsLate: true }, [0, 6, 7], 0],
])('%s', (_, options, places, index) => {
  const { drag, motion, events } = setUp(options);
  const start = motion.index;
  drag(...places.map(x));
  expect(motion.index).toBe(index);
  expect(motion.strip.at).toBeCloseTo(index);
  expect(events.onTurn.mock.calls).toEqual(index === start ? [] : [[index]]);
  expect(events.onTap).not.toHaveBeenCalled();
});

test('one tap is told after a second one could have come; two enlarge at their place, two more undo it', () => {
  const { tap, rest, events, place } = setUp();
  const spot = { x: 100, y: -50 };
  tap(spot);
  tap(spot);
  rest();
  // x is 100 * (1 - 2) = -100, within the room of 200.
  expect(place()).toEqual([2, -100, 0]); // the square is then just as high as the frame
  tap();
  tap();
  rest();
  expect(place()).toEqual([1, 0, 0]);
  expect(events.onTap).not.toHaveBeenCalled();
  tap();
  expect(events.onTap).not.toHaveBeenCalled();
  rest();
  expect(events.onTap).toHaveBeenCalledTimes(1);
});

test('a drag right after a tap closes nothing', () => {
  const { tap, drag, events, motion } = setUp();
  tap();
  drag(x(0), x(-100));
  expect(motion.index).toBe(2);
  expect(events.onTap).not.toHaveBeenCalled();
});

test('two fingers enlarge the spot between them, within limits, and leave one after the other', () => {
  const { motion, rest, place, events } = setUp();
  motion.follow([x(50)]);
  // A finger that joins starts a new measurement: middle 100, spread 100. Spreading to 200 gives
  // scale 2, and x = 100 - 100 * 2 = -100 keeps the spot under the fingers.
  motion.follow([x(50), x(150)]);
  motion.follow([x(0), x(200)]);
  expect(place()).toEqual([2, -100, 0]);
  // During the pinch the scale may reach 6, one and a half times the largest; it settles at 4 once
  // both fingers have left. The finger that stays behind moves nothing.
  motion.follow([x(-2000), x(2000)]);
  motion.follow([x(-2000)]);
  motion.follow([x(0)]);
  motion.follow([]);
  rest();
  expect(place()[0]).toBe(4);
  expect(motion.index).toBe(1);
  motion.follow([x(-200), x(200)]);
  // The spread falls to a twentieth, but the scale stops at 0.5 and then settles at 1.
  motion.follow([x(-10), x(10)]);
  motion.follow([]);
  rest();
  expect(place()).toEqual([1, 0, 0]);
  expect(events.onTap).not.toHaveBeenCalled();
});

test('an enlarged picture moves up to its edge; only a long pull beyond it turns', () => {
  const { tap, rest, drag, motion, place } = setUp();
  tap();
  tap();
  rest();
  // 200 of the 250 use up the room; the other 50 are 0.125 of a width, less than the 0.25 that an
  // enlarged picture needs to turn. The next drag starts at the edge, so its 150 count in full:
  // 0.375.
  drag(x(0), x(-250));
  expect(place()).toEqual([2, -200, 0]);
  expect(motion.index).toBe(1);
  drag(x(0), x(-150));
  expect(motion.index).toBe(2);
  expect(motion.placement(1).scale.at).toBe(1);
});

test('a long, narrow picture comes to the width of the screen and can be read to its end', () => {
  const { tap, rest, drag, place } = setUp({ size: { width: 80, height: 800 } });
  tap({ x: 0, y: -400 });
  tap({ x: 0, y: -400 });
  rest();
  // 400 / 80 gives scale 5, at which the height of 4000 leaves (4000 - 800) / 2 = 1600 of room.
  expect(place()).toEqual([5, 0, 1600]);
  drag({ x: 0, y: 400 }, { x: 0, y: -400 });
  expect(place()).toEqual([5, 0, 800]);
});

test('a held finger is told, and neither taps nor turns', () => {
  const { events, drag } = setUp();
  // Six places of 100 ms each keep the finger down past the 500 ms of a hold.
  drag(...Array(6).fill(x(0)));
  expect(events.onHold).toHaveBeenCalledTimes(1);
  expect(events.onTap).not.toHaveBeenCalled();
});
