import { isResponseLost, isTimeOut } from '@/services/http/isResponseLost';
import { clock } from '@/utils/clock';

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

interface Attempt<Sent, Result> {
  content: Sent;
  exact: string;
  shown: string;
  since: number;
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
 * the back end what has arrived since a time: after a failure, and before exactly the same content is
 * sent again. If an earlier request looks the same there, this one counts as not arrived. Rejects
 * with the request's error, or with an `OutcomeUnknownError`.
 */
export function createSendOnce<Sent extends Content, Result>() {
  let attempts: Attempt<Sent, Result>[] = [];

  async function sendOnce(
    content: Sent,
    send: () => Promise<Result>,
    find: (since: number) => Promise<Result | undefined>,
  ): Promise<Result> {
    const exact = JSON.stringify(content);
    const shown = shownPart(content);
    const others = attempts.filter((attempt) => attempt.exact !== exact);
    const earlier = attempts.find((attempt) => attempt.exact === exact);
    const attempt = earlier ?? { content, exact, shown, since: clock.now() };
    if (!earlier) attempts.push(attempt);

    async function findSent() {
      if (others.some((other) => other.shown === shown)) return undefined;
      try {
        const result = await find(attempt.since);
        attempt.isUnknown = false;
        return result && { result };
      } catch {
        return undefined;
      }
    }

    if (earlier) attempt.sent ??= await findSent();
    if (attempt.sent) return attempt.sent.result;
    try {
      attempt.sent = { result: await send() };
    } catch (error) {
      attempt.isUnknown ||= isResponseLost(error);
      attempt.sent = await findSent();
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
    forgetSent(): Sent[] {
      const arrived = attempts.filter(({ sent }) => sent).map(({ content }) => content);
      attempts = attempts.filter(({ sent }) => !sent);
      return arrived;
    },
    forgetAll: () => void (attempts = []),
  };
}
