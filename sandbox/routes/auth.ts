/*
 * Registers users and signs them in and out. Login by password, SMS code, WeChat or one-tap token
 * ends in `startSession`, which files a random token in `state.sessions` under the user's mobile.
 * The check helpers throw a `Refusal` on bad input, so code after them can rely on what they
 * return. `register` runs all its checks before it adds the user.
 */
import { randomUUID } from 'node:crypto';
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import type { User } from '../user';

/**
 * The session holds the mobile and not the user object. Tokens from earlier logins stay valid
 * beside the new one.
 */
function startSession(call: Call, user: User) {
  const token = randomUUID();
  call.state.sessions.set(token, user.mobile);
  return { api_token: token };
}

/**
 * Eleven digits pass, whatever they begin with. Callers use the returned value.
 */
export function checkMobile(call: Call): string {
  const mobile = call.text('mobile');
  if (!/^\d{11}$/.test(mobile)) throw new Refusal(422, { mobile: '请输入正确的手机号' });
  return mobile;
}

/**
 * `field` is both the parameter to read and the key of the error, so the message lands at the
 * right input.
 */
export function checkSmsCode(call: Call, field = 'sms_code') {
  if (call.text(field) !== '1234') throw new Refusal(422, { [field]: '验证码错误' });
}

/**
 * Takes the first user that matches, or throws; callers needn't handle a missing user.
 */
function findUser(call: Call, matches: (user: User) => boolean): User {
  const user = [...call.state.users.values()].find(matches);
  // The app goes on to register this user.
  if (!user) throw new Refusal(4001, '账号不存在');
  return user;
}

function setPassword(call: Call) {
  const mobile = checkMobile(call);
  checkSmsCode(call);
  // The new password is checked before it is assigned, so a refused one leaves the old in place.
  const user = findUser(call, candidate => candidate.mobile === mobile);
  user.password = newPassword(call);
  return true;
}

function newPassword(call: Call) {
  const password = call.text('password');
  // The range from ! to ~ is printable ASCII without the space: "abc123" passes, "abc 123"
  // doesn't.
  if (!/^[!-~]{6,12}$/.test(password)) throw new Refusal(422, { password: '密码必须是6-12位的数字、英文和符号组合' });
  return password;
}

function login(call: Call) {
  const category = call.text('category');
  // An unbound account keeps a `wechat` record too, so `is_bind` is asked as well as the id.
  if (category === 'wechat') {
    const union = call.text('union_id');
    return startSession(
      call,
      findUser(call, ({ wechat }) => wechat.is_bind && wechat.union_id === union),
    );
  }
  const mobile = checkMobile(call);
  // Categories other than "password" need the SMS code, unknown ones included.
  if (category !== 'password') checkSmsCode(call);
  const user = findUser(call, candidate => candidate.mobile === mobile);
  // Comes after `findUser`, so an unknown mobile gets 4001 and not this message.
  if (category === 'password' && call.text('password') !== user.password) throw new Refusal(422, '手机号或密码错误');
  return startSession(call, user);
}

/** The carrier tells the number behind a one-tap token. */
const carrierMobile = (call: Call) => {
  // "sy-1" stands for one fixed number; other tokens that aren't empty share a second one.
  const token = call.text('access_token');
  if (!token) throw new Refusal(422, '一键登录失败，请使用其他方式登录');
  return token === 'sy-1' ? '13800000001' : '13900000001';
};

const inviterOf = (call: Call) => {
  // Raised to capitals, so a code typed in small letters still matches an `inviteCode` stored in
  // capitals.
  const code = call.text('invite_code').toUpperCase();
  const inviter = [...call.state.users.values()].find(user => user.inviteCode === code);
  if (!inviter) throw new Refusal(422, '邀请码不存在');
  return inviter;
};

/**
 * With neither setting present a code is required: NaN is not 2, and the missing second one counts
 * as 1.
 */
const needsInvite = ({ state: { config } }: Call) =>
  Number(config.register_invitation_type) !== 2 && Number(config.require_invite_code ?? 1) === 1;

function register(call: Call) {
  const oneTap = call.text('category') === 'shanyan';
  const mobile = oneTap ? carrierMobile(call) : checkMobile(call);
  if (!oneTap) checkSmsCode(call);
  if (call.state.users.has(mobile)) throw new Refusal(422, '该手机号已注册，请直接登录');
  // A code that is given gets checked even where none is required.
  const inviter = call.text('invite_code') ? inviterOf(call).mobile : '';
  if (!inviter && needsInvite(call)) throw new Refusal(422, { invite_code: '请输入邀请码' });
  // A password is optional here; an empty one skips the check and isn't set below.
  const password = call.text('password') && newPassword(call);

  const user = call.state.addUser(mobile);
  user.inviter = inviter;
  if (password) user.password = password;
  if (call.text('union_id')) user.wechat = { nickname: '微信用户', is_bind: true, union_id: call.text('union_id') };
  return startSession(call, user);
}

export const authRoutes: Routes = {
  open: {
    'GET /auth/check-token': call => {
      // Three outcomes: a token without a user is refused with 401, no token answers false, and a
      // known user answers true.
      if (call.token && !call.user) throw new Refusal(401, '登录已失效，请重新登录');
      return Boolean(call.user);
    },
    'GET /auth/logout': call => {
      // Tokens with this prefix are kept in `sessions` at logout.
      if (!call.token.startsWith('sandbox-token')) call.state.sessions.delete(call.token);
      return null;
    },
    'POST /auth/login': login,
    'POST /auth/shanyan': call => {
      const mobile = carrierMobile(call);
      return startSession(
        call,
        findUser(call, user => user.mobile === mobile),
      );
    },
    'POST /user/register': register,
    'POST /user/forget-password': setPassword,
    'POST /user/set-password': setPassword,
    'POST /sms/send': call => {
      // Checks the number but sends nothing; `checkSmsCode` compares with a fixed code.
      checkMobile(call);
      return null;
    },
    'GET /user/config': call => ({ require_invite_code: Number(needsInvite(call)) }),
    'GET /invite-code/check': call => {
      const { avatar, nickname } = inviterOf(call);
      return { avatar, username: nickname };
    },
    'POST /weixin/oauth': () => null,
  },
  signedIn: {
    'POST /weixin/bind': (call: UserCall) => {
      call.user.wechat = { nickname: call.text('nickname'), is_bind: true, union_id: call.text('union_id') };
      return true;
    },
    'POST /weixin/unbind': (call: UserCall) => {
      call.user.wechat = { nickname: '', is_bind: false, union_id: '' };
      return true;
    },
    'POST /tbk/jpush/registerid': () => null,
  },
};
