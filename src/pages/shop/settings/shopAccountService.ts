/*
 * Gathers the back-office account requests, all sent through shopApiClient, and the shape of the
 * account they concern. Only roleInfo reworks its answer, into a ShopAccount.
 */
import { shopApiClient } from '~/http/shopApiClient';
import { recordOf } from '~/utils/replies';

/** The account that is signed in to the back-office. */
export interface ShopAccount {
  mobile: string;
  role: string;
}

/**
 * Serves as the fallback handed to recordOf and as what the settings screen shows when loading
 * fails, so callers read texts without null checks.
 */
export const noAccount: ShopAccount = { mobile: '', role: '' };

export const shopAccountService = {
  /** To the phone of the account. */
  doSendSms: () => shopApiClient.get('/api/sms/send'),
  checkCode: (params: { mobile?: string; category: 'change_password'; sms_code: string }) =>
    shopApiClient.get('/api/sms/check-password-code', params),
  changePwd: (params: { code: string; password: string; confirm_password: string }) =>
    shopApiClient.post('/api/user/change-password', params),
  logout: () => shopApiClient.get('/api/user/logout'),
  roleInfo: () => shopApiClient.get('/api/role/get-user').then(answer => recordOf<ShopAccount>(answer, noAccount)),
};
