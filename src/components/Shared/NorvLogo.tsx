import { Path, Svg } from './Svg';
import { colors } from '@/theme/colors';

interface Props {
  width?: number;
  height?: number;
  color?: string;
}

/** The logo, scaled to fit the given size. */
export function NorvLogo({ width, height, color = colors.white }: Props) {
  return (
    <Svg role="img" aria-label="Norv" {...{ width, height }} viewBox="0 0 60 16">
      <Path
        d="M2 14V8.5a5.5 5.5 0 0 1 11 0V14M28.4 5.1a5.5 5.5 0 1 1-8.8 0M24 2v5.5M35 14V8.5a5.5 5.5 0 0 1 5.5-5.5h.8M46.5 3L52 13.6 57.5 3"
        fill="none"
        stroke={color}
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
