import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { renewAtSignIn } from '~/core/nextUser';
import { Toast } from '~/feedback/Toast';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import type { CallHeaders } from '~/http/types';
import { makerOrderApi } from '~/services/makerOrderApi';
import type {
  CreatedOrder,
  OrderConfirmRequest,
  OrderCreateRequest,
  OrderPreview,
  OrderPreviewShop,
  OrderRequestLine,
  PayInfo,
  PayRequest,
} from '~/services/mallOrderTypes';
import { instalmentStore } from '~/stores/instalmentStore';
import { newest } from '~/utils/newest';
import { requestPayment } from './requestPayment';

/** The order that the payment result and the order's own screen are about. */
export interface OrderRecord {
  id?: number | string;
  order_no?: string;
  order_type?: number;
  [field: string]: unknown;
}

interface RemarkPictures {
  images: string[];
  /** Of the shop's block. */
  index: number;
  /** `images` takes the place of the block's pictures; else it stands before them. */
  isDel: boolean;
}

type GoodsKey = Pick<OrderRequestLine, 'goods_id' | 'sku_id'>;

export const sameGoods = (a: GoodsKey, b: GoodsKey) => String(a.goods_id) === String(b.goods_id) && String(a.sku_id) === String(b.sku_id);

/** A checkout in the mall and the payment that follows. But for `orderCreate`, its actions tell of failures themselves and never reject. */
class ZyOrderConfirmStore {
  orderData: Partial<OrderPreview> & Pick<OrderPreview, 'list'> = { list: [] };
  /** What the cashier shows. */
  payinfo: Partial<PayInfo> = {};
  /** The order being paid. */
  orderInfo: Partial<PayRequest> = {};
  OneOrderItemData: OrderRecord = {};
  /** What `orderData` is asked for. */
  needData: readonly OrderRequestLine[] = [];

  private previewTurn = newest();

  constructor() {
    renewAtSignIn(this);
    makeAutoObservable<this, 'previewTurn' | 'changeBlock'>(
      this,
      {
        orderData: observableRef,
        payinfo: observableRef,
        orderInfo: observableRef,
        OneOrderItemData: observableRef,
        needData: observableRef,
        previewTurn: false,
        changeBlock: false,
      },
      { autoBind: true },
    );
  }

  /**
   * Fulfils with the preview, with none of it when it fails (`isLost`: without an answer), and with nothing when a newer
   * one was asked for meanwhile. With `keepsNotes` the shops keep what the buyer wrote to them.
   */
  async getOrderDetail(
    request: OrderConfirmRequest,
    keepsNotes = false,
  ): Promise<(Partial<OrderPreview> & { isLost?: boolean }) | undefined> {
    const isNewest = this.previewTurn();
    try {
      const preview = await makerOrderApi.fetchOrderConfirm(request);
      if (!isNewest()) return undefined;
      runInAction(() => {
        const notesOf = (shop_id: number) => {
          const { remark = '', images = '' } = (keepsNotes && this.orderData.list.find(shop => shop.shop_id === shop_id)) || {};
          return { remark, images };
        };
        const list = preview.list.map(shop => ({ ...shop, ...notesOf(shop.shop_id) }));
        this.orderData = { ...preview, list, is_upgrade: list[0]?.goods_list[0]?.is_upgrade };
        instalmentStore.changeInstalment(preview.stage_list, preview.good_ids);
      });
      return preview;
    } catch (error) {
      if (!isNewest()) return undefined;
      Toast.errorHandle(error);
      return { isLost: hasNoAnswer(error) };
    }
  }

  saveNeedData(lines: readonly OrderRequestLine[]) {
    this.needData = lines;
  }

  changeNeedData({ changeNum, ...goods }: GoodsKey & { changeNum: number }) {
    this.needData = this.needData.map(line => (sameGoods(line, goods) ? { ...line, num: String(changeNum) } : line));
    return this.needData;
  }

  addRemark({ remark, index }: { remark: string; index: number }) {
    this.changeBlock(index, () => ({ remark }));
  }

  addRemarkImg({ images, index, isDel }: RemarkPictures) {
    this.changeBlock(index, shop => ({
      images: [...images, ...(isDel ? [] : (shop.images ?? '').split(','))].filter(Boolean).join(),
    }));
  }

  /** Rejects when it fails: the caller has to find out whether there is an order. */
  async orderCreate(request: OrderCreateRequest): Promise<CreatedOrder> {
    const order = await makerOrderApi.orderCreate(request);
    if (order) runInAction(() => (this.orderInfo = order));
    return order;
  }

  /** Asks for the cashier's data, or settles an order that costs nothing. Fulfils with true, or tells what went wrong. */
  async getPayInfo(request: PayRequest): Promise<true | undefined> {
    try {
      const payinfo = await requestPayment(request);
      runInAction(() => {
        this.orderInfo = request;
        this.payinfo = payinfo ?? {};
      });
      return true;
    } catch (error) {
      Toast.errorHandle(error);
      return undefined;
    }
  }

  /** Fulfils with what the payment app is to be handed, or tells why there is nothing. */
  async toPay<T>(request: PayRequest, headers?: CallHeaders): Promise<T | undefined> {
    return (await requestPayment<T>(request, headers).catch(Toast.errorHandle)) || undefined;
  }

  setPayInfo() {
    this.payinfo = {};
  }

  saveOneOrderItemData(order: OrderRecord = {}) {
    this.OneOrderItemData = order;
  }

  setOneOrderItemData() {
    this.OneOrderItemData = {};
  }

  private changeBlock(index: number, change: (shop: OrderPreviewShop) => Partial<OrderPreviewShop>) {
    const list = this.orderData.list.map((shop, at) => (at === index ? { ...shop, ...change(shop) } : shop));
    this.orderData = { ...this.orderData, list };
  }
}

export const zyOrderConfirmStore = new ZyOrderConfirmStore();
