import type { ComponentProps } from 'react';
import { Path, Svg } from '@/components/Shared/Svg';
import { colors } from '@/theme/colors';

/** The augmented-reality icon: a cube with a "3D" tag. */
export const CubeIcon = ({ fill = colors.darkGreen, ...props }: ComponentProps<typeof Svg>) => (
  <Svg aria-hidden width={34} height={32} viewBox="0 0 34 32" {...props}>
    <Path
      d="M14 2 26 8.5V15M14 2 2 8.5v13L14 28l3-1.600M2 8.5 14 15l12-6.5M14 15v13"
      fill="none"
      stroke={fill}
      strokeWidth={2}
      strokeLinejoin="round"
      strokeLinecap="round"
    />
    <Path
      d="M20 17h11a3 3 0 0 1 3 3v7a3 3 0 0 1-3 3H20a3 3 0 0 1-3-3v-7a3 3 0 0 1 3-3z"
      fill={fill}
    />
    <Path
      d="M20 20.5h4.5L22.5 23a2 2 0 1 1-2.5 2.600M27.5 20.5V27h1a2.5 3.250 0 0 0 0-6.5z"
      fill="none"
      stroke={colors.white}
      strokeWidth={1.5}
      strokeLinejoin="round"
      strokeLinecap="round"
    />
  </Svg>
);
