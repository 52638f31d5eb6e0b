import { StyleSheet } from 'react-native';
import { cardColors } from './cardColors';
import { isCopilotPc } from './clusters';
import { Text } from '@/components/Shared/Text';
import type { CatalogProduct } from '@/services/catalogue/products';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  product: CatalogProduct;
  theme?: string;
  /** The font size of the name. */
  size?: number;
  /** Cuts the name after two lines and the model after one. */
  isCut?: boolean;
}

/** The product's name, "Copilot+ PC" label and model. */
export function ProductNames({ product, theme, size = fontSizes.text, isCut }: Props) {
  const look = cardColors(theme);
  return (
    <>
      <Text
        numberOfLines={isCut ? 2 : undefined}
        family={fonts.heading}
        size={size}
        color={look.text}
      >
        {product.productName}
      </Text>
      {isCopilotPc(product) && (
        <Text size={fontSizes.fixed.text} color={look.copilot}>
          Copilot+ PC
        </Text>
      )}
      {product.Modelo?.length ? (
        <Text numberOfLines={isCut ? 1 : undefined} style={[styles.model, { color: look.detail }]}>
          {product.Modelo}
        </Text>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ model: { fontSize: fontSizes.reviewStarsText } });
