/** 200: shared. 2008 on iPhones, 0 on Android: the app isn't installed. "cancel" as the message: the user went back. */
export type ShareDone = (code: number, message?: string) => void;

/** 0 QQ friend, 2 WeChat friend, 3 WeChat moments, 4 QQ zone. */
export type SharePlatform = 0 | 2 | 3 | 4;

/** The WeChat user as the host tells it. */
export interface AuthResult {
  openid?: string;
  unionid?: string;
  name?: string;
  gender?: string;
  profile_image_url?: string;
  province?: string;
  city?: string;
  country?: string;
}

/** Sharing, sign-in by WeChat, and analytics. */
export interface ToviShare {
  share(text: string, image: string, link: string, title: string, platform: SharePlatform, done: ShareDone): void;
  /** `platform` 3 is WeChat; `code` 0 means granted. */
  auth(platform: number, done: (code: number, result: AuthResult) => void): void;
  /** The host's own sheet over the given platforms. */
  shareboard(text: string, image: string, link: string, title: string, platforms: SharePlatform[], done: ShareDone): void;
  /** "1" WeChat, "2" QQ. */
  isInstall(platform: string, done: (code: unknown, installed: boolean) => void): void;
  /** iPhones: the system's sheet over pictures. */
  shareForIosSystemWithImageUrl(images: string[], done: ShareDone): void;
  /** A WeChat mini-program card; platform type 1 is a chat. */
  shareMiniProgramToPlatformType(
    platformType: number,
    title: string,
    description: string,
    thumbnail: string,
    pageUrl: string,
    userName: string,
    path: string,
    miniType: number,
    done: ShareDone,
  ): void;
  /** iPhones. */
  addCustomPlatformWithoutFilted(a: unknown, b: unknown, c: unknown): unknown;

  onPageStart(name: string): void;
  onPageEnd(name: string): void;
  onEvent(id: string): void;
  onEventWithLable(id: string, label: string): void;
  onEventWithMap(id: string, map: Record<string, string>): void;
  onEventWithMapAndCount(id: string, map: Record<string, string>, count: number): void;
  onEventObject(id: string, record: Record<string, unknown>): void;
}
