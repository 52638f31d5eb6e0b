import { memo } from 'react';
import { View } from 'react-native';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import { homeBlocks } from '@/components/Shop/Blocks/homeBlocks';
import type { ContentBlock } from '@/services/home';

interface Props {
  block: ContentBlock;
  theme: string;
}

/** One block of the home. A render error hides only this block. */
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

/**
 * A separate component, so that an error thrown by a `homeBlocks` entry is caught by the boundary.
 */
const Block = ({ block, theme }: Props) => homeBlocks[block.type ?? '']?.(block, theme) ?? null;
