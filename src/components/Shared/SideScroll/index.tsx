import { type ComponentRef, useImperativeHandle, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView } from 'react-native';
import type { SideScrollProps } from './types';

type Scroll = NativeSyntheticEvent<NativeScrollEvent>;

/** A horizontally scrolling row of cards. */
export function SideScroll({
  ref,
  label,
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
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  useImperativeHandle(
    ref,
    () => ({
      scrollTo: (index, isSmooth) =>
        row.current?.scrollTo({ x: index * (step ?? 0), animated: isSmooth }),
    }),
    [step],
  );

  const settle = ({ nativeEvent }: Scroll) =>
    step && onSettle?.(Math.round(nativeEvent.contentOffset.x / step));

  /** A drag that ends exactly at a card has no momentum, so no momentum-end event follows. */
  const handleDragEnd = (event: Scroll) => {
    onHold?.(false);
    if (step && Math.abs(event.nativeEvent.contentOffset.x % step) < 1) settle(event);
  };

  return (
    <ScrollView
      ref={row}
      horizontal
      accessibilityLabel={label}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[{ gap, paddingHorizontal: inset }, style]}
      contentOffset={{ x: start * (step ?? 0), y: 0 }}
      {...(step && {
        snapToInterval: step,
        decelerationRate: 'fast',
        disableIntervalMomentum: true,
      })}
      {...(step &&
        onMove && {
          scrollEventThrottle: 16,
          onScroll: ({ nativeEvent }: Scroll) => onMove(nativeEvent.contentOffset.x / step),
        })}
      onScrollBeginDrag={() => onHold?.(true)}
      onScrollEndDrag={handleDragEnd}
      onMomentumScrollEnd={settle}
    >
      {children}
    </ScrollView>
  );
}
