/*
 * Turns WeChat's callback login into a promise and renames the user's fields to those the server
 * expects. A failure becomes an object with the code, a text to show and the raw result.
 */
import { ToviShare } from './ToviShare';

export interface WxUser {
  open_id?: string;
  unionid?: string;
  nickname?: string;
  sex?: string;
  headimgurl?: string;
  province?: string;
  city?: string;
  country?: string;
}

const wxGrantFailures: Record<number, string> = {
  2: '已取消微信登录',
  2002: '微信授权过期，请重新授权',
  2008: '没有安装微信，请先下载微信或通过其他方式登录',
};

/** Asks WeChat who the user is. Rejects with a `message` to show. */
export function wxGrant() {
  return new Promise<WxUser>((resolve, reject) => {
    ToviShare.auth(3, (code, result) => {
      // Success is 0 here, unlike the 200 of sharing. A code without its own text, such as 77,
      // gets '授权失败！'.
      if (code !== 0) return reject({ code, message: wxGrantFailures[code] ?? '授权失败！', result });
      const { openid, name, gender, profile_image_url, unionid, province, city, country } = result;
      resolve({ open_id: openid, nickname: name, sex: gender, headimgurl: profile_image_url, unionid, province, city, country });
    });
  });
}
