import { compareStructural, makeAutoObservable, observableRef, reaction, runInAction } from 'mobx';
import { appStore } from '~/core/appStore';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import { type CommentSettings, socialService } from '../socialService';

const untold: CommentSettings = { comment_policy: 2, comment_count_show: 0 };
const names = ['comment_policy', 'comment_count_show'] as const;

/**
 * What the user has chosen for comments and notices. A change shows at once. One request is out at a time, for each one
 * carries both settings; the newest choice goes next.
 */
export class CommunitySettingStore {
  private shown = untold;
  /** What the server holds: nothing can be changed before that is known. */
  private accepted?: CommentSettings = undefined;
  hasFailed = false;
  private isSending = false;
  private isChanged = false;
  /** Grows with each change and with the session: what was asked before doesn't count any more. */
  private turn = 0;

  constructor() {
    const inner = { isSending: false, isChanged: false, turn: false } as const;
    makeAutoObservable<this, 'shown' | 'accepted' | keyof typeof inner>(
      this,
      { shown: observableRef, accepted: observableRef, ...inner },
      { autoBind: true },
    );
    reaction(() => appStore.token, this.forget);
  }

  get comment_policy() {
    return this.shown.comment_policy;
  }

  get comment_count_show() {
    return this.shown.comment_count_show;
  }

  get isKnown() {
    return this.accepted !== undefined;
  }

  async init(callback?: (settings: CommentSettings) => void) {
    const { turn } = this;
    const tell = failureTeller();
    this.hasFailed = false;
    try {
      const { comment_policy, comment_count_show } = await socialService.getSetting();
      // While a change is out nobody knows whether this was read before it.
      if (turn !== this.turn || this.isSending) return;
      const settings = { comment_policy, comment_count_show };
      runInAction(() => {
        this.accepted = settings;
        this.shown = settings;
      });
      callback?.(settings);
    } catch (error) {
      if (turn !== this.turn) return;
      runInAction(() => (this.hasFailed = true));
      tell(error);
    }
  }

  setPolicy(comment_policy: number) {
    this.change({ comment_policy });
  }

  setCount_show(comment_count_show: number) {
    this.change({ comment_count_show });
  }

  private change(fields: Partial<CommentSettings>) {
    if (!this.accepted) return;
    this.shown = { ...this.shown, ...fields };
    this.turn += 1;
    this.isChanged = true;
    if (!this.isSending) void this.updateSetting();
  }

  private async updateSetting() {
    const { token } = appStore;
    const isOver = () => token !== appStore.token;
    this.isSending = true;
    let isUnsure = false;
    do {
      const sent = this.shown;
      this.isChanged = false;
      try {
        await socialService.updateSetting(sent);
        if (isOver()) return;
        runInAction(() => (this.accepted = sent));
      } catch (error) {
        if (isOver()) return;
        isUnsure ||= hasNoAnswer(error);
        Toast.errorHandle(error);
        this.takeBack(sent);
      }
    } while (this.isChanged && !compareStructural(this.shown, this.accepted));
    this.isSending = false;
    this.turn += 1;
    if (isUnsure) void this.init();
  }

  /** What was chosen since stays. */
  private takeBack(refused: CommentSettings) {
    const { accepted } = this;
    if (!accepted) return;
    const shown = { ...this.shown };
    for (const name of names) if (shown[name] === refused[name]) shown[name] = accepted[name];
    this.shown = shown;
  }

  /** The next user has settings of their own. */
  private forget() {
    this.turn += 1;
    this.isSending = false;
    this.isChanged = false;
    this.shown = untold;
    this.accepted = undefined;
    this.hasFailed = false;
  }
}

export const communitySettingStore = new CommunitySettingStore();
