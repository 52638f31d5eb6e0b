import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Picture } from '../Picture';
import { SideScroll } from '../SideScroll';
import type { SideScrollHandle } from '../SideScroll/types';
import { useReducedMotion } from '../useReducedMotion';
import { colors } from '@/theme/colors';
import { clock } from '@/utils/clock';

export interface SliderProps {
  images: { url?: string }[];
  /** The accessible name. */
  label: string;
  bannerHeight: number;
  resizeMode?: 'cover' | 'contain';
  autoplay?: boolean;
  autoplayInterval?: number;
  /** A dot has no size of its own, so one without a style is invisible. */
  dotStyle?: ViewStyle;
  inactiveDotStyle?: ViewStyle;
  dotColor?: string;
  inactiveDotColor?: string;
  paginationBoxStyle?: { paddingVertical?: number };
  onPress(index: number): void;
}

/**
 * Swipes wrap around, through a copy of the last image before the first and of the first after the
 * last. Autoplay doesn't use the copies: it scrolls back from the last image to the first.
 */
export function NorvGalleryAndroidSlider({ images, label, bannerHeight, ...props }: SliderProps) {
  const { autoplay = true, autoplayInterval = 5000, resizeMode = 'cover' } = props;
  const { dotColor = colors.primaryColor, inactiveDotColor = colors.doveGray } = props;
  const { width } = useWindowDimensions();
  const count = images.length;
  const isLooping = count > 1;
  const isPlaying = !useReducedMotion() && autoplay && isLooping;
  const { row, current, show } = useSlides(count, width, isPlaying ? autoplayInterval : 0);

  const indexes = images.map((_, index) => index);
  const pages = isLooping ? [count - 1, ...indexes, 0] : indexes;

  return (
    <View>
      <SideScroll
        ref={row}
        label={label}
        step={isLooping ? width : undefined}
        start={isLooping ? 1 : 0}
        onSettle={(page) => show(pages[page] ?? 0, false)}
      >
        {pages.map((index, page) => {
          const isCopy = isLooping && page !== index + 1;
          return (
            <Pressable
              key={page}
              role="button"
              aria-label={`${label}, imagem ${index + 1}`}
              aria-hidden={isCopy}
              tabIndex={isCopy ? -1 : 0}
              onPress={() => props.onPress(index)}
            >
              <Picture
                uri={images[index]!.url}
                width={width}
                height={bannerHeight}
                fit={resizeMode}
              />
            </Pressable>
          );
        })}
      </SideScroll>
      {isLooping && (
        <View
          style={[styles.dots, { bottom: (props.paginationBoxStyle?.paddingVertical ?? 20) - 8 }]}
        >
          {indexes.map((index) => (
            <Pressable
              key={index}
              role="button"
              aria-label={`Mostrar imagem ${index + 1}`}
              aria-current={index === current}
              style={styles.dotHolder}
              onPress={() => show(index, true)}
            >
              <View
                style={
                  index === current
                    ? [props.dotStyle, { backgroundColor: dotColor }]
                    : [props.inactiveDotStyle, { backgroundColor: inactiveDotColor, opacity: 0.8 }]
                }
              />
            </Pressable>
          ))}
        </View>
      )}
    </View>
  );
}

/** Each focus shows the first image and starts the autoplay, unless `autoplayMs` is 0. */
function useSlides(count: number, width: number, autoplayMs: number) {
  const row = useRef<SideScrollHandle>(null);
  const [current, setCurrent] = useState(0);
  const latest = useRef(0);

  const show = useCallback((index: number, isSmooth: boolean) => {
    latest.current = index;
    setCurrent(index);
    row.current?.scrollTo(index + 1, isSmooth);
  }, []);

  useFocusEffect(
    useCallback(() => {
      if (count < 2 || !width) return;
      show(0, false);
      if (autoplayMs)
        return clock.every(autoplayMs, () => show((latest.current + 1) % count, true));
    }, [count, width, autoplayMs, show]),
  );

  return { row, current, show };
}

const styles = StyleSheet.create({
  dots: { position: 'absolute', alignSelf: 'center', flexDirection: 'row' },
  dotHolder: { justifyContent: 'center', padding: 8 },
});
