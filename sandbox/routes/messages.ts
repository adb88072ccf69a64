/*
 * Serves a signed-in user's notices: how many are unread, a page of one type, and marking a type
 * as read. The flag on the stored messages is the shared state.
 */
import type { Routes, UserCall } from '../call';

const ofType = (call: UserCall) => call.user.messages.filter(message => message.type === call.number('message_type', 1));

export const messageRoutes: Routes = {
  signedIn: {
    'GET /tbk/notice/message-count': ({ user }) => ({ un_read_count: user.messages.filter(message => message.unread).length }),
    'GET /tbk/notice/messagelist': call => {
      const list = ofType(call);
      return {
        list: call.page(list, call.number('limit', 20)).map(({ unread, ...message }) => ({ ...message, is_show: unread ? 1 : 0 })),
        unread_num: list.filter(message => message.unread).length,
      };
    },
    'GET /tbk/notice/read-all-messages': call => {
      // Other types stay unread, so the overall count may remain above zero.
      for (const message of ofType(call)) message.unread = false;
      return null;
    },
  },
};
