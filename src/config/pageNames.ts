/** Route names of the affiliate shopping guide; `ShopCar` is a function id, not a route. */
export const QdzPageName = {
  Search: 'search',
  SuperSearch: 'supersearch',
  Message: 'messagemain',
  FlashSale: 'flashSale',
  TikTok: 'tikTok',
  GoodShare: 'share',
  TmallGuoji: 'tMall_guoji',
  TmallMarket: 'tMall_market',
  TmallSx: 'tMall_shengxian',
  TmallJx: 'tMall_jingxuan',
  TmallYy: 'tMall_yiyao',
  JuHuaSuan: 'juhuasuan',
  appMovie: 'appmovie',
  FlashSaleDetail: 'flashSaleDetail',
  GoodDetail: 'TaoDetails',
  SuCai: 'sucai',
  RushToBuy: 'hotlist',
  Channel: 'channeler',
  Linker: 'linker',
  SearchList: 'search_result',
  GoodModule: 'moduledetail',
  ShopCar: 7,
} as const;

/** Route names of the sign-in screens. */
export const AuthPageName = {
  PhoneLogin: 'phoneLogin',
  PwdLogin: 'pwdLogin',
  SignUp: 'register',
  InviteCode: 'inviteCode',
  UserTreaty: 'userAgreement',
  ForgetPwd: 'forgetPwd',
  SetPwd: 'settingPwd',
  BindMobile: 'bindMobile',
  SyLogin: 'sxLogin',
} as const;

/** The start routes: guide pages and splash ad. */
export const FnPageName = { Lead: 'yindao', Ad: 'ad' } as const;

/** First screen of merchant onboarding. */
export const ZyPageName = { EnterOne: 'EnterOne' } as const;
