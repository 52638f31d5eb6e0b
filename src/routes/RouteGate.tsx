import { StackActions, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { type ComponentType, type ReactNode, useCallback, useEffect } from 'react';
import { screens } from './screens';
import { Loader } from '@/components/Shared/Loader';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { LoginNeeded } from '@/components/Shop/Login/LoginNeeded';
import { useLogin } from '@/contexts/Login/loginSession';
import type { AppNavigation, ScreenName } from '@/navigation/params';
import { currentSessionId, useCurrentCustomer } from '@/services/session/currentCustomer';
import { useLoad } from '@/stores/useLoad';

/** Wraps a screen so that it renders only when what its row in screens.ts declares is met. */
export function withRouteGate(name: ScreenName, Screen: ComponentType): ComponentType {
  const { requires, needsLogin } = screens[name];
  if (!requires && !needsLogin) return Screen;
  return function Gated(props) {
    return (
      <RouteGate name={name}>
        <Screen {...props} />
      </RouteGate>
    );
  };
}

/**
 * The session in which a customer's screen (an address, an order) first showed these parameters. It
 * is kept outside the screen, because the browser's history can open a closed screen again.
 */
const sessionOfParams = new WeakMap<object, number>();

function RouteGate({ name, children }: { name: ScreenName; children: ReactNode }) {
  const { requires = [], needsLogin } = screens[name];
  const { params } = useRoute() as { params?: Record<string, unknown> };
  const isAllowed = useLogin(({ isLogged }) => isLogged || !needsLogin);

  const sessionId = useCurrentCustomer(currentSessionId);
  const personalParams = needsLogin && requires.length > 0 ? params : undefined;
  const openedIn = personalParams && sessionOfParams.get(personalParams);
  useEffect(() => {
    if (personalParams && isAllowed && !sessionOfParams.has(personalParams)) {
      sessionOfParams.set(personalParams, sessionId);
    }
  }, [personalParams, isAllowed, sessionId]);

  if (openedIn !== undefined && openedIn !== sessionId) return <Fallback name={name} />;
  if (!isAllowed) return <LoginNeeded />;
  if (requires.some((key) => (params?.[key] ?? '') === '')) return <RestoreParams name={name} />;
  return children;
}

function RestoreParams({ name }: { name: ScreenName }) {
  const navigation = useNavigation();
  const { params } = useRoute();
  const { fromAddress } = screens[name];
  const { data, isLoading, error, reload } = useLoad<object | undefined>(
    fromAddress && params && (() => fromAddress(params as Record<string, string>)),
    [params],
    { onSuccess: (restored) => restored && navigation.setParams(restored as never) },
  );
  if (error) return <LoadFailure onRetry={reload} />;
  return isLoading || data ? <Loader /> : <Fallback name={name} />;
}

/** Leaves the screen as soon as it has the focus. */
function Fallback({ name }: { name: ScreenName }) {
  const navigation = useNavigation<AppNavigation>();
  useFocusEffect(
    useCallback(() => {
      const { index, routeNames } = navigation.getState();
      const { fallback } = screens[name];
      const declared = routeNames.find((each) => each === fallback);
      const target = declared ?? routeNames[0]!;
      if (!declared && index > 0) navigation.pop();
      else if (target !== name) navigation.dispatch(StackActions.popTo(target));
      else navigation.navigate('homepage', { screen: 'home' });
    }, [navigation, name]),
  );
  return null;
}
