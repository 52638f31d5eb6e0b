import { useFocusEffect, useNavigation } from '@react-navigation/native';
import {
  type ReactNode,
  startTransition,
  useCallback,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SideScroll } from '../SideScroll';
import type { SideScrollHandle } from '../SideScroll/types';
import { useLessMotion } from '../useLessMotion';
import { clock } from '@/utils/clock';

interface Props<Item> {
  items: readonly Item[];
  /** What it shows, for screen readers. */
  label: string;
  itemWidth: number;
  gap?: number;
  /** Before the first card and after the last. */
  inset?: number;
  /** Moves on by itself, as long as its screen is on display and nobody holds it. */
  autoplayMs?: number;
  /** A copy is there for the eye alone: nothing in it may take the keyboard's focus. */
  renderItem(item: Item, isCopy: boolean): ReactNode;
  /** Another card is in place. */
  onChange?(index: number): void;
  /** Of the row inside: what stands out of a card, such as its shadow, needs room there. */
  style?: StyleProp<ViewStyle>;
}

/** The list is laid out three times, so that there is always a next card on both sides. */
const COPIES = 3;

/** Cards that aren't seen at first are drawn a little later, when the screen around stands. */
const REST_AFTER_MS = 500;

/** Cards that go round and round, one at a time. A single one stands still. */
export function Carousel<Item>({
  items,
  label,
  itemWidth,
  gap = 0,
  inset = 0,
  autoplayMs,
  renderItem,
  onChange,
  style,
}: Props<Item>) {
  const count = items.length;
  const step = itemWidth + gap;
  const start = count > 1 ? count : 0;
  const row = useRef<SideScrollHandle>(null);
  const position = useRef(start);
  const isHeld = useRef(false);
  const navigation = useNavigation();
  const isStill = useLessMotion();
  const stopAutoplay = useRef<() => void>(undefined);

  /** Shows the same card in the middle copy. */
  const recentre = useCallback(() => {
    const middle = count + (position.current % count);
    if (middle === position.current) return;
    position.current = middle;
    row.current?.scrollTo(middle, false);
  }, [count]);

  const autoplay = useCallback(() => {
    stopAutoplay.current?.();
    if (!autoplayMs || count < 2 || isStill || !navigation.isFocused()) return;
    stopAutoplay.current = clock.every(autoplayMs, () => {
      if (isHeld.current) return;
      recentre();
      position.current += 1;
      row.current?.scrollTo(position.current, true);
    });
  }, [autoplayMs, count, isStill, navigation, recentre]);

  // The row itself goes there whenever its cards change in number or width.
  useLayoutEffect(() => {
    position.current = start;
  }, [start, step]);

  useFocusEffect(
    useCallback(() => {
      autoplay();
      return () => stopAutoplay.current?.();
    }, [autoplay]),
  );

  const [isWhole, setIsWhole] = useState(false);
  useEffect(() => clock.after(REST_AFTER_MS, () => startTransition(() => setIsWhole(true))), []);

  function settle(index: number): void {
    if (count < 2) return;
    const isByShopper = index !== position.current;
    position.current = index;
    recentre();
    if (isByShopper) autoplay();
    onChange?.(index % count);
  }

  return (
    <SideScroll
      ref={row}
      label={label}
      gap={gap}
      inset={inset}
      step={count > 1 ? step : undefined}
      start={start}
      onSettle={settle}
      onHold={(held) => (isHeld.current = held)}
      style={style}
    >
      {Array.from({ length: count > 1 ? COPIES * count : count }, (_, at) => {
        const isCopy = at < start || at >= start + count;
        return (
          <View key={at} aria-hidden={isCopy} style={{ width: itemWidth }}>
            {(isWhole || Math.abs(at - start) < 2) && renderItem(items[at % count]!, isCopy)}
          </View>
        );
      })}
    </SideScroll>
  );
}
