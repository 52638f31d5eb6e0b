/*
 * Lists a product's specifications as rows built from the entries of `buildProductSpecs`. An entry
 * with a drawing shows the icon and the value alone; one without a drawing puts its label before
 * the value. The product page uses the same rows with larger text and wider gaps.
 */
import { StyleSheet, View } from 'react-native';
import { buildProductSpecs } from './buildProductSpecs';
import { Path, Svg } from '@/components/Shared/Svg';
import { Text } from '@/components/Shared/Text';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  product?: CatalogProduct | null;
  /** The icon size in points. */
  size?: number;
  /**
   * Selects the larger layout, which ignores the dark theme and takes precedence over `compact`.
   */
  productPage?: boolean;
  /** Reduces the gap between lines. */
  compact?: boolean;
  theme?: string;
}

/** A product's key specifications, each with its icon or, without an icon, its label. */
export function ProductSpecs({ product, size = 16, productPage, compact, theme }: Props) {
  const isDark = theme === 'dark' && !productPage;
  // With both flags set the gap is 24, not 4.
  const gap = productPage ? 24 : compact ? 4 : 10;

  // The field name is the React key, so it should occur once in a product's `Icones`. Rows that
  // carry a label may take three lines instead of two, as the label uses up part of the space.
  return (
    <View style={{ gap }}>
      {buildProductSpecs(product).map(({ key, label, value, Icon: drawing }) => (
        <View key={key} style={[styles.row, productPage && styles.pageRow]}>
          {drawing && <Icon Svg={drawing} size={size} isDark={isDark} />}
          <Text
            numberOfLines={productPage || !drawing ? 3 : 2}
            style={[styles.text, productPage && styles.pageText, isDark && styles.darkText]}
          >
            {!drawing && (
              <Text family={fonts.semibold} color={colors.gray}>
                {productPage ? `•  ${label}: ` : `${label}: `}
              </Text>
            )}
            {value}
          </Text>
        </View>
      ))}
    </View>
  );
}

interface IconProps {
  /** The icon's SVG path. */
  Svg?: string;
  size?: number;
  isDark?: boolean;
}

/**
 * The prop is renamed to `path` because a local `Svg` would hide the imported component of that
 * name in the markup below.
 */
function Icon({ Svg: path, size = 16, isDark }: IconProps) {
  if (!path) return null;
  // The view box matches the 24 × 24 grid of the paths, so `size` scales the drawing without
  // cropping it.
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24" style={[styles.icon]}>
      <Path d={path} fill={isDark ? colors.primaryColor : colors.primaryColorDark} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  pageRow: { gap: 16 },
  icon: { flexShrink: 0 },
  text: { flexShrink: 1, color: colors.gray, fontSize: fontSizes.showCase.text },
  pageText: { fontSize: fontSizes.subtitle },
  darkText: { color: colors.white },
});
