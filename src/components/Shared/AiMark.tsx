import { useId } from 'react';
import { Defs, LinearGradient, Path, Stop, Svg } from '@/components/Shared/Svg';
import { colors } from '@/theme/colors';

const { start, end } = colors.aiSuggestions.gradient;

/** The AI icon: two sparks on a square. */
export function AiMark({ size = 32 }: { size?: number }) {
  const id = useId();
  return (
    <Svg
      role="img"
      aria-label="Inteligência artificial"
      width={size}
      height={size}
      viewBox="0 0 32 32"
    >
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor={start} />
          <Stop offset="1" stopColor={end} />
        </LinearGradient>
      </Defs>
      <Path
        d="M4 0h24a4 4 0 0 1 4 4v24a4 4 0 0 1-4 4H4a4 4 0 0 1-4-4V4a4 4 0 0 1 4-4z"
        fill={`url(#${id})`}
      />
      <Path
        d="M14 8q1.4 8.6 10 10q-8.6 1.4-10 10q-1.4-8.6-10-10q8.6-1.4 10-10zM25 4q.6 3.4 4 4q-3.4.6-4 4q-.6-3.4-4-4q3.4-.6 4-4z"
        fill={colors.white}
      />
    </Svg>
  );
}
