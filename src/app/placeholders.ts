import { settings } from '~/config/settings';
import type { RouteEntry } from '~/core/routeTypes';

/**
 * Routes that links and services already name while their feature isn't built, with their titles. Against the sandbox
 * server they show a plain page; elsewhere a link to them does nothing. A feature's own route replaces its entry here.
 */
const titles: Record<string, string> = {
  template: '模板页',
  ShareDetailOrder: '项目订单详情',
  ShareDetails: '项目详情',
  ProjectPushPage: '项目详情',
  ChangeBalance: '修改尾款',
  ConfirmVerification: '确认核销',
  StoreList: '选择门店',
  ServiceGoodsSpec: '选择规格',
  ServiceProvider: '服务机构',
  VerificationFlow: '验券',
  VerificationRecord: '核销记录',
  verificationCamera: '扫码核销',
  verificationResult: '核销结果',
  verificationResultDetail: '核销详情',
  PrivacyPage: '隐私设置',
  AboutAPP: '关于',
  Statement: '声明',
  ServiceGoods: '上门服务',
  UpgradePage: '我要升级',
  UpgradeCenter: '我要升级',
  BusinessSchoolPage: '商学院',
  BusinessDetailPage: '课程详情',
  CouponCenter: '领券中心',
  InvitePage: '邀请好友',
  StaffList: '服务人员',
  StaffDetail: '服务人员',
  ShareProject: '项目订单',
  NearByPage: '附近的服务人员',
  NearbySearch: '搜索地址',
  CouponGoods: '可用商品',
  CouponShops: '可用店铺',
  OtoShopIndex: '商家中心',
  EnterOne: '商家入驻',
  Payment: '支付入驻订单',
  Entersigning: '入驻签约',
  StoreClaim: '认领店铺',
  Auditresults: '审核结果',
  Busioverview_z: '店铺概览',
  ShopAuthLogin: '商家登录',
};

export const placeholderRoutes: Record<string, RouteEntry> = settings.sandbox
  ? Object.fromEntries(
      Object.entries(titles).map(([name, title]) => [
        name,
        { load: () => import('~/pages/dev/PlaceholderPage'), initialParams: { pageTitle: title } },
      ]),
    )
  : {};
