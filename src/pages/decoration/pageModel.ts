import type { DecorationComponent, DecorationProp, TabPageConfig } from '~/core/appTypes';
import { QdzComponent } from './componentIds';

const callButtonId = 82;
const slideTabIds: number[] = [QdzComponent.HeadSideslipOne, QdzComponent.HeadSideslipTwo];
/** They configure the lists under the blocks and draw nothing themselves. */
const listIds: number[] = [QdzComponent.VerticalGoodList, QdzComponent.OtoShopGoods];

/** A component of a decorated page, ready to be drawn by its block. */
export interface PlacedComponent {
  id: string;
  /** Its place among the drawn components. */
  place: number;
  config: DecorationProp[];
}

/** The goods block under a page. */
export interface GoodsSource {
  blockId: number | string;
  businessType?: number;
}

/** What a decorated page shows, read from its two lists of components. */
export interface PageModel {
  head: PlacedComponent[];
  body: PlacedComponent[];
  /** The slide-tab component whose tabs the page's pager follows. */
  slideTabs?: PlacedComponent;
  /** The main banner whose slides colour the head. */
  leadingBanner?: PlacedComponent;
  /** The page's own goods list. */
  goods?: GoodsSource;
  /** Shops and goods under two tabs. */
  shopGoods?: GoodsSource & { tabs: [string, string] };
  hasMainShops: boolean;
  hasCategories: boolean;
  hasLocationBar: boolean;
  share?: { businessType?: number; shareInfo: Record<string, unknown> };
  callButton?: { callImg?: string };
}

type PageLists = Pick<TabPageConfig, 'headComponent' | 'bodyComponent'> & { headColor?: Pick<TabPageConfig['headColor'], 'bannerColor'> };

const isOneOf = (ids: number[]) => (component: { componentId: string | number }) => ids.includes(Number(component.componentId));

const placed = ({ componentId, componentProps }: DecorationComponent, place: number): PlacedComponent => ({
  id: String(componentId),
  place,
  config: componentProps,
});

function goodsSource(prop: DecorationProp | undefined): GoodsSource {
  const data = prop?.config?.data as { id?: number | string } | undefined;
  return { blockId: data?.id ?? 0, businessType: prop?.businessType === undefined ? undefined : Number(prop.businessType) };
}

export function readPage({ headComponent, bodyComponent, headColor }: PageLists): PageModel {
  /** The first item of the body's first component of that id. */
  const setting = (id: number) => {
    const component = bodyComponent.find(isOneOf([id]));
    return component && { prop: component.componentProps[0] as DecorationProp | undefined };
  };
  const goods = setting(QdzComponent.VerticalGoodList);
  const shopGoods = setting(QdzComponent.OtoShopGoods);
  const share = setting(QdzComponent.HomeShareBtn);
  const callButton = setting(callButtonId);

  const head = headComponent.map(placed);
  const body = bodyComponent.filter(component => !isOneOf(listIds)(component)).map(placed);
  return {
    head,
    body,
    slideTabs: head.find(({ id }) => slideTabIds.includes(Number(id))),
    leadingBanner: headColor?.bannerColor ? body.find(({ id }) => id === String(QdzComponent.MainBanner)) : undefined,
    goods: goods && goodsSource(goods.prop),
    shopGoods: shopGoods && {
      ...goodsSource(shopGoods.prop),
      tabs: [(shopGoods.prop?.config?.shop_tab as string) || '商家', (shopGoods.prop?.config?.goods_tab as string) || '商品'],
    },
    hasMainShops: bodyComponent.some(isOneOf([QdzComponent.OtoMainShop])),
    hasCategories: bodyComponent.some(isOneOf([QdzComponent.CategoryList])),
    hasLocationBar: headComponent.some(isOneOf([QdzComponent.OtoNav])),
    share: share && { businessType: share.prop?.businessType, shareInfo: share.prop?.config ?? {} },
    callButton: callButton && { callImg: callButton.prop?.config?.call_icon as string | undefined },
  };
}
