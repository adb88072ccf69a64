import { otoCardApi, type VoucherCode } from '~/services/otoCardApi';
import { shopDataService } from '~/services/shopDataService';

/** What the screens hand on to each other. */
export interface VerificationMode {
  /** Through the merchant's sign-in; else through the user's own. */
  isShop?: boolean;
}

export type VoucherParams = VoucherCode & VerificationMode;

export interface VoucherCalls {
  lookUp: typeof otoCardApi.getGoodsByVerification;
  writeOff: (code: VoucherCode, goods_num: number) => Promise<unknown>;
}

const ofMerchant: VoucherCalls = {
  lookUp: shopDataService.getGoodsByVerificationShop,
  writeOff: ({ no }, goods_num) => shopDataService.cardDestroy({ no, goods_num }),
};

const ofUser: VoucherCalls = {
  lookUp: otoCardApi.getGoodsByVerification,
  writeOff: (code, goods_num) => otoCardApi.startVerification({ ...code, source: 1, goods_num }),
};

export const voucherCalls = (isShop: boolean) => (isShop ? ofMerchant : ofUser);
