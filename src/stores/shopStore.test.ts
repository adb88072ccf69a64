/*
 * Checks how a merchant's role text turns into hidden routes and action flags, and that a change
 * of merchant empties wallet, rights and configuration. The tests share the singleton stores, so
 * each starts by ending the merchant session and beginning a new one. Rights go straight into
 * `applyRights`; the last test alone fakes server replies.
 */
import { merchantSession } from '~/core/merchantSession';
import { fakeServer, reply } from '~/http/fakeServer';
import { shopConfigStore } from './shopConfigStore';
import { isShopRouteHidden, shopStore } from './shopStore';

jest.mock('~/core/navigationService', () => ({ navigationService: {} }));

/**
 * Without `hidden` the route gets a null `meta`, which `routesOf` reads as hidden.
 */
const route = (name: string, hidden?: boolean, children: object[] = []) => ({
  name,
  meta: hidden === undefined ? null : { hidden, name },
  children,
});
const role = (routes: unknown, flags: unknown) => `${JSON.stringify(routes)}权限分割${JSON.stringify(flags)}`;
/**
 * `grandchild` is marked visible but sits one level deeper than `routesOf` reads, so it counts as
 * not named at all.
 */
const tree = [
  route('orderManage', false, [route('orderList', false, [route('grandchild', false)]), route('afterSaleManage', true)]),
  route('goods'),
];

beforeEach(() => {
  merchantSession.end();
  merchantSession.begin('first');
});

describe("a merchant's role", () => {
  it.each([
    ['orderManage', false],
    ['orderList', false],
    ['afterSaleManage', true],
    ['goods', true], // says nothing of itself
    ['grandchild', true],
    ['OrderList', true],
    ['market', true],
  ])('hides %s: %s', (name, hidden) => {
    shopStore.applyRights({ id: 801, permission: role(tree, {}) });
    expect(isShopRouteHidden(name)).toBe(hidden);
  });

  it('allows only the actions that it names', () => {
    shopStore.applyRights({ id: 801, permission: role(tree, { pusk_edit: true, pusk_delete: false }) });
    const { pusk_add, pusk_edit, pusk_delete } = shopStore.permission;
    expect([pusk_add, pusk_edit, pusk_delete]).toEqual([false, true, false]);
  });

  it('without restrictions allows everything again', () => {
    shopStore.applyRights({ id: 801, permission: role(tree, {}) });
    // An empty text skips parsing, and `allowAll` drops the routes: with an empty list
    // `isShopRouteHidden` hides nothing.
    shopStore.applyRights({ id: 802, permission: '' });
    expect([isShopRouteHidden('market'), shopStore.permission.pusk_add, shopStore.userRight.id]).toEqual([false, true, 802]);
  });

  it.each([
    ['without flags', JSON.stringify(tree)],
    ['with flags that are cut off', `${JSON.stringify([])}权限分割{"pusk_add":`],
    ['with routes of another kind', role({}, {})],
  ])('%s is refused and changes no right', (_, permission) => {
    // Starts from a role that denies both checked rights, so a fall back to "everything allowed"
    // would show.
    shopStore.applyRights({ id: 801, permission: role(tree, {}) });
    expect(() => shopStore.applyRights({ id: 801, permission })).toThrow();
    expect([isShopRouteHidden('market'), shopStore.permission.pusk_add]).toEqual([true, false]);
  });
});

it("shows no merchant the last one's wallet, rights or configuration, however late they come", async () => {
  const wallet = { '/api/shop-wallet-encash/main': { alipay: 'first@pay' } } as Record<string, object>;
  fakeServer(({ url }) => reply(wallet[new URL(url).pathname] ?? { task_mode: 2, credit: { credit_name: '禾珠' } }));
  const load = () => Promise.all([shopStore.updateShopWallet(), shopConfigStore.getCommonConfig()]);
  const shown = () => [shopStore.shopInfo.alipay, shopConfigStore.shop_basic_info.credit.credit_name, shopStore.userRight.id];
  await load();
  shopStore.applyRights({ id: 801, permission: role(tree, {}) });
  expect(shown()).toEqual(['first@pay', '禾珠', 801]);
  // Asked for under the first merchant, answered only after the second has begun.
  const late = load();
  merchantSession.begin('second');
  expect(shown()).toEqual(['', '', '']);
  await late;
  expect(shown()).toEqual(['', '', '']);
  expect(isShopRouteHidden('market')).toBe(false);
});
