import { clipboard } from '~/host/clipboard';
import { appStore } from './appStore';

/** Puts the app's own text on the clipboard. Never rejects. The first tab page then doesn't take it for a text that the user brought along. */
export async function copyText(text: string) {
  appStore.isAlertClip = false;
  await clipboard.set(text).catch(() => {});
}
