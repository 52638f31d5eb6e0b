import {
  type ComponentType,
  createElement,
  isValidElement,
  memo,
  startTransition,
  useCallback,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
// @ts-expect-error The types of react-dom aren't installed.
import { flushSync } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import { RefreshButton } from '../RefreshButton';
import { createRowFollower } from './createRowFollower';
import { measureRows } from './measureRows';
import type { Range } from './rowHeights';
import type { LongListProps } from './types';
import { isStill, reportScroll } from './whenStill';
import { clock } from '@/utils/clock';

export type { LongListHandle, LongListProps } from './types';

/** In viewport heights: how far ahead rows render, and how near the end `onEndReached` fires. */
const AHEAD = 1.5;
const NEAR_END = 2;
const FIRST_ROWS = 2;
const ASK_AGAIN_MS = 1000;
/** What a customer scrolls with. Keys scroll the list also while the focus is outside of it. */
const INPUTS = ['wheel', 'pointerdown', 'keydown'];

/**
 * Web: `FlatList` renders rows in batches, which drops frames. This list renders one row per frame
 * before it scrolls into view.
 */
export function LongList<Item>({
  ref,
  data,
  keyExtractor,
  renderItem,
  ListHeaderComponent,
  ListFooterComponent,
  ListEmptyComponent,
  onEndReached,
  onScroll,
  onRefresh,
  refreshing,
  style,
  contentContainerStyle,
  testID,
}: LongListProps<Item>) {
  const rows = useMemo(() => data ?? [], [data]);
  const keys = useMemo(() => rows.map(keyExtractor), [rows, keyExtractor]);
  const [range, setRange] = useState<Range>({ from: 0, to: FIRST_ROWS });
  const from = Math.min(range.from, rows.length);
  const to = Math.min(range.to, rows.length);

  const view = useRef<HTMLElement>(null);
  const content = useRef<HTMLElement>(null);
  const firstRow = useRef<HTMLElement>(null);
  const isGrowing = useRef(false);
  const defersLayout = useRef(false);
  const frame = useRef(0);
  const asked = useRef({ of: '', at: 0 });
  const [{ heights, measure }] = useState(measureRows);
  const [follower] = useState(createRowFollower);

  const updateRange = useEffectEvent(() => {
    const box = view.current;
    const height = box?.clientHeight;
    // The list has unmounted, or an older browser hides its screen with `display: none`.
    if (!height) return;

    const top = box.getBoundingClientRect().top - firstRow.current!.getBoundingClientRect().top;
    const seen = heights.rowsBetween(keys, top, top + height);
    const near = heights.rowsBetween(keys, top - AHEAD * height, top + (1 + AHEAD) * height);
    if (!isGrowing.current && (near.from !== from || near.to !== to)) {
      isGrowing.current = true;
      const isInTime = from <= seen.from && seen.to <= to;
      defersLayout.current = isInTime && !isStill();
      const grow = () => setRange((now) => extendByOneRow(now, seen, near));
      // While scrolling, a transition would delay a frame for each of its slices, so render at
      // once.
      if (isStill() && isInTime) startTransition(grow);
      else flushSync(grow);
    }

    const rest = box.scrollHeight - box.scrollTop - height;
    const of = `${rows.length} rows after ${keys[0]}`;
    const mayAskAgain = !isStill() && clock.now() - asked.current.at > ASK_AGAIN_MS;
    if (rows.length && rest < NEAR_END * height && (of !== asked.current.of || mayAskAgain)) {
      asked.current = { of, at: clock.now() };
      onEndReached?.();
    }
  });

  /** Runs `updateRange` at most once per frame, because rendering two rows in one frame is too slow. */
  const scheduleUpdate = useEffectEvent(() => {
    cancelAnimationFrame(frame.current);
    frame.current = requestAnimationFrame(() => updateRange());
  });

  const handleScroll = useEffectEvent(() => {
    reportScroll();
    follower.scrolled();
    const { scrollTop: y, scrollHeight, clientHeight, clientWidth: width } = view.current!;
    onScroll?.({
      nativeEvent: {
        contentOffset: { x: 0, y },
        contentSize: { width, height: scrollHeight },
        layoutMeasurement: { width, height: clientHeight },
      },
    });
    scheduleUpdate();
  });

  // A passive effect would still be listening after the element was removed.
  useLayoutEffect(() => {
    const box = view.current!;
    const scrolled = () => handleScroll();
    box.addEventListener('scroll', scrolled, { passive: true });
    const inputs = new AbortController();
    const options = { signal: inputs.signal, capture: true, passive: true };
    for (const input of INPUTS) window.addEventListener(input, follower.stop, options);
    const sizes = new ResizeObserver(() => {
      scheduleUpdate();
      follower.contentChanged();
    });
    sizes.observe(box);
    sizes.observe(content.current!);
    return () => {
      box.removeEventListener('scroll', scrolled);
      inputs.abort();
      sizes.disconnect();
      cancelAnimationFrame(frame.current);
    };
  }, [follower]);
  useLayoutEffect(() => follower.stop, [follower, keys]);

  useEffect(() => {
    const resume = () => {
      isGrowing.current = false;
      scheduleUpdate();
    };
    if (!defersLayout.current) return resume();
    const laidOut = requestAnimationFrame(resume);
    return () => cancelAnimationFrame(laidOut);
  }, [range, rows]);

  const mounted = useCallback(
    (row: HTMLElement, id: string) => {
      if (defersLayout.current) layOutLater(row, heights.of(id));
      return measure(row, id);
    },
    [heights, measure],
  );

  useImperativeHandle(ref, () => {
    // Newer browsers return a promise, which a calling effect would mistake for its clean-up.
    const scroll = (top: number, animated = true) =>
      void view.current?.scrollTo({ top, behavior: animated ? 'smooth' : 'instant' });
    return {
      scrollToOffset({ offset, animated }) {
        follower.stop();
        scroll(offset, animated);
      },
      scrollToEnd(how) {
        follower.stop();
        scroll(view.current?.scrollHeight ?? 0, how?.animated);
      },
      scrollToIndex({ index }) {
        follower.follow(() => {
          const top = firstRow.current?.offsetTop;
          if (top !== undefined) scroll(top + heights.topOf(keys, index));
        });
      },
    };
  }, [heights, keys, follower]);

  return (
    <View ref={view as never} testID={testID} style={[styles.view, style]}>
      <View ref={content as never} style={contentContainerStyle}>
        {onRefresh && <RefreshButton refreshing={refreshing} onRefresh={onRefresh} />}
        {part(ListHeaderComponent)}
        <View ref={firstRow as never} style={{ height: heights.topOf(keys, from) }} />
        {rows.slice(from, to).map((item, at) => (
          <Row
            key={keys[from + at]}
            id={keys[from + at]!}
            index={from + at}
            item={item}
            renderItem={renderItem as LongListProps<unknown>['renderItem']}
            mounted={mounted}
          />
        ))}
        {to < keys.length && (
          <View style={{ height: heights.topOf(keys, keys.length) - heights.topOf(keys, to) }} />
        )}
        {!rows.length && part(ListEmptyComponent)}
        {part(ListFooterComponent)}
      </View>
    </View>
  );
}

/** Extends the rendered range by one row, so that no frame takes long. */
function extendByOneRow(now: Range, seen: Range, near: Range): Range {
  if (now.to <= seen.from || now.from >= seen.to) return { from: seen.from, to: seen.from + 1 };
  const from = Math.max(now.from, near.from);
  const to = Math.min(now.to, near.to);
  const isNextAbove = to >= seen.to && (from > seen.from || to === near.to);
  return isNextAbove ? { from: Math.max(from - 1, near.from), to } : { from, to: to + 1 };
}

/** While scrolling, renders a row in one frame and lays it out in the next: both are slow. */
function layOutLater(row: HTMLElement, height: number): void {
  Object.assign(row.style, { contentVisibility: 'hidden', height: `${height}px` });
  requestAnimationFrame(() => Object.assign(row.style, { contentVisibility: '', height: '' }));
}

interface RowProps extends Pick<LongListProps<unknown>, 'renderItem'> {
  id: string;
  index: number;
  item: unknown;
  mounted(row: HTMLElement, id: string): () => void;
}

const Row = memo(function Row({ id, index, item, renderItem, mounted }: RowProps) {
  const row = useRef<HTMLElement>(null);
  useLayoutEffect(() => mounted(row.current!, id), [mounted, id]);
  return (
    <View ref={row as never} style={styles.row}>
      {renderItem({ item, index })}
    </View>
  );
});

const part = (Part: LongListProps<unknown>['ListHeaderComponent']) =>
  !Part || isValidElement(Part) ? Part : createElement(Part as ComponentType);

const styles = StyleSheet.create({
  view: {
    flex: 1,
    overflowX: 'hidden',
    overflowY: 'auto',
    scrollbarWidth: 'none',
    // Without it, a browser on a low-density screen repaints the list at every scroll step.
    willChange: 'scroll-position',
  } as object,
  // Paint containment stops existing rows from repainting with each new row, halving paint time.
  row: { contain: 'paint', overflowClipMargin: '16px' } as object,
});
