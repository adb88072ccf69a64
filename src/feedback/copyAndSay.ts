import { copyText } from '~/core/copyText';
import type { ToastOptions } from './createToast';
import { Toast } from './Toast';

/** Puts the app's own text on the clipboard and tells the user so. */
export async function copyAndSay(text: string, said = '复制成功', options?: ToastOptions) {
  await copyText(text);
  Toast.show(said, options);
}
