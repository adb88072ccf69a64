/*
 * Drives Playback without a film: the tests call `loaded`, `progressed`, `ended` and `failed` as a
 * player would, and the shared `seek` mock records where the film is sent. Fake timers carry the
 * wait before a play counts, and the fake server's list of requests shows how many counts went
 * out.
 */
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from '~/http/fakeServer';
import { formatTime, shortTime } from './formatTime';
import { Playback } from './Playback';

jest.useFakeTimers();

const seek = jest.fn();
const player = (contentId: number | undefined = 7, hasCover = true) => new Playback({ hasCover, seek, contentId: () => contentId });

beforeEach(() => seek.mockClear());

test('times show their hours where they must', () => {
  // The fraction of 75.9 is dropped, and 360,000 seconds are 100 hours, so the hours may outgrow
  // two digits.
  expect([0, 75.9, 3725, 360_000].map(formatTime)).toEqual(['00:00:00', '00:01:15', '01:02:05', '100:00:00']);
  expect([65, 3725].map(shortTime)).toEqual(['01:05', '01:02:05']);
});

test('a play counts once, five seconds after its start, whatever happens meanwhile', async () => {
  const sent = fakeServer(() => reply(true));
  const playback = player();
  playback.toggle();
  await jest.advanceTimersByTimeAsync(2000);
  playback.toggle();
  playback.toggle();
  // 2000 + 2900 = 4900 ms after the first start: the pause between neither stopped the timer nor
  // set it anew.
  await jest.advanceTimersByTimeAsync(2900);
  expect(sent).toHaveLength(0);
  await jest.advanceTimersByTimeAsync(200);
  // At 5100 ms the play has counted, so further starts set no timer.
  playback.toggle();
  playback.toggle();
  await jest.advanceTimersByTimeAsync(9000);
  expect(sent.map(({ query }) => query)).toEqual([expect.stringContaining('id=7')]);
});

test('a film started anew while its count is on the way adds none', async () => {
  // Never answers, which keeps the request under way. Playback marks the play as counted before it
  // waits for the answer, so the second start sets no timer.
  const sent = fakeServer(() => new Promise(() => {}));
  const playback = player();
  playback.toggle();
  await jest.advanceTimersByTimeAsync(5000);
  playback.pause();
  playback.toggle();
  await jest.advanceTimersByTimeAsync(5000);
  expect(sent).toHaveLength(1);
});

test('a play that failed to count is told at the next start; other films and closed players tell none', async () => {
  let isDown = true;
  const sent = fakeServer(() => (isDown ? new Error('Network Error') : reply(true)));
  const playback = player();
  playback.toggle();
  await jest.advanceTimersByTimeAsync(6000);
  isDown = false;
  // The server is back, yet time alone sends nothing: only a new start sets the timer again.
  await jest.advanceTimersByTimeAsync(6000);
  expect(sent).toHaveLength(1);
  playback.pause();
  playback.toggle();
  await jest.advanceTimersByTimeAsync(6000);
  expect(sent).toHaveLength(2);

  // Built by hand, since `player(undefined)` would fall back to the default id 7. Its timer fires
  // but finds no id to send.
  const other = new Playback({ hasCover: false, seek, contentId: () => undefined });
  other.toggle();
  const closed = player();
  closed.toggle();
  // Clears the pending timer before the five seconds are over.
  closed.end();
  await jest.advanceTimersByTimeAsync(6000);
  expect(sent).toHaveLength(2);
});

test('after its end the film shows its cover and begins anew', () => {
  const playback = player();
  playback.toggle();
  playback.loaded(60, 42, false);
  expect(seek).toHaveBeenLastCalledWith(42);
  playback.progressed(59);
  playback.ended();
  expect(playback).toMatchObject({ isPaused: true, position: 0, isCoverShown: true });
  // `ended` has left a mark to start over, so this start seeks to 0 instead of resuming.
  playback.toggle();
  expect(seek).toHaveBeenLastCalledWith(0);
  expect(playback.isCoverShown).toBe(false);
});

test('a film that failed is loaded again at the next start, from its beginning', () => {
  const told = jest.spyOn(Toast, 'show').mockImplementation();
  const playback = player();
  playback.toggle();
  playback.loaded(60, 42, false);
  playback.failed();
  expect(told).toHaveBeenCalledWith('视频加载失败');
  const { load } = playback;
  // Forgets the seek to 42 from the first load, so that the last check sees only what follows the
  // failure.
  seek.mockClear();
  playback.toggle();
  expect(playback.load).not.toBe(load);
  // The same start of 42 is passed over this time, because the failure made the film start over.
  playback.loaded(60, 42, false);
  expect(seek).not.toHaveBeenCalled();
});

test('a stopped player gives the film back and resumes where its owner says', () => {
  const playback = player();
  playback.toggle();
  playback.loaded(60, 0, false);
  playback.progressed(20);
  playback.stop();
  expect(playback).toMatchObject({ hasFilm: false, isPaused: true, position: 0, isCoverShown: true });
  playback.toggle();
  // Unlike a failure, `stop` leaves no mark to start over, so the owner's 33 is used.
  playback.loaded(60, 33, false);
  expect(seek).toHaveBeenLastCalledWith(33);
  expect(playback.position).toBe(33);
});

test('a film that starts stops the one that plays', () => {
  const [first, second] = [player(), player()];
  first.toggle();
  // The players share no object here; the module itself remembers which one plays and pauses it.
  second.toggle();
  expect([first.isPaused, second.isPaused]).toEqual([true, false]);
});
