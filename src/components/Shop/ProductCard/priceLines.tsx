/*
 * Builds two texts of a card's price area: the former price and the installment offer. Both are
 * plain functions that return elements, so they use no hooks and can be called inside another
 * component's markup. Colours come from the card theme, and the amounts are formatted by
 * `convertPriceForReal`.
 */
import { StyleSheet } from 'react-native';
import { cardColors } from './cardColors';
import { sayInstead } from '@/components/Shared/sayInstead';
import { Text } from '@/components/Shared/Text';
import type { CommertialOffer } from '@/services/catalogue/products';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import {
  convertPriceForReal,
  getAmountInstallments,
  type Installment,
  type ProductClusters,
} from '@/utils/prices';

/**
 * The struck list price. Without a discount it renders an empty line, so that cards keep the same
 * height.
 */
export function renderWithoutDiscount(
  { Price = 0, ListPrice = 0 }: CommertialOffer,
  theme?: string,
  isAlwaysStruck = false,
) {
  // A missing or zero price never counts as reduced. 1200 against a price of 1000 is struck; 1000
  // against 1000 is struck only with `isAlwaysStruck`, which lowers the threshold to 0.
  const isReduced = Price > 0 && ListPrice > (isAlwaysStruck ? 0 : Price);
  return (
    <Text
      {...(isReduced
        ? sayInstead(`De ${convertPriceForReal(ListPrice)}`)
        : { 'aria-hidden': true })}
      style={[styles.former, isReduced && styles.struck, { color: cardColors(theme).struck }]}
    >
      {isReduced ? convertPriceForReal(ListPrice) : ' '}
    </Text>
  );
}

/** Renders "ou até 10x de R$ 399,90", to be nested in a `Text`. */
export function findInstallmentsOptions(
  installments: Installment[] | undefined,
  productClusters?: ProductClusters,
  theme?: string,
) {
  // Nothing is checked here, so the caller must first make sure that there is an installment plan,
  // as `PriceBlock` does.
  const { amountInstallments, valueInstallment } = getAmountInstallments(
    installments,
    productClusters,
  );
  return (
    <Text style={[styles.installments, { color: cardColors(theme).detail }]}>
      {'ou até '}
      <Text family={fonts.semibold}>
        {`${amountInstallments}x de ${convertPriceForReal(valueInstallment)}`}
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  former: { fontSize: fontSizes.fixed.caption },
  struck: { textDecorationLine: 'line-through' },
  installments: { fontSize: fontSizes.smallText },
});
