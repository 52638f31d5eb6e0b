import dayjs from 'dayjs';
// Imported as a value: the production bundle drops an import that only has side effects.
import ptBr from 'dayjs/locale/pt-br';
import relativeTime from 'dayjs/plugin/relativeTime';
import { clock } from './clock';

dayjs.extend(relativeTime);

/** "há 3 dias" or "em 2 horas". Empty for a missing or unreadable date. */
export function relativeDate(date?: string | null): string {
  const day = dayjs(date || null);
  return day.isValid() ? day.locale(ptBr).from(clock.now()) : '';
}
