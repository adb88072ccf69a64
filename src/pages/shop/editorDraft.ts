import { shopStore } from '~/stores/shopStore';
import { isRecord } from '~/utils/checks';
import { Storage } from '~/utils/storage';
import { loadRights } from './loadRights';

type DraftName = 'goods_detail' | 'hot_goods_detail' | 'lucky_goods_detail' | 'promote_task';

/**
 * What an editor held when it was left, kept on the phone for each merchant. An editor makes its own when it opens, and so
 * writes under the merchant who opened it.
 */
export class EditorDraft<T extends object> {
  private merchant?: number | string;

  constructor(private readonly name: DraftName) {}

  /** A link may open an editor before anything has told who the merchant is. Rejects when that can't be learnt. */
  private async key() {
    if (!this.merchant) {
      if (!shopStore.userRight.id) await loadRights();
      this.merchant = shopStore.userRight.id;
    }
    if (!this.merchant) throw new Error('The merchant is unknown');
    return `${this.merchant}_${this.name}`;
  }

  /** Nothing when there is none, or when it can't be read. */
  async load(): Promise<T | undefined> {
    const draft = await this.key().then(Storage.get, () => undefined);
    return isRecord(draft) ? (draft as T) : undefined;
  }

  /** Whether it was written. */
  save = (record: T) =>
    this.key().then(
      key => Storage.set(key, record),
      () => false,
    );

  remove = () => this.key().then(Storage.delete, () => undefined);
}
