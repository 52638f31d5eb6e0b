import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { getRequestListener } from '@hono/node-server';
import { Hono } from 'hono';
import { backends } from './backends.ts';
import {
  control,
  Control,
  type Faults,
  type Hold,
  type HoldOptions,
  type RecordedRequest,
} from './http/control.ts';
import { browserCookies, unwrapCookie } from './http/browserCookies.ts';
import { sockets } from './sockets.ts';
import { freshState, type State, type StateOptions } from './state.ts';
import { webApp } from './http/webApp.ts';

export interface SandboxOptions extends StateOptions {
  /** 0 takes any free port. */
  port?: number;
  host?: string;
  /** The folder of the built browser app, when it is to be served too. */
  app?: string;
}

/** A running sandbox, with the controls that tests use. */
export interface Sandbox {
  origin: string;
  /** The back ends' current state: customers, catalogue, carts and so on. */
  state: State;
  /** The requests since the last reset, in order; `route` is a substring of "GET /path?query". */
  requests(route?: string): RecordedRequest[];
  /** Makes a route slow, fail, or lose its response after doing the work. */
  fault(route: string, how: Faults): void;
  /** Holds a route's responses until the test releases them. Combines with `fault`. */
  hold(route: string, options?: HoldOptions): Hold;
  /** Resolves when no request is running and none has arrived for `quiet` ms (default 150). */
  settled(quiet?: number): Promise<void>;
  /** Resets state, recorded requests, faults and holds. */
  reset(): void;
  close(): Promise<void>;
}

export async function createSandbox(options: SandboxOptions = {}): Promise<Sandbox> {
  const state = freshState(options);
  const log = new Control(() => {
    state.autoplay.stop();
    Object.assign(state, freshState(options));
  });

  const app = new Hono<{ Bindings: { incoming: IncomingMessage } }>();
  app.use(browserCookies);
  app.route('/sandbox', control(log));
  app.use(log.watch);
  for (const [path, backend] of backends) app.route(path, backend(state));
  if (options.app) app.get('*', webApp(options.app));

  const answer = getRequestListener(app.fetch);
  const server = createServer((request, response) => {
    unwrapCookie(request);
    void answer(request, response);
  });
  // Jest blocks this process while it loads a lazy screen. With the default of 5 s, the server would
  // then close an idle connection that the app has just reused, and the request would fail.
  server.keepAliveTimeout = 0;
  const closeSockets = sockets(server, log, state);
  const host = options.host ?? '127.0.0.1';
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(options.port ?? 0, host, resolve);
  });

  return {
    origin: `http://localhost:${(server.address() as AddressInfo).port}`,
    state,
    requests: (route) => log.requests(route),
    fault: (route, how) => log.fault(route, how),
    hold: (route, options) => log.hold(route, options),
    settled: (quiet = 150) => log.settled(quiet),
    reset: () => log.reset(),
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        state.autoplay.stop();
        closeSockets();
        server.closeAllConnections();
      }),
  };
}
