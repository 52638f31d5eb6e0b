import { lazy, type ReactNode, Suspense } from 'react';
import { View } from 'react-native';
import glyphs from './glyphs.json';
import { type GlyphName, Icon } from './index';

export interface NamedIconProps {
  name: string;
  size: number;
  color: string;
  /** Drawn when the set has no glyph of that name. */
  fallback?: ReactNode;
}

const AnyMaterialIcon = lazy(() => import('./AnyMaterialIcon'));

/** A glyph of the Material set that a back end chose: the whole set is loaded when it has to be. */
export function NamedMaterialIcon({ name, size, color, fallback = null }: NamedIconProps) {
  if (name in glyphs.material)
    return <Icon set="material" name={name as GlyphName<'material'>} size={size} color={color} />;
  return (
    <Suspense fallback={<View style={{ width: size, height: size }} />}>
      <AnyMaterialIcon {...{ name, size, color, fallback }} />
    </Suspense>
  );
}
