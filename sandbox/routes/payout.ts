/*
 * Keeps the accounts that a user's earnings are paid out to, and takes withdrawals against them.
 * An account comes in by one of several sign-ups, each of which replaces what was bound for both
 * balances; the update calls then change that account in place. Withdrawing and unbinding concern
 * one balance and need an account bound for it. Looking at an account can itself move its signing
 * on, so the reads have effects.
 */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { signingAgreement } from '../data/agreement';
import { type State, testMobile } from '../state';
import { dateText, now } from '../time';
import type { Payout } from '../user';
import { checkSmsCode } from './auth';
import { balanceKind, cents, moveMoney } from './wallet';

const minimum = 10;
/**
 * Keyed by withdraw_type, for the text in the withdrawal record. Three different sign-ups end at a
 * bank card and so share a name.
 */
const ways: Record<number, string> = { 1: '支付宝', 2: '银行卡', 3: '企业账户', 5: '银行卡', 6: '银行卡' };

/** The signing calls name no balance: the account serves both. */
function bind({ user }: UserCall, account: Payout) {
  // Both keys hold the same object, not two copies. A change made through one balance is seen
  // through the other, until unbinding empties one of the two.
  user.payouts = { user: account, task: account };
  return true;
}

function accountOf(call: UserCall) {
  // The balance that the call names decides which slot is read, so after unbinding one balance its
  // withdrawals are refused while the other still works.
  const account = call.user.payouts[balanceKind(call)];
  if (!account) throw new Refusal(422, '请先绑定提现账户');
  return account;
}

/** For the calls that name no balance. */
function boundAccount({ user }: UserCall, ...kinds: number[]) {
  // Looks at both slots because one may have been unbound. Only an account of the given kinds
  // counts: a step of one sign-up can't alter an account that came from another.
  const account = [user.payouts.user, user.payouts.task].find(bound => bound && kinds.includes(bound.withdraw_type));
  if (!account) throw new Refusal(422, '请先绑定提现账户');
  return account;
}

function need(call: Call, texts: Record<string, string>) {
  // Stops at the first empty field, so the order in which the fields are written decides which
  // message the user sees. The message is keyed by its field.
  for (const [field, message] of Object.entries(texts)) if (!call.text(field)) throw new Refusal(422, { [field]: message });
}

function cardNumber(call: Call, field: string) {
  const number = call.text(field);
  // Takes 8 to 19 digits and nothing else, no spaces either. A number that ends in 0000 is refused
  // whatever its length, which makes the mismatch message reachable.
  if (!/^\d{8,19}$/.test(number) || number.endsWith('0000')) throw new Refusal(422, { [field]: '银行卡与姓名不符' });
  return number;
}

function identity(call: Call) {
  const name = call.text('name');
  // A name that begins with 错 fails the check on purpose, as a way to see the refusal.
  if (!name || name.startsWith('错') || !call.text('identity_num')) throw new Refusal(422, { name: '身份信息校验未通过' });
  return { sign_name: name, identity_num: call.text('identity_num') };
}

/** An outside platform takes a while: the next look finds the contract signed. */
function signedMeanwhile(account: Payout | undefined) {
  if (!account) return [];
  // The copy is taken before the status moves. The first look after signing still shows 3 and
  // stores 4, and the second look shows 4. With type 5 the step is from 1 to 4.
  const shown = { ...account };
  if ((account.withdraw_type === 2 && account.sign_status === 3) || (account.withdraw_type === 5 && account.sign_status === 1)) {
    account.sign_status = 4;
  }
  return shown;
}

/**
 * Besides reading, this moves a pending signing on through signedMeanwhile. The calls that reshape
 * its result therefore do the same.
 */
function withdrawalInfo(call: UserCall) {
  const kind = balanceKind(call);
  const isCompany = call.user.payouts[kind]?.withdraw_type === 3;
  return {
    whole_money: call.user.balance[kind],
    payment: signedMeanwhile(call.user.payouts[kind]),
    withdrawal_fee: isCompany ? '6' : '1',
    withdrawal_min_amount: String(minimum),
    arrival_time: '3',
    payout_type: call.state.payoutChannel,
    company_withdraw_describe: isCompany ? '企业提现需在每月 25 日前开具增值税发票，收到发票后的 3 个工作日内打款。' : '',
  };
}

/** For the page that knows Alipay accounts only. */
function alipaySummary(call: UserCall) {
  // The payment is left out of the rest because this page gets its own, smaller form of it.
  const { payment, ...info } = withdrawalInfo(call);
  // Reads the user slot whichever balance the call names. The rest of the summary does follow the
  // named balance.
  const account = call.user.payouts.user;
  const alipay = account?.withdraw_type === 1 ? account : undefined;
  return { ...info, type: alipay ? 1 : 2, payment: alipay ? { salary_account: alipay.salary_account, name: alipay.sign_name } : [] };
}

const companyFields = [
  'company_name',
  'bank_name',
  'salary_account',
  'receipt_company_name',
  'receipt_taxpayer_no',
  'receipt_company_mobile',
  'receipt_company_address',
  'receipt_bank_number',
  'receipt_bank_name',
] as const;

function company(call: Call) {
  // Only these three are required. The receipt fields are stored as they come.
  need(call, { company_name: '请填写企业名称', bank_name: '请填写开户行名称', salary_account: '请正确填写银行账号' });
  return Object.fromEntries(companyFields.map(field => [field, call.text(field)])) as Record<(typeof companyFields)[number], string>;
}

/** The accounts that earnings are paid out to, and the withdrawals. */
export const payoutRoutes = {
  signedIn: {
    'GET /reflect/index': withdrawalInfo,
    'POST /reflect/index': call => {
      // One address serves three pages: type 1 gets the Alipay summary, type 2 only the account
      // inside it, and anything else the full information.
      if (call.text('type') === '1') return alipaySummary(call);
      if (call.text('type') !== '2') return withdrawalInfo(call);
      const { payment } = alipaySummary(call);
      // The summary marks a missing Alipay account by an empty array, which this page gets as
      // null.
      return Array.isArray(payment) ? null : payment;
    },
    'GET /reflect/user-extension': call => accountOf(call),
    'POST /reflect/add': call => {
      const kind = balanceKind(call);
      // Comes before the checks of the amount, so a user without an account hears of that first.
      const account = accountOf(call);
      const amount = call.number('amount');
      if (amount < minimum) throw new Refusal(422, `最低提现金额为${minimum}元`);
      if (amount > call.user.balance[kind]) throw new Refusal(422, '可提现余额不足');
      // The whole amount leaves the balance, and the tax is only noted in the record. A company
      // pays 6 percent and others 1: for 200 that is 12 or 2.
      moveMoney(call.user, -amount, '提现金额', kind, {
        describe: '提现',
        category_key: 2,
        category: '提现中',
        mode: ways[account.withdraw_type] ?? '',
        account: account.salary_account ?? '',
        tax_amount: cents((amount * (account.withdraw_type === 3 ? 6 : 1)) / 100),
        payment_type: account.withdraw_type === 3 ? 3 : 1,
        apply_time: dateText(now()),
        reflect_time: '',
      });
      return 1;
    },
    'POST /reflect/unbind': call => {
      // A wrong code is reported before a missing account.
      checkSmsCode(call);
      accountOf(call);
      // Empties the slot of the named balance alone. The account object itself lives on if the
      // other balance still holds it.
      call.user.payouts[balanceKind(call)] = undefined;
      return true;
    },

    'POST /reflect/alipay-add': call => {
      checkSmsCode(call, 'code');
      need(call, { salary_account: '请输入支付宝账号', real_name: '请输入支付宝真实姓名' });
      return bind(call, {
        withdraw_type: 1,
        salary_account: call.text('salary_account'),
        sign_name: call.text('real_name'),
        sign_status: 1,
      });
    },
    'POST /reflect/add-company-withdraw': call => bind(call, { withdraw_type: 3, ...company(call) }),
    'POST /reflect/update-company-withdraw': call => {
      // Overwrites the company fields on the bound object, so both balances see them if they share
      // it.
      Object.assign(boundAccount(call, 3), company(call));
      return true;
    },

    'POST /vezediri/upload-identity': call => {
      need(call, { identity_front: '请上传身份证正面', identity_background: '请上传身份证反面' });
      // The first step of signing, with status 1. Card details bring 2, the contract 3, and a
      // later look at the account 4. Uploading again binds a new account and starts over.
      return bind(call, { withdraw_type: 2, sign_status: 1, ...identity(call) });
    },
    'POST /vezediri/sync-info': call => {
      const account = boundAccount(call, 2);
      // The card is checked while the new values are gathered, before anything is assigned, so a
      // refused number leaves the account and its status alone.
      Object.assign(account, { salary_account: cardNumber(call, 'salary_account'), sign_mobile: call.text('mobile'), sign_status: 2 });
      return true;
    },
    'POST /vezediri/sync-bank-account': call => {
      boundAccount(call, 2).salary_account = cardNumber(call, 'bank_account');
      return true;
    },
    'POST /vezediri/send-contract-sms': call => ((boundAccount(call, 2).sign_status ?? 0) >= 3 ? 1 : 0),
    'POST /vezediri/sign-contract': call => {
      if (call.text('captcha') !== '123456') throw new Refusal(422, { captcha: '验证码错误' });
      boundAccount(call, 2).sign_status = 3;
      return true;
    },
    'POST /config/index/get-field': call => (call.text('key') === 'Agreement' ? signingAgreement : ''),

    'POST /reflect/sign-qi-ying': call => {
      checkSmsCode(call);
      const name = call.text('name');
      const failed = name.startsWith('错');
      // A failed check is bound as well, with status 5 and its reason, instead of being refused:
      // the client finds both when it reads the account. No look moves status 5 on.
      return bind(call, {
        withdraw_type: 5,
        sign_status: failed ? 5 : 1,
        fail_reason: failed ? '姓名与身份证号码不一致' : '',
        sign_name: name,
        identity_num: call.text('identity_num'),
        sign_mobile: call.text('mobile'),
        salary_account: cardNumber(call, 'bank_account'),
      });
    },
    'POST /reflect/update-qi-ying': call => {
      boundAccount(call, 5).salary_account = cardNumber(call, 'bank_account');
      return true;
    },
    'POST /reflect/sign-salary-help': call => {
      checkSmsCode(call);
      need(call, { identity_front: '请上传身份证正面', identity_background: '请上传身份证反面' });
      // Gathered before the identity is checked, so with both wrong the message is about the card.
      const account = {
        salary_account: cardNumber(call, 'bank_account'),
        bank_name: call.text('bank_name'),
        sign_mobile: call.text('mobile'),
      };
      return bind(call, { withdraw_type: 6, ...identity(call), ...account });
    },
    'POST /reflect/update-salary-help': call => {
      Object.assign(boundAccount(call, 6), { salary_account: cardNumber(call, 'bank_account'), bank_name: call.text('bank_name') });
      return true;
    },
  },
  controls: {
    /**
     * Through whom earnings are paid out (vezediri, alipay, qiying, salary_help), and the test user's account for both
     * balances, such as {"withdraw_type": 2, "sign_status": 3}; null frees them.
     */
    payout: (state: State, { channel, account }: { channel?: string; account?: Payout | null }) => {
      if (channel) state.payoutChannel = channel;
      const user = state.users.get(testMobile);
      // An absent account leaves everything as it is, while null clears both balances. Without
      // this difference, setting only the channel would unbind the test user.
      if (user && account !== undefined) user.payouts = account ? { user: account, task: account } : {};
    },
  },
} satisfies Routes;
