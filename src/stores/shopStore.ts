import { makeAutoObservable } from 'mobx';
import { merchantSession } from '~/core/merchantSession';
import { emptyShopWallet, shopWalletApi } from '~/services/shopWalletApi';

/** What a merchant may do in each feature of the back-office. */
const permissionNames = [
  'couponList_add',
  'couponList_delete',
  'couponList_edit',
  'couponList_view',
  'explosive_add',
  'explosive_delete',
  'explosive_edit',
  'frient_add',
  'frient_delete',
  'frient_edit',
  'frient_view',
  'goodsList_add',
  'goodsList_delete',
  'goodsList_edit',
  'goodsList_view',
  'payOffer_add',
  'payOffer_delete',
  'payOffer_edit',
  'payOffer_view',
  'shopsSort_add',
  'shopsSort_delete',
  'shopsSort_edit',
  'lucky_add',
  'lucky_delete',
  'lucky_edit',
  'shopsSort_view',
  'pusk_add',
  'pusk_delete',
  'pusk_edit',
] as const;

export type ShopPermissionFlags = Record<(typeof permissionNames)[number], boolean>;

/** The flags of a merchant whose role has no restrictions. */
const allPermissions = () => Object.fromEntries(permissionNames.map(name => [name, true])) as ShopPermissionFlags;

/** A back-office route as the merchant's role allows it. */
export interface ShopRouteRight {
  routerName: string;
  hidden: boolean;
  mean: string;
}

export interface ShopRightResult {
  id: number | string;
  /** Route tree and flags as two JSON texts with "权限分割" between them; empty: no restrictions. */
  permission?: string;
}

/** The merchant session of this run. */
export class ShopStore {
  shopInfo = emptyShopWallet;
  routerNameArr: ShopRouteRight[] = [];
  permission = allPermissions();
  userRight: ShopRightResult = { id: '' };
  /** The demand-task screens were opened from the dashboard and talk to the merchant server. */
  shopTask = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get shopToken() {
    return merchantSession.ofRun;
  }

  changeUserRight(right: ShopRightResult) {
    this.userRight = right;
  }

  changePermission(permission: ShopPermissionFlags) {
    this.permission = permission;
  }

  changeArr(routes: ShopRouteRight[]) {
    this.routerNameArr = routes;
  }

  changeShopTask(flag: boolean) {
    this.shopTask = flag;
  }

  async updateShopWallet() {
    const wallet = await shopWalletApi.getShopWallet().catch(() => undefined);
    if (wallet) this.shopInfo = wallet;
  }
}

export const shopStore = new ShopStore();
