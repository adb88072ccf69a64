/*
 * Keeps and looks up the favorites of one user. Each handler works on the array
 * call.user.favorites: adding and deleting put a filtered array in its place, and adding then puts
 * the new entry in front, so lists run from newest to oldest. Entries are matched by item id
 * together with kind, where the guide types count as one kind, LM.
 */
import type { Call, Routes, UserCall } from '../call';
import type { Param } from '../protocol';

const guideTypes = ['TM', 'TB', 'JD', 'JDZY'];
const kindOf = (type: unknown) => (guideTypes.includes(String(type)) ? 'LM' : type);

/** Goods of two businesses may share an id. A request without a kind means any. */
const sameKind = (held: unknown, asked: unknown) => !asked || String(kindOf(held)).toUpperCase() === String(kindOf(asked)).toUpperCase();

function list(call: UserCall) {
  const kind = call.text('type');
  const favorites = kind ? call.user.favorites.filter(item => kindOf(item.type) === kind) : call.user.favorites;
  return { list: call.page(favorites, 10), total_count: favorites.length };
}

/**
 * '5,7' becomes ['5', '7'], a list or an object gives its values as strings, and a missing value
 * gives no ids.
 */
const idsOf = (value: Param | undefined): string[] =>
  typeof value === 'string' ? value.split(',') : Object.values(value ?? {}).map(String);

function status(call: Call) {
  const isHeld =
    call.user?.favorites.some(item => item.item_id === call.text('item_id') && sameKind(item.type, call.text('type'))) ?? false;
  return { status: isHeld, message: isHeld ? '' : 'this item is not in favorites' };
}

function remove(call: UserCall) {
  const ids = idsOf(call.params.item_id ?? call.params.ids);
  call.user.favorites = call.user.favorites.filter(item => !ids.includes(String(item.item_id)) || !sameKind(item.type, call.text('type')));
  // Each asked id is answered with true, even one that was not held.
  return Object.fromEntries(ids.map(id => [id, true]));
}

export const favoriteRoutes: Routes = {
  open: { 'GET /favorite/status': status, 'POST /favorite/status': status },
  signedIn: {
    'GET /favorite/list': list,
    'POST /favorite/list': list,
    'GET /favorite/type': () => ['LM', 'ZY', 'O2O'],
    'POST /favorite/add': call => {
      const record = call.params;
      const { user } = call;
      // Dropping the held entry first means that adding the same goods again moves it to the front
      // and makes no duplicate.
      user.favorites = user.favorites.filter(item => item.item_id !== record.item_id || !sameKind(item.type, record.type));
      user.favorites.unshift({
        ...record,
        user_id: user.id,
        pic_url: record.pict_url ?? record.pic_url ?? '',
        final_price: call.number('zk_final_price', call.number('final_price')),
        coupon: call.number('coupon_amount'),
        description: call.text('description', call.text('item_description')),
      });
      return true;
    },
    'POST /favorite/delete': remove,
    'GET /favorite/delete': remove,
  },
};
