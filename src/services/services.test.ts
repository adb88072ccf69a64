/*
 * Runs service methods against a faked server and checks what they make of its answers. Each test
 * installs its replies with fakeServer before it calls a service, then compares the result. The
 * list that fakeServer returns fills up as requests go out, so some tests read it afterwards to
 * check address, query or headers.
 */
import { appStore } from '~/core/appStore';
import { fakeServer, reply, type SentRequest } from '~/http/fakeServer';
import { encrypt } from '../../sandbox/protocol';
import { configApi } from './configApi';
import { goodsApi } from './goodsApi';
import { orderPaySubmit } from './otoOrderApi';
import { searchAPI } from './searchAPI';

/**
 * Values come out as text, which is why a mod_id of 3 is matched as '3'. A request that was never
 * sent gives an empty object.
 */
const queryOf = (request?: SentRequest) => Object.fromEntries(new URLSearchParams(request?.query));

describe('the tab configuration', () => {
  const config = { active_icon: 'on', unactive_icon: 'off', business_id: 1, business_alias: '导购' };
  const component = { id: '10', config_list: [{ type: 'image', config: {} }] };

  it('tells decorated pages from function pages', async () => {
    appStore.token = '';
    const sent = fakeServer(() =>
      reply([
        { key: 'guide', config, pages: { body: [component] } },
        { key: 'me', config, pages: 'me' },
      ]),
    );
    const { tabs, pages } = await configApi.getTabsConfig();
    expect(queryOf(sent[0])).toMatchObject({ channel: 'web' });
    expect(tabs[0]).toEqual({ activeIcon: 'on', inactiveIcon: 'off', business_id: 1, business_alias: '导购' });
    // An object under pages makes a 'Template' page with its components, while the text 'me'
    // becomes the page name itself. A missing head still has to give an empty list.
    expect(pages).toMatchObject([
      { page_name: 'Template', headComponent: [], bodyComponent: [{ componentId: '10', componentProps: component.config_list }] },
      { page_name: 'me', headComponent: [], bodyComponent: [] },
    ]);
  });

  // Each row is a list of arguments, so the extra brackets of the second row make the answer
  // itself a list.
  it.each([[{ key: 'k', config, pages: { head: [component] } }], [[{ key: 'k', config, pages: { head: [component] } }]]])(
    'reads a custom page, alone or in a list',
    async answer => {
      fakeServer(() => reply(answer));
      // The answer holds no page_id; the 5 is the one that was asked for.
      expect(await configApi.getCustomPage({ page_id: 5 })).toEqual({
        page_id: 5,
        key: 'k',
        business_id: 1,
        headComponent: [{ componentId: '10', componentProps: component.config_list }],
        bodyComponent: [],
      });
    },
  );
});

// The settings arrive as text and each flag tests one number. For '3' and '2', the mode is not 2
// and is 3, so both coupon flags are false; the range is 2, so isAllRange is false, and it is not
// 3, so needRange stays true.
it.each([
  ['2', '1', { hasCoupon: true, needCtrlCoupon: true, isAllRange: true, needRange: true }],
  ['3', '2', { hasCoupon: false, needCtrlCoupon: false, isAllRange: false, needRange: true }],
  ['1', '3', { hasCoupon: false, needCtrlCoupon: true, isAllRange: true, needRange: false }],
])('reads search mode %s and range %s', async (tk_search_show_mode, tk_search_range, expected) => {
  fakeServer(() => reply({ tk_search_show_mode, tk_search_range }));
  expect(await searchAPI.loadSearchConfig()).toEqual(expected);
});

it('puts the slots of today between the fixed ones', async () => {
  fakeServer(() => reply([{ hour_type: 6, time: '08:00', status: 1 }]));
  const slots = await goodsApi.getCompleteFlashSaleBarList();
  // Positions 4 to 6 show the seam: the slot of type 6 from the server stands between types 5 and
  // 11.
  expect(slots.map(({ hour_type, status }) => [hour_type, status]).slice(4, 7)).toEqual([
    [5, 1],
    [6, 1],
    [11, 2],
  ]);
  // The server sent one slot, so the other ten come from the method.
  expect(slots).toHaveLength(11);
});

it('words the state of flash-sale goods', async () => {
  // Being taken down outweighs the sale state: the first entry has status 1 and still reads 已下架.
  // The last has no is_down at all, and its status 2 decides.
  const item_list = [{ is_down: 1, status: 1 }, { is_down: 0, status: 1, share_commission: '1.5' }, { status: 2 }];
  fakeServer(() => reply({ item_list, min_id: 9 }));
  const { list, nextPage } = await goodsApi.getFlashGoodsList({ hour_type: 6, min_id: 1 });
  expect(list.map(goods => goods.flashStatusText)).toEqual(['已下架', '已开抢', '即将开抢']);
  // The commission sent as '1.5' becomes a number, and the next page starts from the answer's
  // min_id 9, not from the 1 in the request.
  expect([list[1]?.share_commission, nextPage]).toEqual([1.5, 9]);
});

it.each([
  [0, '/tbk/category/top', 'of the head'],
  [1, '/tbk/good-block/get-good-block', 'of the block'],
] as const)('reads the categories of list kind %s from its own source', async (type, path, name) => {
  // One answer carries both lists, so the name that comes back proves which one was read. The text
  // 'false' has to become a real false, since any text that isn't empty counts as true.
  const sent = fakeServer(() =>
    reply({ list: [{ name: 'of the head' }], category_list: [{ name: 'of the block' }], is_show_sort: 'false' }),
  );
  const answer = await goodsApi.getSubCategory({ type, mod_id: 3 });
  expect(sent[0]?.url).toContain(path);
  expect(queryOf(sent[0])).toMatchObject({ mod_id: '3' });
  // The kind only picks the path and must not reach the server.
  expect(queryOf(sent[0])).not.toHaveProperty('type');
  expect(answer).toMatchObject({ category: [{ name }], is_show_sort: false });
});

describe("the platform's own goods data", () => {
  const data = {
    item: { itemId: '1', title: 't', subtitle: 's', images: ['//a/1.jpg'], moduleDescUrl: '//d' },
    rate: { totalCount: 2, rateList: [{ userName: 'u', headPic: '//h', content: 'c' }] },
    seller: { shopType: 'B', shopName: 'n', shopIcon: '//i' },
  };
  // Two requests are answered: the first gets an address as a normal reply, the second, sent to
  // that address, gets the bare body.
  const platform = (body: unknown) =>
    fakeServer(({ url }) => (url.startsWith('https://goods.example') ? { body } : reply('https://goods.example/1')));

  it('is asked for plainly and summed up', async () => {
    const sent = platform({ data });
    // Addresses that start with '//' gain 'https:', and missing review pictures and shop scores
    // become empty lists.
    expect(await goodsApi.getTbGoodInfoUrl('1')).toMatchObject({
      banner: [{ img: 'https://a/1.jpg' }],
      baseInfo: { item_type: 'TB' },
      comment: { avatar: 'https://h', commentNum: 2, imgs: [] },
      shopInfo: { shopIcon: 'https://i', scores: [] },
    });
    // The second request goes to another host, so this header must not travel with it.
    expect(sent[1]?.headers).not.toHaveProperty('X-Api-Key');
  });

  // The detour row holds complete data as well, yet its url alone makes the summary undefined.
  it.each([
    ['no review', { data: { ...data, rate: { totalCount: 0 } } }, { comment: false }],
    ['a detour', { url: 'https://login.example', data }, undefined],
    ['nothing readable', '<html>', undefined],
  ])('with %s', async (_, body, expected) => {
    platform(body);
    const summary = await goodsApi.getTbGoodInfoUrl('1');
    // toMatchObject doesn't accept undefined as the expected value, hence the second branch.
    if (expected) expect(summary).toMatchObject(expected);
    else expect(summary).toBeUndefined();
  });
});

it.each([
  ['the order text', 'app_id=1', { needDecrypt: false }, 'app_id=1'],
  ['WeChat Pay data', '{"code":200,"data":{"sign":"x"}}', undefined, { sign: 'x' }],
])('passes on %s of a payment', async (_, text, headers, expected) => {
  // Both bodies are encrypted. With needDecrypt false the result is still the readable 'app_id=1',
  // handed over as text, while the JSON answer is reduced to its data.
  fakeServer(() => ({ headers: { 'x-api-encrypt': 'true' }, body: encrypt(text) }));
  expect(await orderPaySubmit({ order_no: '1' }, headers)).toEqual(expected);
});
