import { NavigationProvider, type Route } from '@react-navigation/native';
import type { StackHeaderProps, StackNavigationOptions } from '@react-navigation/stack';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeptScreen } from './KeptScreen';
import { StackBar } from './StackBar';
import { useFrameLater } from './useFrameLater';

interface Descriptor {
  route: Route<string>;
  options: StackNavigationOptions;
  navigation: unknown;
  render: () => ReactNode;
}

interface Props {
  state: { index: number; routes: { key: string }[] };
  descriptors: Record<string, Descriptor>;
}

/** Shows the top screen with its header. The screens below stay mounted. */
export function StackView(props: Props) {
  const { routes, index } = props.state;
  const { state, descriptors } = useFrameLater(routes[index]!.key, props);
  return (
    <View style={styles.fill}>
      {state.routes.map(({ key }, at) => (
        <Screen key={key} isShown={at === state.index} descriptor={descriptors[key]!} />
      ))}
    </View>
  );
}

/** The descriptor keeps its identity until its content changes, so `memo` is effective. */
const Screen = memo(function Screen(props: { isShown: boolean; descriptor: Descriptor }) {
  const { route, options, navigation, render } = props.descriptor;
  const { header, headerShown = true } = options;
  const headerProps = { route, options, navigation } as StackHeaderProps;
  return (
    <KeptScreen isShown={props.isShown} title={options.title}>
      {headerShown && (
        <NavigationProvider route={route} navigation={headerProps.navigation}>
          {header ? header(headerProps) : <StackBar title={route.name} options={options} />}
        </NavigationProvider>
      )}
      <View style={styles.fill}>{render()}</View>
    </KeptScreen>
  );
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
