import { makeAutoObservable, observableRef, reaction, runInAction } from 'mobx';
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import type { ApiError } from '~/http/types';
import { type MessageItem, messageAPI } from '~/services/messageAPI';

/** Footer of a list: nothing, the end, or a page on its way. */
export const MessageFoot = { none: 0, end: 1, loading: 2 } as const;

/** The messages of one type, page by page. */
export class MessageFeed {
  list: MessageItem[] = [];
  unread_num = 0;
  showFoot: number = MessageFoot.none;
  /** The last page asked for. */
  page = 1;
  /** Of page 1. */
  state: 'loading' | 'ready' | 'failed' = 'loading';

  /** Raised by every load of page 1, which owns the list from then on: other answers are dropped. */
  private turn = 0;

  constructor(readonly type: 1 | 2) {
    makeAutoObservable<MessageFeed, 'turn'>(this, { list: observableRef, type: false, turn: false }, { autoBind: true });
  }

  async reload() {
    const turn = ++this.turn;
    if (this.showFoot === MessageFoot.loading) this.dropPage();
    this.state = 'loading';
    const answer = await this.ask(1, turn);
    if (turn !== this.turn) return;
    runInAction(() => {
      this.state = answer ? 'ready' : 'failed';
      if (!answer) return;
      this.list = answer.list;
      this.page = 1;
      this.showFoot = MessageFoot.none;
    });
  }

  async loadMore() {
    if (this.showFoot !== MessageFoot.none || this.state !== 'ready' || this.list.length === 0) return;
    const { turn } = this;
    this.page += 1;
    this.showFoot = MessageFoot.loading;
    const answer = await this.ask(this.page, turn);
    if (turn !== this.turn) return;
    runInAction(() => {
      if (!answer) this.dropPage();
      else if (answer.list.length === 0) this.showFoot = MessageFoot.end;
      else {
        this.list = [...this.list, ...answer.list];
        this.showFoot = MessageFoot.none;
      }
    });
  }

  async readAll() {
    try {
      await messageAPI.messageReadAll({ message_type: String(this.type) });
    } catch (error) {
      Toast.errorHandle(error as ApiError);
      return;
    }
    await this.reload();
  }

  clear() {
    this.turn += 1;
    this.list = [];
    this.unread_num = 0;
    this.showFoot = MessageFoot.none;
    this.page = 1;
    this.state = 'loading';
  }

  /** The next end of the list asks for the same page again. */
  private dropPage() {
    this.page -= 1;
    this.showFoot = MessageFoot.none;
  }

  /** Shows why there is no answer. */
  private async ask(page: number, turn: number) {
    try {
      const answer = await messageAPI.loadMessageList({ page, message_type: this.type, limit: 20 });
      if (turn === this.turn) runInAction(() => (this.unread_num = answer.unread_num));
      return answer;
    } catch (error) {
      if (turn === this.turn) Toast.errorHandle(error as ApiError);
      return undefined;
    }
  }
}

/** The message centre. Its lists stay while the user is signed in. */
export class MessageStore {
  readonly sys = new MessageFeed(1);
  readonly user = new MessageFeed(2);

  constructor() {
    reaction(
      () => appStore.token,
      () => {
        this.sys.clear();
        this.user.clear();
      },
    );
  }

  get sysMsgList() {
    return this.sys.list;
  }

  get userMsgList() {
    return this.user.list;
  }

  get sysMsgUnread_num() {
    return this.sys.unread_num;
  }

  get userMsgUnread_num() {
    return this.user.unread_num;
  }
}

export const messageStore = new MessageStore();
