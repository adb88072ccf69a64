/*
 * Prepares the opening of outside services, which are found by name. `preparePartner` picks the
 * partner, stops if the deployment lacks its settings, loads the user and lets `prepare` fetch or
 * sign what the service needs. What comes back is a function, and no page opens until the caller
 * runs it, so the caller can still decide against it after the waiting. Session token, position
 * and app config come from the shared `appStore`.
 */
import { appJson } from '~/config/appJson';
import { noop } from '~/config/constants';
import { QdzPageName } from '~/config/pageNames';
import { settings } from '~/config/settings';
import { appStore } from '~/core/appStore';
import type { PartnerLink } from '~/core/jumpTypes';
import { navigationService } from '~/core/navigationService';
import { hostApp } from '~/host/app';
import { nativeMethod } from '~/host/nativeMethod';
import { apiClient } from '~/http/apiClient';
import { md5 } from '~/http/apiCrypto';
import { payBridge } from '~/native/payBridge';
import { reqLocal } from '~/native/permissions';
import { configApi } from '~/services/configApi';
import { userCenterApi } from '~/services/userCenterApi';
import type { UserInfo } from '~/services/userCenterTypes';
import { enterRouter } from './enterRouter';

type Opening = () => unknown;

/**
 * A partner without `isOn` is available in every deployment.
 */
interface Partner {
  /** False in a deployment without this partner. */
  isOn?: () => boolean;
  /** Asks for what the partner needs, and returns what opens it. */
  prepare(user: UserInfo['user'], link: PartnerLink): Opening | Promise<Opening>;
}

const { fuel, cinema, rental, carService } = settings.partners;

const inSeconds = () => Math.floor(Date.now() / 1000);
const openPage = (params: { title?: string; link: string; type?: string }) => navigationService.goToRoute(QdzPageName.Linker, params);

/**
 * The path must end in `inviteCode=`, because the user's code is simply appended to it. The app id
 * is read only at opening.
 */
const miniProgram = (path: string): Partner => ({
  prepare:
    ({ inviteCode }) =>
    () =>
      payBridge.openMiniProgramUserName(appStore.appConfig.mini_app, path + inviteCode, appJson.MiniType, '', noop),
});

const partners: Record<string, Partner> = {
  /** Fuel discount. The partner gets the session token, so only over a safe line. */
  tuanyou: {
    // Outside the sandbox an `apiUrl` that doesn't start with https switches the partner off
    // before any request is made.
    isOn: () => Boolean(fuel.apiUrl && fuel.redirectUrl) && (settings.sandbox || fuel.apiUrl.startsWith('https://')),
    async prepare({ mobile }) {
      const { appKey, appSecret, platformId } = fuel;
      const { token } = appStore;
      // Milliseconds, but on a whole second: 1700000000789 becomes 1700000000000. It is taken once
      // because the signed text and the body must carry the same value.
      const timestamp = inSeconds() * 1000;
      // Names and values without separators, in alphabetical order. For the hash the secret goes
      // both before and after this text, so any change in order or spelling changes the signature.
      const signed = `app_key${appKey}phone${mobile}platformId${platformId}timestamp${timestamp}token${token}`;
      const code = await apiClient.post<string>(
        '/services/v3/begin/getSecretCode',
        { app_key: appKey, timestamp, platformId, phone: mobile, sign: md5(appSecret + signed + appSecret), token },
        { baseURL: fuel.apiUrl },
      );
      const page = `${fuel.redirectUrl}/redirection/todo/?platformType=${platformId}&authCode=${code}`;
      // `reqLocal` is called only at opening, so preparing alone never triggers it.
      return () => reqLocal(() => nativeMethod.startGroupBuyOilPage(page, appStore.appConfig.loadingAnimation));
    },
  },

  /** EV charging. An unknown position is sent as "null". */
  kuaidian: {
    prepare({ mobile }) {
      // Read while preparing, so a position that changes before the opening isn't picked up.
      const { latitude, longitude } = appStore.userLocalInfo;
      return () => nativeMethod.fastChargeETC(mobile, String(latitude), String(longitude));
    },
  },

  /** Rentals, in Alipay. */
  zulin: {
    isOn: () => Boolean(rental.alipayAppId),
    // A rejected `openURL` is swallowed, so the user sees nothing happen.
    prepare: () => () => hostApp.openURL(`alipays://platformapi/startapp?appId=${rental.alipayAppId}`).catch(noop),
  },

  '4sbaoyang': {
    isOn: () => Boolean(carService.pageUrl),
    prepare:
      (_, { title }) =>
      () =>
        openPage({ title, link: carService.pageUrl }),
  },

  /** Entry of a local-life shop. */
  o2oruzhu: { prepare: () => () => enterRouter('oto') },

  /** Live streams. */
  xiaochengxuzhibo: miniProgram('/pages/pageA/live_list/index?isApp=app&inviteCode='),

  /** Parking. */
  sutingche: miniProgram('/pages/tab1/index?isSuting=1&inviteCode='),

  /** Power banks. */
  zuchongdian: miniProgram('/pages/powerBank/index/index?isApp=app&inviteCode='),

  KFC: {
    isOn: () => Boolean(cinema.apiUrl),
    prepare({ mobile }, { title }) {
      // This text is both the query of the address and what gets signed, so the two can't drift
      // apart. The salt is added only for the hash and never appears in the address.
      const query =
        `mobile=${mobile}&nickname=${mobile}&platformId=${cinema.platformId}` +
        `&platformUniqueId=${mobile}&redirectUrl=&timestamp=${inSeconds()}`;
      const link = `${cinema.apiUrl}/api/v3/platform/login?${query}&sign=${md5(query + cinema.salt)}`;
      return () => reqLocal(() => openPage({ title, link }));
    },
  },

  cinematicket: {
    isOn: () => Boolean(cinema.apiUrl && cinema.pageUrl),
    async prepare({ mobile, userId }, { title }) {
      const { platformId } = cinema;
      const timestamp = inSeconds();
      // Must hold the same values as the request below; only `sign` is left out, and the salt
      // follows at the end.
      const signed = `mobile=${mobile}&nickname=${mobile}&platformId=${platformId}&platformUniqueId=${userId}&timestamp=${timestamp}`;
      const { accessToken } = await apiClient.get<{ accessToken: string }>(
        '/api/v2/platform/getToken',
        { platformUniqueId: userId, platformId, timestamp, nickname: mobile, mobile, sign: md5(signed + cinema.salt) },
        { baseURL: cinema.apiUrl },
      );
      return () => openPage({ title, link: `${cinema.pageUrl}?token=${accessToken}&platformId=${platformId}` });
    },
  },

  phone_card: {
    async prepare(_, { title, id }) {
      // The link's id is the category, and the number is deliberately blank even though the user
      // is known.
      const { code } = await configApi.posterInviteCode({ mobile: '', category: id });
      return () => reqLocal(() => openPage({ title, link: code, type: 'phone_card' }));
    },
  },
};

/**
 * What opens an outside service for the signed-in user; nothing for an unknown one. Rejects with a `message` to show.
 */
export async function preparePartner(link: PartnerLink): Promise<Opening | undefined> {
  // Only own keys count; otherwise a name such as "constructor" would find an inherited function.
  // A missing or empty name ends here too.
  const partner = link.name && Object.hasOwn(partners, link.name) ? partners[link.name] : undefined;
  // Compared with false because a partner without `isOn` gives undefined here and must pass.
  if (!partner || partner.isOn?.() === false) return undefined;
  // Comes after both checks, so a refused link costs no request.
  const { user } = await userCenterApi.getUserCenter();
  return partner.prepare(user, link);
}
