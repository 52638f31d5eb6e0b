import { isHttpError } from '@/platform/http';

/** No response came, or only a gateway's, so the back end may have done the work. */
export const isResponseLost = (error: unknown) =>
  isHttpError(error) && (!error.response || [502, 504].includes(error.response.status));
