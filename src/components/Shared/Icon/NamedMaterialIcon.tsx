import type { ReactNode } from 'react';
import { View } from 'react-native';
import glyphs from './glyphs.json';
import { type GlyphName, Icon } from './index';
import { useLoad } from '@/stores/useLoad';

export interface NamedIconProps {
  name: string;
  size: number;
  color: string;
  /** Rendered when the set has no glyph of that name. */
  fallback?: ReactNode;
}

let fullSet: typeof import('./AnyMaterialIcon') | undefined;
const loadFullSet = async () => (fullSet = await import('./AnyMaterialIcon'));

/** A Material icon named by a back end. The full set is loaded on demand. */
export function NamedMaterialIcon({ name, size, color, fallback = null }: NamedIconProps) {
  const isInFirstLoad = name in glyphs.material;
  const { data = fullSet } = useLoad(!isInFirstLoad && !fullSet && loadFullSet, []);
  if (isInFirstLoad)
    return <Icon set="material" name={name as GlyphName<'material'>} size={size} color={color} />;
  if (!data) return <View style={{ width: size, height: size }} />;
  return <data.AnyMaterialIcon {...{ name, size, color, fallback }} />;
}
