import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { renewAtSignIn } from '~/core/nextUser';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import { tellOfFailure } from '~/http/tellOfChange';
import type {
  AfterSaleRecord,
  ExpressCompany,
  ExpressTrack,
  MallOrderReview,
  OrderLineKey,
  RefundQuote,
  RefundRequest,
  ReturnExpressRequest,
} from '~/services/mallOrderTypes';
import { zyOrderService } from '~/services/zyOrderService';
import { mallOrdersChanged } from '~/utils/appEvents';
import { newest } from '~/utils/newest';

type OrderId = { order_id: number | string };

/** Changes an order. Shows why that failed, and fulfils with whether it succeeded. */
async function succeeds(request: Promise<unknown>, done?: string) {
  try {
    await underLoading(tellOfFailure(request, mallOrdersChanged));
    if (done) Toast.show(done);
    return true;
  } catch (error) {
    Toast.errorHandle(error);
    return false;
  }
}

/** What buyers do with their mall orders. Its answers stay until the next ones: screens show them once their own have come. */
class ZyOrderStore {
  refundDetail: Partial<AfterSaleRecord> = {};
  /** The goods line that `refundDetail` was asked for. */
  refundLine?: OrderLineKey = undefined;
  /** Evidence pictures of the after-sale form. */
  imgarray: readonly string[] = [];
  /** What a goods line can refund. */
  confirmDetail: Partial<RefundQuote> = {};
  /** The same, with the amount that the user types. */
  confirmData: Partial<RefundQuote> = {};
  OrderExpress: Partial<ExpressTrack> = {};
  wuliucomlist: readonly ExpressCompany[] = [];
  evaluateDetail: Partial<MallOrderReview> = {};

  private refundTurn = newest();
  private quoteTurn = newest();
  private expressTurn = newest();
  private companyTurn = newest();
  private reviewTurn = newest();

  constructor() {
    renewAtSignIn(this);
    makeAutoObservable<this, 'refundTurn' | 'quoteTurn' | 'expressTurn' | 'companyTurn' | 'reviewTurn'>(
      this,
      {
        refundDetail: observableRef,
        refundLine: observableRef,
        imgarray: observableRef,
        confirmDetail: observableRef,
        confirmData: observableRef,
        OrderExpress: observableRef,
        wuliucomlist: observableRef,
        evaluateDetail: observableRef,
        refundTurn: false,
        quoteTurn: false,
        expressTurn: false,
        companyTurn: false,
        reviewTurn: false,
      },
      { autoBind: true },
    );
  }

  cancelOrder(params: OrderId) {
    return succeeds(zyOrderService.cancelOrder(params), '取消订单');
  }

  deleteOrder(params: OrderId) {
    return succeeds(zyOrderService.deleteOrder(params), '订单已删除');
  }

  async OrderReceiptClick(params: OrderId) {
    return (await succeeds(zyOrderService.sureOrderReceipt(params))) ? 1 : 0;
  }

  /** Fulfils with whether the server answered: a refusal means that it knows of no parcel. */
  async getOrderExpress(params: OrderId) {
    const isNewest = this.expressTurn();
    const tell = failureTeller();
    let isAnswered = true;
    const answer = await zyOrderService.getOrderExpress(params).catch(error => {
      isAnswered = !hasNoAnswer(error);
      tell(error);
    });
    if (isNewest()) runInAction(() => (this.OrderExpress = answer ?? {}));
    return isAnswered;
  }

  /** Fulfils with nothing when a newer search has gone out. */
  async getwuliuexpress(params: { keyword: string }) {
    const isNewest = this.companyTurn();
    const answer = await zyOrderService.getwuliuexpress(params).catch(failureTeller());
    if (!isNewest()) return undefined;
    if (answer) runInAction(() => (this.wuliucomlist = answer));
    return answer ?? [];
  }

  async getRefundDetail(params: OrderLineKey) {
    const isNewest = this.refundTurn();
    const answer = await zyOrderService.refundDetail(params).catch(failureTeller());
    if (!isNewest()) return;
    runInAction(() => {
      // A failed reload keeps what is on screen.
      if (answer || this.refundLine !== params) this.refundDetail = answer ?? {};
      this.refundLine = params;
    });
  }

  async cancelAfterSale(params: { refund_id: number | string }, line: OrderLineKey) {
    await succeeds(zyOrderService.refundCancel(params));
    await this.getRefundDetail(line);
  }

  /** Drops the quote of the line before. */
  async getOrder_refund_confirm(params: OrderLineKey) {
    const isNewest = this.quoteTurn();
    this.confirmDetail = {};
    this.confirmData = {};
    const answer = await zyOrderService.getOrder_refund_confirm(params).catch(failureTeller());
    if (!answer || !isNewest()) return;
    runInAction(() => {
      this.confirmDetail = answer;
      this.confirmData = answer;
    });
  }

  changeConfirmData(refund_money: string) {
    this.confirmData = { ...this.confirmData, refund_money };
  }

  updateConfirmData(quote: Partial<RefundQuote>) {
    this.confirmData = quote;
  }

  orderRefund(params: RefundRequest) {
    return succeeds(zyOrderService.orderRefund(params));
  }

  submitRefundExpress(params: ReturnExpressRequest) {
    return succeeds(zyOrderService.submitRefundExpress(params), '已提交');
  }

  saveImgData(pictures: readonly string[] = []) {
    this.imgarray = pictures;
  }

  setImgData() {
    this.imgarray = [];
  }

  /** Fulfils with whether the server answered: an order without a review, which it refuses, is no failure to tell of. */
  async getEvaluateDetail(params: OrderId) {
    const isNewest = this.reviewTurn();
    let isAnswered = true;
    const answer = await zyOrderService.evaluateDetail(params).catch(error => {
      isAnswered = !hasNoAnswer(error);
    });
    if (isNewest()) runInAction(() => (this.evaluateDetail = answer ?? {}));
    return isAnswered;
  }

  evaluateDel(params: OrderId) {
    return succeeds(zyOrderService.evaluateDel(params));
  }
}

export const zyOrderStore = new ZyOrderStore();
