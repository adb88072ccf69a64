import { randomUUID } from 'node:crypto';
import { type Call, Refusal, type Routes } from '../call';

function session(call: Call, mobile: string) {
  const token = randomUUID();
  call.state.account(mobile);
  call.state.sessions.set(token, mobile);
  return { api_token: token };
}

export function checkMobile(call: Call): string {
  const mobile = call.text('mobile');
  if (!/^1\d{10}$/.test(mobile)) throw new Refusal(422, { mobile: '请输入正确的手机号' });
  return mobile;
}

export function checkSmsCode(call: Call, field = 'sms_code') {
  if (call.text(field) !== '1234') throw new Refusal(422, { [field]: '验证码错误' });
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
    'POST /auth/login': call => {
      const mobile = checkMobile(call);
      if (call.text('category') === 'password') {
        if (call.text('password') !== 'a123456') throw new Refusal(422, '手机号或密码错误');
      } else checkSmsCode(call);
      return session(call, mobile);
    },
    'POST /sms/send': call => {
      checkMobile(call);
      return null;
    },
  },
};
