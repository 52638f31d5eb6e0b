import axios, { create, isAxiosError, type AxiosInstance, type CreateAxiosDefaults } from 'axios';
import { transport } from './transport';

/** A client without base URL and interceptors. */
export const http: AxiosInstance = create(transport);

/** Creates a client whose interceptors run in the order of registration. */
export function createHttpClient(config: CreateAxiosDefaults = {}): AxiosInstance {
  return create({
    ...transport,
    transitional: { ...axios.defaults.transitional, legacyInterceptorReqResOrdering: false },
    ...config,
  });
}

/** An HTTP error has `config`, and `response` when one arrived. */
export const isHttpError = isAxiosError;
