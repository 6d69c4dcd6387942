import { ServerConfig } from '@/config/ServerConfig';
import { setting } from '@/config/settings';

/**
 * The result of an HTTP request. `code` is that of the server or, if it sent none, the HTTP status. `noConnection`
 * also means a reply that couldn't be read.
 */
export type HttpOutcome<Answer> =
  | { kind: 'done'; value: Answer }
  | { kind: 'refused'; code: number; resMsg?: unknown }
  | { kind: 'noConnection' };

const TIME_LIMIT = 3000;

/** Sends a request to the data server. */
export const Net = async <Answer>(path: string, body: object): Promise<HttpOutcome<Answer>> => {
  try {
    const response = await fetch(`${ServerConfig.DATA_SERVER}${path}`, {
      method: 'POST',
      headers: {
        'Content-Type': 'application/json',
        'X-Custom-Header': setting('DATA_SERVER_HEADER'),
      },
      body: JSON.stringify(body),
      signal: AbortSignal.timeout(TIME_LIMIT),
    });
    if (!response.ok) return { kind: 'refused', code: response.status };
    return { kind: 'done', value: await response.json() };
  } catch {
    return { kind: 'noConnection' };
  }
};
