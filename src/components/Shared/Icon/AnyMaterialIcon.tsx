/*
 * Draws an icon from the complete MaterialIcons set, or returns the fallback when its glyph map
 * lacks the name.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { NamedIconProps } from './NamedMaterialIcon';

type Name = keyof typeof MaterialIcons.glyphMap;

export function AnyMaterialIcon({ name, size, color, fallback }: NamedIconProps) {
  if (!(name in MaterialIcons.glyphMap)) return fallback;
  return <MaterialIcons aria-hidden name={name as Name} size={size} color={color} />;
}
