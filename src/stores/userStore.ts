import { makeAutoObservable, reaction, runInAction } from 'mobx';
import { appStore } from '~/core/appStore';
import { endSession } from '~/core/endSession';
import { navigationService } from '~/core/navigationService';
import { sessionTurn } from '~/core/sessionTurn';
import type { BalanceType } from '~/core/walletKind';
import { walletKind } from '~/core/walletKind';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { nativeMethod } from '~/host/nativeMethod';
import { clearBadge } from '~/native/clearBadge';
import { wxGrant } from '~/native/wxGrant';
import { payoutStep } from '~/services/payoutStep';
import { emptyWallet, noOrders, noUser, userCenterApi } from '~/services/userCenterApi';
import type {
  FanRecord,
  FansQuery,
  FansSummary,
  HelpRecord,
  Invitation,
  Paging,
  PeriodProfit,
  ProfitQuery,
  ProfitSummary,
  TaskActionReport,
  UserInfo,
} from '~/services/userCenterTypes';
import { noWithdrawal, withdrawApi } from '~/services/withdrawApi';
import { wxBindApi } from '~/services/wxBindApi';
import { newest } from '~/utils/newest';
import { forgetSearches } from './forgetSearches';

const saveFailed = '保存失败，请稍后重试';
const periods = { 1: 'profit_today', 2: 'profit_yesterday', 3: 'profit_moon', 4: 'profit_lastmoon' } as const;
const wechatSexes: Record<string, string> = { 男: '1', 女: '2' };

/** The signed-in user as the screens see it. Every start fills it again from the server. */
export class UserStore {
  userinfo = noUser;
  userWallte = emptyWallet;
  withdrawalInfo = noWithdrawal;
  /** The server has said who the user is: until then `userinfo` holds nothing but defaults. */
  isKnown = false;
  orderNum = noOrders;
  un_read_count = 0;

  intro: HelpRecord[] = [];
  helpinfo: HelpRecord[] = [];
  invitation: Partial<Invitation> = {};
  /** The invitation is on its way. */
  loading = true;

  directfans: Partial<FansSummary> = {};
  allfans: Partial<FansSummary> = {};
  searchFans: Partial<FansSummary> = {};
  /** Oldest first. */
  searchFansRecord: string[] = [];
  /** Who invited the user. */
  myrecommendinfo: Partial<FanRecord> = {};

  profit: Partial<ProfitSummary> = {};
  profit_today: Partial<PeriodProfit> = {};
  profit_yesterday: Partial<PeriodProfit> = {};
  profit_moon: Partial<PeriodProfit> = {};
  profit_lastmoon: Partial<PeriodProfit> = {};

  wxnotice = false;
  userAgreementAndPrivacyPolicyUrl: string | { app_domain: string } = { app_domain: '' };

  /** The user's points; nothing before they were first read. */
  credit_amount: number | undefined = undefined;

  /** 0 while the daily sign-in is switched off; nothing before it was first read. */
  isSignon: number | undefined = undefined;

  // Not observed.
  isLoading = false;
  /** False while a profile save runs. */
  saveloadding = true;
  jifen_name: string | undefined = undefined;
  private asking: Promise<UserInfo> | undefined = undefined;
  private turns = { user: sessionTurn(), wallet: sessionTurn(), points: sessionTurn(), orders: sessionTurn() };
  private withdrawalTurn = newest();
  private profitTurns = { profit_today: newest(), profit_yesterday: newest(), profit_moon: newest(), profit_lastmoon: newest() };

  constructor() {
    const { isLoading, saveloadding, userAgreementAndPrivacyPolicyUrl, turns, withdrawalTurn, profitTurns, ...ofNobody } = this;
    const inner = { asking: false, turns: false, withdrawalTurn: false, profitTurns: false } as const;
    const plain = { isLoading: false, saveloadding: false, jifen_name: false, ...inner } as const;
    makeAutoObservable<this, keyof typeof inner>(this, plain, { autoBind: true });
    // However a session ends, the next user must not see the last one's name, money or messages.
    reaction(
      () => appStore.token,
      (_, lastToken) => {
        Object.assign(this, ofNobody);
        if (lastToken) forgetSearches();
      },
    );
  }

  /** The balance that the wallet and withdrawal screens act on. */
  get balance_type() {
    return walletKind.balance_type;
  }

  set balance_type(kind: BalanceType) {
    // Nobody may take the other balance's money and account for this one's.
    if (kind !== walletKind.balance_type) this.withdrawalInfo = noWithdrawal;
    walletKind.balance_type = kind;
  }

  /** The user of this session, asked for once however many wait. Rejects with a message, and the next call asks again. */
  async known() {
    return this.isKnown ? this.userinfo : (this.asking ?? this.readUser());
  }

  /** Refreshes the user, the points and the order counts. */
  async getUserCenter() {
    await this.readUser();
    await this.getSingOnInfo();
    const counts = this.turns.orders();
    const orders = await this.getUserIcon();
    if (counts()) this.orderNum = orders;
    return true;
  }

  private readUser() {
    const asking = this.askUser().finally(() => {
      if (this.asking === asking) this.asking = undefined;
    });
    this.asking = asking;
    return asking;
  }

  private async askUser() {
    const { token } = appStore;
    const counts = this.turns.user();
    const userinfo = await userCenterApi.getUserCenter();
    if (token !== appStore.token) throw { message: '' }; // somebody else's by now, and nothing to tell anybody
    if (counts()) runInAction(() => Object.assign(this, { userinfo, isKnown: true }));
    return this.userinfo;
  }

  async getUserInfo() {
    const profile = await userCenterApi.getUserInfo().catch(() => undefined);
    if (profile) this.userinfo.wechat = profile.wechat;
  }

  async updateWallet() {
    const counts = this.turns.wallet();
    const wallet = await userCenterApi.getWalletData().catch(() => undefined);
    if (wallet && counts()) this.userWallte = wallet;
  }

  /** The payout data of the current balance. A failure leaves the old data and resolves false. */
  async getWithdrawalInfo() {
    return this.loadWithdrawalInfo(this.balance_type).then(
      () => true,
      () => false,
    );
  }

  /**
   * What a withdrawal of this balance needs next, see `payoutStep`; the screens that follow act on this balance. Rejects
   * with a message.
   */
  async getPayoutStep(kind: BalanceType) {
    this.balance_type = kind;
    return payoutStep(await this.loadWithdrawalInfo(kind), kind);
  }

  /** Only the newest answer, and one for the current balance, is kept: the screens must never show the other balance's. */
  private async loadWithdrawalInfo(kind: BalanceType) {
    const isNewest = this.withdrawalTurn();
    const { token } = appStore;
    const info = await withdrawApi.getUserCashInfo({ balance_type: kind });
    if (isNewest() && kind === this.balance_type && token === appStore.token) this.withdrawalInfo = info;
    return info;
  }

  /** Daily sign-in and the points. Resolves false when they can't be loaded. */
  async getSingOnInfo() {
    const counts = this.turns.points();
    try {
      const info = await userCenterApi.getSingOnInfo();
      if (!counts()) return true;
      this.isSignon = info.status;
      this.jifen_name = info.jifen_name;
      this.credit_amount = info.credit_amount;
      return true;
    } catch {
      return false;
    }
  }

  /** Loads the points' name when it isn't known yet. */
  async getjifen_name() {
    return this.jifen_name ? true : this.getSingOnInfo();
  }

  /** The user has set a payment password. */
  notePayPassword() {
    this.userinfo.has_pay_password = true;
  }

  getUserIcon() {
    return userCenterApi.getOrderIcon();
  }

  /** Saves the nickname, the picture, or both; a refused nickname keeps the picture back. */
  async updateUserInfo({ name, file }: { name?: string; file?: FormData }) {
    if (!name && !file) {
      this.saveloadding = true;
      return;
    }
    this.saveloadding = false;
    if (name) {
      try {
        await userCenterApi.updateUserName(name);
      } catch (error) {
        Toast.errorHandle(error);
        this.saveloadding = true;
        return;
      }
      this.userinfo.user.nickname = name;
    }
    if (file) return this.updateUserAvatar(file);
    Toast.show('保存成功');
    this.saveloadding = true;
  }

  async updateUserAvatar(form: FormData) {
    try {
      const answer = await userCenterApi.updateUserAvatar(form);
      if (answer) this.userinfo.user.avatar = answer.avatar_url;
      Toast.show('保存成功');
    } catch {
      Toast.show(saveFailed);
    }
    this.saveloadding = true;
  }

  async updateUserSex(params: { sex: string }) {
    try {
      await userCenterApi.updateSex(params);
      this.userinfo.user.sex = params.sex;
    } catch {
      Toast.show(saveFailed);
    }
  }

  /** Ends the session on this phone whatever the server says. */
  async logout() {
    await userCenterApi.logout().catch(() => {});
    endSession();
    clearBadge();
    nativeMethod.clearH5Data(); // web pages know the user by their cookies
    navigationService.resetMain();
  }

  /** Resolves whether it is bound now. */
  async bindWechat() {
    try {
      const wxUser = await wxGrant();
      const { unionid, nickname, headimgurl, sex } = wxUser;
      await wxBindApi.postWxInfo(wxUser);
      await wxBindApi.bindWx({ union_id: unionid, nickname });
      Toast.show('绑定成功');
      runInAction(() => {
        const { user, wechat } = this.userinfo;
        Object.assign(user, { avatar: headimgurl, name: nickname, sex: wechatSexes[sex ?? ''] ?? '' });
        this.userinfo.wechat = { ...wechat, nickname, is_bind: true };
      });
      return true;
    } catch (error) {
      Toast.errorHandle(error);
      return false;
    }
  }

  async unbindWechat() {
    try {
      const unbound = await wxBindApi.unBindWx();
      Toast.show(unbound ? '解绑成功' : '解绑失败，请稍后重试');
      if (unbound) this.userinfo.wechat.is_bind = false;
    } catch (error) {
      Toast.errorHandle(error);
    }
  }

  /** Type 1 loads the introduction, any other the help. Resolves whether there is an answer. */
  getHelper(params: { type: number | string }) {
    return this.load(Number(params.type) === 1 ? 'intro' : 'helpinfo', userCenterApi.getHelper(params));
  }

  async getInvitation() {
    this.loading = true;
    await this.load('invitation', userCenterApi.getInvitation());
    this.loading = false;
  }

  getDirectFans(params?: FansQuery) {
    return this.load('directfans', userCenterApi.getDirectFans(params));
  }

  getAllFans(params?: FansQuery) {
    return this.load('allfans', userCenterApi.getAllFans(params));
  }

  getSearchFans(params: Paging & { searchKey: string }) {
    return this.load('searchFans', userCenterApi.getSearchFans(params));
  }

  getRecommend() {
    return this.load('myrecommendinfo', userCenterApi.getRecommend());
  }

  getProfit() {
    return this.load('profit', userCenterApi.getProfit());
  }

  /** Resolves whether the period shows these figures now; nothing when a newer request, or the closing, overtook this one. */
  async getProfitDetail(params: ProfitQuery) {
    const period = periods[params.date as keyof typeof periods] ?? 'profit_today';
    const isNewest = this.profitTurns[period]();
    const tell = failureTeller();
    try {
      const profit = await userCenterApi.getProfitDetail(params);
      if (!isNewest()) return undefined;
      runInAction(() => {
        this[period] = profit;
      });
      return true;
    } catch (error) {
      if (!isNewest()) return undefined;
      tell(error);
      return false;
    }
  }

  /** Drops what is still on its way, too. */
  clearProfitDetail() {
    for (const period of Object.values(periods)) {
      this.profitTurns[period]();
      this[period] = {};
    }
  }

  /** Remembers a fan search; a repeated text becomes the newest. */
  saveFansData(text: string) {
    if (text) this.searchFansRecord = [...this.searchFansRecord.filter(entry => entry !== text), text];
  }

  async taskHandle(params: TaskActionReport) {
    await userCenterApi.taskHandle(params).catch(Toast.errorHandle);
  }

  async fileGetUrls() {
    const answer = await userCenterApi.fileGetUrl().catch(() => undefined);
    if (answer) this.userAgreementAndPrivacyPolicyUrl = answer.url;
  }

  /** Several screens ask at once when the app comes back: one request in two seconds is enough. */
  async refreshUn_read_count() {
    if (this.isLoading) return;
    this.isLoading = true;
    const { token } = appStore;
    try {
      const answer = await userCenterApi.messageCount();
      if (token === appStore.token) this.un_read_count = Number(answer.un_read_count) || 0;
    } catch {
      // The count stays as it is.
    }
    setTimeout(() => {
      this.isLoading = false;
    }, 2000);
  }

  /** Puts an answer into its field, or shows why there is none. Resolves which. */
  private async load<K extends keyof UserStore>(field: K, answer: Promise<this[K]>) {
    const tell = failureTeller();
    try {
      this[field] = await answer;
      return true;
    } catch (error) {
      tell(error);
      return false;
    }
  }
}

export const userStore = new UserStore();
