import {
  CommonActions,
  StackActions,
  useFocusEffect,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { type ComponentType, type ReactNode, useCallback, useEffect } from 'react';
import { screens } from './screens';
import { Loader } from '@/components/Shared/Loader';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { LoginNeeded } from '@/components/Shop/Login/LoginNeeded';
import { useLogin } from '@/contexts/Login/loginSession';
import type { AppNavigation, ScreenName } from '@/navigation/params';
import { claimParams, isOfFormerCustomer } from '@/navigation/personalParams';
import { useCurrentCustomer } from '@/services/session/currentCustomer';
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

function RouteGate({ name, children }: { name: ScreenName; children: ReactNode }) {
  const { requires = [], needsLogin } = screens[name];
  const { params } = useRoute() as { params?: Record<string, unknown> };
  const isAllowed = useLogin(({ isLogged }) => isLogged || !needsLogin);

  useCurrentCustomer();
  const personalParams = needsLogin ? params : undefined;
  useEffect(() => {
    if (personalParams && isAllowed) claimParams(personalParams);
  }, [personalParams, isAllowed]);

  if (isOfFormerCustomer(personalParams)) return <Fallback name={name} />;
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
      const state = navigation.getState();
      const { index, routeNames, routes } = state;
      const { fallback } = screens[name];
      const declared = routeNames.find((each) => each === fallback);
      const target = declared ?? routeNames[0]!;
      // Not `pop`, which the header redirects to the route's `back`.
      const withoutScreen = { ...state, index: index - 1, routes: routes.slice(0, index) };
      if (!declared && index > 0) navigation.dispatch(CommonActions.reset(withoutScreen));
      else if (target !== name) navigation.dispatch(StackActions.popTo(target));
      else navigation.navigate('homepage', { screen: 'home' });
    }, [navigation, name]),
  );
  return null;
}
