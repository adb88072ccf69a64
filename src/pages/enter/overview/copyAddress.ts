/*
 * Hands a filled address to copyAndSay and answers an empty one with a toast.
 */
import { copyAndSay } from '~/feedback/copyAndSay';
import { Toast } from '~/feedback/Toast';

export async function copyAddress(address = '') {
  if (!address) return Toast.show('暂无商家后台地址');
  return copyAndSay(address);
}
