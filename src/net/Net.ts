import { ServerConfig } from '@/config/ServerConfig';
import { setting } from '@/config/settings';

/**
 * How an HTTP request ended. `code` is the server's own, or else the HTTP status; `noConnection` also means an
 * answer that could not be read.
 */
export type HttpOutcome<Answer> =
  | { kind: 'done'; value: Answer }
  | { kind: 'refused'; code: number; resMsg?: unknown }
  | { kind: 'noConnection' };

const TIME_LIMIT = 3000;

/** Asks the data server. */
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
