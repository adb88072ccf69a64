/*
 * Checks the rules of centreMenu with small tables: which tab and badge each shortcut gets, which
 * balances offer a withdrawal, and when the daily task shows. Flags and counts come as numbers in
 * some rows and as text in others, because both must work alike.
 */
import { emptyWallet, noOrders } from '~/services/userCenterApi';
import type { CentreMenuBlock } from '~/services/userCenterTypes';
import { type BlockType, balancesOf, offersDailyTask, shortcutsOf } from './centreMenu';

/**
 * The title doubles as the location, which these checks don't look at.
 */
const block = (...titles: string[]): CentreMenuBlock => ({ subMenus: titles.map(title => ({ title, location: title })) });
/**
 * One entry more than there are tabs for, so the fifth must come out with neither tab nor badge.
 */
const five = block('a', 'b', 'c', 'd', 'e');

// Type 2 reads pay, use, deliver, receive by name: 100, 0, 99 and 4 become 99+, none, 99 and 4.
describe('shortcutsOf', () => {
  // In another order than the entries, as the server may send them.
  const counts = {
    maker: { receive: '120', evaluate: '0', pay: '0', deliver: '3' },
    o2o: { receive: '4', deliver: '99', use: '0', pay: '100' },
  };

  it.each<[BlockType, (number | undefined)[], (string | undefined)[]]>([
    [1, [0, 1, 3, 4, undefined], []],
    [2, [1, 2, 3, 5, undefined], ['99+', undefined, '99', '4']],
    [3, [1, 2, 3, 4, undefined], [undefined, '3', '99+']],
    [4, [0, 1, 3, 4, undefined], []],
  ])('type %s opens the tabs %s under the badges %s', (type, tabs, badges) => {
    const entries = shortcutsOf(type, five, counts, 1);
    expect(entries.map(({ params }) => params?.tag)).toEqual(tabs);
    expect(entries.map(({ badge }) => badge)).toEqual(Array.from({ length: 5 }, (_, place) => badges[place]));
  });

  // Tabs are given by place before the fans are filtered out, so the orders at place 2 keep tab 3
  // instead of sliding to 1.
  it('leaves out the fans where there are no invite codes, and the entries after them keep their tabs', () => {
    const entries = shortcutsOf(4, block('收益', '粉丝', '订单', '邀请'), noOrders, '2');
    expect(entries.map(({ title, params }) => [title, params?.tag])).toEqual([
      ['收益', 0],
      ['订单', 3],
      ['邀请', 4],
    ]);
  });
});

// Each balance depends on its own flag, and the tasks' one comes first when both are on.
it.each([
  [{ show_task_balance_module: 1, show_balance_module: '1' }, ['立即提现', '']],
  [{ show_balance_module: 1, show_task_balance_module: '0' }, ['']],
  [{ show_task_balance_module: '1' }, ['立即提现']],
  [{}, []],
])('the balances under %j have the buttons %j', (myConfig, buttons) => {
  const balance = { showHeadWithdraw: '', subMenus: [] };
  expect(balancesOf({ myConfig, balance }, emptyWallet).map(({ button }) => button)).toEqual(buttons);
});

// Points must be on in any case. A missing task flag isn't a zero, so with sign-in 0 the daily
// task still shows.
it.each([
  [{ is_show: '1' }, { is_show: '0' }, 0, false],
  [{ is_show: '1' }, { is_show: '' }, 0, false],
  [{ is_show: 1 }, { is_show: '0' }, 1, true],
  [{ is_show: 1 }, { is_show: 0 }, undefined, true],
  [{ is_show: 1 }, undefined, 0, true],
  [{ is_show: 0 }, undefined, 1, false],
  [{ is_show: '' }, { is_show: 1 }, 1, false],
])('points %j, tasks %j and sign-in %s: the daily task shows %s', (credit, task, isSignon, isShown) => {
  expect(offersDailyTask({ credit, task }, isSignon)).toBe(isShown);
});
