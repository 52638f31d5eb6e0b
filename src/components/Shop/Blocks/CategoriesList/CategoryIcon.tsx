/*
 * Picks one drawing for a category: a fixed list glyph for the "all categories" entry, else the
 * decoded SVG, else the remote picture, else a generic glyph, and nothing when the entry offers
 * none of them.
 */
import { useMemo } from 'react';
import { Image } from 'react-native';
import { ALL_CATEGORIES, type StripEntry } from './stripEntries';
import { Icon } from '@/components/Shared/Icon';
import { SvgText } from '@/components/Shared/SvgText';
import { colors } from '@/theme/colors';
import { decodeSvgIcon } from '@/utils/decodeSvgIcon';

const SIZE = 36;

/** The category's icon in white, from its SVG, its image or a fallback glyph. */
export function CategoryIcon({ name, iconSVG, iconImage, imagem, icon }: StripEntry) {
  // Stays above the early returns, since hooks must run in the same order on every render.
  const svg = useMemo(() => decodeSvgIcon(iconSVG, colors.white), [iconSVG]);
  const picture = iconImage || imagem;

  if (name === ALL_CATEGORIES) {
    return <Icon set="foundation" name="list-bullet" size={32} color={colors.white} />;
  }
  if (svg) return <SvgText svg={svg} size={SIZE} />;
  if (picture) {
    return (
      <Image
        source={{ uri: picture }}
        resizeMode="contain"
        tintColor={colors.white}
        style={{ width: SIZE, height: SIZE }}
      />
    );
  }
  // Only whether `icon` is truthy counts; its value does not choose the glyph.
  return icon ? <Icon set="material" name="category" size={SIZE} color={colors.white} /> : null;
}
