import type { IncomingMessage } from 'node:http';
import { Hono, type MiddlewareHandler } from 'hono';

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
  /** How many requests it strikes; all of them when missing. */
  times?: number;
}

type Env = { Bindings: { incoming: IncomingMessage } };

export class Control {
  private arrived: RecordedRequest[] = [];
  private faults: { route: string; how: Faults; left: number }[] = [];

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

  reset(): void {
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
    if (!fault) return next();
    fault.left -= 1;
    const { delay = 0, status, body, loseAnswer } = fault.how;
    await new Promise((resolve) => setTimeout(resolve, delay));
    if (status) {
      return typeof body === 'string'
        ? c.body(body, status as 500)
        : c.json(body ?? { message: 'sandbox fault' }, status as 500);
    }
    await next();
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
