import type { SchoolShareConfig } from '~/services/businessCollegeService';
import type { MiniShare } from '~/services/shareApi';
import type { Amount } from '~/services/userCenterTypes';

type Id = number | string;

/** The share button of a decorated page. */
export interface PageShareInfo {
  share_icon?: string;
  /** The whole poster. */
  share_image?: string;
  mini_share_text?: string;
  /** The picture of the mini-program card. */
  mini_share_image?: string;
}

/** What a caller passes for each kind of share. */
export interface ShareParams {
  /** Local-life goods. */
  1: { id?: Id };
  /** Local-life shop. */
  2: { id?: Id };
  /** Mall goods. */
  3: { good_id?: Id };
  /** Mall shop. */
  4: { shop_id?: Id };
  /** Decorated page. */
  5: { id?: Id; type?: string; shareInfo: PageShareInfo; businessType?: number | string };
  /** A captured goods list. */
  6: Pick<ShareOptions, 'listImg' | 'bgImg' | 'mnqr' | 'qrTitle' | 'miniUri' | 'mnRouter' | 'h5qr'>;
  /** Business school: the list. */
  7: SchoolShareConfig;
  /** Business school: an article or a video. */
  8: SchoolShareConfig & {
    title: string;
    mine_share_img?: string;
    avatar?: string;
    author?: string;
    share_content?: string;
  };
  /** Live rooms. */
  9: { shareInfo: PageShareInfo; mini_share: MiniShare };
  /** A lucky group-buy period of the mall. */
  10: { cycle_id?: Id };
  /** Lucky group-buy goods of local life. */
  11: { id?: Id };
  /** A list of lucky group-buy goods. */
  12: Pick<ShareOptions, 'miniUri' | 'homeShareBg' | 'qrTitle' | 'mnRouter' | 'h5qr' | 'mnqr'>;
}

export type ShareType = keyof ShareParams;

export interface ShareShowOptions<T extends ShareType = ShareType> {
  show?: boolean;
  shareType: T;
  shareParams: ShareParams[T];
  /** Not used. */
  imgUrl?: string;
}

/** What posters and cards are drawn from. Each template reads the fields that it shows. */
export interface ShareOptions {
  shareTopBg?: string;
  /** The ground of the card. */
  shareBottomBg?: string;
  shopLogo?: string;
  shopName?: string;
  shopAddress?: string;
  goodTitle?: string;
  title?: string;
  goodsPic?: string;
  price?: Amount;
  originalPrice?: Amount;
  /** Pictures of a mall shop's goods. */
  zyShopHbPic?: string[];
  /** In place of these, for a shop without goods. */
  placeHoldImg?: string;
  /** A whole poster. */
  homeShareBg?: string;
  /** The captured goods list, and what lies behind it. */
  listImg?: string;
  bgImg?: string;
  list_share_poster_image?: string;
  list_share_default_image?: string;
  detail_share_head_image?: string;
  detail_share_poster_bottom_image?: string;
  mine_share_img?: string;
  share_content?: string;
  avatar?: string;
  author?: string;
  nickname?: string;
  /** Lucky group-buy: people needed, people who joined, the red envelope for sharing. */
  totalNum?: number;
  joinNum?: number;
  rewardAmount?: Amount;
  isOTO?: boolean;
  mnShareTitle?: string;
  /** Under the printed code; for some kinds also the title of the card. */
  qrTitle?: string;
  /** Address of the printed code. */
  mnqr?: string;
  /** The mini-program page that code and card open. */
  mnRouter?: string;
  /** The web page that opens where the mini program can't. */
  h5qr?: string;
  miniUri?: string;
  average_spend?: Amount;
  checkBill?: number;
  deduct?: Amount;
  credit_deduct?: Amount;
}
