import { shopApiClient } from '~/http/shopApiClient';
import type { Amount } from '~/services/userCenterTypes';
import type { ShopRightResult } from '~/stores/shopStore';
import { listOf, recordOf, typed } from '~/utils/replies';

/** A shop that the merchant may sign in to. */
export interface ShopLoginChoice {
  /** The shop's account. */
  user_id: number | string;
  img_url: string;
  name: string;
  category_name: string;
  address: string;
}

interface LoginReply {
  access_token: string;
}

/** The dashboard's figures. The server names those of yesterday "tomorrow". */
export interface ShopGeneralRecord {
  pay_amount: Amount;
  tomorrow_pay_amount: Amount;
  pay_order: Amount;
  tomorrow_pay_order: Amount;
  today: Amount;
  yestoday: Amount;
  month_pay_amount: Amount;
  last_pay_amount: Amount;
  month_order: Amount;
  last_order: Amount;
  /** Orders by state and kind. */
  status_10_0: number;
  status_11_0: number;
  status_20_1: number;
  status_20_2: number;
  status_30_2: number;
  after_sale: number;
  status_20_8: number;
  status_30_8: number;
  money: Amount;
  shop_name: string;
  shop_logo: string;
  mini_qrcode: string;
  shop_id: number | string;
}

const noRecord: Partial<ShopGeneralRecord> = {
  pay_amount: 0,
  tomorrow_pay_amount: 0,
  pay_order: 0,
  tomorrow_pay_order: 0,
  today: 0,
  yestoday: 0,
  month_pay_amount: 0,
  last_pay_amount: 0,
  month_order: 0,
  last_order: 0,
  money: 0,
  shop_name: '',
  shop_logo: '',
  mini_qrcode: '',
  shop_id: '',
};

const choices = (answer: unknown) =>
  listOf(answer).map(choice => recordOf<ShopLoginChoice>(choice, { img_url: '', name: '', category_name: '', address: '' }));

const login = (answer: unknown) => recordOf<LoginReply>(answer, { access_token: '' });

/** A merchant's sign-in, and what the back-office asks about the account that is signed in. */
export const shopLoginService = {
  doLoginByPwd: (params: { username: string; password: string }) => shopApiClient.post('/api/user/login', params).then(login),
  doLoginBySms: (params: { mobile: string; sms_code: string }) => shopApiClient.get('/api/user/login-mobile', params).then(choices),
  doLoginByShop: (params: { uid: number | string }) => shopApiClient.get('/api/user/login-by-shop', params).then(login),
  getUserShops: () => shopApiClient.get('/api/user/shop-list').then(choices),
  user_get_right: () => shopApiClient.get('/api/user/get-right').then(answer => recordOf<ShopRightResult>(answer, { id: '' })),

  /** `source_type`: 0 regular orders, 1 those of timed sales, 2 neither, 3 both. */
  getGeneral: (params: { source_type: number }) =>
    shopApiClient.post('/api/record/general', params).then(answer =>
      typed(recordOf<ShopGeneralRecord>(answer, noRecord), {
        status_10_0: 'number',
        status_11_0: 'number',
        status_20_1: 'number',
        status_20_2: 'number',
        status_30_2: 'number',
        after_sale: 'number',
        status_20_8: 'number',
        status_30_8: 'number',
      }),
    ),

  /** Reads the voice broadcast of new orders, or changes it. */
  settingAudio: (params: { action?: 'update'; audio_status?: 0 | 1 } = {}) =>
    shopApiClient
      .post('/api/setting/audio', params)
      .then(answer => typed(recordOf<{ audio_status: number }>(answer), { audio_status: 'number' })),
};
