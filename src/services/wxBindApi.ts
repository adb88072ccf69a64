/*
 * Posts the requests that tie an account to WeChat and release it, and hands each answer on as it
 * comes.
 */
import { apiClient } from '~/http/apiClient';
import type { RequestOptions } from '~/http/types';
import type { WxUser } from '~/native/wxGrant';

/** The account's binding to WeChat. */
export const wxBindApi = {
  postWxInfo: (user: WxUser) => apiClient.post('/weixin/oauth', user, { loading: true }),
  // The caller's options are spread last, so they can override the loading flag.
  bindWx: (params: { union_id?: string; nickname?: string }, options: RequestOptions = {}) =>
    apiClient.post('/weixin/bind', params, { loading: true, ...options }),
  unBindWx: () => apiClient.post('/weixin/unbind'),
};
