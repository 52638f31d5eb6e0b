import type { Hono } from 'hono';
import type { State } from '../state.ts';
import { admin } from './admin.ts';

/** Which back end answers under which path; settings.sandbox.json names the same paths. */
export const backends: Record<string, (state: State) => Hono> = {
  '/admin': admin,
};
