import { apiClient } from '~/http/apiClient';
import { recordOf } from '~/utils/replies';

export interface MessageItem {
  title: string;
  describe: string;
  /** Unix seconds. */
  created_at: number;
  /** 1: not read yet. */
  is_show: number;
}

interface MessagePage {
  list: MessageItem[];
  unread_num: number;
}

/** 1 system messages, 2 user messages. */
type MessageType = number | string;

/** The message centre. */
export const messageAPI = {
  loadMessageList: (params: { page: number; message_type: MessageType; limit: number }) =>
    apiClient.get('/tbk/notice/messagelist', params).then(answer => recordOf<MessagePage>(answer, { list: [], unread_num: 0 })),
  messageReadAll: (params: { message_type: MessageType }) => apiClient.get('/tbk/notice/read-all-messages', params),
};
