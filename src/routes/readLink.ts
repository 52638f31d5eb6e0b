import { findFocusedRoute, getStateFromPath, type LinkingOptions } from '@react-navigation/native';
import type { RootParams } from '@/navigation/params';

type State = NonNullable<ReturnType<typeof getStateFromPath>>;

const ROOT_ROUTES: Record<keyof RootParams, true> = {
  homepage: true,
  checkout: true,
  loginStack: true,
  exchangeStack: true,
};

export const isPlainId = (value: unknown) =>
  ['string', 'number'].includes(typeof value) && /^[\w-]{1,64}$/.test(String(value));

/**
 * The navigation state for a link, or undefined. Links are untrusted input: they can set only the
 * parameters that their path pattern names, and only to plain ids.
 */
export function readLink(
  path: string,
  config: LinkingOptions<RootParams>['config'],
): State | undefined {
  const state = parsePath(path.split(/[?#]/)[0]!, config);
  const route = state && findFocusedRoute(state);
  if (!route || !Object.hasOwn(ROOT_ROUTES, state.routes[0]!.name)) return undefined;

  const params = Object.entries(route.params ?? {}).filter(([, value]) => value !== undefined);
  if (!params.every(([, value]) => isPlainId(value))) return undefined;

  // Mutating is safe, the state was just created. Without `path`, the browser shows the screen's
  // own address instead of the link.
  const focused = route as { params?: object; path?: string };
  focused.params = params.length ? Object.fromEntries(params) : undefined;
  delete focused.path;
  return state;
}

function parsePath(path: string, config: LinkingOptions<RootParams>['config']): State | undefined {
  try {
    return getStateFromPath<RootParams>(path, config);
  } catch {
    // Malformed percent-encoding.
    return undefined;
  }
}
