/*
 * Holds the draft of an order's review and sends it. A form calls begin, then one of two loaders
 * fills orderData and notes the order in loadedOrder; the change methods edit that draft in place.
 * Both publish methods go through one private routine, which first turns away a draft loaded for
 * another order, then one with too short a text, and only then sends. Loads share a turn, so an
 * answer overtaken by a newer load or a newly opened form is dropped.
 */
import { makeAutoObservable, runInAction } from 'mobx';
import { renewAtSignIn } from '~/core/nextUser';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { tellOfChange } from '~/http/tellOfChange';
import { makerOrderApi } from '~/services/makerOrderApi';
import { orderDetail, orderEvaluate } from '~/services/otoOrderApi';
import { localOrdersChanged, mallOrdersChanged } from '~/utils/appEvents';
import { newest } from '~/utils/newest';

type Id = number | string;

/** One goods of the order under review. */
export interface EvaluateGoodsRow {
  goods_id: Id;
  title: string;
  logo: string;
  /** Of local-life orders. */
  goods_sku_spec?: string;
  goods_sku_id?: Id;
  /** Addresses of the uploaded pictures, newest first. */
  file: string[];
  score: Id;
  content: string;
  anonymous: boolean;
}

/**
 * A function, so that each row gets a file array of its own; with one shared array, a picture
 * added to one goods would turn up in the others.
 */
const untouched = () => ({ file: [], score: '5', content: '', anonymous: true });

const homeService = 8;
const refunded = 1;
export const leastLength = 5;
export const tooShort = '请至少输入5个字';

/** The review of an order while the user writes it. */
export class EvaluateStore {
  orderData: EvaluateGoodsRow[] = [];
  /** Scores from 1 to 5. */
  delivery = 5;
  attitude = 5;
  shop_content = '';
  /** Addresses of the uploaded pictures, newest first. */
  shop_image: string[] = [];
  shop_is_anonymised = false;

  /** The order whose goods are here. */
  private loadedOrder: Id | undefined = undefined;
  private turn = newest();

  constructor() {
    renewAtSignIn(this);
    // autoBind lets publishOtoEvalute hand over this.getOtoOrderDetail as a bare function without
    // losing its this.
    makeAutoObservable<this, 'turn' | 'loadedOrder'>(this, { turn: false, loadedOrder: false }, { autoBind: true });
  }

  /** A form opens: nothing of the last one stays. */
  begin() {
    // Taking a turn without loading anything makes a load still on its way find itself outdated,
    // so it can't fill the new form.
    this.turn();
    this.orderData = [];
    this.loadedOrder = undefined;
    this.reset();
  }

  reset() {
    this.delivery = 5;
    this.attitude = 5;
    this.shop_content = '';
    this.shop_image = [];
    this.shop_is_anonymised = false;
  }

  getOtoOrderDetail({ order_id }: { order_id: Id }) {
    return this.loadRows(order_id, async () => {
      const { orderGoods, category } = await orderDetail({ order_id });
      // Such an order gets no goods rows, so publishing it sends an empty goods_list beside the
      // shop's fields.
      if (Number(category) === homeService) return [];
      return orderGoods
        .filter(({ refund_status, destroyed_num }) => Number(refund_status) !== refunded || Number(destroyed_num) > 0)
        .map(({ goods_id, goods_title, goods_image, goods_sku_spec, goods_sku_id }) => ({
          ...untouched(),
          goods_id,
          title: goods_title,
          logo: goods_image,
          goods_sku_spec,
          goods_sku_id,
        }));
    });
  }

  getZiYingOrderDetails(params: { order_id: Id; is_unique: 1 }) {
    return this.loadRows(params.order_id, async () => {
      const { good_list } = await makerOrderApi.fetchOrderDetail(params);
      return good_list.map(({ goods_id, title, logo }) => ({ ...untouched(), goods_id, title, logo }));
    });
  }

  private async loadRows(order_id: Id, ask: () => Promise<EvaluateGoodsRow[]>) {
    const isNewest = this.turn();
    const tell = failureTeller();
    try {
      const rows = await ask();
      if (!isNewest()) return;
      // Rows and loadedOrder change together, since publish takes loadedOrder as proof of whose
      // rows these are. A failed load leaves both as they were.
      runInAction(() => {
        this.orderData = rows;
        this.loadedOrder = order_id;
      });
    } catch (error) {
      if (isNewest()) tell(error);
    }
  }

  changeDeliveryScore(score: number) {
    this.delivery = score;
  }

  changeAttitudeScore(score: number) {
    this.attitude = score;
  }

  /** Two specs of one goods share their review. */
  private changeRows(goods_id: Id, change: (row: EvaluateGoodsRow) => void) {
    // Ids are compared as text, so 12 finds '12'. An unknown id changes nothing.
    for (const row of this.orderData) if (String(row.goods_id) === String(goods_id)) change(row);
  }

  changeScore(score: number, goods_id: Id) {
    this.changeRows(goods_id, row => {
      row.score = score;
    });
  }

  changeEvaluateContent(content: string, goods_id: Id) {
    this.changeRows(goods_id, row => {
      row.content = content;
    });
  }

  changeAnonymous(goods_id: Id) {
    this.changeRows(goods_id, row => {
      row.anonymous = !row.anonymous;
    });
  }

  changeShop_content(content: string) {
    this.shop_content = content;
  }

  changeShop_is_anonymised() {
    this.shop_is_anonymised = !this.shop_is_anonymised;
  }

  addImg(address: string, goods_id: Id) {
    this.changeRows(goods_id, row => void row.file.unshift(address));
  }

  deleteImg(index: number, goods_id: Id) {
    // The index counts in the stored order, newest first. Rows of one goods get the same additions
    // and removals, so it points at the same picture in each.
    this.changeRows(goods_id, row => void row.file.splice(index, 1));
  }

  addShopImg(address: string) {
    this.shop_image.unshift(address);
  }

  deleteShopImg(index: number) {
    this.shop_image.splice(index, 1);
  }

  deleteAllShop() {
    this.shop_image = [];
  }

  /** Fulfils with whether the server has taken the review. The shop's text may have any length. */
  publishOtoEvalute(order_id: Id) {
    // An empty text passes, so goods may be rated by score alone; 1 to 4 characters are refused, 5
    // pass.
    const isShort = ({ content }: EvaluateGoodsRow) => content.length > 0 && content.length < leastLength;
    return this.publish(order_id, isShort, this.getOtoOrderDetail, localOrdersChanged, () =>
      orderEvaluate({
        order_id,
        goods_list: JSON.stringify(
          this.orderData.map(({ goods_id, goods_sku_id, ...row }) => ({ goods_id, sku_id: goods_sku_id, ...sentFields(row) })),
        ),
        shop_score: this.delivery,
        shop_image: this.shop_image.join(),
        shop_content: this.shop_content,
        shop_is_anonymised: this.shop_is_anonymised ? 1 : 0,
      }),
    );
  }

  publishZiyingEvalute(order_id: Id) {
    // Unlike for local orders, an empty text is too short here: every row needs at least 5
    // characters.
    const isShort = ({ content }: EvaluateGoodsRow) => content.length < leastLength;
    const reload = () => this.getZiYingOrderDetails({ order_id, is_unique: 1 });
    return this.publish(order_id, isShort, reload, mallOrdersChanged, () =>
      makerOrderApi.orderEvaluate({
        order_id,
        goods_list: JSON.stringify(this.orderData.map(({ goods_id, ...row }) => ({ goods_id, ...sentFields(row) }))),
        delivery: this.delivery,
        attitude: this.attitude,
      }),
    );
  }

  private async publish(
    order_id: Id,
    isShort: (row: EvaluateGoodsRow) => boolean,
    reload: (params: { order_id: Id }) => Promise<void>,
    tell: () => void,
    send: () => Promise<unknown>,
  ) {
    // The rows at hand are another order's, or none have come, for example after a failed load.
    // They are fetched now, and the result is false even if that works, so the caller has to
    // publish again.
    if (this.loadedOrder !== order_id) {
      await reload({ order_id });
      return false;
    }
    if (this.orderData.some(isShort)) {
      Toast.show(tooShort);
      return false;
    }
    try {
      // The request is built only here, after both checks, from the draft as it stands at this
      // moment.
      await tellOfChange(send(), tell);
      return true;
    } catch (error) {
      Toast.errorHandle(error);
      return false;
    }
  }
}

/**
 * The part of a row that both kinds of order send. Pictures become one comma-separated text, so a
 * and b give 'a,b'; title, logo and spec are left out.
 */
const sentFields = ({ score, content, file, anonymous }: Pick<EvaluateGoodsRow, 'score' | 'content' | 'file' | 'anonymous'>) => ({
  score,
  content,
  images: file.join(),
  is_anonymised: anonymous ? 1 : 0,
});

export const evaluateStore = new EvaluateStore();
