import type { HelloBarBlock } from './helloBarTypes';
import type { ContentBlock } from '@/services/content/contentBlocks';
import { clock } from '@/utils/clock';
import { PAGE_CONTENT_ENUM } from '@/utils/pageContent';

export const HELLO_BAR_HEIGHT = 64;
export const HELLO_BAR_PADDING = 8;
export const HELLO_BAR_GAP = 8;

/** Bars without a `componentId` share this one, and so their dismissal. */
export const DEFAULT_BAR_ID = 'hello_bar';

export const asksForTimer = ({ showTimer, hasTimer, typeBar }: HelloBarBlock): boolean =>
  Boolean(showTimer || hasTimer) || typeBar === 'timer';

interface Viewer {
  now?: number;
  screen?: string;
  isLoggedIn?: boolean;
}

const FOR_LOGGED = ['logged', 'logged_in', 'authenticated'];
const FOR_GUESTS = ['guest', 'anonymous', 'not_logged'];

const { HELLO_BAR } = PAGE_CONTENT_ENUM;
const isHelloBar = ({ type }: { type?: string }) => type === HELLO_BAR;

export function isHelloBarVisible(block: HelloBarBlock, viewer: Viewer = {}): boolean {
  const { now = clock.now(), screen, isLoggedIn = false } = viewer;
  const { type, screens, startDate, endDate } = block;
  const audience = String(block.audience || 'all').toLowerCase();
  if (type && !isHelloBar(block)) return false;
  if (screen && screens?.length && !screens.includes(screen)) return false;
  if (FOR_LOGGED.includes(audience) && !isLoggedIn) return false;
  if (FOR_GUESTS.includes(audience) && isLoggedIn) return false;
  // An invalid date compares as false, so it sets no limit.
  return (
    !(startDate && Date.parse(asText(startDate)) > now) &&
    !(endDate && Date.parse(asText(endDate)) < now)
  );
}

const asText = (date: string | number) =>
  typeof date === 'number' ? new Date(date).toJSON() : date;

/** Removes every hello bar except the first. */
export const keepSingleHelloBar = <Block extends ContentBlock>(blocks: Block[]): Block[] =>
  blocks.filter((block, at) => !isHelloBar(block) || blocks.findIndex(isHelloBar) === at);

/** Moves the first hello bar to the front and removes the others. */
export const withSingleHelloBarFirst = <Block extends ContentBlock>(blocks: Block[]): Block[] => [
  ...blocks.filter(isHelloBar).slice(0, 1),
  ...blocks.filter((block) => !isHelloBar(block)),
];
