import { useEffect, useState } from 'react';
import { Easing } from 'react-native';
import { Path, Svg } from '../Svg';
import { useLessMotion } from '../useLessMotion';
import { clock } from '@/utils/clock';

/** A line that draws itself. */
export interface DrawnStroke {
  d: string;
  /** Of the line, in the units of the canvas. */
  length: number;
  color: string;
  width: number;
  /** When it begins and ends, as shares of the whole time. */
  from: number;
  to: number;
  /** A closed line turns once about itself meanwhile. */
  isTurning?: boolean;
}

export interface Drawing {
  /** Of the square canvas. */
  size: number;
  duration: number;
  /** The first lies below the others. */
  strokes: DrawnStroke[];
}

interface Props {
  animation: Drawing;
  /** The drawn size. */
  size?: number;
  loop?: boolean;
}

const ease = Easing.bezier(0.55, 0, 0.45, 1);

/** Plays a drawing from its first show on: once, and then it stays whole, or again and again. */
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
  // A line of no length would still show its round ends.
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

/** The share of the time that has passed; whole at once for whoever wants no motion. */
function useTime(duration: number, loop: boolean): number {
  const isStill = useLessMotion();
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
