import { createHmac, randomUUID } from 'node:crypto';
import { settings } from '../settings.ts';

const now = () => Math.floor(Date.now() / 1000);
const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
// Nobody outside this process checks the signature, so a key for the run is enough.
const key = randomUUID();

// A phone keeps its token while the sandbox is put back to the start, and must not seem logged out.
const givenOut = new Map<string, number>();

/** The pool with the app's own account, and the tokens that it has given out. */
export class UserPool {
  /** Seconds that a new id or access token lives. A negative one is born out of date. */
  tokenLife = 3600;

  private readonly valid = givenOut;

  /** What a sign-in of the app account answers; `IdToken` is the app's bearer. */
  signIn() {
    const IdToken = this.newToken({ token_use: 'id', aud: settings.USER_POOL_CLIENT_ID });
    const AccessToken = this.newToken({
      token_use: 'access',
      client_id: settings.USER_POOL_CLIENT_ID,
      username: settings.AUTH_LOGIN,
      origin_jti: randomUUID(),
    });
    return {
      IdToken,
      AccessToken,
      RefreshToken: randomUUID(),
      ExpiresIn: this.tokenLife,
      TokenType: 'Bearer',
    };
  }

  accepts(token: string): boolean {
    return (this.valid.get(token) ?? 0) > now();
  }

  /** From now on every token given out so far is refused, whatever date it carries. */
  expireTokens(): void {
    this.valid.clear();
  }

  private newToken(claims: object): string {
    const iat = now();
    const exp = iat + this.tokenLife;
    const payload = {
      sub: settings.AUTH_LOGIN,
      'cognito:username': settings.AUTH_LOGIN,
      jti: randomUUID(),
      ...claims,
      iat,
      exp,
    };
    const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(payload)}`;
    const token = `${text}.${createHmac('sha256', key).update(text).digest('base64url')}`;
    this.valid.set(token, exp);
    return token;
  }
}
