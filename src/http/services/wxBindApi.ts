import { apiClient } from '../apiClient';
import type { RequestOptions } from '../types';

/** What WeChat tells of a user who has authorised the app. */
export interface WxUser {
  open_id: string;
  nickname: string;
  province: string;
  city: string;
  country: string;
  headimgurl: string;
  unionid: string;
  sex: string;
}

/** The account's binding to WeChat. */
export const wxBindApi = {
  postWxInfo: (user: WxUser) => apiClient.post('/weixin/oauth', user, { loading: true }),
  bindWx: (params: { union_id: string; nickname: string }, options: RequestOptions = {}) =>
    apiClient.post('/weixin/bind', params, { loading: true, ...options }),
  unBindWx: () => apiClient.post('/weixin/unbind'),
};
