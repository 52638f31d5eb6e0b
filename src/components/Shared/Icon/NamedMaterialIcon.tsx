import { lazy, type ReactNode, Suspense } from 'react';
import { View } from 'react-native';
import glyphs from './glyphs.json';
import { type GlyphName, Icon } from './index';

export interface NamedIconProps {
  name: string;
  size: number;
  color: string;
  /** Rendered when the set has no glyph of that name. */
  fallback?: ReactNode;
}

const AnyMaterialIcon = lazy(() => import('./AnyMaterialIcon'));

/** A Material icon named by a back end. The full set is loaded on demand. */
export function NamedMaterialIcon({ name, size, color, fallback = null }: NamedIconProps) {
  if (name in glyphs.material)
    return <Icon set="material" name={name as GlyphName<'material'>} size={size} color={color} />;
  return (
    <Suspense fallback={<View style={{ width: size, height: size }} />}>
      <AnyMaterialIcon {...{ name, size, color, fallback }} />
    </Suspense>
  );
}
