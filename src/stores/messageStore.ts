/*
 * Keeps two paged message feeds, one per message type, and empties both whenever the sign-in token
 * changes. Loading and paging come from PagedStore; a feed adds the request, the unread number and
 * marking as read.
 */
import { reaction } from 'mobx';
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import { type MessageItem, messageAPI } from '~/services/messageAPI';
import { PagedStore } from './PagedStore';

/** The messages of one type. Only an empty page ends them. */
export class MessageFeed extends PagedStore<MessageItem, number, void, { unread_num: number }> {
  constructor(readonly type: 1 | 2) {
    // The loader uses the parameter type, as this is not available until super returns. A page of
    // 7 rows still names a next one; only an empty page gives undefined.
    super(1, async page => {
      const { list, unread_num } = await messageAPI.loadMessageList({ page, message_type: type, limit: 20 });
      return { rows: list, unread_num, next: list.length > 0 ? page + 1 : undefined };
    });
  }

  get unread_num() {
    return this.page?.unread_num ?? 0;
  }

  async readAll() {
    try {
      await messageAPI.messageReadAll({ message_type: String(this.type) });
    } catch (error) {
      Toast.errorHandle(error);
      return;
    }
    // Rows and unread number come anew from the server, and only after it accepted the change.
    await this.refresh();
  }
}

/** The message centre. Its lists stay while the user is signed in. */
export class MessageStore {
  readonly sys = new MessageFeed(1);
  readonly user = new MessageFeed(2);

  constructor() {
    // A reaction does not run when it is set up, only when the token takes another value.
    reaction(
      () => appStore.token,
      () => {
        this.sys.clear();
        this.user.clear();
      },
    );
  }

  get sysMsgList() {
    return this.sys.rows;
  }

  get userMsgList() {
    return this.user.rows;
  }

  get sysMsgUnread_num() {
    return this.sys.unread_num;
  }

  get userMsgUnread_num() {
    return this.user.unread_num;
  }
}

export const messageStore = new MessageStore();
