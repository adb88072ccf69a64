/**
 * The settings of one deployment. The committed values fit the sandbox server; a deployment puts its own file in
 * this place and never commits it. The hash, the vector and the partner secrets must not be logged or shown.
 */
export const settings = {
  /** Development aids: the gallery and control over the stand-ins of the browser. */
  sandbox: true,
  /** What a browser reports as its system. */
  browserOs: 'android' as 'android' | 'ios',
  browserAppVersion: '4.17.0',

  baseUrl: 'http://127.0.0.1:8791',
  shopUrl: 'http://127.0.0.1:8792',
  agreementUrl: 'http://127.0.0.1:8791/agreement',
  /** The operator's picture storage. */
  storageUrl: 'http://127.0.0.1:8791/storage',
  /** Stands for a member of a group whose own picture isn't known. */
  defaultAvatar: 'http://127.0.0.1:8791/storage/avatar/1.png',
  /** Badges of live rooms by their state. */
  liveBadges: {
    101: 'http://127.0.0.1:8791/storage/liveBadge/101.svg',
    102: 'http://127.0.0.1:8791/storage/liveBadge/102.svg',
    103: 'http://127.0.0.1:8791/storage/liveBadge/103.svg',
    104: 'http://127.0.0.1:8791/storage/liveBadge/104.svg',
    105: 'http://127.0.0.1:8791/storage/liveBadge/105.svg',
    106: 'http://127.0.0.1:8791/storage/liveBadge/106.svg',
    107: 'http://127.0.0.1:8791/storage/liveBadge/107.svg',
  } as Record<number, string>,

  /** Pages that open inside the app under fixed titles. */
  webPages: {
    userAgreement: 'http://127.0.0.1:8791/agreement?protocol=agreement',
    cinemaMember: 'http://127.0.0.1:8791/partner/cinema-member',
    tmallGlobal: 'http://127.0.0.1:8791/partner/channel/tmall-global',
    tmallMarket: 'http://127.0.0.1:8791/partner/channel/tmall-market',
    tmallFresh: 'http://127.0.0.1:8791/partner/channel/tmall-fresh',
    tmallSelected: 'http://127.0.0.1:8791/partner/channel/tmall-selected',
    tmallHealth: 'http://127.0.0.1:8791/partner/channel/tmall-health',
    juhuasuan: 'http://127.0.0.1:8791/partner/channel/juhuasuan',
    /** Hosts whose pages may pick files of the phone; an empty list allows all. */
    fileHosts: [] as string[],
  },
  /** Of a regional operator's invitation that brings none of its own. */
  regionalPoster: {
    logo: 'http://127.0.0.1:8791/storage/logo/2.svg',
    code: 'http://127.0.0.1:8791/storage/code/3.svg',
    ground: 'http://127.0.0.1:8791/storage/share/partnerGround.svg',
  },
  /** The web page that a shared page's card opens where the mini program can't. */
  sharePageUrl: 'http://127.0.0.1:8791/partner/invite',

  /** 16 lower-case letters and digits: signing salt and AES key. */
  tenantHash: 'sandbox000tenant',
  /** 16 characters. */
  cipherVector: 'sandbox00vector0',

  partners: {
    /** Leave an address empty to switch a partner off. */
    fuel: {
      apiUrl: 'http://127.0.0.1:8791/partner/fuel',
      redirectUrl: 'http://127.0.0.1:8791/partner/fuel-page',
      appKey: 'sandbox_fuel_01',
      appSecret: '00000000000000000000000000000000',
      platformId: '10000001',
    },
    cinema: {
      apiUrl: 'http://127.0.0.1:8791/partner/cinema',
      testApiUrl: 'http://127.0.0.1:8791/partner/cinema-test',
      pageUrl: 'http://127.0.0.1:8791/partner/cinema-page',
      platformId: '10001',
      salt: 'sandboxcinema001',
    },
    rental: { alipayAppId: '2000000000000000' },
    /** Its pages get the user's invite code. Keep its host apart from the operator's own. */
    agency: { pageUrl: 'http://localhost:8791/partner/agency' },
    carService: { pageUrl: 'http://127.0.0.1:8791/partner/duijie/qib/index' },
    taobao: { clientId: '10000000', redirectUrl: 'http://127.0.0.1:8791/partner/taobao' },
    /** User token of the instant-messaging service for the developer pages. */
    testChatToken: 'c2FuZGJveC1jaGF0LXRva2Vu',
  },
};
