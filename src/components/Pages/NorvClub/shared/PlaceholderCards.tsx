/*
 * Draws the given number of shimmering blocks, keyed by position.
 */
import { Shimmer } from '@/components/Shared/Shimmer';

export const PlaceholderCards = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, at) => <Shimmer key={at} height={88} radius={12} />);
