import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { nativeMethod } from '~/host/nativeMethod';

const open = (address: string) => hostApp.openURL(address).catch(() => {});

/** Runs `handOff` when some app opens the address, and else shows `missing`. */
async function whenInstalled(address: string, missing: string, handOff: () => void) {
  const installed = await hostApp.canOpenURL(address).catch(() => undefined);
  if (installed) handOff();
  else if (installed === false) Toast.show(missing);
}

/** Alipay returns to this app by the scheme that the host puts into the address. */
export const goAlipay = (address: string) =>
  whenInstalled(address, '请检查手机是否安装了支付宝App', () =>
    nativeMethod.getUrlSchemes(scheme => void open(address.replace('alipays', () => scheme))),
  );

export const goWxPay = (address: string) => whenInstalled(address, '请检查手机是否安装了微信', () => void open(address));
