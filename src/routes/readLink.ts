import { findFocusedRoute, getStateFromPath, type LinkingOptions } from '@react-navigation/native';
import type { RootParams } from '@/navigation/params';

type State = NonNullable<ReturnType<typeof getStateFromPath>>;

const ROOT_ROUTES = ['homepage', 'checkout', 'loginStack', 'exchangeStack'];

/** Ids that the patterns of paths name. A screen's other parameters are no business of a link. */
const LINK_PARAMS = ['productId', 'orderFormId', 'checkout', 'id', 'type', 'orderId', 'formId'];

export const isPlainId = (value: unknown) => /^[\w-]{1,64}$/.test(String(value));

/** Where a path leads. Links are anybody's text: one that isn't made of plain ids leads nowhere. */
export function readLink(
  path: string,
  config: LinkingOptions<RootParams>['config'],
): State | undefined {
  const state = getStateFromPath<RootParams>(path, config);
  const route = state && findFocusedRoute(state);
  if (!route || !ROOT_ROUTES.includes(state.routes[0]!.name)) return undefined;

  const params = Object.entries(route.params ?? {}).filter(
    ([name, value]) => LINK_PARAMS.includes(name) && value !== undefined,
  );
  if (!params.every(([, value]) => isPlainId(value))) return undefined;

  // The kit hands out its own fresh objects. Without the path, the address becomes the screen's own.
  const focused = route as { params?: object; path?: string };
  focused.params = params.length ? Object.fromEntries(params) : undefined;
  delete focused.path;
  return state;
}
