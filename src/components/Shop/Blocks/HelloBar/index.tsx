import { View } from 'react-native';
import { isDismissed, wasDismissed } from './dismissal';
import { asksForTimer, DEFAULT_BAR_ID, HELLO_BAR_HEIGHT } from './helloBarRules';
import type { HelloBarBlock } from './helloBarTypes';
import { useLoad } from '@/stores/useLoad';
import { printError } from '@/utils/printError';

export interface HelloBarProps {
  item: HelloBarBlock;
  visible?: boolean;
  onClose?(componentId: string): void;
  onExpire?(componentId: string): void;
}

let strip: typeof import('./HelloBarStrip') | undefined;
const loadStrip = async () => (strip = await import('./HelloBarStrip'));

/** The height of a countdown with a title, a subtitle and a button. */
const COUNTDOWN_HEIGHT = 184;

/**
 * A notice strip, hidden on the day that it was closed. Only this check is in the first load. It
 * reserves the strip's height while the record and the rest of the code load, so that the page
 * below doesn't move.
 */
export function HelloBar({ visible = true, ...props }: HelloBarProps) {
  const { item } = props;
  const id = item.componentId || DEFAULT_BAR_ID;
  const dismissal = useLoad(visible && (() => isDismissed(id)), [id]);
  const isShown = visible && !dismissal.error && !(dismissal.data ?? wasDismissed(id));
  const { data = strip, error } = useLoad(isShown && !strip && loadStrip, [item], {
    onError: (failure) => printError('Could not load a block:', failure),
  });

  if (!isShown || error) return null;
  if (data && !dismissal.isLoading) return <data.HelloBarStrip key={id} id={id} {...props} />;
  const isCountdown = item.layout === 'countdown' || asksForTimer(item);
  return <View style={{ height: isCountdown ? COUNTDOWN_HEIGHT : HELLO_BAR_HEIGHT }} />;
}
