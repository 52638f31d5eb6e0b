/*
 * Shows an image that can be pinched, dragged and double-tapped at the same time. The gestures
 * write the shared value `place`, from which the animated style builds the transform. Pinch and
 * pan start from `gestureStart`, a copy of `place` taken as they begin, because their events
 * report the change since the start and not since the last event. When a pinch or double tap ends,
 * `isEnlarged` carries the zoom state over to React, which needs a render to enable the pan.
 */
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { ZoomablePictureProps } from './zoomablePictureProps';
import { handleImgURL } from '@/utils/productImages';

const MAX_SCALE = 4;
const DOUBLE_TAP_SCALE = 2.5;
const UNZOOMED = { scale: 1, x: 0, y: 0 };

/** Clamps a pan offset so that the image's edge stays outside the viewport. */
function clampOffset(offset: number, side: number, scale: number): number {
  'worklet';
  // The image scales from its centre, so half of the extra size lies beyond each edge: a side of
  // 300 at scale 2 allows 150 either way. At scale 1 the limit is 0, which keeps the image
  // centred.
  const most = (side * (scale - 1)) / 2;
  return Math.max(-most, Math.min(most, offset));
}

/** Zooms on pinch or double tap, and pans while zoomed. */
export function ZoomablePicture({ uri, width, height, isInView }: ZoomablePictureProps) {
  const [isEnlarged, setIsEnlarged] = useState(false);
  const place = useSharedValue(UNZOOMED);
  const gestureStart = useSharedValue(UNZOOMED);

  useEffect(() => {
    if (!isInView) place.set(UNZOOMED);
  }, [isInView, place]);

  const begin = () => {
    'worklet';
    gestureStart.set(place.get());
  };
  const pinch = Gesture.Pinch()
    .onStart(begin)
    .onUpdate((event) => {
      // A pinch that starts at scale 2 and spreads by 3 gives 6, which is cut to 4. Pinching in
      // stops at 1.
      const scale = Math.max(1, Math.min(MAX_SCALE, gestureStart.get().scale * event.scale));
      const { x, y } = gestureStart.get();
      // The limits shrink with the scale, so the starting offset is clamped again for each new
      // scale. Otherwise zooming out could leave an empty strip beside the image.
      place.set({ scale, x: clampOffset(x, width, scale), y: clampOffset(y, height, scale) });
    })
    .onEnd(() => scheduleOnRN(setIsEnlarged, place.get().scale > 1));
  // Without zoom, a drag belongs to the pager.
  const pan = Gesture.Pan()
    .enabled(isEnlarged && isInView)
    .onStart(begin)
    .onUpdate(({ translationX, translationY }) => {
      const { scale, x, y } = gestureStart.get();
      const moved = {
        x: clampOffset(x + translationX, width, scale),
        y: clampOffset(y + translationY, height, scale),
      };
      place.set({ scale, ...moved });
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => {
      const isSmall = place.get().scale === 1;
      place.set(withTiming(isSmall ? { ...UNZOOMED, scale: DOUBLE_TAP_SCALE } : UNZOOMED));
      // Passes on the state that the animation leads to: `place` is still on its way there, so its
      // scale can't be read for this.
      scheduleOnRN(setIsEnlarged, isSmall);
    });

  const look = useAnimatedStyle(() => {
    const { scale, x, y } = place.get();
    // The translation precedes the scale, so x and y stay in unscaled points, as clampOffset
    // assumes.
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });

  return (
    // A modal is outside the app's gesture root and needs its own.
    <GestureHandlerRootView>
      <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, doubleTap)}>
        <Animated.View style={look}>
          <Image source={handleImgURL(uri)} contentFit="contain" style={{ width, height }} />
        </Animated.View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}
