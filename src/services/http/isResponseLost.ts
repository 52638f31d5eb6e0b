import { isHttpError } from '@/platform/http';

/** No response came, or only a gateway's, so the back end may have done the work. */
export const isResponseLost = (error: unknown) =>
  isHttpError(error) && (!error.response || [502, 504].includes(error.response.status));

/** A time limit of the app or of a gateway ran out, so the back end may still be doing the work. */
export const isTimeOut = (error: unknown) =>
  isHttpError(error) &&
  (error.response?.status === 504 || ['ECONNABORTED', 'ETIMEDOUT'].includes(error.code ?? ''));
