import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { TaskStorage } from '~/component/promotionTask/TaskStorage';
import { localLife, noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { ifSignedIn } from '~/core/ifSignedIn';
import { navigationService } from '~/core/navigationService';
import type { Screen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { isSignedIn } from '~/services/isSignedIn';
import { otoGoodsApi } from '~/services/otoGoodsApi';
import type { OtoGoodsDetail, OtoRecommendItem } from '~/services/otoGoodsTypes';
import { otoCreditConfig } from '~/services/otoOrderApi';
import { addressStore } from '~/stores/addressStore';
import { PagedStore } from '~/stores/PagedStore';
import { newest } from '~/utils/newest';
import { isGone } from '../isGone';

type Id = number | string;

const page_size = 10;

interface Options {
  /** Ends the recommendations at the server's count; else they end at an empty page. */
  endsAtTotal?: boolean;
  /** Failed recommendations aren't told. */
  isQuiet?: boolean;
}

/** What both detail pages of local-life goods load, for as long as one is open. */
export class OtoGoodsStore {
  goods?: OtoGoodsDetail = undefined;
  /** The first load has failed while another screen lay above. */
  hasFailed = false;
  /** 1: points lower the price. Else they come back. */
  rebate_mode = 1;
  readonly recommended: PagedStore<OtoRecommendItem, number>;

  private readonly turn = newest();
  private isClosed = false;

  constructor(
    readonly goods_id: Id,
    private readonly screen: Pick<Screen, 'isOnTop' | 'close'>,
    { endsAtTotal = false, isQuiet = false }: Options = {},
  ) {
    this.recommended = new PagedStore(
      1,
      async (page: number, held) => {
        const { list, total_count } = await otoGoodsApi.getRecommendList({ goods_id, page, page_size });
        const hasMore = endsAtTotal ? held + list.length < total_count : list.length > 0;
        return { rows: list, next: hasMore ? page + 1 : undefined };
      },
      isQuiet ? noop : undefined,
    );
    makeAutoObservable<this, 'turn' | 'isClosed' | 'screen'>(
      this,
      { goods: observableRef, recommended: false, goods_id: false, turn: false, isClosed: false, screen: false },
      { autoBind: true },
    );
  }

  /** Returns what ends it. */
  open() {
    this.isClosed = false;
    void this.start();
    return () => {
      this.isClosed = true;
    };
  }

  private async start() {
    if (await ifSignedIn(isSignedIn)) {
      otoGoodsApi.goodVP({ good_id: this.goods_id }).catch(noop);
      void addressStore.getDefaultAddress();
    }
    if (this.isClosed) return;
    void this.load();
    void this.recommended.refresh();
    otoCreditConfig()
      .then(({ app_config_credit }) => runInAction(() => (this.rebate_mode = Number(app_config_credit.rebate_mode))))
      .catch(noop);
  }

  /** Also anew, while the goods are shown. Fulfils with whether the record on show is the server's latest. */
  async load() {
    const isNewest = this.turn();
    const { latitude, longitude } = appStore.userLocalInfo;
    this.hasFailed = false;
    try {
      const goods = await otoGoodsApi.productDetail({
        goods_id: this.goods_id,
        latitude: latitude || 0,
        longitude: longitude || 0,
      });
      if (!isNewest() || this.isClosed) return false;
      runInAction(() => (this.goods = goods));
      this.offerTask(goods);
      return true;
    } catch (error) {
      if (!isNewest() || this.isClosed) return false;
      // What lies above, such as the result of a payment, stays. So does what is on show, unless it isn't sold any more.
      if (this.screen.isOnTop()) {
        Toast.errorHandle(error);
        if (!this.goods || isGone(error)) this.screen.close();
      } else runInAction(() => (this.hasFailed = true));
      return false;
    }
  }

  private offerTask({ task_id, is_have, task_amount }: OtoGoodsDetail) {
    if (!Number(task_id) || is_have !== 0 || !this.screen.isOnTop()) return;
    // Its button may be pressed when the user is elsewhere by now: it opens the task from there.
    TaskStorage.getTaskStorage(task_id, this.goods_id, localLife, task_amount, { push: navigationService.goToRoute });
  }
}
