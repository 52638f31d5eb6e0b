import axios, { create, isAxiosError, type AxiosInstance, type CreateAxiosDefaults } from 'axios';
import { transport } from './transport';

/** The plain client: no base address, no interceptors. */
export const http: AxiosInstance = create(transport);

/** A client of its own; its interceptors run in the order in which they were registered. */
export function createHttpClient(config: CreateAxiosDefaults = {}): AxiosInstance {
  return create({
    ...transport,
    transitional: { ...axios.defaults.transitional, legacyInterceptorReqResOrdering: false },
    ...config,
  });
}

/** An error of one of these clients: it carries `config` and, when an answer came, `response`. */
export const isHttpError = isAxiosError;
