import { appJson } from '~/config/appJson';
import type { MiniShare } from '~/services/shareApi';

/** Address of the printed code that opens the mini-program page. The server wants the values as they are. */
export const miniCodeLink = (share: MiniShare) =>
  `${appJson.baseUrl}/poster/mini-code?${Object.entries(share)
    .map(([field, value]) => `${field}=${value}&`)
    .join('')}`;

export const miniRouter = ({ page, scene }: MiniShare) => `${page}?scene=${scene}`;
