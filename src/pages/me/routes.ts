/*
 * Maps the names of the personal centre's routes to functions that load their pages. Each import
 * stands inside a function, so a page's module is loaded when its route asks for it and not when
 * this table is read. The groups are merged at the end into one flat map, where a name used in two
 * groups would silently take the entry of the later one. The names are what callers navigate by,
 * such as 'walletPage' and 'BalanceDetail', so their spelling and case must stay as they are.
 */
import type { RouteEntry } from '~/core/routeTypes';
import { BusinessSchoolRouteMap } from './businessSchool/routes';

/**
 * One page serves both wallets; the initial kind, 'user' or 'task', tells it which to show. A
 * caller needs to give only the route's name.
 */
const wallet = () => import('./wallet/Wallet');
/**
 * Shared by three routes that differ in the form they start with: 'company', 'qiying' or
 * 'salaryHelp'. A route without its form would leave the page no way to tell them apart.
 */
const infoForm = () => import('./withdraw/channels/InfoForm');
/**
 * Two routes lead to this page, and the signing parameter keeps them apart: SignCodeCheck starts
 * it with 'vezediri', QiYingSendCode with 'qiying'.
 */
const codeCheck = () => import('./withdraw/channels/CodeCheck');

/** The wallets, and all that lies between a balance and its withdrawal. */
const WithdrawRouteMap = {
  walletPage: { load: wallet, initialParams: { kind: 'user' } },
  TaskWalletPage: { load: wallet, initialParams: { kind: 'task' } },
  NewWithdrawalPage: { load: () => import('./withdraw/NewWithdrawalPage') },
  WithdrawalPage: { load: () => import('./withdraw/WithdrawalPage') },
  ResultPage: { load: () => import('./withdraw/ResultPage') },
  ChooseIdentityPage: { load: () => import('./withdraw/ChooseIdentityPage') },
  UnbundleGMPage: { load: () => import('./withdraw/UnbundleGMPage') },
  AddZfbPage: { load: () => import('./withdraw/AddZfbPage') },
  ChangPayPage: { load: () => import('./withdraw/ChangPayPage') },
  UserAgreement: { load: () => import('./withdraw/UserAgreement') },
  UploadInfoPage: { load: () => import('./withdraw/channels/UploadInfoPage') },
  CashInfoPage: { load: () => import('./withdraw/channels/CashInfoPage') },
  XZSUploadIdCard: { load: () => import('./withdraw/channels/XZSUploadIdCard') },
  UploadCompanyPage: { load: infoForm, initialParams: { form: 'company' } },
  QiYingUploadInfo: { load: infoForm, initialParams: { form: 'qiying' } },
  XZSUploadInfo: { load: infoForm, initialParams: { form: 'salaryHelp' } },
  SignCodeCheck: { load: codeCheck, initialParams: { signing: 'vezediri' } },
  QiYingSendCode: { load: codeCheck, initialParams: { signing: 'qiying' } },
} satisfies Record<string, RouteEntry>;

/** What was earned, by whom, and the records of the balances. */
const IncomeRouteMap = {
  BalanceDetail: { load: () => import('./wallet/BalanceDetail') },
  BalanceTypeDetail: { load: () => import('./wallet/BalanceTypeDetail') },
  ProfitPage: { load: () => import('./profit/ProfitPage') },
  TeamFansPage: { load: () => import('./team/TeamFansPage') },
  FanSearchPage: { load: () => import('./team/FanSearchPage') },
  FansDetailPage: { load: () => import('./team/FansDetailPage') },
  FansOrderPage: { load: () => import('./team/FansOrderPage') },
} satisfies Record<string, RouteEntry>;

/**
 * Behind both StrategyPage and HelpPage, which pass 'intro' and 'helpinfo' as the kind of list.
 */
const helpList = () => import('./about/HelpList');

/** Invitations, and what the app says of itself. */
const AboutRouteMap = {
  InvitePage: { load: () => import('./invite/InvitePage') },
  StrategyPage: { load: helpList, initialParams: { kind: 'intro' } },
  HelpPage: { load: helpList, initialParams: { kind: 'helpinfo' } },
  AboutAPP: { load: () => import('./about/AboutAPP') },
  PrivacyPage: { load: () => import('./about/PrivacyPage') },
  Statement: { load: () => import('./about/Statement') },
  welfarePage: { load: () => import('./about/welfarePage') },
} satisfies Record<string, RouteEntry>;

/** What the user has taken or kept in the mall and elsewhere. */
const CouponRouteMap = {
  CouponCenter: { load: () => import('./coupons/CouponCenter') },
  CouponGoods: { load: () => import('./coupons/CouponGoods') },
  CouponShops: { load: () => import('./coupons/CouponShops') },
  CollectionPage: { load: () => import('./favorites/CollectionPage') },
} satisfies Record<string, RouteEntry>;

/**
 * Both upgrade routes load this page and differ only in the look they pass, 'centre' or 'page'. A
 * change to the page therefore reaches both.
 */
const levels = () => import('./level/MemberLevels');

/** Levels of membership, and points. */
const MemberRouteMap = {
  UpgradeCenter: { load: levels, initialParams: { look: 'centre' } },
  UpgradePage: { load: levels, initialParams: { look: 'page' } },
  ClubPage: { load: () => import('./points/ClubPage') },
  ClubChargePage: { load: () => import('./points/ClubChargePage') },
  ClubTypeDetail: { load: () => import('./points/ClubTypeDetail') },
} satisfies Record<string, RouteEntry>;

/** The personal centre. */
export const MeRouteMap = {
  ...WithdrawRouteMap,
  ...IncomeRouteMap,
  ...BusinessSchoolRouteMap,
  ...AboutRouteMap,
  ...CouponRouteMap,
  ...MemberRouteMap,
} satisfies Record<string, RouteEntry>;
