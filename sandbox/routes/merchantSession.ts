/**
 * Accounts of the merchant server. By mobile a merchant finds their own shops, by user name the test user's first one:
 * there the names "staff" and "finance" belong to roles with few rights.
 */
import { randomUUID } from 'node:crypto';
import { type Call, type MerchantCall, Refusal, type Routes } from '../call';
import { permissionOf, roleNames } from '../data/merchantRoles';
import { openedShops, shopById, testShops } from '../data/shops';
import { type MerchantSession, type State, testMobile } from '../state';
import { checkMobile, checkSmsCode } from './auth';

/** The account of a shop has an id of its own. */
const accountOf = (shop_id: number) => shop_id + 300;

/** The shops that the user with this number runs. */
export function shopsOf({ users }: State, mobile: string) {
  // User 1 runs the test shops and user 2 shop 503; to these come the opened shops whose owner has
  // this number. An unknown number can still match opened shops, and otherwise gives an empty
  // list.
  const owner = users.get(mobile)?.id;
  const opened = [...openedShops.values()].filter(shop => shop.owner === mobile);
  return [...(owner === 1 ? testShops : owner === 2 ? [503] : []), ...opened.map(({ id }) => id)];
}

/**
 * `user_id` is the account's id, not the shop's: shop 501 appears as 801. The client sends it back
 * as `uid` to `loginByShop`.
 */
const choices = (state: State, mobile: string) =>
  shopsOf(state, mobile).map(id => {
    const { logo, name, category_name, address } = shopById(id);
    return { user_id: accountOf(id), img_url: logo, name, category_name, address: `长沙市芙蓉区${address}` };
  });

/**
 * The session is stored under a new token, so several can exist for the same shop side by side.
 */
function startSession({ state }: Call, session: MerchantSession) {
  const token = randomUUID();
  state.merchantSessions.set(token, session);
  return { access_token: token };
}

function login(call: Call) {
  // 501 is used only if there are no test shops.
  const [shop_id = 501] = testShops;
  if (call.text('password') !== call.state.merchantShop(shop_id).password) throw new Refusal(422, '账号或密码错误');
  const name = call.text('username');
  // The user name decides nothing but the role: the two staff names keep theirs, and any other
  // becomes the owner.
  return startSession(call, { mobile: testMobile, shop_id, role: name === 'staff' || name === 'finance' ? name : 'owner' });
}

/**
 * Goes through the users in the order they were added and takes the first who runs the shop. The
 * account id is compared, so `uid` 801 finds shop 501.
 */
function loginByShop(call: Call) {
  for (const mobile of call.state.users.keys()) {
    const shop_id = shopsOf(call.state, mobile).find(id => accountOf(id) === call.number('uid'));
    if (shop_id) return startSession(call, { mobile, shop_id, role: 'owner' });
  }
  throw new Refusal(404, '店铺不存在');
}

function changePassword(call: MerchantCall) {
  // The code is checked first, and the password is stored only after all three checks have passed.
  checkSmsCode(call, 'code');
  const password = call.text('password');
  // Letters and digits only, 6 to 12 of them: "abc12" is one too short. This error and the next
  // are keyed by the form field they belong to.
  if (!/^[a-zA-Z0-9]{6,12}$/.test(password)) throw new Refusal(422, { password: '请输入6-12位字母、数字的密码' });
  if (password !== call.text('confirm_password')) throw new Refusal(422, { confirm_password: '两次密码不一致' });
  // Stored on the shop, where `login` reads it. Sessions already begun go on.
  call.shop.password = password;
  return true;
}

export const merchantSessionRoutes: Routes = {
  open: {
    'POST /api/user/login': login,
    'GET /api/user/login-mobile': call => {
      // The code comes before the lookup. A number without shops gets an empty list, not an error.
      checkSmsCode(call);
      return choices(call.state, checkMobile(call));
    },
    'GET /api/user/login-by-shop': loginByShop,
  },
  merchant: {
    'GET /api/user/shop-list': call => choices(call.state, call.user.mobile),
    'GET /api/user/logout': ({ state, token }) => {
      // Tokens with this prefix outlast a logout; others are forgotten at once.
      if (!token.startsWith('sandbox-shop-token')) state.merchantSessions.delete(token);
      return true;
    },
    'GET /api/user/get-right': ({ shop, role }) => ({ id: accountOf(shop.id), permission: permissionOf(role) }),
    'GET /api/role/get-user': ({ user, role }) => ({ mobile: user.mobile, role: roleNames[role] }),
    // To the phone of the account.
    'GET /api/sms/send': () => true,
    'GET /api/sms/check-password-code': call => {
      // Changes nothing by itself; `changePassword` checks the code once more.
      checkSmsCode(call);
      return true;
    },
    'POST /api/user/change-password': changePassword,
    'POST /api/setting/audio': call => {
      // Reading and writing share this route. Without "update" the value stays, and either way the
      // current one is returned.
      if (call.text('action') === 'update') call.shop.audio_status = call.number('audio_status');
      return { audio_status: call.shop.audio_status };
    },
  },
};
