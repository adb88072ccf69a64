/*
 * Turns a path and parameters into a request for the API server or a partner's, and the reply into
 * a plain value or an error. `post` and `get` pass through `prepare`, which signs what isn't meant
 * for a partner; uploads skip it and take their headers from `uploadHeaders`. Both ways meet in
 * `call`, which adds the session token, sends, decrypts where needed and leaves the envelope to
 * `unwrap`. The token is read once before sending, so a reply is judged by the session that asked
 * for it.
 */
import { settings } from '~/config/settings';
import { appStore } from '~/core/appStore';
import { endSession } from '~/core/endSession';
import { navigationService } from '~/core/navigationService';
import { type Asker, signInBelow, signInWatch } from '~/core/signInWatch';
import { overlay } from '~/feedback/overlay/overlay';
import { Toast } from '~/feedback/Toast';
import { Decrypt, GetSign } from './apiCrypto';
import { baseUrl } from './baseUrl';
import { encodeForm } from './formEncoding';
import { envelopeError, envelopeOf, type Request, refuseLate, refusePage, send, signInFirst, uploadHeaders, uploadTime } from './transport';
import type { CallHeaders, Params, RequestOptions } from './types';
import { imageForm } from './uploadForm';

const { fuel, cinema } = settings.partners;
const partnerBases = [fuel.apiUrl, cinema.apiUrl, cinema.testApiUrl].filter(Boolean);
/**
 * Whole addresses are compared, so callers must pass the configured one unchanged.
 */
const isPartner = (base?: string) => base !== undefined && partnerBases.includes(base);

/** What is signed and what is sent: plain JSON values, with null for empty lists and records, since a form can't carry those. */
const normalise = (params: Params): Params =>
  JSON.parse(JSON.stringify(params), (_, value) =>
    typeof value === 'object' && value !== null && Object.keys(value).length === 0 ? null : value,
  ) ?? {};

/**
 * The time in whole seconds and the random number are signed too, so both must be in the record
 * before `GetSign` runs, and exactly this record must be sent. They replace a caller's fields of
 * the same name.
 */
function sign(params: Params): { params: Params; headers: CallHeaders } {
  const signed = {
    ...params,
    timestamp: Math.floor(Date.now() / 1000),
    oncestr: String(Math.round(Math.random() * 1_000_000)),
  };
  return { params: signed, headers: { sign: GetSign(signed) } };
}

/** Whether this 401 has led the user to the sign-in. */
function leadToSignIn(asker: Asker) {
  const below = signInBelow(asker, appStore.token);
  // Here the session is left alone, and `unwrap` only throws.
  if (!below && !signInWatch.isPresent(asker, appStore.token)) return false;
  endSession();
  overlay.closeDialogs();
  if (below) navigationService.openScreen(below);
  else if (appStore.hasShowSyLogin) return false;
  else navigationService.resetMain();
  return signInWatch.isOpen(); // not while the app starts
}

/** The value of a reply body. Throws an `ApiError` for a failure. A 401 also ends the session and opens the sign-in. */
export function unwrap(body: unknown, asker = signInWatch.asker(appStore.token)): unknown {
  const envelope = envelopeOf(body);
  if (!envelope) return body;
  // A truthy `result` wins over the code; 0, false or an empty text falls through to the checks
  // below.
  if (envelope.result) return envelope.result;
  if (envelope.code === 200 || envelope.code === 10000) return envelope.data;
  if (envelope.code === 401 && !asker.token) envelope.message = signInFirst;
  const error = envelopeError(envelope);
  // The caller's screen may be gone by now, and with it whatever would have shown this.
  if (envelope.code === 401 && leadToSignIn(asker)) Toast.errorHandle(error);
  throw error;
}

async function call(request: Request): Promise<unknown> {
  const partner = isPartner(request.baseURL);
  const { token } = appStore;
  const asker = signInWatch.asker(token);
  const session: CallHeaders = partner ? {} : { 'X-Api-Key': token };
  const { body, encrypted } = await send({ baseURL: baseUrl, ...request, headers: { ...request.headers, ...session } });
  if (!partner) refuseLate(token, appStore.token);
  if (!partner && !encrypted) refusePage(body);
  if (partner || !encrypted) return unwrap(body, asker);
  const text = String(body);
  // With `needDecrypt` false the text goes back as it is, so a failure code inside it isn't
  // noticed here.
  return request.headers?.needDecrypt ? unwrap(Decrypt(text), asker) : Decrypt(text, true);
}

/**
 * Partners get the headers of `config`, the API server those of `extraHeaders`; the other set is
 * dropped. Normalising first makes signature and form agree: an empty list `ids` becomes null,
 * which both write as `ids=`.
 */
function prepare(params: Params, config: RequestOptions, extraHeaders: CallHeaders) {
  const plain = normalise(params);
  if (isPartner(config.baseURL)) return { params: plain, headers: config.headers };
  const signed = sign(plain);
  return { params: signed.params, headers: { ...signed.headers, ...extraHeaders } };
}

function upload(path: string, body: object, type: string, config: RequestOptions, extraHeaders: CallHeaders) {
  // Headers in `config` replace this whole set, `needDecrypt` included.
  const headers = { ...uploadHeaders(body, type), ...extraHeaders };
  return call({ headers, timeout: uploadTime, ...config, loading: undefined, url: path, method: 'post', data: body });
}

/**
 * A caller's own headers replace this default entirely, so they must name `needDecrypt` themselves
 * to get a parsed value.
 */
const parsed: CallHeaders = { needDecrypt: true };

/** The client of the API server. Every call resolves with the reply's value or rejects with an `ApiError`. */
export const apiClient = {
  async post<T = unknown>(path: string, params: Params = {}, config: RequestOptions = {}, extraHeaders = parsed): Promise<T> {
    const prepared = prepare(params, config, extraHeaders);
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded', ...prepared.headers };
    return (await call({ ...config, headers, url: path, method: 'post', data: encodeForm(prepared.params) })) as T;
  },

  async get<T = unknown>(path: string, params: Params = {}, config: RequestOptions = {}, extraHeaders = parsed): Promise<T> {
    // `config.params` wins over the argument. Spreading `prepared` last keeps the unsigned record
    // from being sent.
    const prepared = prepare(config.params ?? params, config, extraHeaders);
    return (await call({ ...config, ...prepared, url: path, method: 'get' })) as T;
  },

  async postfile<T = unknown>(path: string, form: object = {}, config: RequestOptions = {}, extraHeaders = parsed): Promise<T> {
    return (await upload(path, form, 'multipart/form-data', config, extraHeaders)) as T;
  },

  async postform<T = unknown>(path: string, form: object = {}, config: RequestOptions = {}, extraHeaders = parsed): Promise<T> {
    return (await upload(path, form, 'application/form-data', config, extraHeaders)) as T;
  },

  async uploadImage<T = unknown>(path: string, file: string, extraHeaders = parsed): Promise<T> {
    return (await upload(path, await imageForm(file), 'multipart/form-data', {}, extraHeaders)) as T;
  },
};
