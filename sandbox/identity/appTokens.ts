import { createHmac, randomUUID } from 'node:crypto';
import { settings } from '../settings.ts';

const now = () => Math.floor(Date.now() / 1000);
const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
// Only this process checks the signature, so a random key per run is enough.
const key = randomUUID();

// Survives a reset, because the app keeps its token across one.
const issued = new Map<string, number>();

/** The user pool with the app's account, and the tokens that it has issued. */
export class UserPool {
  /** Lifetime of a new id or access token in seconds. A negative value issues expired tokens. */
  tokenLife = 3600;

  private readonly valid = issued;

  /** The result of a sign-in of the app account; `IdToken` is the app's bearer token. */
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

  /** Revokes every token issued so far. */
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
