import { View } from 'react-native';
import { Shimmer } from '@/components/Shared/Shimmer';
import type { ShimmerProps } from '@/components/Shared/Shimmer/types';
import { colors } from '@/theme/colors';

/** Keeps a picture's place. In the dark it doesn't shimmer. */
export const BlockPlaceholder = ({ theme, ...box }: ShimmerProps & { theme?: string }) =>
  theme === 'dark' ? (
    <View
      aria-hidden
      style={[
        { width: box.width, height: box.height, borderRadius: box.radius },
        { backgroundColor: colors.tundora },
        box.style,
      ]}
    />
  ) : (
    <Shimmer {...box} />
  );
