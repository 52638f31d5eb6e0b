import {
  Children,
  type CSSProperties,
  type KeyboardEvent,
  type PointerEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';
import { StyleSheet, View } from 'react-native';
import type { SideScrollProps } from './types';

/** A pointer that moves less than this counts as a press, not a drag. */
const DRAG_PX = 8;
/** The fraction of a step that a drag must cover to reach the next card. */
const MIN_DRAG = 0.15;

/** Web: the browser handles touch, wheel and focus; this adds mouse drag and the arrow keys. */
export function SideScroll({
  ref,
  label,
  isFocusable,
  gap,
  inset,
  step,
  start = 0,
  onSettle,
  onMove,
  onHold,
  style,
  children,
}: SideScrollProps) {
  const row = useRef<HTMLDivElement>(null);
  /** The card that the running scroll ends at, so that repeated key presses add up. */
  const target = useRef<number>(null);
  const drag = useRef<{ x: number; left: number; hasMoved: boolean }>(null);

  const scrollTo = (index: number, isSmooth: boolean) =>
    row.current?.scrollTo({ left: index * (step ?? 0), behavior: isSmooth ? 'smooth' : 'instant' });
  useImperativeHandle(ref, () => ({ scrollTo }));
  useLayoutEffect(() => {
    if (step) row.current!.scrollLeft = start * step;
  }, [start, step]);

  // A finger that scrolls the row stops being a pointer, but still touches it.
  const holders = useRef(new Set<'pointer' | 'touch' | 'focus'>());
  function hold(by: 'pointer' | 'touch' | 'focus', isHeld: boolean) {
    if (isHeld) holders.current.add(by);
    else holders.current.delete(by);
    onHold?.(holders.current.size > 0);
  }

  function startDrag({ pointerType, button, clientX }: PointerEvent) {
    if (pointerType === 'mouse' && button === 0) {
      drag.current = { x: clientX, left: row.current!.scrollLeft, hasMoved: false };
    }
  }

  function continueDrag({ pointerId, clientX }: PointerEvent) {
    const { x, left, hasMoved } = drag.current ?? {};
    if (x === undefined || (!hasMoved && Math.abs(clientX - x) < DRAG_PX)) return;
    if (!hasMoved) {
      drag.current!.hasMoved = true;
      // Once a drag starts, no card receives the press and scroll snapping is off.
      row.current!.setPointerCapture(pointerId);
      row.current!.style.scrollSnapType = 'none';
    }
    row.current!.scrollLeft = left! + x - clientX;
  }

  function endDrag() {
    const { left = 0, hasMoved } = drag.current ?? {};
    drag.current = null;
    if (!hasMoved || !step) return;
    const distance = (row.current!.scrollLeft - left) / step;
    const index = Math.round(left / step + distance + Math.sign(distance) * (0.5 - MIN_DRAG));
    scrollTo(index, true);
  }

  function handleScrollEnd() {
    target.current = null;
    if (drag.current?.hasMoved || !step) return;
    row.current!.style.scrollSnapType = SNAP.scrollSnapType;
    onSettle?.(Math.round(row.current!.scrollLeft / step));
  }

  function handleKeyDown(event: KeyboardEvent) {
    const change = { ArrowLeft: -1, ArrowRight: 1 }[event.key];
    if (!change || !step) return;
    event.preventDefault();
    target.current = (target.current ?? Math.round(row.current!.scrollLeft / step)) + change;
    scrollTo(target.current, true);
  }

  return (
    <div
      ref={row}
      role="group"
      aria-label={label}
      tabIndex={isFocusable ? 0 : undefined}
      style={step ? { ...ROW, ...SNAP, scrollPaddingLeft: inset } : ROW}
      onPointerDown={startDrag}
      onPointerMove={continueDrag}
      onPointerUp={endDrag}
      onPointerCancel={endDrag}
      onPointerEnter={() => hold('pointer', true)}
      onPointerLeave={() => hold('pointer', false)}
      onTouchStart={() => hold('touch', true)}
      onTouchEnd={() => hold('touch', false)}
      onTouchCancel={() => hold('touch', false)}
      onFocus={({ target: card }) => hold('focus', card.matches(':focus-visible'))}
      onBlur={() => hold('focus', false)}
      onKeyDown={handleKeyDown}
      onScroll={() => step && onMove?.(row.current!.scrollLeft / step)}
      // eslint-disable-next-line react/no-unknown-property -- React has known it since 19.2.
      onScrollEnd={handleScrollEnd}
    >
      <View style={[styles.row, { gap, paddingHorizontal: inset }, style]}>
        {Children.map(children, (card) => (
          <div style={CARD}>{card}</div>
        ))}
      </View>
    </div>
  );
}

const ROW: CSSProperties = { overflowX: 'auto', overflowY: 'hidden', scrollbarWidth: 'none' };
const SNAP = { scrollSnapType: 'x mandatory' } satisfies CSSProperties;

/** Stops at every card, however fast the swipe is. A card stretches to the row, as on a phone. */
const CARD: CSSProperties = { display: 'grid', scrollSnapAlign: 'start', scrollSnapStop: 'always' };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'flex-start', width: 'max-content' as never },
});
