import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { AfterLogin } from './parts/AfterLogin';
import { HomeComponentRowComponent } from './parts/HomeComponentRowComponent';
import { HomeSkeleton } from './parts/HomeSkeleton';
import { useHomeFeed } from './useHomeFeed';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { LongList } from '@/components/Shared/LongList';
import type { ContentBlock } from '@/services/content/contentBlocks';
import { colors } from '@/theme/colors';

/** Renders the blocks of the home document as a virtual list. */
export function NewHome() {
  const { rows, theme, hasFailed, retry } = useHomeFeed();
  const renderItem = useCallback(
    ({ item }: { item: ContentBlock }) => <HomeComponentRowComponent block={item} theme={theme} />,
    [theme],
  );
  return (
    <View style={[styles.container, theme === 'dark' && styles.dark]}>
      <AfterLogin />
      <ErrorBoundary section="Home">
        {rows ? (
          <LongList
            data={rows}
            keyExtractor={keyOf}
            renderItem={renderItem}
            contentContainerStyle={styles.content}
          />
        ) : hasFailed ? (
          <LoadFailure text="Não foi possível carregar a loja." onRetry={retry} />
        ) : (
          <HomeSkeleton />
        )}
      </ErrorBoundary>
    </View>
  );
}

const keyOf = ({ type }: ContentBlock, at: number) => `${type}-${at}`;

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: colors.backgroundHome },
  dark: { backgroundColor: colors.backgroundHomeDark },
  content: { flexGrow: 1 },
});
