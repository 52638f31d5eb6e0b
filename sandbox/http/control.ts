import type { IncomingMessage } from 'node:http';
import { Hono, type MiddlewareHandler } from 'hono';
import { nullFields, type NullOptions } from './nullFields.ts';

export interface RecordedRequest {
  /** Method, path and query, as they arrived: "GET /proxy/api/…?email=ana%40exemplo.com.br". */
  route: string;
  headers: Record<string, string>;
  body: string;
}

export interface Faults {
  /** Milliseconds before the back end begins. */
  delay?: number;
  /** Answers this instead of doing the work. */
  status?: number;
  body?: unknown;
  /** Does the work, then hangs up without an answer. */
  loseAnswer?: boolean;
  /** Does the work, then sets a random share of the response's fields to null. */
  nulls?: NullOptions;
  /** How many requests it strikes; all of them when missing. */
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

  private underWay = 0;
  /** Questions and answers so far. */
  private signs = 0;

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
    this.underWay -= 1;
    hold.markArrived();
    await hold.released;
    this.underWay += 1;
  }

  reset(): void {
    this.holds.splice(0).forEach((hold) => hold.release());
    this.arrived = [];
    this.faults = [];
    this.resetState();
  }

  /** Until nobody waits for an answer, and nobody has asked or been answered for a while. */
  async settled(quiet: number): Promise<void> {
    // Counted in turns, not by the clock: on a busy machine the app may need long for one of them.
    for (let still = 0; still < quiet / 10; still++) {
      const { signs } = this;
      await new Promise((resolve) => setTimeout(resolve, 10));
      if (this.underWay || signs !== this.signs) still = 0;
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
    this.underWay += 1;
    this.signs += 1;
    try {
      return await this.answer(c, next);
    } finally {
      this.underWay -= 1;
      this.signs += 1;
    }
  };

  private answer: MiddlewareHandler<Env> = async (c, next) => {
    const { pathname, search } = new URL(c.req.url);
    const route = `${c.req.method} ${pathname}${search}`;
    // Fetched in order of arrival, although a body may take longer than the next one's.
    const request: RecordedRequest = { route, headers: c.req.header(), body: '' };
    this.arrived.push(request);
    request.body = await c.req.raw.clone().text();

    const fault = this.faults.find((each) => each.left > 0 && route.includes(each.route));
    if (fault) fault.left -= 1;
    const hold = this.holds.find((each) => each.times > 0 && route.includes(each.route));
    if (hold) hold.times -= 1;

    const { delay, status, body, loseAnswer, nulls } = fault?.how ?? {};
    if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
    if (hold && (hold.at === 'request' || status)) await this.waitForRelease(hold);
    if (status) {
      return typeof body === 'string'
        ? c.body(body, status as 500)
        : c.json(body ?? { message: 'sandbox fault' }, status as 500);
    }
    // A compressed response could not be parsed below.
    if (nulls) c.req.raw.headers.delete('accept-encoding');
    await next();
    if (nulls) c.res = await nullFields(c.res, route, nulls);
    if (hold?.at === 'response') await this.waitForRelease(hold);
    if (loseAnswer) c.env.incoming.socket.destroy();
  };
}

/** The same over HTTP, for journeys in a browser and for whoever plays by hand. */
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
