import { checkFailedWrite } from '@/services/http/checkFailedWrite';
import { isResponseLost, isTimeOut } from '@/services/http/isResponseLost';

/**
 * The request may have arrived, and the back end could not be asked whether it has. Or it timed out,
 * and may arrive later.
 */
export class OutcomeUnknownError extends Error {}

/** A new ticket or an answer. */
interface Content {
  subject?: string[];
  order_id?: string;
  message?: string;
  attachments: { name?: string }[];
}

interface Attempt<Sent, Result, Before> {
  content: Sent;
  exact: string;
  shown: string;
  before: Before;
  /** A response was lost, and the back end has not been asked since. */
  isUnknown?: boolean;
  sent?: { result: Result };
}

/**
 * What the back end's records tell of a request: neither its contact data nor a photo's content, and
 * perhaps not the blanks around its text.
 */
export const shownPart = ({ subject, order_id, message, attachments }: Content) =>
  JSON.stringify([subject, order_id, message?.trim(), attachments.map(({ name }) => name)]);

/**
 * For requests that would create a duplicate if they were repeated after a lost response. `find` asks
 * the back end what has arrived: after a failure, and before exactly the same content is sent again. It
 * gets the `before` of the first attempt: a time or a count, from which it tells what is new. If an
 * earlier request looks the same there, this one counts as not arrived. Rejects with the request's
 * error, or with an `OutcomeUnknownError`.
 */
export function createSendOnce<Sent extends Content, Result, Before>() {
  let attempts: Attempt<Sent, Result, Before>[] = [];

  async function sendOnce(
    content: Sent,
    before: Before,
    send: () => Promise<Result>,
    find: (before: Before) => Promise<Result | undefined>,
  ): Promise<Result> {
    const exact = JSON.stringify(content);
    const shown = shownPart(content);
    const others = attempts.filter((attempt) => attempt.exact !== exact);
    const earlier = attempts.find((attempt) => attempt.exact === exact);
    const attempt = earlier ?? { content, exact, shown, before };
    if (!earlier) attempts.push(attempt);

    async function findSent(failure?: unknown) {
      if (others.some((other) => other.shown === shown)) return undefined;
      const check = async () => {
        const result = await find(attempt.before);
        attempt.isUnknown = false;
        return result && { result };
      };
      return checkFailedWrite(failure, check).catch(() => undefined);
    }

    if (earlier) attempt.sent ??= await findSent();
    if (attempt.sent) return attempt.sent.result;
    try {
      attempt.sent = { result: await send() };
    } catch (error) {
      attempt.isUnknown ||= isResponseLost(error);
      attempt.sent = await findSent(error);
      if (attempt.sent) return attempt.sent.result;
      throw attempt.isUnknown || isTimeOut(error) ? new OutcomeUnknownError() : error;
    }
    return attempt.sent.result;
  }

  return {
    sendOnce,
    /**
     * Call when everything has been sent. The same content may then be sent anew. Returns what has
     * arrived since the last call, also from a press that failed halfway.
     */
    forgetSent(): { content: Sent; before: Before }[] {
      const arrived = attempts.filter(({ sent }) => sent);
      attempts = attempts.filter(({ sent }) => !sent);
      return arrived;
    },
    forgetAll: () => void (attempts = []),
  };
}
