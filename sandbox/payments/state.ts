export const createPaymentsState = () => ({
  /** A captcha token is valid for one order. */
  usedCaptchas: new Set<string>(),
});

export type PaymentsState = ReturnType<typeof createPaymentsState>;
