import { createHmac, randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { settings } from '../settings.ts';
import type { State } from '../state.ts';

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
  private readonly refreshTokens = new Set<string>();

  /** What a sign-in of the app account answers; `IdToken` is the app's bearer. */
  signIn() {
    const RefreshToken = randomUUID();
    this.refreshTokens.add(RefreshToken);
    return { ...this.newTokens(), RefreshToken };
  }

  refresh(refreshToken: string) {
    return this.refreshTokens.has(refreshToken) ? this.newTokens() : undefined;
  }

  accepts(token: string): boolean {
    return (this.valid.get(token) ?? 0) > now();
  }

  /** From now on every token given out so far is refused, whatever date it carries. */
  expireTokens(): void {
    this.valid.clear();
  }

  /** Ends one sign-in, or all of them. */
  signOut(refreshToken?: string): void {
    if (refreshToken) this.refreshTokens.delete(refreshToken);
    else this.refreshTokens.clear();
  }

  private newTokens() {
    const IdToken = this.newToken({ token_use: 'id', aud: settings.USER_POOL_CLIENT_ID });
    const AccessToken = this.newToken({
      token_use: 'access',
      client_id: settings.USER_POOL_CLIENT_ID,
      username: settings.AUTH_LOGIN,
      origin_jti: randomUUID(),
    });
    return { IdToken, AccessToken, ExpiresIn: this.tokenLife, TokenType: 'Bearer' };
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

interface Call {
  ClientId?: string;
  AuthFlow?: string;
  AuthParameters?: Record<string, string>;
  RefreshToken?: string;
  AccessToken?: string;
  Token?: string;
}

/** An answer of the pool that is a refusal. */
const refused = (error: string, message: string) => ({ __type: error, message });
const notAuthorized = (message: string) => refused('NotAuthorizedException', message);

/** The pool as the identity client speaks to it: one address, the operation in a header. */
export function userPool(state: State): Hono {
  const refresh = (token = '') => {
    const tokens = state.userPool.refresh(token);
    return tokens ? { AuthenticationResult: tokens } : notAuthorized('Invalid Refresh Token');
  };

  const operations: Record<string, (call: Call) => object> = {
    InitiateAuth({ AuthFlow, AuthParameters = {} }) {
      if (AuthFlow === 'REFRESH_TOKEN_AUTH' || AuthFlow === 'REFRESH_TOKEN') {
        return refresh(AuthParameters.REFRESH_TOKEN);
      }
      if (AuthFlow !== 'USER_PASSWORD_AUTH') {
        return refused('InvalidParameterException', `${AuthFlow} is not enabled for the client.`);
      }
      const { USERNAME, PASSWORD } = AuthParameters;
      return USERNAME === settings.AUTH_LOGIN && PASSWORD === settings.AUTH_PASSWORD
        ? { AuthenticationResult: state.userPool.signIn(), ChallengeParameters: {} }
        : notAuthorized('Incorrect username or password.');
    },
    GetTokensFromRefreshToken: ({ RefreshToken }) => refresh(RefreshToken),
    GetUser: ({ AccessToken = '' }) =>
      state.userPool.accepts(AccessToken)
        ? {
            Username: settings.AUTH_LOGIN,
            UserAttributes: [{ Name: 'sub', Value: settings.AUTH_LOGIN }],
          }
        : notAuthorized('Invalid Access Token'),
    RevokeToken({ Token }) {
      if (Token) state.userPool.signOut(Token);
      return {};
    },
    GlobalSignOut({ AccessToken = '' }) {
      if (!state.userPool.accepts(AccessToken)) return notAuthorized('Invalid Access Token');
      state.userPool.signOut();
      state.userPool.expireTokens();
      return {};
    },
  };

  return new Hono().post('/*', async (c) => {
    const name = c.req.header('x-amz-target')?.split('.').pop() ?? '';
    const call = await c.req.json<Call>();
    const operation = Object.hasOwn(operations, name) ? operations[name] : undefined;
    const answer = !operation
      ? refused('UnknownOperationException', `Unknown operation "${name}"`)
      : call.ClientId && call.ClientId !== settings.USER_POOL_CLIENT_ID
        ? refused('ResourceNotFoundException', `User pool client ${call.ClientId} does not exist.`)
        : operation(call);
    return c.json(answer, '__type' in answer ? 400 : 200);
  });
}
