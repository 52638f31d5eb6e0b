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

interface Call {
  ClientId?: string;
  AuthFlow?: string;
  AuthParameters?: Record<string, string>;
}

/** An answer of the pool that is a refusal. */
const refused = (error: string, message: string) => ({ __type: error, message });

/** The pool's one address; the operation stands in a header. */
export function userPool(state: State): Hono {
  function initiateAuth({ ClientId, AuthFlow, AuthParameters = {} }: Call) {
    if (ClientId !== settings.USER_POOL_CLIENT_ID) {
      return refused('ResourceNotFoundException', `User pool client ${ClientId} does not exist.`);
    }
    if (AuthFlow !== 'USER_PASSWORD_AUTH') {
      return refused('InvalidParameterException', `${AuthFlow} is not enabled for the client.`);
    }
    const { USERNAME, PASSWORD } = AuthParameters;
    return USERNAME === settings.AUTH_LOGIN && PASSWORD === settings.AUTH_PASSWORD
      ? { AuthenticationResult: state.userPool.signIn(), ChallengeParameters: {} }
      : refused('NotAuthorizedException', 'Incorrect username or password.');
  }

  return new Hono().post('/*', async (c) => {
    const name = c.req.header('x-amz-target')?.split('.').pop();
    const answer =
      name === 'InitiateAuth'
        ? initiateAuth(await c.req.json<Call>())
        : refused('UnknownOperationException', `Unknown operation "${name}"`);
    return c.json(answer, '__type' in answer ? 400 : 200);
  });
}
