import { makeAutoObservable, observableRef } from 'mobx';
import type { OtoServiceProviderItem } from '~/services/otoShopApi';
import { type HomeShop, homeSelectionStore } from '~/stores/homeSelectionStore';

type Provider = Pick<OtoServiceProviderItem, 'shop_id'>;

/** One institution with one date and one time, at first those stored for the booking. */
export class ProviderChoice {
  provider: Provider | undefined = undefined;
  /** Only the day counts. */
  day: Date | undefined = undefined;
  /** Only hour and minute count. */
  time: Date | undefined = undefined;

  constructor() {
    makeAutoObservable(this, { provider: observableRef, day: observableRef, time: observableRef }, { autoBind: true });
    const { homeShop } = homeSelectionStore;
    if (!homeShop.isChange) return;
    this.provider = homeShop;
    this.day = new Date(homeShop.reserveTime * 1000);
    this.time = this.day;
  }

  isChosen({ shop_id }: Provider) {
    return this.provider !== undefined && String(this.provider.shop_id) === String(shop_id);
  }

  /** The chosen one again: none. Either way its appointment is gone. */
  toggle(provider: Provider) {
    this.provider = this.isChosen(provider) ? undefined : provider;
    this.day = undefined;
    this.time = undefined;
  }

  setDay(day: Date) {
    this.day = day;
  }

  setTime(time: Date) {
    this.time = time;
  }

  /** The chosen time on the chosen day. */
  get appointment() {
    const { day, time } = this;
    if (!day) return undefined;
    return new Date(day.getFullYear(), day.getMonth(), day.getDate(), time?.getHours() ?? 0, time?.getMinutes() ?? 0);
  }

  /** Keeps it for the booking; says what is missing instead. */
  confirm(): string | undefined {
    const { provider, day, time, appointment } = this;
    if (!provider) return '请选择服务机构~';
    if (!day || !appointment) return '请选择预约日期~';
    if (!time) return '请选择预约时间~';
    homeSelectionStore.updateHomeShop({ ...(provider as HomeShop), reserveTime: appointment.getTime() / 1000, isChange: true });
    return undefined;
  }
}
