/** The small shared functions, for screens. Code below them imports the concrete files. */
export { withAsyncCatch } from '~/component/feedback/withAsyncCatch';
export { TaskStorage } from '~/component/promotionTask/TaskStorage';
export { Diment, navigationBarHeight, statusBarHeight } from '~/host/metrics';
export {
  albcGrant,
  albcOpenByUrl,
  albcShopCar,
  androidShare,
  checkNotificationEnable,
  clearBadge,
  clearH5Data,
  connectRongCloud,
  fastChargeETC,
  GetLocalInformation,
  getAndroidAppChannel,
  getFileOrFolderSize,
  getH5Data,
  getPushId,
  getVersionCode,
  install,
  jdOpenAppByUrl,
  openNotifycationSettingPage,
  openPrivateChatPage,
  openSetting,
  pushTuanYouH5,
  rongCloudDisconnect,
  rongCloudRefreshUserInfoCache,
  SyGetPhone,
  setUserInfo,
  shareMutileImage,
  shareQq,
  shareQqZone,
  shareWx,
  shareWxq,
  startRequestLocation,
  toH5ForAndroidWithFile,
  toH5ForAndroidWithFullPlay,
  wxGrant,
} from '~/native/nativeBridge';
export { gStyle } from '~/theme/gStyle';
export { px2dp } from '~/theme/px2dp';
export { withAsyncLock } from './asyncLock';
export { isAndroid, isNil, isNumber } from './checks';
export { convert, convertFn } from './convertGoods';
export { ErrorUpload } from './errorUpload';
export { datefmt, getDoubleList, numfmt, parserDateString, RateVlue } from './format';
export { GetPrices } from './getPrices';
export { downloadFile, saveImgsToAlbum, saveImgToAlbum, saveVideo } from './media';
export { getCategoryList } from './sortOptions';
export { Storage } from './storage';
export { timeCount } from './timeCount';
