import { makeAutoObservable } from 'mobx';
import type { MessageItem } from '~/http/services/messageAPI';

/** Lists and unread counts of the message centre. */
export class MessageStore {
  userMsgList: MessageItem[] = [];
  sysMsgList: MessageItem[] = [];
  userMsgUnread_num = 0;
  sysMsgUnread_num = 0;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }
}

export const messageStore = new MessageStore();
