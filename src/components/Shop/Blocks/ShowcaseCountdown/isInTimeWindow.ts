import type { BlockOf } from '@/services/content/contentBlocks';
import { clock } from '@/utils/clock';

export type TimeWindow = Pick<
  BlockOf<'showcase_countdown'>,
  'productsId' | 'hasTimer' | 'startTime' | 'endTime'
>;

/** Whether a countdown showcase may be shown now. Only one without a timer may omit its times. */
export function isInTimeWindow({ productsId, hasTimer = true, ...times }: TimeWindow): boolean {
  const [start, end] = [times.startTime, times.endTime].map((time) =>
    typeof time === 'string' ? time.trim() : '',
  );
  if (!productsId?.length) return false;
  if (!start && !end) return !hasTimer;
  return Date.parse(start!) <= clock.now() && clock.now() <= Date.parse(end!);
}
