/*
 * Checks the picking of goods to copy against a mocked goods service: paging past services, the
 * need for a spec, and answers that come in the wrong order. Most steps go through a helper that
 * fills a store with one page of rows, after which the tests call the store as a screen would and
 * read its state.
 */
import { Toast } from '~/feedback/Toast';
import { type ListedGoods, type MerchantGoods, shopGoodsService } from '~/services/shopGoodsService';
import { SelectGoodsStore } from './SelectGoodsStore';

const index = jest.spyOn(shopGoodsService, 'getGoodsIndex');
const detail = jest.spyOn(shopGoodsService, 'getGoodsDetail');
const toast = jest.spyOn(Toast, 'show').mockReturnValue(undefined as never);
/**
 * search returns no promise to wait for. setImmediate fires after the pending promise callbacks,
 * so the mocked answers have reached the store by then.
 */
const settled = () => new Promise(setImmediate);
// Answers queued in one test must not be used up by the next.
beforeEach(() => jest.resetAllMocks());

const specs = [{ id: 11, spec_list: '{"口味":"原味"}' }];
const goods = (id: number, fields: Partial<ListedGoods> = {}) => ({ id, type: 1, lucky_sku: [], ...fields }) as unknown as ListedGoods;
const answer = (list: ListedGoods[], page_count = 1) => ({ list, page: { page_count, total_count: 0 } });
const leaf = { id: 11, spec_info: [{ spec_value: '大' }, { spec_value: '原味' }] } as never;

/**
 * Rows are looked up anew at each call of row, because an edit replaces the row object and an old
 * one would still show its former selection.
 */
async function open(rows: ListedGoods[], isCloneAll = false) {
  const store = new SelectGoodsStore(isCloneAll);
  index.mockResolvedValue(answer(rows));
  store.search('');
  await settled();
  return { store, row: (id: number) => store.list.rows.find(item => item.id === id) as (typeof store.list.rows)[number] };
}

test('pages of services alone are passed over', async () => {
  const service = goods(1, { type: 3 });
  index.mockResolvedValueOnce(answer([service], 3)).mockResolvedValueOnce(answer([service, goods(2)], 3));
  const store = new SelectGoodsStore();
  store.search('');
  await settled();
  expect(store.list.rows.map(({ id }) => id)).toEqual([2]);
  // Page 2 gave a row, so loading goes on at page 3, the last by page_count. It holds a service
  // alone, which ends the list without a new row.
  index.mockResolvedValueOnce(answer([service], 3));
  await store.list.loadMore();
  expect(index).toHaveBeenLastCalledWith(expect.objectContaining({ page: 3 }));
  expect(store.list.hasMore).toBe(false);
});

test('goods with specs are picked after one of these, which stays when other goods are picked', async () => {
  const { store, row } = await open([goods(1, { lucky_sku: specs }), goods(2)]);
  store.pick(row(1));
  expect(toast).toHaveBeenCalledWith('请先选择规格');
  expect(store.picked).toBeUndefined();

  detail.mockResolvedValue({ id: 1, spec_list: [leaf] } as unknown as MerchantGoods);
  await store.openChooser(row(1));
  const group = { name: '大', children: [leaf] };
  store.takeSpec({ id: 11, specGoodData: leaf, specObj: group });
  store.pick(row(1));
  expect(store.picked).toMatchObject({ id: 1, goods_sku_spec: '大;原味', goods_sku_spec_id: 11, spec_list: [group] });
  // These goods have an empty lucky_sku, so they need no spec.
  store.pick(row(2));
  expect(store.picked?.id).toBe(2);
  expect(row(1)).toMatchObject({ selected: false, goods_sku_spec: '大;原味' });
  store.pick(row(2));
  expect(store.picked).toBeUndefined();
});

test('goods that are taken with all specs are picked at once', async () => {
  const { store, row } = await open([goods(1, { lucky_sku: specs })], true);
  store.pick(row(1));
  expect(store.picked).toMatchObject({ id: 1, spec_list: [] });
});

test('the specs of the goods tapped last are opened, whichever answer comes first', async () => {
  const { store, row } = await open([goods(1, { lucky_sku: specs }), goods(2, { lucky_sku: specs })]);
  // The detail request is made before openChooser first waits, so answers[0] belongs to goods 1
  // and answers[1] to goods 2. Resolving them as 2, 1 lets the outdated answer arrive last.
  const answers: ((value: MerchantGoods) => void)[] = [];
  detail.mockImplementation(() => new Promise(resolve => answers.push(resolve)));
  void store.openChooser(row(1));
  void store.openChooser(row(2));
  for (const id of [2, 1]) answers[id - 1]?.({ id, spec_list: [leaf] } as unknown as MerchantGoods);
  await settled();
  expect(store.chooser?.goods.id).toBe(2);
  expect(store.asked).toBeUndefined();
});
