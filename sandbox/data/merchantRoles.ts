/** What the roles of a shop's accounts may see and do; the owner's is bound by nothing. */
import type { MerchantRole } from '../state';

type Node = [name: string, title: string, children?: Node[]];

/**
 * Turns the short tuples into the nested route objects, calling itself for the children; a leaf
 * gets an empty list, not a missing one.
 */
const node = ([name, title, children = []]: Node): unknown => ({
  name,
  meta: { hidden: false, name: title },
  children: children.map(node),
});

/**
 * Leaving out the owner by type means that a role added to MerchantRole won't compile until it has
 * an entry here.
 */
const roles: Record<Exclude<MerchantRole, 'owner'>, { routes: Node[]; flags: Record<string, boolean> }> = {
  staff: {
    routes: [
      ['orderManage', '订单管理', [['orderList', '全部订单']]],
      [
        'goods',
        '商品管理',
        [
          ['goodsList', '常规商品'],
          ['shopsSort', '商品分类'],
        ],
      ],
    ],
    flags: { goodsList_view: true, goodsList_edit: true, shopsSort_view: true },
  },
  // Sees the orders' section, and none of the orders.
  finance: {
    routes: [
      ['accountProfile', '账户概况', [['setlledList', '资金明细']]],
      [
        'data',
        '经营数据',
        [
          ['surveyList', '经营概况'],
          ['SellList', '销售数据'],
        ],
      ],
      ['orderManage', '订单管理', [['afterSaleManage', '售后管理']]],
      [
        'storeSet',
        '店铺设置',
        [
          ['information', '店铺信息'],
          ['invoicing', '开票信息'],
          ['DataAccount', '账号管理'],
        ],
      ],
    ],
    flags: {},
  },
};

export const roleNames: Record<MerchantRole, string> = { owner: '店主', staff: '店员', finance: '财务' };

export function permissionOf(role: MerchantRole) {
  // Has to come before the lookup, since `roles` has no entry for the owner.
  if (role === 'owner') return '';
  const { routes, flags } = roles[role];
  // Two JSON texts joined by a fixed separator, routes first. No title or flag may contain that
  // separator, or splitting the text would cut it in the wrong place.
  return `${JSON.stringify(routes.map(node))}权限分割${JSON.stringify(flags)}`;
}
