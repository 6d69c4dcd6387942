/*
 * Turns a table of routes into a Node.js server. A request first has its headers checked, then a
 * preflight is answered, then the route is looked up and the whole body is read before the handler
 * runs. Handlers return a plain answer whose parts are optional, and `respond` fills in the
 * defaults and the CORS headers.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { isFromThisMachine } from './origins';
import type { World } from './world';

export interface HttpRequest {
  url: URL;
  headers: IncomingMessage['headers'];
  body: Buffer;
}

export interface HttpAnswer {
  status?: number;
  type?: string;
  body?: string | Buffer;
}

export type HttpHandler = (request: HttpRequest, world: World) => HttpAnswer | Promise<HttpAnswer>;

/** Handlers by method and path. A path that ends in "/" serves everything below it. */
export type HttpRoutes = Record<string, HttpHandler>;

export const json = (value: unknown, status = 200): HttpAnswer => ({
  status,
  type: 'application/json',
  body: JSON.stringify(value),
});

export const notFound: HttpAnswer = { status: 404, type: 'text/plain', body: 'not found' };

const readBody = async (request: IncomingMessage): Promise<Buffer> => {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return Buffer.concat(chunks);
};

/**
 * An exact route wins. Among prefixes the first in the table wins, not the longest, so `GET /a/b/`
 * must be listed before `GET /a/`.
 */
const findHandler = (routes: HttpRoutes, method: string, path: string): HttpHandler | undefined =>
  routes[`${method} ${path}`] ??
  Object.entries(routes).find(([route]) => route.endsWith('/') && `${method} ${path}`.startsWith(route))?.[1];

/**
 * The caller's origin is echoed, so `Vary` keeps a cache from giving one origin's answer to
 * another.
 */
const corsFor = ({ headers }: IncomingMessage) => ({
  ...(headers.origin ? { 'Access-Control-Allow-Origin': headers.origin } : {}),
  Vary: 'Origin',
  'Access-Control-Allow-Headers': '*',
  'Access-Control-Allow-Methods': 'GET, POST, PUT',
});

const respond = async (
  routes: HttpRoutes,
  world: World,
  request: IncomingMessage,
  response: ServerResponse,
) => {
  // This comes first, so a refused request gets no CORS headers and no handler sees it.
  if (!isFromThisMachine(request.headers)) return response.writeHead(403).end();
  if (request.method === 'OPTIONS') return response.writeHead(204, corsFor(request)).end();
  const url = new URL(request.url ?? '/', `http://${request.headers.host}`);
  // Answer HEAD like GET: Node.js sends no body then.
  const method = request.method === 'HEAD' ? 'GET' : (request.method ?? 'GET');
  const handler = findHandler(routes, method, url.pathname);
  const body = await readBody(request);
  const answer = handler ? await handler({ url, headers: request.headers, body }, world) : notFound;
  return response
    .writeHead(answer.status ?? 200, {
      ...corsFor(request),
      'Content-Type': answer.type ?? 'text/plain; charset=utf-8',
    })
    .end(answer.body ?? '');
};

export const createHttpServer = (routes: HttpRoutes, world: World): Server =>
  createServer((request, response) => {
    // A throw in a handler or a URL that can't be parsed ends here as a 500. Otherwise the client
    // would get no answer.
    respond(routes, world, request, response).catch((error: unknown) => {
      console.error(error);
      response.writeHead(500, corsFor(request)).end(String(error));
    });
  });
