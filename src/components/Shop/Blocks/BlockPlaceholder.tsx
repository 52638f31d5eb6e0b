import { View } from 'react-native';
import { Shimmer } from '@/components/Shared/Shimmer';
import type { ShimmerProps } from '@/components/Shared/Shimmer/types';
import { colors } from '@/theme/colors';

/** Reserves the space of an image. It doesn't shimmer on the dark theme. */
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
