/*
 * Imitates the sign-in endpoint of the user pool. The handler picks the operation from a header,
 * `initiateAuth` checks client, flow and credentials in that order, and only a full match makes
 * `state.userPool` issue tokens.
 */
import { Hono } from 'hono';
import { settings } from '../settings.ts';
import type { IdentityState } from './state.ts';

interface Call {
  ClientId?: string;
  AuthFlow?: string;
  AuthParameters?: Record<string, string>;
}

/** The pool's error body. */
const refused = (error: string, message: string) => ({ __type: error, message });

/** The pool has one endpoint; a header names the operation. */
export function userPool(state: IdentityState): Hono {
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
    // The operation is the part after the last dot, so "Service.InitiateAuth" gives
    // "InitiateAuth". Without the header the name is undefined and the call is refused.
    const name = c.req.header('x-amz-target')?.split('.').pop();
    const answer =
      name === 'InitiateAuth'
        ? initiateAuth(await c.req.json<Call>())
        : refused('UnknownOperationException', `Unknown operation "${name}"`);
    // Only the bodies from `refused` have `__type`, so it decides the status.
    return c.json(answer, '__type' in answer ? 400 : 200);
  });
}
