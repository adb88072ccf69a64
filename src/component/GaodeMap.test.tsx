import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { GaodeMap, type GaodeMapHandle } from './GaodeMap';

test('each result tells what kind of search it answers', async () => {
  const ref = createRef<GaodeMapHandle>();
  const results: [number, string][] = [];
  const dealPages = jest.fn();
  render(<GaodeMap ref={ref} dealPages={dealPages} onPOISearchDone={(list, kind) => results.push([list.length, kind])} />);
  await act(async () => {});
  await act(async () => ref.current?.loadMore(2, ''));
  await act(async () => ref.current?.searchBykeyword('广场'));
  await act(async () => void fireEvent.press(screen.getByLabelText('地图向北移动')));
  expect(results).toEqual([
    [10, 'normal'],
    [2, 'loadMore'],
    [1, 'search'],
    [10, 'normal'],
  ]);
  expect(dealPages).toHaveBeenCalledTimes(1);
});
