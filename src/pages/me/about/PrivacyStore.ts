import { makeAutoObservable } from 'mobx';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import { userCenterApi } from '~/services/userCenterApi';
import type { PrivacySwitches } from '~/services/userCenterTypes';
import { isOn } from '~/utils/replies';

type Name = keyof PrivacySwitches;
type Visible = Record<Name, boolean>;

async function read(): Promise<Visible> {
  const { mobile_superior_visible, wechat_superior_visible } = await userCenterApi.privacy();
  return { mobile_superior_visible: isOn(mobile_superior_visible), wechat_superior_visible: isOn(wechat_superior_visible) };
}

const codeOf = (isVisible: boolean) => (isVisible ? 1 : 2);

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
      const saved = await read();
      this.saved = saved;
      this.shown = { ...saved };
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
    try {
      await userCenterApi.privacyedit({ ...this.data, [name]: codeOf(isVisible) });
      this.keep(name, isVisible);
      Toast.show('修改成功');
    } catch (error) {
      Toast.errorHandle(error);
      if (!hasNoAnswer(error)) return;
      // The change may have counted: nobody shall believe hidden what others see.
      const saved = await read().catch(() => undefined);
      if (saved) this.keep(name, saved[name]);
    }
  }

  private keep(name: Name, isVisible: boolean) {
    this.data = { ...this.data, [name]: codeOf(isVisible) };
    this.saved[name] = isVisible;
  }

  /** A refused change goes back. */
  private settle(name: Name) {
    if (this.shown) this.shown[name] = this.saved[name] ?? false;
  }
}
