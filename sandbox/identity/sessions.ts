import { randomUUID } from 'node:crypto';

/** Who is logged in on the commerce platform, by the value of the session cookie. */
export class Sessions {
  /** Hours that a session lives. */
  life = 24;

  private readonly open = new Map<string, { email: string; until: number }>();

  /** Logs a customer in; the answer is what his cookie must hold from now on. */
  start(email: string): string {
    const token = randomUUID();
    this.open.set(token, { email, until: Date.now() + this.life * 3_600_000 });
    return token;
  }

  /** The e-mail behind a "Cookie" header, or nobody. */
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

  /** Ends every session, as if a day had passed. */
  expire(): void {
    this.open.clear();
  }
}
