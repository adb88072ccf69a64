import { makeAutoObservable } from 'mobx';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { userCenterApi } from '~/services/userCenterApi';
import type { PrivacySwitches } from '~/services/userCenterTypes';
import { isOn } from '~/utils/replies';

type Name = keyof PrivacySwitches;
type Visible = Record<Name, boolean>;

/** What the user's upline and fans may see. */
export class PrivacyStore {
  /** The switches as the user sees them; nothing before the server has told them. */
  shown: Visible | undefined = undefined;
  hasFailed = false;

  /** As the server has them. */
  private saved: Partial<Visible> = {};
  /** What was changed on this screen: each change sends them all. */
  private data: Partial<PrivacySwitches> = {};
  private newest: Partial<Record<Name, object>> = {};
  private queue: Promise<unknown> = Promise.resolve();

  constructor() {
    makeAutoObservable<this, 'saved' | 'data' | 'newest' | 'queue'>(
      this,
      { saved: false, data: false, newest: false, queue: false },
      { autoBind: true },
    );
  }

  async load() {
    this.hasFailed = false;
    const tell = failureTeller();
    try {
      const { mobile_superior_visible, wechat_superior_visible } = await userCenterApi.privacy();
      this.saved = { mobile_superior_visible: isOn(mobile_superior_visible), wechat_superior_visible: isOn(wechat_superior_visible) };
      this.shown = { ...this.saved } as Visible;
    } catch (error) {
      tell(error);
      this.hasFailed = true;
    }
  }

  /** Shows the new position at once. The changes reach the server one after the other, so that the last one stays. */
  flip(name: Name) {
    if (!this.shown) return this.queue;
    const isVisible = !this.shown[name];
    const change = {};
    this.shown[name] = isVisible;
    this.newest[name] = change;
    this.queue = this.queue.then(async () => {
      await this.send(name, isVisible);
      if (this.newest[name] === change) this.settle(name);
    });
    return this.queue;
  }

  private async send(name: Name, isVisible: boolean) {
    const data = { ...this.data, [name]: isVisible ? 1 : 2 };
    try {
      await userCenterApi.privacyedit(data);
      this.data = data;
      this.saved[name] = isVisible;
      Toast.show('修改成功');
    } catch (error) {
      Toast.errorHandle(error);
    }
  }

  /** A refused change goes back. */
  private settle(name: Name) {
    if (this.shown) this.shown[name] = this.saved[name] ?? false;
  }
}
