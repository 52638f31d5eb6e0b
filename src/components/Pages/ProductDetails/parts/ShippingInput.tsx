/*
 * Takes a postal code and lists the delivery options for one SKU. useShippingEstimate holds the
 * state: the field writes the code, the button or the keyboard's submit key starts the search, and
 * the options come back through the hook. Until there are options, a link for finding the postal
 * code takes the place of the list. Each option is then drawn by Option.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useShippingEstimate } from '../useShippingEstimate';
import { Icon } from '@/components/Shared/Icon';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { TextInput } from '@/components/Shared/TextInput';
import { GREEN_TEXT } from '@/components/Shop/ProductCard/cardColors';
import { buildSettings } from '@/config/environmentConstants';
import { openAddress } from '@/platform/openAddress';
import type { EstimatedOption } from '@/services/checkout/shippingEstimate';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { deliveryTime } from '@/utils/delivery';
import { convertPriceForReal, formatPrice } from '@/utils/prices';

/** The shipping estimate form. `productId` is the SKU id. */
export function ShippingInput({ productId }: { productId: string }) {
  // isComplete enables the button and gives it its colour. The keyboard's submit key calls search
  // directly, so search can also run with an incomplete code. isSearching swaps the icon for a
  // spinner and marks the button as busy, but does not disable it.
  const { postalCode, setPostalCode, isComplete, options, isSearching, search, reset } =
    useShippingEstimate(productId);
  // The clear button exists only while the field has text, and it calls reset. ReadAloud stays
  // around both the link and the list and gets the title only when there is at least one option;
  // in the other cases its text is undefined.
  return (
    <View style={styles.block}>
      <Text accessibilityRole="header" size={fontSizes.subtitle} family={fonts.semibold}>
        Calcule o frete e o prazo de entrega
      </Text>
      <View style={styles.row}>
        <View style={styles.field}>
          <TextInput
            value={postalCode}
            onChangeText={setPostalCode}
            onSubmitEditing={search}
            inputMode="numeric"
            autoComplete="postal-code"
            // No `maxLength`: it would cut the last digit of a pasted "01.001-000".
            placeholder="00000-000"
            placeholderTextColor={colors.blackGray}
            accessibilityLabel="CEP"
            style={styles.input}
          />
          {postalCode !== '' && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="Limpar o CEP"
              onPress={reset}
              style={styles.clear}
            >
              <Icon set="community" name="close" size={20} color={colors.blackGray} />
            </Pressable>
          )}
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Calcular"
          aria-disabled={!isComplete}
          aria-busy={isSearching}
          disabled={!isComplete}
          onPress={search}
          style={({ pressed }) => [
            styles.search,
            isComplete && styles.enabled,
            pressed && styles.pressed,
          ]}
        >
          {isSearching ? (
            <ActivityIndicator color={colors.white} />
          ) : (
            <Icon set="community" name="map-marker-radius-outline" color={colors.white} />
          )}
        </Pressable>
      </View>
      <ReadAloud text={options?.length ? OPTIONS_TITLE : undefined}>
        {options ? (
          <View style={styles.options}>
            <Text accessibilityRole="header" size={fontSizes.subtitle} family={fonts.semibold}>
              {OPTIONS_TITLE}
            </Text>
            {options.map((option, at) => (
              <Option key={at} {...option} />
            ))}
          </View>
        ) : (
          <Text
            // There is no fallback on a device without a browser.
            onPress={() => openAddress(buildSettings.POSTAL_CODE_SEARCH_URL).catch(() => {})}
            style={styles.link}
          >
            Não sei o CEP
          </Text>
        )}
      </ReadAloud>
    </View>
  );
}

/**
 * Serves as the visible heading and as the text for ReadAloud, so the two stay the same. It can
 * stand below the component because it is read while rendering, after the module has run.
 */
const OPTIONS_TITLE = 'Formas de Entrega';

/**
 * A price of 0 is a real price and reads "Frete Grátis!", so the check has to be against
 * undefined: a plain truth test would lose free shipping. An undefined price drops its line and
 * keeps the name. Other prices go through formatPrice before convertPriceForReal. An empty or
 * missing transitTime drops the last line.
 */
const Option = ({ price, name, transitTime }: EstimatedOption) => (
  <View style={styles.option}>
    <Icon set="community" name="home-outline" color={colors.darkGreen} />
    <View style={styles.optionText}>
      {price !== undefined && (
        <Text family={fonts.bold}>
          {price === 0 ? 'Frete Grátis!' : convertPriceForReal(formatPrice(price))}
        </Text>
      )}
      <Text color={colors.blackGray}>{name}</Text>
      {transitTime && <Text color={colors.blackGray}>{deliveryTime(transitTime)}</Text>}
    </View>
  </View>
);

/**
 * The input keeps 52 free on the right, exactly the width of the clear button laid over it, so the
 * digits don't run under the icon. Both are 54 high and have to change together. The search button
 * is grey until enabled, which comes later in the style array and so overrides the background.
 */
const styles = StyleSheet.create({
  block: { gap: 12, paddingHorizontal: 20, paddingVertical: 24 },
  row: { flexDirection: 'row', gap: 8 },
  field: { flex: 1 },
  input: {
    height: 54,
    paddingLeft: 16,
    paddingRight: 52,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: colors.inputBorder,
    backgroundColor: colors.white,
  },
  clear: {
    position: 'absolute',
    right: 0,
    width: 52,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
  },
  search: {
    width: 53,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: colors.grayText,
  },
  enabled: { backgroundColor: colors.sushi },
  pressed: { opacity: 0.7 },
  link: {
    alignSelf: 'flex-start',
    paddingVertical: 8,
    color: GREEN_TEXT,
    textDecorationLine: 'underline',
  },
  options: { gap: 12 },
  option: { flexDirection: 'row', gap: 12 },
  optionText: { flex: 1 },
});
