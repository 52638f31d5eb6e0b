import { useContext, useEffect, useId, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ReadAloud } from './ReadAloud';
import { Text } from './Text';
import { observed } from '@/platform/observed';
import { snackbars } from '@/platform/snackbar';
import { colors } from '@/theme/colors';

const hosts = observed<readonly string[]>([]);

/** Draws the snackbar of the moment. Every open dialog has a host too, and the topmost one draws. */
export function SnackbarHost() {
  const isTopmost = useIsTopmost();
  const snackbar = useSyncExternalStore(snackbars.subscribe, snackbars.current);
  const insets = useContext(SafeAreaInsetsContext);
  const text = isTopmost ? snackbar?.text : undefined;

  return (
    <ReadAloud
      text={text}
      style={[styles.place, { bottom: (insets?.bottom ?? 0) + ABOVE_TAB_BAR }]}
    >
      {text ? (
        <View style={[styles.bar, { backgroundColor: snackbar?.backgroundColor ?? '#323232' }]}>
          <Text color={colors.white}>{text}</Text>
        </View>
      ) : null}
    </ReadAloud>
  );
}

function useIsTopmost() {
  const id = useId();
  useEffect(() => {
    hosts.set([...hosts.current(), id]);
    return () => hosts.set(hosts.current().filter((host) => host !== id));
  }, [id]);
  return useSyncExternalStore(hosts.subscribe, () => hosts.current().at(-1) === id);
}

const ABOVE_TAB_BAR = 58;

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 8, right: 8, pointerEvents: 'none' },
  bar: {
    paddingHorizontal: 16,
    paddingVertical: 14,
    borderRadius: 6,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  },
});
