import { apiClient } from '~/http/apiClient';

export interface MessageItem {
  title: string;
  describe: string;
  /** Unix seconds. */
  created_at: number;
  /** 1: not read yet. */
  is_show: number;
}

/** 1 system messages, 2 user messages. */
type MessageType = number | string;

/** The message centre. */
export const messageAPI = {
  loadMessageList: (params: { page: number; message_type: MessageType; limit: number }) =>
    apiClient.get<{ list: MessageItem[]; unread_num: number }>('/tbk/notice/messagelist', params),
  messageReadAll: (params: { message_type: MessageType }) => apiClient.get('/tbk/notice/read-all-messages', params),
};
