/*
 * Describes each share type as data: how its record is loaded, which templates draw it, which
 * field titles its card and how it is reported. `prepareShare` looks up the entry and awaits
 * `load`; the sheet then renders `Poster` and `Card` with the result, and the store reads the
 * title and report when a target is pressed. Some types ask the server and convert the answer with
 * `shareRecords`, some convert the caller's parameters, and 6 and 12 use those parameters
 * unchanged.
 */
import type { ComponentType } from 'react';
import { shareApi } from '~/services/shareApi';
import type { TaskActionReport } from '~/services/userCenterTypes';
import { shareRecords } from './shareRecords';
import type { ShareOptions, ShareParams, ShareType } from './shareTypes';
import { GoodsPoster } from './templates/GoodsPoster';
import { LuckyGroupPoster } from './templates/LuckyGroupPoster';
import { ArticleMiniCard, ConfigMiniCard, GoodsMiniCard, LuckyGroupMiniCard, OtoShopMiniCard, ZyShopMiniCard } from './templates/miniCards';
import { OtoShopPoster } from './templates/OtoShopPoster';
import { ArticlePoster, ConfigPoster, HomePoster, MaterialPoster } from './templates/picturePosters';
import type { TemplateProps } from './templates/Template';
import { ZyShopPoster } from './templates/ZyShopPoster';

export interface ShareKind<Params = object> {
  /** What poster and card show; asks the server where the caller doesn't bring it. */
  load: (params: Params) => ShareOptions | Promise<ShareOptions>;
  /**
   * Its captured picture is the one previewed, saved to the album and sent to the apps.
   */
  Poster: ComponentType<TemplateProps>;
  /** Draws the picture of the mini-program card. Without it the record's `miniUri` is that picture. */
  Card?: ComponentType<TemplateProps>;
  /**
   * Names the field of the loaded record whose text becomes the card's title. Without it, or when
   * that field is empty, the card goes out with an empty title.
   */
  cardTitle?: 'goodTitle' | 'shopName' | 'qrTitle' | 'mnShareTitle';
  /** Each share counts for the user's tasks as one of these. */
  report?: Pick<TaskActionReport, 'page_type' | 'business_type'>;
  /** Tells how the red envelope for sharing comes about. */
  hasRewardNote?: boolean;
}

/**
 * The mapped type demands an entry for every `ShareType` and checks each `load` against that
 * type's own parameters. A number outside the table gives `undefined`, which `prepareShare` turns
 * into no sheet.
 */
export const shareKinds: { [Type in ShareType]: ShareKind<ShareParams[Type]> } = {
  1: {
    // A rejected request or a failing conversion rejects `load`, and with it `prepareShare`,
    // before there is a sheet to show.
    load: async params => shareRecords.otoGoods(await shareApi.otoGoodsShare(params)),
    Poster: GoodsPoster,
    Card: GoodsMiniCard,
    cardTitle: 'goodTitle',
    report: { page_type: 1, business_type: 1 },
    hasRewardNote: true,
  },
  2: {
    load: async params => shareRecords.otoShop(await shareApi.otoShopShare(params)),
    Poster: OtoShopPoster,
    Card: OtoShopMiniCard,
    cardTitle: 'shopName',
    report: { page_type: 2, business_type: 1 },
  },
  3: {
    load: async params => shareRecords.zyGoods(await shareApi.zyGoodsShare(params)),
    Poster: GoodsPoster,
    Card: GoodsMiniCard,
    cardTitle: 'goodTitle',
    report: { page_type: 1, business_type: 2 },
    hasRewardNote: true,
  },
  4: {
    load: async params => shareRecords.zyShop(await shareApi.zyShopShare(params)),
    Poster: ZyShopPoster,
    Card: ZyShopMiniCard,
    cardTitle: 'shopName',
    report: { page_type: 2, business_type: 2 },
  },
  5: {
    // The record is built from both the caller's parameters and the answer. The request replaces
    // the type `page` with `home` and sends other types as they are, while `shareRecords.page`
    // still gets the original.
    load: async params => {
      const { id, type } = params;
      return shareRecords.page(params, await shareApi.homeShare({ id, type: type === 'page' ? 'home' : type }));
    },
    Poster: HomePoster,
    cardTitle: 'qrTitle',
  },
  6: { load: params => params, Poster: MaterialPoster, cardTitle: 'qrTitle' },
  7: { load: shareRecords.schoolList, Poster: ConfigPoster, Card: ConfigMiniCard, cardTitle: 'qrTitle' },
  8: { load: shareRecords.schoolContent, Poster: ArticlePoster, Card: ArticleMiniCard, cardTitle: 'qrTitle' },
  9: { load: shareRecords.liveRooms, Poster: HomePoster },
  10: {
    load: async params => shareRecords.zyLucky(await shareApi.zyLuckGoodsShare(params)),
    Poster: LuckyGroupPoster,
    Card: LuckyGroupMiniCard,
    cardTitle: 'mnShareTitle',
    report: { page_type: 2, business_type: 2 },
  },
  11: {
    // Uses the same request as type 1, but builds a lucky group-buy record from the answer.
    load: async params => shareRecords.otoLucky(await shareApi.otoGoodsShare(params)),
    Poster: LuckyGroupPoster,
    Card: LuckyGroupMiniCard,
    cardTitle: 'mnShareTitle',
    report: { page_type: 2, business_type: 2 },
  },
  12: { load: params => params, Poster: HomePoster, report: { page_type: 2, business_type: 2 } },
};
