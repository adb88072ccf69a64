import { randomUUID } from 'node:crypto';
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import type { User } from '../user';

function startSession(call: Call, user: User) {
  const token = randomUUID();
  call.state.sessions.set(token, user.mobile);
  return { api_token: token };
}

export function checkMobile(call: Call): string {
  const mobile = call.text('mobile');
  if (!/^\d{11}$/.test(mobile)) throw new Refusal(422, { mobile: '请输入正确的手机号' });
  return mobile;
}

export function checkSmsCode(call: Call, field = 'sms_code') {
  if (call.text(field) !== '1234') throw new Refusal(422, { [field]: '验证码错误' });
}

function setPassword(call: Call) {
  const user = call.state.account(checkMobile(call));
  checkSmsCode(call);
  if (!/^[!-~]{6,12}$/.test(call.text('password'))) throw new Refusal(422, { password: '密码必须是6-12位的数字、英文和符号组合' });
  user.password = call.text('password');
  return true;
}

function login(call: Call) {
  if (call.text('category') === 'wechat') {
    const user = [...call.state.users.values()].find(({ wechat }) => wechat.is_bind && wechat.union_id === call.text('union_id'));
    if (!user) throw new Refusal(4001, '请先绑定手机号');
    return startSession(call, user);
  }
  const mobile = checkMobile(call);
  if (call.text('category') !== 'password') checkSmsCode(call);
  const user = call.state.account(mobile);
  if (call.text('category') === 'password' && call.text('password') !== user.password) throw new Refusal(422, '手机号或密码错误');
  return startSession(call, user);
}

/** The carrier tells the number behind a one-tap token; here every token is of the same phone. */
const carrierMobile = '13900000001';

function register(call: Call) {
  if (call.text('category') === 'shanyan') return startSession(call, call.state.account(carrierMobile));
  const mobile = checkMobile(call);
  checkSmsCode(call);
  const user = call.state.account(mobile);
  if (call.text('password')) user.password = call.text('password');
  if (call.text('union_id')) user.wechat = { nickname: '微信用户', is_bind: true, union_id: call.text('union_id') };
  return startSession(call, user);
}

export const authRoutes: Routes = {
  open: {
    'GET /auth/check-token': call => {
      if (call.token && !call.user) throw new Refusal(401, '登录已失效，请重新登录');
      return Boolean(call.user);
    },
    'GET /auth/logout': call => {
      if (call.token !== 'sandbox-token') call.state.sessions.delete(call.token);
      return null;
    },
    'POST /auth/login': login,
    'POST /auth/shanyan': call => {
      if (!call.text('access_token')) throw new Refusal(422, '一键登录失败，请使用其他方式登录');
      return startSession(call, call.state.account(carrierMobile));
    },
    'POST /user/register': register,
    'POST /user/forget-password': setPassword,
    'POST /user/set-password': setPassword,
    'POST /sms/send': call => {
      checkMobile(call);
      return null;
    },
    'GET /invite-code/check': call => {
      const inviter = [...call.state.users.values()].find(user => user.inviteCode === call.text('invite_code').toUpperCase());
      if (!inviter) throw new Refusal(422, '邀请码不存在');
      return { avatar: inviter.avatar, username: inviter.nickname };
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
