import { systemAlert } from '~/feedback/overlay/systemAlert';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';

export const kitPhoneHelper = {
  /** "138****8000"; undefined for a text of four characters or fewer. */
  dataDesensitization(text?: string) {
    return text && text.length > 4 ? `${text.slice(0, 3)}****${text.slice(-4)}` : undefined;
  },

  /** Opens the dialler, or shows the number to dial by hand. */
  async call(number: string | number) {
    const address = `tel:${number}`;
    try {
      if (await hostApp.canOpenURL(address)) await hostApp.openURL(address);
      else systemAlert('提示', `您的设备不支持该功能，请手动拨打 ${number}`, [{ text: '确定' }]);
    } catch (error) {
      Toast.show(`出错了：${error instanceof Error ? error.message : error}`);
    }
  },
};
