export interface TimeLeft {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
  isOver: boolean;
}

/** The whole units from `now` to `end`, never negative. An invalid end counts as over. */
export function diffToDHMS(end: number, now: number): TimeLeft {
  const isOver = !(end > now);
  const total = isOver ? 0 : Math.floor((end - now) / 1000);
  return {
    days: Math.floor(total / 86_400),
    hours: Math.floor(total / 3600) % 24,
    minutes: Math.floor(total / 60) % 60,
    seconds: total % 60,
    isOver,
  };
}

export const pad2 = (value: number): string => String(value).padStart(2, '0');
