import { randomUUID } from 'node:crypto';

/** The commerce platform's sessions, by the value of the session cookie. */
export class Sessions {
  /** Session lifetime in hours. */
  life = 24;

  private readonly open = new Map<string, { email: string; until: number }>();

  /** Starts a session and returns the cookie value. */
  start(email: string): string {
    const token = randomUUID();
    this.open.set(token, { email, until: Date.now() + this.life * 3_600_000 });
    return token;
  }

  /** The e-mail of the session in a "Cookie" header, if any. */
  user(cookies = ''): string | undefined {
    for (const [, token = ''] of cookies.matchAll(/VtexIdclientAutCookie\w*=([^;\s]*)/g)) {
      const email = this.userOf(token);
      if (email) return email;
    }
    return undefined;
  }

  userOf(token: string): string | undefined {
    const session = this.open.get(token);
    return session && session.until > Date.now() ? session.email : undefined;
  }

  /** Expires every session. */
  expire(): void {
    this.open.clear();
  }
}
