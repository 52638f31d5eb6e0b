import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeptScreen } from './KeptScreen';
import { useFrameLater } from './useFrameLater';

interface Props {
  state: { index: number; routes: { key: string }[] };
  descriptors: Record<string, { render: () => ReactNode }>;
}

/** Shows the current route. Routes mount on their first visit and then stay mounted. */
export function KeptRoutes({ state, descriptors }: Props) {
  const { key: next } = state.routes[state.index]!;
  const current = useFrameLater(next, next);
  const [built, setBuilt] = useState([current]);
  if (!built.includes(current)) setBuilt([...built, current]);

  return (
    <View style={styles.place}>
      {state.routes
        .filter(({ key }) => built.includes(key))
        .map(({ key }) => (
          <KeptScreen key={key} isShown={key === current}>
            {descriptors[key]!.render()}
          </KeptScreen>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({ place: { flex: 1 } });
