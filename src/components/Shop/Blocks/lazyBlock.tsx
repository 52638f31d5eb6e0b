import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { BlockPlaceholder } from './BlockPlaceholder';
import type { RenderBlock } from './BlockRow';
import type { ContentBlock } from '@/services/content/contentBlocks';
import { useLoad } from '@/stores/useLoad';
import { printError } from '@/utils/printError';

/** The block's approximate height with its margins. 0 shows no placeholder. */
type Height<Block> = number | ((block: Block, windowWidth: number) => number);

/**
 * A `BlockTable` entry whose code is imported when its row mounts, which in a `LongList` is when it
 * comes near the viewport. Until then a placeholder holds its place. After a failed import the
 * block is hidden until it mounts again, its page is reloaded or the connection returns.
 */
export function lazyBlock<Module, Block extends ContentBlock>(
  load: () => Promise<Module>,
  render: (module: Module, block: Block, theme: string) => ReactNode,
  height: Height<Block>,
): RenderBlock<Block> {
  let loaded: Module | undefined;
  const loadAndKeep = async () => (loaded = await load());

  function LazyBlock({ block, theme }: { block: Block; theme: string }) {
    const { data, error } = useLoad(!loaded && loadAndKeep, [block], {
      onError: (failure) => printError('Could not load a block:', failure),
    });
    const module = loaded ?? data;
    if (module) return render(module, block, theme);
    return error ? null : <Placeholder block={block} theme={theme} />;
  }

  function Placeholder({ block, theme }: { block: Block; theme: string }) {
    const { width } = useWindowDimensions();
    const total = typeof height === 'number' ? height : height(block, width);
    if (total <= MARGIN) return null;
    const box = { width: width - 2 * MARGIN, height: total - MARGIN, radius: 12 };
    return <BlockPlaceholder {...box} theme={theme} style={styles.placeholder} />;
  }

  return function renderBlock(block, theme) {
    return <LazyBlock block={block} theme={theme} />;
  };
}

const MARGIN = 16;

const styles = StyleSheet.create({
  placeholder: { marginTop: MARGIN, marginHorizontal: MARGIN },
});
