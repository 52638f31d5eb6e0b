/*
 * Shows a product with the items of its kit and keeps track of the ticked ones. Ticks are held as
 * item indexes in local state; the rows change them through one toggle function, and the total and
 * the items to buy are derived from them on each draw. The ticked items are published through a
 * ref, so buy buttons inside and outside the block can read and clear them without sharing the
 * state.
 */
import { memo, type RefObject, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createKitSelectionHandle, type KitSelectionHandle } from '../kitSelection';
import { BuyButtons } from './BuyButtons';
import { KitItemRow } from './KitItemRow';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { GREEN_TEXT } from '@/components/Shop/ProductCard/cardColors';
import type { KitLookItem } from '@/services/catalogue/kits';
import { type CatalogProduct, offerOf } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { convertPriceForReal } from '@/utils/prices';

interface Props {
  productInfo: CatalogProduct;
  kitLookData: readonly KitLookItem[];
  selectionRef: RefObject<KitSelectionHandle>;
}

/**
 * A missing or non-numeric field counts as 0, so a single one can't turn the sum into NaN: 10,
 * undefined and '5.5' give 15.5.
 */
const sum = (items: readonly KitLookItem[], field: 'priceWithDiscount' | 'valueSaved') =>
  items.reduce((total, item) => total + (Number(item[field]) || 0), 0);

/** The kit block: discounted items that can be ticked and bought with the product. */
export const KitLook = memo(function KitLook({ productInfo, kitLookData, selectionRef }: Props) {
  // The ticked items. The block is remounted for another kit, which clears them.
  const [places, setPlaces] = useState<readonly number[]>([]);
  // Filtering the kit keeps its order, whatever the order of ticking: places [2, 0] gives item 0,
  // then item 2.
  const ticked = kitLookData.filter((_, at) => places.includes(at));

  // The updater works on the latest ticks, so the callback needs no dependencies and stays the
  // same function; memoised rows whose props are unchanged can then skip a redraw. From [0, 2],
  // toggling 2 gives [0] and toggling 1 gives [0, 2, 1].
  const toggle = useCallback(
    (at: number) =>
      setPlaces((before) =>
        before.includes(at) ? before.filter((place) => place !== at) : [...before, at],
      ),
    [],
  );

  // There is deliberately no dependency list. The handle holds the ticked items of one render, so
  // it has to be replaced after each one, or the buttons would read old ticks. The cleanup also
  // runs before every replacement, and the empty handle lasts only until the effect sets the new
  // one.
  useEffect(() => {
    selectionRef.current = { getSelectedItems: () => ticked, reset: () => setPlaces([]) };
    // The buy box must not add the ticks of a kit that is no longer shown.
    return () => void (selectionRef.current = createKitSelectionHandle());
  });

  const { Price, ListPrice } = offerOf(productInfo);
  // The first SKU supplies the picture and the name. Without one, the product's own name is shown.
  const [sku] = productInfo.items ?? [];
  // A price of 100 with ticked items at 20 and 30 gives 150. A missing price counts as 0, and a
  // total of 0 is drawn as fixed text below.
  const total = (Price ?? 0) + sum(ticked, 'priceWithDiscount');
  return (
    <View style={styles.card}>
      <View style={styles.mainRow}>
        <Picture uri={sku?.images?.[0]?.imageUrl} width={95} height={95} />
        <View style={styles.mainText}>
          <Text size={fontSizes.fixed.text}>
            <Text family={fonts.semibold}>Este item: </Text>
            {sku?.name ?? productInfo.productName}
          </Text>
          <Text size={fontSizes.fixed.text} color={colors.subtitle}>
            DE:{' '}
            {!!Price && !!ListPrice && ListPrice !== Price && (
              <Text style={styles.struck}>{convertPriceForReal(ListPrice)}</Text>
            )}
          </Text>
          <Text size={fontSizes.fixed.text} family={fonts.bold} color={colors.subtitle}>
            POR: {convertPriceForReal(Price)}
          </Text>
        </View>
      </View>
      {kitLookData.map((item, at) => (
        <KitItemRow
          key={item.productId ?? item.id ?? at}
          item={item}
          at={at}
          isTicked={places.includes(at)}
          onToggle={toggle}
        />
      ))}
      <Text size={fontSizes.fixed.text} style={styles.total}>
        {'Preço total: '}
        <Text family={fonts.bold} size={fontSizes.fixed.largeText}>
          {total ? convertPriceForReal(total) : ' R$ 0,00'}
        </Text>
      </Text>
      <Text size={fontSizes.fixed.text} style={styles.saving}>
        Comprando junto você economiza{' '}
        <Text family={fonts.bold}>{convertPriceForReal(sum(kitLookData, 'valueSaved'))}</Text>
      </Text>
      <BuyButtons isKitLook isInKitBlock product={productInfo} kitSelection={selectionRef} />
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    padding: 16,
    borderRadius: 8,
    backgroundColor: colors.white,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.12)',
  },
  mainRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderColor: colors.grayLightBorder,
  },
  mainText: { flex: 1, gap: 4 },
  struck: { color: colors.blackGray, textDecorationLine: 'line-through' },
  total: { marginTop: 16, textAlign: 'center' },
  saving: {
    marginTop: 8,
    marginBottom: 16,
    color: GREEN_TEXT,
    textAlign: 'center',
  },
});
