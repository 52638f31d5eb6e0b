import { NavigationProvider, type Route } from '@react-navigation/native';
import type { StackHeaderProps, StackNavigationOptions } from '@react-navigation/stack';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StackBar } from './StackBar';

interface Props {
  state: { index: number; routes: Route<string>[] };
  descriptors: Record<
    string,
    { options: StackNavigationOptions; navigation: unknown; render: () => ReactNode }
  >;
}

/** Shows the screen on top, under its header, and keeps those below as they were. */
export function StackView({ state, descriptors }: Props) {
  return state.routes.map((route, at) => {
    const { options, navigation, render } = descriptors[route.key]!;
    const { header, headerShown = true } = options;
    const props = { route, options, navigation } as StackHeaderProps;
    return (
      <View key={route.key} style={at === state.index ? styles.shown : styles.hidden}>
        {headerShown && (
          <NavigationProvider route={route} navigation={props.navigation}>
            {header ? header(props) : <StackBar title={route.name} options={options} />}
          </NavigationProvider>
        )}
        <View style={styles.screen}>{render()}</View>
      </View>
    );
  });
}

const styles = StyleSheet.create({
  shown: { flex: 1 },
  hidden: { display: 'none' },
  screen: { flex: 1 },
});
