import { copyText } from '~/core/copyText';
import { Toast } from '~/feedback/Toast';

export async function copyAddress(address = '') {
  if (!address) return Toast.show('暂无商家后台地址');
  await copyText(address);
  Toast.show('复制成功');
}
