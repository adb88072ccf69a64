/*
 * Sends calls to the merchant server and turns a reply into its data or a rejection. The public
 * methods only shape the request; they all end in `call`, which notes the token and the asker,
 * sends, and then checks in a fixed order: a late reply, a gateway's page, the envelope. A 401 may
 * also end the merchant session and open the login, and the call that opened it is the one that
 * shows the message.
 */
import { appStore } from '~/core/appStore';
import { merchantSession } from '~/core/merchantSession';
import { navigationService } from '~/core/navigationService';
import { type Asker, merchantLogin, merchantLoginWatch } from '~/core/signInWatch';
import { overlay } from '~/feedback/overlay/overlay';
import { Toast } from '~/feedback/Toast';
import { shopUrl } from './baseUrl';
import { encodeForm } from './formEncoding';
import { envelopeError, envelopeOf, type Request, refuseLate, refusePage, send, signInFirst, uploadHeaders, uploadTime } from './transport';
import type { Params, RequestOptions } from './types';
import { imageForm } from './uploadForm';

/** Whether this 401 has led the merchant to their login. */
function leadToLogin(asker: Asker) {
  if (!merchantLoginWatch.isPresent(asker, merchantSession.token)) return false;
  merchantSession.end();
  overlay.closeDialogs();
  // The dashboard asks several things at once; one login is enough.
  if (merchantLoginWatch.isOpen()) return false;
  navigationService.goToRoute(merchantLogin);
  return merchantLoginWatch.isOpen();
}

function unwrap(body: unknown, asker: Asker): unknown {
  const envelope = envelopeOf(body);
  // A body without a code, or with code 0, is no envelope and reaches the caller whole.
  if (!envelope) return body;
  if (envelope.code === 200) return envelope.data;
  // Has to come before `envelopeError`, which copies the message into the rejection.
  if (envelope.code === 401 && !appStore.token) envelope.message = signInFirst;
  const error = envelopeError(envelope);
  if (envelope.code === 401 && leadToLogin(asker)) Toast.errorHandle(error);
  throw error;
}

async function call(request: Request): Promise<unknown> {
  // Read once, before the wait: the header, the asker and the late check must all speak of the
  // same session, and `merchantSession.token` may be another by the time the reply is here.
  const { token } = merchantSession;
  const asker = merchantLoginWatch.asker(token);
  const { body } = await send({ baseURL: shopUrl, ...request, headers: { ...request.headers, 'X-Api-Key': token } });
  // Before `unwrap`, or a 401 meant for an earlier session would end the present one.
  refuseLate(token, merchantSession.token);
  refusePage(body);
  return unwrap(body, asker);
}

/**
 * The caller's `config` may replace the headers and the 60 s limit, but `loading` is set after it,
 * so an upload never shows the overlay.
 */
const upload = (path: string, body: object, type: string, config: RequestOptions) =>
  call({ headers: uploadHeaders(body, type), timeout: uploadTime, ...config, loading: undefined, url: path, method: 'post', data: body });

/** The client of the merchant back-office server: the merchant token, no signature, no encryption. */
export const shopApiClient = {
  async post<T = unknown>(path: string, params: Params = {}, config: RequestOptions = {}): Promise<T> {
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded', ...config.headers };
    return (await call({ ...config, headers, url: path, method: 'post', data: encodeForm(params) })) as T;
  },

  async get<T = unknown>(path: string, params: Params = {}, config: RequestOptions = {}): Promise<T> {
    return (await call({ params, ...config, url: path, method: 'get' })) as T;
  },

  async postfile<T = unknown>(path: string, form: object = {}, config: RequestOptions = {}): Promise<T> {
    return (await upload(path, form, 'multipart/form-data', config)) as T;
  },

  async postform<T = unknown>(path: string, form: object = {}, config: RequestOptions = {}): Promise<T> {
    return (await upload(path, form, 'application/form-data', config)) as T;
  },

  async uploadImage<T = unknown>(path: string, file: string): Promise<T> {
    return (await upload(path, await imageForm(file), 'multipart/form-data', {})) as T;
  },
};
