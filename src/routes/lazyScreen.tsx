import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/Shared/Loader';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { clock } from '@/utils/clock';
import { printError } from '@/utils/printError';

/** No spinner is shown for code that loads within this time. */
const SPINNER_DELAY_MS = 400;

export type LazyScreen<Props = object> = ComponentType<Props> & {
  /** Preloads the code. Never rejects: opening the screen retries and shows the error. */
  preload(): Promise<unknown>;
};

/**
 * A screen or stack whose code is imported on first render. Unlike `React.lazy`, a failed import
 * can be retried.
 */
export function lazyScreen<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
): LazyScreen<Props> {
  let loaded: ComponentType<Props> | undefined;
  const loadAndKeep = async () => (loaded ??= await load());

  function Lazy(props: Props) {
    const [preloaded] = useState(() => loaded);
    const { data, error, reload } = useLoad(!preloaded && loadAndKeep, [], {
      onError: (failure) => printError('Could not load a screen:', failure),
    });
    const Screen = preloaded ?? data;

    if (Screen) return <Screen {...props} />;
    if (!error) return <Waiting />;
    return (
      <View style={styles.page}>
        <LoadFailure text="Não foi possível abrir esta página." onRetry={reload} />
      </View>
    );
  }

  return Object.assign(Lazy, { preload: () => loadAndKeep().catch(() => {}) });
}

function Waiting() {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => clock.after(SPINNER_DELAY_MS, () => setIsLong(true)), []);
  return <View style={styles.page}>{isLong && <Loader />}</View>;
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: colors.background },
});
