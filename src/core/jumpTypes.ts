/** A link record: written by the server into decorations, banners and the splash ad, built by the app for notifications and app links. */
export interface JumpLink {
  id?: number | string;
  type?: string;
  /** Title of the opened page. */
  title?: string;
  /** Page address for `typeLink` "http". */
  url?: string;
  data?: {
    /** Route, partner or promotion. */
    name?: string;
    /** Onboarding subject. */
    type?: string;
    url?: string;
    source_type?: number | string;
    id?: number | string;
  };
  /** A second target, read beside `type`: "http", "JD", "TB", "app" or "mini". */
  typeLink?: string;
  applinksData?: { type?: string; goods_id?: number | string; shop_id?: number | string };
  notification?: object;
  /** 0 regular goods, 1 hot goods, 2 lucky goods of local life, 3 lucky goods of the self-run mall. */
  source_type?: number | string;
  /** 2 local life, 3 self-run mall. */
  businessType?: number;
  shop_id?: number | string;
  ids?: unknown;
  jd_url?: string;
  tb_url?: string;
  userName?: string;
  appPath?: string;
}

/** What is left for the caller: a route to push, if any, or an action to run in its place. */
export type JumpRoute = { routeName?: string; params?: object } | (() => void);

/** A link to an outside service. */
export interface PartnerLink {
  name?: string;
  title?: string;
  /** Category of the phone cards. */
  id?: number | string;
}
