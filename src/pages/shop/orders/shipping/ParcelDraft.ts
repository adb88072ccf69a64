import { makeAutoObservable, runInAction } from 'mobx';
import type { ExpressCompany } from '~/services/o2oRefundService';
import { newest } from '~/utils/newest';
import { shopOrderService } from '../shopOrderService';
import type { ShopOrder } from '../shopOrderTypes';

const isWaybill = (text: string) => /^[A-Za-z0-9]+$/.test(text);

/** Whose number it is, if any company claims it. */
export async function companyOf(express_no: string): Promise<ExpressCompany | undefined> {
  try {
    const { express_id, expName } = await shopOrderService.getExpress({ express_no });
    return express_id > 0 && expName !== '' ? { id: express_id, title: expName } : undefined;
  } catch {
    return undefined;
  }
}

/** The parcel that the merchant enters: what the form shows is what is sent. */
export class ParcelDraft {
  company?: ExpressCompany;
  number: string;
  /** Each entry overtakes the search for a company. */
  private readonly entry = newest();

  /** Of the order's own parcel, or of a scanned number and its company. */
  constructor(order: Pick<ShopOrder, 'express_id' | 'express_name' | 'express_no'>, scanned: string, scannedCompany?: ExpressCompany) {
    const { express_id: id, express_name: title, express_no } = order;
    const isOwn = express_no !== '';
    this.number = isOwn ? express_no : scanned;
    this.company = isOwn ? (id > 0 && title !== '' ? { id, title } : undefined) : scannedCompany;
    makeAutoObservable<this, 'entry'>(this, { entry: false }, { autoBind: true });
  }

  choose(company: ExpressCompany) {
    this.entry();
    this.company = company;
  }

  /** False: no number looks like this. Scanned texts may, and can be deleted sign by sign. */
  type(text: string) {
    if (text !== '' && !isWaybill(text) && text.length >= this.number.length) return false;
    this.entry();
    this.number = text;
    return true;
  }

  async scan(code: string) {
    const isUntouched = this.entry();
    this.number = code;
    this.company = undefined;
    const company = await companyOf(code);
    if (isUntouched()) {
      runInAction(() => {
        this.company = company;
      });
    }
  }

  /** Why it can't be sent. */
  get problem() {
    if (!this.company || this.company.id < 1) return '请先选择快递';
    if (this.number === '') return '请填写物流单号';
    return isWaybill(this.number) ? undefined : '请填写正确的物流单号';
  }
}
