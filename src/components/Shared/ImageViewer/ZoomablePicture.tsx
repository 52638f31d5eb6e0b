import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { ZoomablePictureProps } from './zoomablePictureProps';
import { handleImgURL } from '@/utils/productImages';

const LARGEST = 4;
const BY_TAP = 2.5;
const SMALL = { scale: 1, x: 0, y: 0 };

/** How far the picture may be moved before its edge comes into view. */
function within(offset: number, side: number, scale: number): number {
  'worklet';
  const most = (side * (scale - 1)) / 2;
  return Math.max(-most, Math.min(most, offset));
}

/** Enlarged by two fingers or a double tap, then moved by one. */
export function ZoomablePicture({ uri, width, height, isInView }: ZoomablePictureProps) {
  const [isEnlarged, setIsEnlarged] = useState(false);
  const place = useSharedValue(SMALL);
  const begun = useSharedValue(SMALL);

  useEffect(() => {
    if (!isInView) place.set(SMALL);
  }, [isInView, place]);

  const begin = () => {
    'worklet';
    begun.set(place.get());
  };
  const pinch = Gesture.Pinch()
    .onStart(begin)
    .onUpdate((event) => {
      const scale = Math.max(1, Math.min(LARGEST, begun.get().scale * event.scale));
      const { x, y } = begun.get();
      place.set({ scale, x: within(x, width, scale), y: within(y, height, scale) });
    })
    .onEnd(() => scheduleOnRN(setIsEnlarged, place.get().scale > 1));
  // While the picture is small, one finger turns the pages.
  const pan = Gesture.Pan()
    .enabled(isEnlarged && isInView)
    .onStart(begin)
    .onUpdate(({ translationX, translationY }) => {
      const { scale, x, y } = begun.get();
      const moved = {
        x: within(x + translationX, width, scale),
        y: within(y + translationY, height, scale),
      };
      place.set({ scale, ...moved });
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => {
      const isSmall = place.get().scale === 1;
      place.set(withTiming(isSmall ? { ...SMALL, scale: BY_TAP } : SMALL));
      scheduleOnRN(setIsEnlarged, isSmall);
    });

  const look = useAnimatedStyle(() => {
    const { scale, x, y } = place.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });

  return (
    // A dialog stands outside of the app's own root for gestures.
    <GestureHandlerRootView>
      <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, doubleTap)}>
        <Animated.View style={look}>
          <Image source={handleImgURL(uri)} contentFit="contain" style={{ width, height }} />
        </Animated.View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}
