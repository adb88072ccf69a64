import { appEvents } from '~/utils/appEvents';
import { socialPages } from '../socialPages';
import type { Paging, SocialPage } from '../socialService';

/**
 * The rows of a list of notices. The server takes all of them as read when it answers the first page: whoever counts the
 * new ones then asks again.
 */
export function noticePages<Row>(load: (paging: Paging) => Promise<SocialPage<Row>>, keyOf?: (row: Row) => unknown) {
  let isFirst = true;
  const read = async (paging: Paging) => {
    const tells = isFirst;
    isFirst = false;
    const answer = await load(paging);
    if (tells) {
      appEvents.emit('VqSettingRefreshed');
      appEvents.emit('UpdateVqCommityPage');
    }
    return answer;
  };
  return socialPages(read, keyOf);
}
