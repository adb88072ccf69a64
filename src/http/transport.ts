import axios, { AxiosError, AxiosHeaders } from 'axios';
import { appStore } from '~/core/appStore';
import { Loading } from '~/feedback/Loading';
import { hostApp } from '~/host/app';
import { serverFault } from '~/utils/failureText';
import { encodeForm } from './formEncoding';
import type { ApiEnvelope, ApiError, CallHeaders, RequestOptions } from './types';

/** Both servers' refusal of a call without a session. */
export const signInFirst = '您当前未登陆，请前往登陆';

const noConnection = (error: unknown) =>
  error instanceof AxiosError && (error.code === AxiosError.ERR_NETWORK || error.message === 'Network Error');

function transportError(error: unknown, isLate: boolean): ApiError {
  if (noConnection(error) && !isLate) {
    // The network-error page takes over; its refresh starts the app again from the first step.
    appStore.startStep = 0;
    appStore.changeLoadConf({ init: true, error: true });
    return { code: '500', message: '网络请求失败，请检查您的网络设置', mayStillRun: true };
  }
  const isTimeout = noConnection(error) || (error instanceof Error && error.message.includes('timeout'));
  return isTimeout ? { code: '500', message: '网络不佳，请稍后再试', mayStillRun: true } : { code: '500', message: serverFault };
}

const replyTime = 5000;
/** For a whole upload: Android counts the sending too, and a photo on a weak network takes its time. */
export const uploadTime = 60_000;

export interface Request extends RequestOptions {
  url: string;
  method: 'get' | 'post';
  data?: unknown;
}

/** Sends one request of either client. Rejects with an `ApiError`, or with the cancellation when the caller cancelled. */
export async function send({ loading, headers, ...config }: Request) {
  const allHeaders: CallHeaders = { platform: hostApp.os, appversion: hostApp.version, ...headers };
  if (loading) {
    allHeaders.xLoading = String(loading);
    Loading.show();
  }
  const { timeout = replyTime } = config;
  const begun = Date.now();
  try {
    const reply = await axios.request<unknown>({
      paramsSerializer: { serialize: encodeForm },
      ...config,
      timeout,
      // A header that is false would be left out.
      headers: Object.fromEntries(
        Object.entries(allHeaders).map(([name, value]) => [name, typeof value === 'boolean' ? String(value) : value]),
      ),
    });
    return { body: reply.data, encrypted: AxiosHeaders.from(reply.headers as AxiosHeaders).get('x-api-encrypt') === 'true' };
  } catch (error) {
    // Android calls most time-outs a lost network.
    throw axios.isCancel(error) ? error : transportError(error, timeout > 0 && Date.now() - begun >= timeout);
  } finally {
    if (loading) Loading.hide();
  }
}

/** Refuses what was asked for in the session of another user: nothing of it may reach this one, not even a failure's text. */
export function refuseLate(sentToken: string, token: string) {
  if (sentToken && token && sentToken !== token) throw { message: '' };
}

/** Refuses the page that a gateway sends in a server's place, with status 200. */
export function refusePage(body: unknown) {
  if (typeof body === 'string' && /^\s*</.test(body)) throw { code: '500', message: serverFault };
}

/** An envelope, or nothing when the body is a plain value. */
export function envelopeOf(body: unknown): ApiEnvelope | undefined {
  const envelope = body as ApiEnvelope | null | undefined | '';
  return envelope ? (envelope.code ? envelope : undefined) : undefined;
}

/** The rejection value of a failed reply. */
export function envelopeError(envelope: ApiEnvelope): ApiError {
  const { message } = envelope;
  if (typeof message === 'string') return { ...envelope, message };
  return {
    message: Object.values(message ?? {})
      .join('\n')
      .trim(),
  };
}

/** The type of an upload. The HTTP client writes that of a form itself, since it alone knows the boundary. */
export const uploadHeaders = (body: object, type: string): CallHeaders => (body instanceof FormData ? {} : { 'Content-Type': type });
