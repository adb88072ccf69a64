/*
 * Tests the flash sale and the row of goods with navigation, the goods service and the goods cell
 * replaced by mocks. Each test sets the answers it needs, renders the block, lets pending promises
 * settle and then checks the requests sent and the text drawn.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { GoodItemProps } from '~/component/goodsList/GoodItem';
import type { DecorationProp } from '~/core/appTypes';
import { navigationService } from '~/core/navigationService';
import { goodsApi } from '~/services/goodsApi';
import { HorizontalGoodList } from './HorizontalGoodList';
import { RushToBuy } from './RushToBuy';

jest.mock('~/core/navigationService', () => ({ navigationService: { goToRoute: jest.fn() } }));
jest.mock('~/services/goodsApi', () => ({
  goodsApi: { getSubCategoryList: jest.fn(), getFlashSaleBarList: jest.fn(), getFlashGoodsList: jest.fn() },
}));
// The stub prints title and type as one text, so a single query checks both the goods and the
// layout chosen for them. `Text` is required inside the factory because Jest hoists the mock above
// the imports.
jest.mock('~/component/goodsList/GoodItem', () => {
  const { Text } = jest.requireActual('react-native');
  return { GoodItem: ({ data, type }: GoodItemProps) => <Text>{`${data?.title ?? data?.shortTitle} ${type}`}</Text> };
});

const api = jest.mocked(goodsApi);
/**
 * An empty async `act` lets resolved promises and the state updates that follow them finish before
 * the checks.
 */
const settle = () => act(async () => {});

// Clears recorded calls, without which the checks that a request was not sent would see those of
// earlier tests. Implementations set by `mockResolvedValue` stay.
beforeEach(() => jest.clearAllMocks());

describe('the flash sale', () => {
  const openWith = async (statuses: number[]) => {
    // Slot 2 gets hour type 8 and the time 20:00, so a slot can be recognised by either.
    api.getFlashSaleBarList.mockResolvedValue(statuses.map((status, index) => ({ hour_type: 6 + index, time: `${index}0:00`, status })));
    api.getFlashGoodsList.mockResolvedValue({ list: [{ uid: '1', shortTitle: '棉袜' }], nextPage: 2 } as never);
    render(<RushToBuy />);
    await settle();
  };

  test.each([
    [[1, 1, 2, 2], 1],
    [[2, 2], 0],
    [[1, 1, 1], 2],
  ])('of slots with the states %j shows the goods of number %i', async (statuses, active) => {
    await openWith(statuses);
    expect(api.getFlashGoodsList).toHaveBeenCalledWith({ min_id: 1, hour_type: 6 + active });
    expect(screen.getByText('棉袜 flash')).toBeOnTheScreen();
    // The stubbed cells are plain texts, so the slots are the only buttons and their indexes
    // match.
    expect(screen.getAllByRole('button')[active]).toBeSelected();
  });

  it('opens the slot that is tapped among all slots of the sale', async () => {
    await openWith([1, 1, 2]);
    fireEvent.press(screen.getByText('20:00'));
    // 20:00 is slot 2, and the five places before the server's slots make it tab 7.
    expect(navigationService.goToRoute).toHaveBeenCalledWith('flashSale', { tabId: 7 });
  });

  it('keeps its skeleton without slots', async () => {
    await openWith([]);
    expect(screen.getByTestId('flash-sale-skeleton')).toBeOnTheScreen();
    expect(api.getFlashGoodsList).not.toHaveBeenCalled();
  });
});

describe('a row of goods', () => {
  const block = (businessType: number): DecorationProp[] => [{ type: 'setting', businessType, config: { data: { id: 31, field: 'hot' } } }];
  const goods = (title: string, source_type = 0) => ({
    title: '幸运专区',
    now: 1,
    source_data: { item_list: [{ item_id: title, title, source_type }] },
  });
  const place = (id: number) => ({
    district: { id, name: `区 ${id}` },
    localData: { id: 5, name: '杭州市' },
    userLocalInfo: { id: 5, name: '杭州市', latitude: null, longitude: null },
  });

  // The last column is whether the 查看更多 button is expected: here only for business 2.
  test.each([
    [1, 0, 'default_v', false],
    [2, 1, 'default_v', true],
    [2, 2, 'OtoLuckyCriticHor', true],
    [3, 3, 'ZyLuckyCriticHor', false],
    [3, 0, 'default_v', false],
  ])('of business %i and source %i draws %s cells', async (businessType, source, layout, hasMore) => {
    api.getSubCategoryList.mockResolvedValue(goods('袜子', source));
    render(<HorizontalGoodList config={block(businessType)} {...place(12)} />);
    await settle();
    expect(screen.getByText(`袜子 ${layout}`)).toBeOnTheScreen();
    expect(screen.queryByLabelText('查看更多') !== null).toBe(hasMore);
  });

  it('follows the district, and drops the answer for the one before', async () => {
    // Keeps the `resolve` of each request in order, so the test decides when and in which order
    // the answers arrive.
    const answers: ((answer: unknown) => void)[] = [];
    api.getSubCategoryList.mockImplementation(() => new Promise(resolve => answers.push(resolve as never)));
    const { rerender } = render(<HorizontalGoodList config={block(2)} {...place(12)} />);
    rerender(<HorizontalGoodList config={block(2)} {...place(13)} />);
    // The null coordinates of `place` are expected as 0 in the query, and the field `hot` as the
    // sort `hot_des`. A second query for district 13 shows that a changed district asks again.
    expect(api.getSubCategoryList.mock.calls.map(([query]) => query)).toEqual(
      [12, 13].map(district_id => ({ type: 1, page_no: 1, page_size: 5, id: 31, sort: 'hot_des', lat: 0, lon: 0, district_id })),
    );
    // The newer request is answered first and the older one last, so a late answer for district 12
    // would overwrite the goods of 13 if it were not dropped.
    await act(async () => answers[1]?.(goods('新')));
    await act(async () => answers[0]?.(goods('旧')));
    expect(screen.getByText(/新/)).toBeOnTheScreen();
    expect(screen.queryByText(/旧/)).toBeNull();
  });

  // No district, city or user position is passed, unlike in the tests above, which spread `place`.
  it('of local life asks nothing on a page that knows no place', async () => {
    render(<HorizontalGoodList config={block(2)} />);
    await settle();
    expect(api.getSubCategoryList).not.toHaveBeenCalled();
  });
});
