import type { ShareDone } from '../toviShare/types';

export type MultiShareTarget = 'wx' | 'qq' | 'qq_zone';

/** Pages and services that the host itself draws or runs. The marked ones exist on iPhones too, under other modules. */
export interface NativeMethod {
  /**
   * Hands a downloaded update package to the system: only one with the running app's package name and signing
   * certificate and a higher version code. The host deletes any other file.
   */
  install(path: string): void;
  /** `done` receives a text to show. */
  openSettingPage(done: (text?: string) => void): void;
  checkNotificationEnable(done: (enabled: boolean) => void): void;
  openNotifycationSettingPage(): void;
  /** Web-view data and cache sizes, as the host words them. */
  getH5Data(done: (size: string) => void): void;
  getFileOrFolder(path: string, done: (size: string) => void): void;
  /** Both systems. Deletes what web pages have stored in the app, their cookies too. */
  clearH5Data(): void;
  /** Both systems. The page for charging electric cars. */
  fastChargeETC(mobile: string, latitude: string, longitude: string): void;
  getVersionCode(done: (code: string | number) => void): void;
  shareMutileImage(platform: MultiShareTarget, images: string[], done: (...answer: unknown[]) => void): void;
  /** The path of a picture that was put into the album. */
  getRealPathForAndroid(address: string, done: (path: string) => void): void;
  /** A WeChat mini-program card. */
  shareMiniProgramForAndroid(
    title: string,
    description: string,
    thumbnail: string,
    pageUrl: string,
    userName: string,
    path: string,
    miniType: number,
    done: ShareDone,
  ): void;
  /** Both systems. The fuel-discount page. */
  startGroupBuyOilPage(url: string, loadingAnimation: number): void;
  /** A web page that can pick files. */
  webviewForAndroidWithFile(title: string, url: string, loadingAnimation: number): void;
  webviewForAndroidWithFull(title: string, url: string, loadingAnimation: number): void;
  /** Through which store the app was installed. */
  getAppChannel(done: (channel: string) => void): void;
  /** Both systems. The text that takes the place of "alipays" in addresses. */
  getUrlSchemes(done: (scheme: string) => void): void;
  /** Both systems. `json` is a JSON text. */
  errorUpload(json: string): void;
}
