import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Path, Svg } from '../Svg';
import glyphs from './glyphs.json';
import { colors } from '@/theme/colors';

type Glyphs = typeof glyphs;

/** An icon's set and name: `{ set: 'feather', name: 'check' }`. */
export type Glyph = {
  [Set in keyof Glyphs]: { set: Set; name: keyof Glyphs[Set] };
}[keyof Glyphs];

export type GlyphName<Set extends keyof Glyphs> = keyof Glyphs[Set];

type Props = Glyph & { size?: number; color?: string; style?: StyleProp<ViewStyle> };

/**
 * An icon, hidden from screen readers: its control or text carries the label. To add one: `node
 * scripts/addIcon.ts community cart-outline`.
 */
export function Icon({ set, name, size = 24, color = colors.black, style }: Props) {
  const box = set === 'foundation' ? 100 : 24;
  const look =
    set === 'feather'
      ? ({ fill: 'none', stroke: color, strokeWidth: 2, ...ROUND } as const)
      : { fill: color };
  return (
    <Svg
      aria-hidden
      width={size}
      height={size}
      viewBox={`0 0 ${box} ${box}`}
      style={[styles.icon, style]}
    >
      <Path d={(glyphs[set] as Record<string, string>)[name]} {...look} />
    </Svg>
  );
}

const ROUND = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const styles = StyleSheet.create({ icon: { flexShrink: 0 } });
