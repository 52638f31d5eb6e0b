import { type ReactNode, useId, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from '@/components/Shared/Svg';
import { colors } from '@/theme/colors';

interface Props {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const { start, end } = colors.aiSuggestions.gradient;

/** A white card with the gradient outline that marks an AI suggestion. */
export function ProductCardGradientBorder({ style, children }: Props) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const id = useId();
  return (
    <View style={[styles.card, style]} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      {children}
      {width > 4 && height > 4 && (
        <View aria-hidden style={[StyleSheet.absoluteFill, styles.outline]}>
          <Svg width={width} height={height}>
            <Defs>
              <LinearGradient
                id={id}
                x1={0}
                y1={0}
                x2={0}
                y2={height}
                gradientUnits="userSpaceOnUse"
              >
                <Stop offset="0" stopColor={start} />
                <Stop offset="1" stopColor={end} />
              </LinearGradient>
            </Defs>
            <Rect
              x={1.5}
              y={1.5}
              width={width - 4}
              height={height - 4}
              rx={18.5}
              fill="none"
              stroke={`url(#${id})`}
            />
          </Svg>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 20, backgroundColor: colors.white },
  outline: { pointerEvents: 'none' },
});
