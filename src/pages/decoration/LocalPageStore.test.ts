import { Toast } from '~/feedback/Toast';
import { fakeServer, reply, type SentRequest } from '~/http/fakeServer';
import { LocalPageStore } from './LocalPageStore';
import { readPage } from './pageModel';

const model = readPage({
  headComponent: [],
  bodyComponent: ['84', '72'].map(componentId => ({
    componentId,
    componentProps: [{ type: 'setting', businessType: 2, config: { data: { id: 32 } } }],
  })),
});
const goods = (count: number, from = 1) => Array.from({ length: count }, (_, index) => ({ item_id: from + index }));
const block = (count: number, from?: number) =>
  reply({ list_style: 3, sort: [{ field: 'price' }], source_data: { item_list: goods(count, from) } });
const field = ({ query }: SentRequest, name: string) => new URLSearchParams(query).get(name);
const settled = () => new Promise(setImmediate);

test('pages until fewer than five goods come', async () => {
  const pages = [19, 5, 4];
  const sent = fakeServer(() => block(pages.shift() ?? 0));
  const store = new LocalPageStore(model);
  for (let turn = 0; turn < 5; turn++) await store.loadGoods();
  expect(sent.map(request => field(request, 'page_no'))).toEqual(['1', '2', '3']);
  expect(field(sent[0] as SentRequest, 'sort')).toBe('hot_des');
  expect(store.mainGood).toMatchObject({ isPageEnd: true, goodType: 'search_v', tabList: [{ field: 'price' }] });
  expect(store.mainGood.list).toHaveLength(28);
});

test('a page of the place before never joins the new list, and two end signals ask once', async () => {
  const answers: ((answer: ReturnType<typeof block>) => void)[] = [];
  const sent = fakeServer(() => new Promise(resolve => answers.push(resolve)));
  const store = new LocalPageStore(model);
  void store.loadGoods();
  void store.loadGoods();
  await settled();
  expect(sent).toHaveLength(1);
  void store.reloadGoods('price_asc');
  await settled();
  answers[1]?.(block(20, 100));
  await settled();
  answers[0]?.(block(20, 1));
  await settled();
  expect(store.mainGood.list[0]).toEqual({ item_id: 100 });
  expect(store.mainGood.page).toBe(2);
});

test('a failure says so and keeps list and page', async () => {
  const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();
  const answers = [block(20), { body: { code: 422, message: '请稍后' } }, block(20, 21)];
  fakeServer(() => answers.shift() ?? block(0));
  const store = new LocalPageStore(model);
  await store.loadGoods();
  await store.loadGoods();
  expect(toast).toHaveBeenCalledWith(expect.objectContaining({ message: '请稍后' }));
  await store.loadGoods();
  expect(store.mainGood.list).toHaveLength(40);
});

test.each([19, 20])('%i home services in all stand in ten rows and end there', async total_count => {
  const sent = fakeServer(() => reply({ list: goods(19), total_count }));
  const store = new LocalPageStore(model);
  await store.loadCategory();
  await store.loadCategory();
  expect(sent).toHaveLength(1);
  expect(store.category.list).toHaveLength(10);
});
