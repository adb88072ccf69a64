import { makeAutoObservable, runInAction } from 'mobx';
import { merchantSession } from '~/core/merchantSession';
import { emptyShopWallet, shopWalletApi } from '~/services/shopWalletApi';
import { isRecord } from '~/utils/checks';
import { serverFault } from '~/utils/failureText';
import { newest } from '~/utils/newest';
import { isOn, listOf } from '~/utils/replies';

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

const permissionsBy = (isAllowed: (name: string) => boolean) =>
  Object.fromEntries(permissionNames.map(name => [name, isAllowed(name)])) as ShopPermissionFlags;

/** The flags of a merchant whose role has no restrictions. */
const allPermissions = () => permissionsBy(() => true);

/** A back-office route as the merchant's role allows it. */
export interface ShopRouteRight {
  routerName: string;
  hidden: boolean;
  mean: string;
}

export interface ShopRightResult {
  id: number | string;
  /** Route tree and flags as two JSON texts with "权限分割" between them; empty: no restrictions. */
  permission?: string | null;
}

const noRight: ShopRightResult = { id: '' };

/** One entry for each route of the tree and for each of its children; deeper ones play no part. */
function routesOf(tree: readonly unknown[]): ShopRouteRight[] {
  const nodes = tree.filter(isRecord);
  return nodes
    .flatMap(node => [node, ...listOf(node.children).filter(isRecord)])
    .map(({ name, meta }) => {
      const { hidden, name: mean } = isRecord(meta) ? meta : { hidden: true, name: '' };
      return { routerName: String(name), hidden: isOn(hidden), mean: String(mean ?? '') };
    });
}

/** Throws when the text can't be read: nobody may get more than their role allows. */
function readPermission(text: string) {
  const [routes, flags] = text.split('权限分割').map(part => JSON.parse(part) as unknown);
  if (!Array.isArray(routes) || typeof flags !== 'object' || !flags) throw new Error(serverFault);
  // What the server leaves out is not allowed.
  return { routes: routesOf(routes), permission: permissionsBy(name => isOn((flags as Record<string, unknown>)[name])) };
}

/** The merchant session of this run. */
export class ShopStore {
  shopInfo = emptyShopWallet;
  routerNameArr: ShopRouteRight[] = [];
  permission = allPermissions();
  userRight = noRight;
  /** The demand-task screens were opened from the dashboard and talk to the merchant server. */
  shopTask = false;

  private readonly walletTurn = newest();

  constructor() {
    makeAutoObservable<this, 'walletTurn'>(this, { walletTurn: false }, { autoBind: true });
    merchantSession.onChange(this.empty);
  }

  /** The next merchant must not meet the last one's money, or draft under the last one's name. */
  private empty() {
    this.shopInfo = emptyShopWallet;
    this.userRight = noRight;
    this.allowAll();
  }

  private allowAll() {
    this.routerNameArr = [];
    this.permission = allPermissions();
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

  /** Takes over what the server says of the merchant's role. Throws when that can't be read, and leaves routes and flags. */
  applyRights(answer: ShopRightResult) {
    this.changeUserRight(answer);
    if (!answer.permission) return this.allowAll();
    const { routes, permission } = readPermission(answer.permission);
    this.changeArr(routes);
    this.changePermission(permission);
  }

  /** A failure leaves the old amounts. Fulfils with whether they are new. */
  async updateShopWallet() {
    const isNewest = this.walletTurn();
    const wallet = await merchantSession.ask(shopWalletApi.getShopWallet).catch(() => undefined);
    if (!wallet || !isNewest()) return false;
    runInAction(() => (this.shopInfo = wallet));
    return true;
  }
}

export const shopStore = new ShopStore();

/** Whether the merchant's role keeps a feature of the back-office from them. A role that names any hides all others. */
export function isShopRouteHidden(routerName: string) {
  const routes = shopStore.routerNameArr;
  return routes.length > 0 && (routes.find(route => route.routerName === routerName)?.hidden ?? true);
}
