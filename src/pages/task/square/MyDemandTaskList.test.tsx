/*
 * Renders the list of taken tasks against a stubbed service and counts the rows, to show that
 * equal ids are not merged within a page or across pages.
 */
import { act, render, screen } from '@testing-library/react-native';
import { MyDemandTaskList } from './MyDemandTaskList';
import { type SquareTask, taskItemService } from './taskItemService';

jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => jest.requireActual('~/component/lists/fakeMeasures'));

test('a task that was taken several times is listed as often, on whichever page', async () => {
  // Only `created_at` tells these records apart.
  const taken = (created_at: number) =>
    ({ id: 7, title: '发朋友圈', content: '', shop_name: '', amount: 5, created_at, status: 20 }) as SquareTask;
  const pages = [[taken(3), taken(2)], [taken(1)]];
  // Page 1 holds 2 of 3 tasks, so a second page is due.
  jest
    .spyOn(taskItemService, 'otoTaskMineList')
    .mockImplementation(async ({ page }) => ({ list: pages[page - 1] ?? [], total_count: 3, commission_count: 0 }));
  render(<MyDemandTaskList type={2} onLook={jest.fn()} onTake={jest.fn()} />);
  await act(() => new Promise<void>(resolve => setTimeout(resolve, 500)));
  expect(screen.getAllByText('发朋友圈')).toHaveLength(3);
});
