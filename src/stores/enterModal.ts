import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { emptyAtSignIn } from '~/core/nextUser';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { makerEnterApi, otoEnterApi } from '~/services/enterApi';
import type { AdminAccount, AuditStep, EnterMerchantInfo, EnterOrder, EnterPackage, OtoAuditLog, OtoEntry } from '~/services/enterTypes';
import { datefmt } from '~/utils/format';
import { enterFormStore } from './enterFormStore';

/** "zy" the self-run mall shop, "oto" the local-life shop. */
export type EnterSubject = 'zy' | 'oto';

const fen = (yuan: number | string = 0) => Math.round(Number(yuan) * 100);

async function loadPackages(subject: EnterSubject): Promise<EnterPackage[]> {
  if (subject === 'zy') {
    const answers = await Promise.all([makerEnterApi.enterIndex({ type: 1 }), makerEnterApi.enterIndex({ type: 2 })]);
    return answers.filter((answer): answer is EnterPackage => Boolean(answer?.type));
  }
  const offer = await otoEnterApi.fetchOtoData();
  const { data: agreement } = await otoEnterApi.fetchAgreement();
  return [
    {
      price: offer.real_price,
      goods_id: offer.id,
      origin_price: offer.price,
      content: offer.content,
      images: offer.cover_image,
      primary_image: offer.primary_image,
      description: offer.sub_title,
      synopsis: offer.title,
      agreement,
    },
  ];
}

function otoAuditSteps({ data }: OtoAuditLog): AuditStep[] {
  return data.map(({ audit_status, audit_info, created_at }) => {
    const waiting = audit_status === '0';
    const [date = '', time = ''] = datefmt(created_at, 'yyyy-MM-dd hh:mm:ss').split(' ');
    return { status: waiting ? 3 : 2, title: waiting ? '待审核' : '审核驳回', date, time, fail_msg: audit_info };
  });
}

function otoMerchantInfo({ info, admin_account }: OtoEntry): EnterMerchantInfo {
  const { image, pass_time, balanceAmount, writeOffAmount, todayOrderNum, withdrawableAmount, name, id } = info ?? {};
  return {
    image,
    pass_time: String(pass_time ?? '').split(' ')[0],
    balanceAmount,
    writeOffAmount,
    todayOrderNum,
    withdrawableAmount,
    name,
    url: admin_account?.url,
    id,
  };
}

/** The state of merchant onboarding. */
export class EnterModal {
  subjectType: EnterSubject = 'oto';
  headerName = '商家入驻';
  enterinfo: EnterPackage[] = [];
  isLodading = false;
  /** 0 enterprise, 1 personal; with both kinds on offer also the index of the package. */
  entertype = 0;
  /** Where the applicant stands, as the server says. */
  enterstep = 0;
  examineinfo: AuditStep[] = [];
  /** The mall's back-office; that of local life is in `shopData`. */
  admin_account: AdminAccount = {};
  order: EnterOrder = {};
  shopData: EnterMerchantInfo = {};
  /** 1 once the applicant has seen the first back-office password. */
  isSeepsw = 0;
  /** 1 when the claimed shop was released again after a rejection. */
  shop_shield_status = 0;
  private packageLoad = 0;

  constructor() {
    makeAutoObservable<this, 'packageLoad'>(
      this,
      {
        enterinfo: observableRef,
        examineinfo: observableRef,
        admin_account: observableRef,
        order: observableRef,
        shopData: observableRef,
        packageLoad: false,
      },
      { autoBind: true },
    );
  }

  /** Before another user's first back-office password can show here. */
  empty() {
    this.packageLoad += 1;
    this.enterinfo = [];
    this.isLodading = false;
    this.entertype = 0;
    this.enterstep = 0;
    this.examineinfo = [];
    this.admin_account = {};
    this.order = {};
    this.shopData = {};
    this.isSeepsw = 0;
    this.shop_shield_status = 0;
  }

  /** By kind, since a shop may offer only one of the two. */
  get chosenPackage(): EnterPackage | undefined {
    return this.enterinfo.find(({ type }) => type === this.entertype + 1) ?? this.enterinfo[this.entertype];
  }

  subjectChange(subject: EnterSubject) {
    if (subject !== this.subjectType) this.enterinfo = [];
    this.subjectType = subject;
    if (subject === 'oto') this.entertype = 0;
  }

  typeChange(index: number) {
    this.entertype = index;
  }

  /** Goes on with an entry above which another one may have been opened. */
  resume(subject: EnterSubject, entertype: number) {
    const isHeld = subject === this.subjectType && this.enterinfo.length > 0;
    this.subjectChange(subject);
    this.typeChange(entertype);
    if (isHeld) return;
    // The other entry's would pass for this one's until they are here.
    this.enterstep = 0;
    this.examineinfo = [];
    void this.enterIndex();
    this.fetchEntering().catch(Toast.errorHandle);
  }

  /** Loads the packages of the subject. Resolves false when that failed, which is then shown. */
  async enterIndex(): Promise<boolean> {
    const subject = this.subjectType;
    const load = ++this.packageLoad;
    const isCurrent = () => load === this.packageLoad && subject === this.subjectType;
    this.isLodading = true;
    const tell = failureTeller();
    try {
      const packages = await loadPackages(subject);
      if (!isCurrent()) return false;
      this.enterinfo = packages;
      return true;
    } catch (error) {
      if (isCurrent()) tell(error);
      return false;
    } finally {
      if (load === this.packageLoad) this.isLodading = false;
    }
  }

  /** Loads where the applicant stands and fills the sign-up form. */
  async fetchEntering() {
    if (this.subjectType === 'zy') await this.fetchMakerEntry();
    else await this.fetchOtoEntry();
  }

  private async fetchMakerEntry() {
    const { type, step, admin_account, examine_step, data, info } = await makerEnterApi.fetchMain();
    if (this.subjectType !== 'zy') return;
    runInAction(() => {
      if (type) this.entertype = type - 1;
      this.enterstep = step;
      this.admin_account = admin_account;
      this.examineinfo = examine_step;
      this.shopData = data;
      this.isSeepsw = info?.is_see_examine_result ?? 0;
      enterFormStore.initComdata(info, 'zy');
    });
  }

  private async fetchOtoEntry() {
    const entry = await otoEnterApi.appleInfo();
    const shop_id = entry.info?.id;
    const log = shop_id ? await otoEnterApi.auditData({ shop_id }) : undefined;
    if (this.subjectType !== 'oto') return;
    runInAction(() => {
      if (log) {
        this.shop_shield_status = log.page.shop_shield_status;
        this.examineinfo = otoAuditSteps(log);
      }
      this.enterstep = entry.step;
      enterFormStore.initComdata({ ...entry.info, addressInfo: entry.address }, 'oto');
      this.shopData = otoMerchantInfo(entry);
    });
  }

  /** Every purchase of a self-run package begins here, so the package's own kind is the one that is paid and applied for. */
  enterPay(goodsId: number | string) {
    const type = this.enterinfo.find(({ goods_id }) => String(goods_id) === String(goodsId))?.type;
    if (type) this.entertype = type - 1;
    return makerEnterApi.enterPay({ goods_id: goodsId });
  }

  orderChange(order: EnterOrder) {
    this.order = { ...order, balance: Number(order.balance ?? 0) };
  }

  private get placedPackage() {
    return { goods_id: this.chosenPackage?.goods_id, type: this.chosenPackage?.type ?? (this.entertype === 0 ? 1 : 2) };
  }

  /**
   * How the chosen package is ordered and paid, whatever entry is opened meanwhile.
   * Methods: 1 balance, 2 Alipay, 3 WeChat Pay, 4 the balance first and the rest by the given pay type.
   */
  purchase() {
    const { placedPackage, order } = this;
    const price = order.goods?.price ?? 0;
    return (method: number, payType: number | string, password?: string, orderId?: number | string, needDecrypt = true) => {
      const deduction = method === 4 ? Math.min(fen(order.balance), fen(price)) : 0;
      return makerEnterApi.payPlace(
        {
          ...placedPackage,
          method,
          // Only a payment with deduction counts in fen.
          amount: method === 4 ? fen(price) - deduction : price,
          deduction_amount: deduction,
          pay_type: payType,
          password: method === 1 || method === 4 ? password : '',
          order_id: orderId,
        },
        { needDecrypt },
      );
    };
  }

  payFree() {
    return makerEnterApi.payPlace({ ...this.placedPackage, method: 2, amount: 0, deduction_amount: 0, pay_type: 1 });
  }

  seeResult() {
    return makerEnterApi.seeResult();
  }

  lookPwd() {
    this.isSeepsw = 1;
  }
}

export const enterModal = new EnterModal();
emptyAtSignIn(enterModal.empty);
