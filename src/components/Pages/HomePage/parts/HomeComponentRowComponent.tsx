import { memo } from 'react';
import { View } from 'react-native';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import { homeBlocks } from '@/components/Shop/Blocks/homeBlocks';
import type { ContentBlock } from '@/services/home';

interface Props {
  block: ContentBlock;
  theme: string;
}

/** One block of the home. If it fails it hides, and the rest of the home stays. */
export const HomeComponentRowComponent = memo(function HomeComponentRowComponent(props: Props) {
  const { type } = props.block;
  return (
    <ErrorBoundary section={`Home:${type}`} fallback={null}>
      <View>
        <Block {...props} />
      </View>
    </ErrorBoundary>
  );
});

/** A component of its own, so that also an error of the table's row stays in the boundary. */
const Block = ({ block, theme }: Props) => homeBlocks[block.type ?? '']?.(block, theme) ?? null;
