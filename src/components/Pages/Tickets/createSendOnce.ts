import { clock } from '@/utils/clock';

/**
 * For a request that would create a duplicate if it were repeated after a lost response. `find` asks
 * the back end for what has arrived since a time: after a failure, and before each retry. Create a
 * new function once everything has been sent.
 */
export function createSendOnce() {
  let failedSince: number | undefined;

  return async function sendOnce<Result>(
    send: () => Promise<Result>,
    find: (since: number) => Promise<Result | false | undefined>,
  ): Promise<Result> {
    const since = failedSince ?? clock.now();
    const findSent = () => find(since).catch(() => undefined);
    const earlier = failedSince && (await findSent());
    if (earlier) return earlier;
    try {
      return await send();
    } catch (error) {
      failedSince = since;
      const arrived = await findSent();
      if (arrived) return arrived;
      throw error;
    }
  };
}
