/*
 * Checks how the opening tab is chosen, which conditions are listed and when the goods store asks
 * the server, with the upgrade request replaced by a mock.
 */
import { userCenterApi } from '~/services/userCenterApi';
import type { MemberLevel } from '~/services/userCenterTypes';
import { conditionsOf, levelGoods, startLevel } from './levels';

const level = (name: string, fields: Partial<MemberLevel> = {}): MemberLevel => ({ name, icon: '', goods: [], ...fields });
/**
 * The name 银牌 is there twice on purpose: index 2 in the first case shows that the last one wins.
 */
const levels = [level('普通'), level('银牌'), level('银牌')];

it.each([
  ['银牌', true, { index: 2, name: '银牌' }],
  ['店主', true, { index: 0, name: '店主' }],
  ['店主', false, { index: 0, name: '普通' }],
])('%s opens, unknown ones allowed: %s', (name, mayBeUnknown, expected) => {
  expect(startLevel(levels, name, mayBeUnknown)).toEqual(expected);
});

it('lists what is asked for, and no figure without it', () => {
  const conditions = conditionsOf(
    level('银牌', {
      fans_number: '0',
      fans_number_user: 12,
      team_fans_number: 50,
      pay_fee: '',
      mall_goods_enable: '购买商品',
      mall_goods_count: 3,
      mall_goods_number: 1,
    }),
  );
  // The '0' and the empty pay_fee both count as 0 and drop out; a missing own figure becomes an
  // empty string.
  expect(conditions).toEqual([
    { picture: 'tdfans', wanted: '50', own: '' },
    { picture: 'tiaojgoods', wanted: '购买商品3个', own: '1' },
  ]);
});

it('takes the first goods from the opening reply and asks for those of its own level after that', async () => {
  const goods = (id: number) => ({ goods_data: [{ id, title: '', price: 1, img: '' }], page_count: 2 });
  const upgrade = jest.spyOn(userCenterApi, 'upgrade').mockImplementation(async ({ page } = {}) => ({
    level_name: '',
    level_list: [level('普通'), level('银牌', { goods: goods(Number(page) * 10) })],
  }));
  // Page 1 is the known id 1, page 2 comes from the mock as 20, and a page_count of 2 ends the
  // list there.
  const store = levelGoods(1, goods(1));
  await store.refresh();
  expect(upgrade).not.toHaveBeenCalled();
  await store.loadMore();
  expect(store.rows.map(({ id }) => id)).toEqual([1, 20]);
  expect(store.hasMore).toBe(false);
  // The known page is spent by now, so this refresh asks for page 1 and gets id 10.
  await store.refresh();
  expect(store.rows.map(({ id }) => id)).toEqual([10]);
});
