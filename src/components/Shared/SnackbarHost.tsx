/*
 * Draws the current snackbar as a bar laid over the top or bottom of its container. Each mounted
 * host reads the same store and registers with one shared hook, and only the host that registered
 * last gets the text to announce and draw. The others render an empty `ReadAloud`.
 */
import { useContext, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { createTopmostHook } from './createTopmostHook';
import { ReadAloud } from './ReadAloud';
import { Text } from './Text';
import { snackbars } from '@/platform/snackbar';
import { colors } from '@/theme/colors';

/**
 * Created once per module, so that all hosts share one list. Created inside the component, each
 * host would be the topmost of its own list.
 */
const useIsTopmost = createTopmostHook();

/** Shows the current snackbar. Every open dialog has a host too; only the topmost one shows it. */
export function SnackbarHost({ isAtTop = false }: { isAtTop?: boolean }) {
  const isTopmost = useIsTopmost();
  const snackbar = useSyncExternalStore(snackbars.subscribe, snackbars.current);
  const insets = useContext(SafeAreaInsetsContext);
  const text = isTopmost ? snackbar?.text : undefined;
  // Without a safe area provider the insets count as 0. A bottom inset of 34 puts the bar at 92,
  // no inset at 58.
  const place = isAtTop
    ? { top: (insets?.top ?? 0) + 8 }
    : { bottom: (insets?.bottom ?? 0) + ABOVE_TAB_BAR };

  return (
    <ReadAloud text={text} style={[styles.place, place]}>
      {text ? (
        <View style={[styles.bar, { backgroundColor: snackbar?.backgroundColor ?? '#323232' }]}>
          <Text color={colors.white}>{text}</Text>
        </View>
      ) : null}
    </ReadAloud>
  );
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
