import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentProps, ReactNode } from 'react';
import { Stack as BaseStack } from './navigators';
import { screenComponents } from './screenComponents';
import { screens } from './screens';
import type { ScreenName, ScreenProps } from '@/navigation/params';

const { Navigator, Screen, Group } = BaseStack;

/** Routes of a stack that share options. */
export { Group as ScreenGroup };

interface Props {
  screenOptions: StackNavigationOptions;
  /**
   * A route that always lies at the bottom. Without it, a stack that is first mounted by a
   * navigation to another of its screens holds only that screen.
   */
  root?: ScreenName;
  layout?: ComponentProps<typeof Navigator>['layout'];
  children: ReactNode;
}

/**
 * A stack of the app. Navigating to a screen that is already open in it goes back to that screen,
 * where React Navigation by default would open a second one. With `pop: false` it opens a new one.
 */
export function Stack({ screenOptions, root, layout, children }: Props) {
  return (
    <Navigator
      layout={layout}
      screenOptions={screenOptions}
      UNSTABLE_router={(original) => ({
        getRehydratedState(state, options) {
          const isComplete = !root || state.stale === false || state.routes[0]?.name === root;
          const complete = isComplete ? state : { routes: [{ name: root }, ...state.routes] };
          return original.getRehydratedState(complete, options);
        },
        getStateForAction(state, action, options) {
          const { pop = true } = (action.payload ?? {}) as { pop?: boolean };
          return original.getStateForAction(
            state,
            action.type === 'NAVIGATE'
              ? { ...action, type: pop ? 'NAVIGATE' : 'PUSH', payload: { ...action.payload, pop } }
              : action,
            options,
          );
        },
      })}
    >
      {children}
    </Navigator>
  );
}

type OptionsOf<Name extends ScreenName> =
  StackNavigationOptions | ((props: ScreenProps<Name>) => StackNavigationOptions);

/** One route of a stack. Later header options override earlier ones. */
export function screen<Name extends ScreenName>(
  name: Name,
  ...options: OptionsOf<NoInfer<Name>>[]
) {
  return (
    <Screen
      name={name}
      component={screenComponents[name]}
      options={(props) =>
        Object.assign(
          { title: screens[name].title },
          ...options.map((each) => (typeof each === 'function' ? each(props as never) : each)),
        )
      }
    />
  );
}
