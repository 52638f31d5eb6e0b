import type { IncomingMessage } from 'node:http';
import { Hono, type MiddlewareHandler } from 'hono';
import { damageFields, type DamageOptions } from './damageFields.ts';

export interface RecordedRequest {
  /** Method, path and query, as they arrived: "GET /proxy/api/…?email=ana%40exemplo.com.br". */
  route: string;
  headers: Record<string, string>;
  body: string;
}

export interface Faults {
  /** Milliseconds to wait before handling the request. */
  delay?: number;
  /** Responds with this status instead of doing the work. */
  status?: number;
  body?: unknown;
  /** Does the work, then closes the connection without a response. */
  loseAnswer?: boolean;
  /** Does the work, then changes the JSON of a successful response. */
  edit?(body: any): unknown;
  /** Does the work, then replaces a random share of the response's fields. */
  damage?: DamageOptions;
  /** How many requests are affected; all of them when missing. */
  times?: number;
}

export interface Hold {
  /** Resolves when the first matching request is being held. */
  arrived: Promise<void>;
  /** Lets the held requests go on and holds no more. */
  release(): void;
}

export interface HoldOptions {
  /** 'response' (the default) does the work first; 'request' does it after the release. */
  at?: 'request' | 'response';
  /** How many requests are held; all until the release when missing. */
  times?: number;
}

interface ActiveHold extends Required<HoldOptions> {
  route: string;
  markArrived(): void;
  released: Promise<void>;
  release(): void;
}

type Env = { Bindings: { incoming: IncomingMessage } };

export class Control {
  private arrived: RecordedRequest[] = [];
  private faults: { route: string; how: Faults; left: number }[] = [];

  private holds: ActiveHold[] = [];

  private running = 0;
  /** Counts requests and responses, to detect activity. */
  private activity = 0;

  private readonly resetState: () => void;

  constructor(resetState: () => void) {
    this.resetState = resetState;
  }

  requests(route = ''): RecordedRequest[] {
    return this.arrived.filter((request) => request.route.includes(route));
  }

  fault(route: string, how: Faults): void {
    this.faults.unshift({ route, how, left: how.times ?? Infinity });
  }

  hold(route: string, { at = 'response', times = Infinity }: HoldOptions = {}): Hold {
    const arrival = Promise.withResolvers<void>();
    const end = Promise.withResolvers<void>();
    const release = () => {
      hold.times = 0;
      end.resolve();
    };
    const hold = { route, at, times, markArrived: arrival.resolve, released: end.promise, release };
    this.holds.unshift(hold);
    return { arrived: arrival.promise, release };
  }

  /** A held request does not count as running, so `settled` returns while it waits. */
  private async waitForRelease(hold: ActiveHold): Promise<void> {
    this.running -= 1;
    hold.markArrived();
    await hold.released;
    this.running += 1;
  }

  reset(): void {
    this.holds.splice(0).forEach((hold) => hold.release());
    this.arrived = [];
    this.faults = [];
    this.resetState();
  }

  /** Resolves when no request is running and there has been no activity for `quiet` ms. */
  async settled(quiet: number): Promise<void> {
    // Count timer ticks instead of elapsed time: on a busy machine one tick may take long.
    for (let still = 0; still < quiet / 10; still++) {
      const { activity } = this;
      await new Promise((resolve) => setTimeout(resolve, 10));
      if (this.running || activity !== this.activity) still = 0;
    }
  }

  /** A socket is recorded as one request, "SOCKET /path?query", whose body is its frames by line. */
  socket(address: string): (frame: string) => void {
    const request: RecordedRequest = { route: `SOCKET ${address}`, headers: {}, body: '' };
    this.arrived.push(request);
    return (frame) => {
      request.body += `${frame}\n`;
    };
  }

  watch: MiddlewareHandler<Env> = async (c, next) => {
    this.running += 1;
    this.activity += 1;
    try {
      return await this.answer(c, next);
    } finally {
      this.running -= 1;
      this.activity += 1;
    }
  };

  private answer: MiddlewareHandler<Env> = async (c, next) => {
    const { pathname, search } = new URL(c.req.url);
    const route = `${c.req.method} ${pathname}${search}`;
    // Record before reading the body, to keep the order of arrival.
    const request: RecordedRequest = { route, headers: c.req.header(), body: '' };
    this.arrived.push(request);
    request.body = await c.req.raw.clone().text();

    const fault = this.faults.find((each) => each.left > 0 && route.includes(each.route));
    if (fault) fault.left -= 1;
    const hold = this.holds.find((each) => each.times > 0 && route.includes(each.route));
    if (hold) hold.times -= 1;

    const { delay, status, body, loseAnswer, damage, edit } = fault?.how ?? {};
    if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
    if (hold && (hold.at === 'request' || status)) await this.waitForRelease(hold);
    if (status) {
      return typeof body === 'string'
        ? c.body(body, status as 500)
        : c.json(body ?? { message: 'sandbox fault' }, status as 500);
    }
    // A compressed response could not be parsed below.
    if (damage || edit) c.req.raw.headers.delete('accept-encoding');
    await next();
    if (edit && c.res.ok && c.res.status !== 204) {
      c.res = new Response(JSON.stringify(edit(await c.res.json())), c.res);
    }
    if (damage) c.res = await damageFields(c.res, route, damage);
    if (hold?.at === 'response') await this.waitForRelease(hold);
    if (loseAnswer) c.env.incoming.socket.destroy();
  };
}

/** The same controls over HTTP, for manual testing. */
export function control(log: Control): Hono {
  return new Hono()
    .get('/requests', (c) => c.json(log.requests(c.req.query('route'))))
    .post('/faults', async (c) => {
      const { route, ...how } = await c.req.json<Faults & { route: string }>();
      log.fault(route, how);
      return c.body(null, 204);
    })
    .post('/reset', (c) => {
      log.reset();
      return c.body(null, 204);
    });
}
