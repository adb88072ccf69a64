import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';

/** One request as it goes out. */
export interface SentRequest {
  method: string;
  /** Whole address without the query. */
  url: string;
  query: string;
  headers: Record<string, unknown>;
  body: unknown;
}

interface Reply {
  status?: number;
  headers?: Record<string, string>;
  /** What the server sends: text, or a value that it sends as JSON. */
  body?: unknown;
}

export const reply = (data: unknown): Reply => ({ body: { code: 200, data, message: '' } });

/**
 * For tests: answers every request of the HTTP clients in the servers' place and keeps what was sent. The answer may be
 * an error, which then is what the connection meets.
 */
export function fakeServer(answer: (request: SentRequest) => Reply | Error | Promise<Reply | Error>) {
  const sent: SentRequest[] = [];
  axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const [url = '', query = ''] = axios.getUri(config).split('?');
    const request = { method: config.method ?? '', url, query, headers: config.headers.toJSON(), body: config.data };
    sent.push(request);
    const result = await answer(request);
    if (result instanceof Error) throw result;
    const { status = 200, headers = {}, body } = result;
    const data = typeof body === 'string' ? body : JSON.stringify(body);
    const response = { data, status, statusText: '', headers, config };
    if (status < 200 || status > 299) throw new AxiosError(`Request failed with status code ${status}`, undefined, config, null, response);
    return response;
  };
  return sent;
}
