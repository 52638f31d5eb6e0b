import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import type { BlockOf, BlockType, ContentBlock } from '@/services/content/contentBlocks';

export type RenderBlock<Block extends ContentBlock = ContentBlock> = (
  block: Block,
  theme: string,
) => ReactNode;

/** One entry per block type. A type that is not listed renders nothing. */
export type BlockTable = { [Type in BlockType]?: RenderBlock<BlockOf<Type>> };

interface Props {
  table: BlockTable;
  /** Names the screen in crash reports. */
  section: string;
  block: ContentBlock;
  theme: string;
}

/** One block of the home or of a content page. A render error hides only this block. */
export const BlockRow = memo(function BlockRow(props: Props) {
  const { section, block } = props;
  return (
    <ErrorBoundary section={`${section}:${block.type}`} fallback={null}>
      <View>
        <Block {...props} />
      </View>
    </ErrorBoundary>
  );
});

/** A separate component, so that an error thrown by a table entry is caught by the boundary. */
const Block = ({ table, block, theme }: Props) =>
  (table[block.type] as RenderBlock | undefined)?.(block, theme);
