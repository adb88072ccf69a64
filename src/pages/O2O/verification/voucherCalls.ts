import { merchantSession } from '~/core/merchantSession';
import { emptyAtSignIn } from '~/core/nextUser';
import { otoCardApi, type VoucherCode } from '~/services/otoCardApi';
import { shopDataService } from '~/services/shopDataService';

/** What the screens hand on to each other. */
export interface VerificationMode {
  /** Through the merchant's sign-in; else through the user's own. */
  isShop?: boolean;
}

export type VoucherParams = VoucherCode & VerificationMode;

export interface WriteOff {
  /** Uses that were left before it. */
  left: number;
  count: number;
  sentAt: number;
  answer: Promise<unknown>;
}

export interface VoucherCalls {
  lookUp: typeof otoCardApi.getGoodsByVerification;
  writeOff: (code: VoucherCode, goods_num: number) => Promise<unknown>;
  /** By voucher code, the write-offs whose outcome the staff haven't seen. They outlive their screens. */
  unseen: Map<VoucherCode['no'], WriteOff>;
}

const ofMerchant: VoucherCalls = {
  lookUp: shopDataService.getGoodsByVerificationShop,
  writeOff: ({ no }, goods_num) => shopDataService.cardDestroy({ no, goods_num }),
  unseen: new Map(),
};

const ofUser: VoucherCalls = {
  lookUp: otoCardApi.getGoodsByVerification,
  writeOff: (code, goods_num) => otoCardApi.startVerification({ ...code, source: 1, goods_num }),
  unseen: new Map(),
};

merchantSession.onChange(() => ofMerchant.unseen.clear());
emptyAtSignIn(() => ofUser.unseen.clear());

export const voucherCalls = (isShop: boolean) => (isShop ? ofMerchant : ofUser);
