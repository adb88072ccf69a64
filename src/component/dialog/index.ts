import { checkUpdate } from './checkUpdate';
import { openDialog } from './openDialog';

export { ShareModal } from '../share/ShareModal';

/** Every dialog under one name, for screens. Code below them takes `openDialog`. */
export const Dialog = { ...openDialog, checkUpdate };
