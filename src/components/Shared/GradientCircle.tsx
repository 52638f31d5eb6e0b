/*
 * Draws a ring whose stroke runs through a diagonal gradient, in a square of twice the radius.
 */
import { useId } from 'react';
import { Circle, Defs, LinearGradient, Stop, Svg } from './Svg';

interface Props {
  radius?: number;
  strokeWidth?: number;
  /** Two or more, spread evenly from the top left to the bottom right. */
  colors: string[];
}

export function GradientCircle({ radius = 50, strokeWidth = 10, colors }: Props) {
  // Gradients are looked up by id, so each circle needs its own or several on one page could share
  // colours.
  const id = useId();
  // Three colours stop at 0%, 50% and 100%. A stroke is centred on its path, so radius 50 with
  // width 10 draws at 45 and ends exactly at the edge.
  return (
    <Svg aria-hidden width={2 * radius} height={2 * radius}>
      <Defs>
        <LinearGradient id={id} x1="0%" y1="0%" x2="100%" y2="100%">
          {colors.map((color, at) => (
            <Stop key={at} offset={`${(at * 100) / (colors.length - 1)}%`} stopColor={color} />
          ))}
        </LinearGradient>
      </Defs>
      <Circle
        cx={radius}
        cy={radius}
        r={radius - strokeWidth / 2}
        fill="none"
        stroke={`url(#${id})`}
        strokeWidth={strokeWidth}
        strokeLinecap="butt"
      />
    </Svg>
  );
}
