import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  state: { index: number; routes: { key: string }[] };
  descriptors: Record<string, { render: () => ReactNode }>;
}

/** Shows the current route. Those shown before are kept as they were, the others aren't built. */
export function KeptRoutes({ state, descriptors }: Props) {
  const current = state.routes[state.index]!.key;
  const [built, setBuilt] = useState([current]);
  if (!built.includes(current)) setBuilt([...built, current]);

  return state.routes
    .filter(({ key }) => built.includes(key))
    .map(({ key }) => (
      <View key={key} style={key === current ? styles.shown : styles.hidden}>
        {descriptors[key]!.render()}
      </View>
    ));
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });
