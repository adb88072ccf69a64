/*
 * Runs the map against a simulated host: one test covers a phone that cannot be located, the other
 * the kind reported with each result. Answers arrive asynchronously, so each step is awaited
 * inside `act` before anything is checked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { appStore } from '~/core/appStore';
import { hostControl } from '~/host/control';
import { GaodeMap, type GaodeMapHandle } from './GaodeMap';

beforeEach(() => hostControl.reset());

const answer = (code: number) => hostControl.answer('eventManager.startLocation', { code, data: { latitude: 28.2, longitude: 112.9 } });
/**
 * Of the five arguments of a search only the keyword and the latitude are kept; the latitude tells
 * which position was used.
 */
const searched = () => hostControl.callsTo('eventManager.searchPOI').map(([keyword, , , latitude]) => [keyword, latitude]);

test.each([
  ['around where the app last knew the user', { latitude: 26.5, longitude: 111.6 }, [['', '26.5']], 0],
  ['nothing without any position', { latitude: null, longitude: null }, [], 1],
])('a phone that is not found searches %s', async (_, position, searches, told) => {
  // Any code but 1000 is a failure, so the 28.2 in this answer must not turn up in a search.
  answer(0);
  appStore.userLocalInfo = { id: 1, name: '', ...position };
  const onNoPosition = jest.fn();
  render(<GaodeMap dealPages={() => {}} onNoPosition={onNoPosition} />);
  await act(async () => {});
  expect(searched()).toEqual(searches);
  expect(onNoPosition).toHaveBeenCalledTimes(told);
});

test('each result tells what kind of search it answers', async () => {
  const ref = createRef<GaodeMapHandle>();
  const results: [number, string][] = [];
  const dealPages = jest.fn();
  render(<GaodeMap ref={ref} dealPages={dealPages} onPOISearchDone={(list, kind) => results.push([list.length, kind])} />);
  await act(async () => {});
  // The map holds one current kind for all searches. A result that came in after the next search
  // had begun would carry the later kind, hence the wait after each step.
  await act(async () => ref.current?.loadMore(2, ''));
  await act(async () => ref.current?.searchBykeyword('广场'));
  await act(async () => void fireEvent.press(screen.getByLabelText('地图向北移动')));
  expect(results).toEqual([
    [10, 'normal'],
    [2, 'loadMore'],
    [1, 'search'],
    [10, 'normal'],
  ]);
  // Only moving the map sends the owner back to its first page; paging and typing do not.
  expect(dealPages).toHaveBeenCalledTimes(1);
});
