import { useEffect, useState } from 'react';
import { Easing } from 'react-native';
import { Path, Svg } from '../Svg';
import { useReducedMotion } from '../useReducedMotion';
import { clock } from '@/utils/clock';

/** A stroke that is revealed along its path. */
export interface DrawnStroke {
  d: string;
  /** The path's length in canvas units. */
  length: number;
  color: string;
  width: number;
  /** Start and end as fractions of the duration. */
  from: number;
  to: number;
  /** Rotates a closed path once while it is revealed. */
  isTurning?: boolean;
}

export interface Drawing {
  /** The side of the square canvas. */
  size: number;
  duration: number;
  /** Ordered from bottom to top. */
  strokes: DrawnStroke[];
}

interface Props {
  animation: Drawing;
  /** The rendered size. */
  size?: number;
  loop?: boolean;
}

const ease = Easing.bezier(0.55, 0, 0.45, 1);

/** Plays the animation from mount: once, keeping the last frame, or in a loop. */
export function DrawnAnimation({ animation, size = animation.size, loop = false }: Props) {
  const time = useTime(animation.duration, loop);
  return (
    <Svg aria-hidden width={size} height={size} viewBox={`0 0 ${animation.size} ${animation.size}`}>
      {animation.strokes.map((stroke) => (
        <Stroke key={stroke.d} {...stroke} time={time} />
      ))}
    </Svg>
  );
}

function Stroke({
  d,
  length,
  color,
  width,
  from,
  to,
  isTurning,
  time,
}: DrawnStroke & { time: number }) {
  const share = ease(Math.min(1, Math.max(0, (time - from) / (to - from))));
  // A zero-length stroke would still show its round caps.
  if (!share) return null;
  const drawn = share * length;
  return (
    <Path
      d={d}
      fill="none"
      stroke={color}
      strokeWidth={width}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeDasharray={`${drawn} ${isTurning ? length - drawn : length}`}
      strokeDashoffset={isTurning ? length - drawn : 0}
    />
  );
}

/** The elapsed fraction of the duration. With reduced motion it is 1 at once. */
function useTime(duration: number, loop: boolean): number {
  const isStill = useReducedMotion();
  const [time, setTime] = useState(0);
  useEffect(() => {
    if (isStill) return;
    const start = clock.now();
    let frame = requestAnimationFrame(function draw() {
      const passed = (clock.now() - start) / duration;
      setTime(loop ? passed % 1 : Math.min(1, passed));
      if (loop || passed < 1) frame = requestAnimationFrame(draw);
    });
    return () => cancelAnimationFrame(frame);
  }, [duration, loop, isStill]);
  return isStill ? 1 : time;
}
