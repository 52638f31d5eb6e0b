import { createHttpClient } from '@/platform/http';

/** The client of the platform's e-mail and password login. */
export const vtexAuthClient = createHttpClient({ timeout: 60_000 });
