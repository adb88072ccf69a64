/** The small shared functions, for screens. Code below them imports the concrete files. */

export { GetPrices } from '~/core/getPrices';
export { withAsyncCatch } from '~/feedback/withAsyncCatch';
export { Diment, navigationBarHeight, statusBarHeight } from '~/host/metrics';
export { downloadFile, saveImgsToAlbum, saveImgToAlbum, saveVideo } from '~/native/media';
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
  toH5ForAndroidWithFile,
  toH5ForAndroidWithFullPlay,
  wxGrant,
} from '~/native/nativeBridge';
export { startRequestLocation } from '~/stores/position';
export { gStyle } from '~/theme/gStyle';
export { px2dp } from '~/theme/px2dp';
export { withAsyncLock } from '~/utils/asyncLock';
export { isAndroid, isNil, isNumber } from '~/utils/checks';
export { convert, convertFn } from '~/utils/convertGoods';
export { ErrorUpload } from '~/utils/errorUpload';
export { datefmt, getDoubleList, numfmt, parserDateString, RateVlue } from '~/utils/format';
export { cutMoney, fixedMoney, money, roundMoney, sumMoney } from '~/utils/money';
export { getCategoryList } from '~/utils/sortOptions';
export { Storage } from '~/utils/storage';
export { timeCount } from '~/utils/timeCount';
export { TaskStorage } from './promotionTask/TaskStorage';
