// The clients have no timeout of their own, so a hanging request would leave a loader for good.

export const LIMIT = { timeout: 30_000 };

/** For the optional rows of the AI service, which disappear when their request fails. */
export const AI_LIMIT = { timeout: 15_000 };
