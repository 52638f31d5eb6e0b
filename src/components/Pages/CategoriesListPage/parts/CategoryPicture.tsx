import { useMemo } from 'react';
import { Image } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { SvgText } from '@/components/Shared/SvgText';
import type { MenuCategory } from '@/services/catalogue/menuCategories';
import { colors } from '@/theme/colors';
import { decodeSvgIcon } from '@/utils/decodeSvgIcon';

const SIZE = 32;

/** A category's icon, tinted green whether it is an SVG or an image. */
export function CategoryPicture({ iconSVG, iconImage, imagem }: Partial<MenuCategory>) {
  const svg = useMemo(() => decodeSvgIcon(iconSVG, colors.greenLime), [iconSVG]);
  const uri = iconImage || imagem;
  if (svg) return <SvgText svg={svg} size={SIZE} />;
  if (!uri) return <Icon set="material" name="category" size={SIZE} color={colors.greenLime} />;
  return (
    <Image
      source={{ uri }}
      resizeMode="stretch"
      tintColor={colors.greenLime}
      style={{ width: SIZE, height: SIZE }}
    />
  );
}
