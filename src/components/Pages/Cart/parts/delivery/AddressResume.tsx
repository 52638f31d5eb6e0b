/*
 * Shows one customer address and lets the customer pick or clear a delivery option for it.
 * useDeliveryOptions supplies the options, the products that cannot be delivered and the loading
 * and failure state. The choice is not kept here: a press goes out through setShippingData, and
 * the highlight is worked out from the shippingAddress in the cart store. Each address on the page
 * compares itself with that one stored value.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { addressLabel } from './addressLabel';
import { ShippingOptionsSkeleton } from './AddressShippingSkeleton';
import { useDeliveryOptions } from './useDeliveryOptions';
import { CircleCheckBox } from '@/components/Shared/CircleCheckBox';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { Text } from '@/components/Shared/Text';
import type { DeliveryOption } from '@/contexts/Cart/deliveryOptions';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import type { AppNavigation } from '@/navigation/params';
import type { AddressRecord } from '@/services/customers/masterData';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { lengths } from '@/theme/sizes';
import { deliveryTime } from '@/utils/delivery';
import { formatPriceReal } from '@/utils/prices';

interface Props {
  addressStateData: AddressRecord;
  /** The index in `allAdresses`. */
  addressIndex: number;
  /** Chooses a delivery option; undefined clears the choice. */
  setShippingData(option: DeliveryOption | undefined, address: AddressRecord): void;
  navigation: AppNavigation;
}

/** One address with its delivery options. */
export function AddressResume(props: Props) {
  const { addressStateData: address, addressIndex, setShippingData, navigation } = props;
  // An empty string means that no delivery is chosen, so isChosen has to rule it out before
  // reading the ids. It compares the address id as well as the option id, since an option id alone
  // would be marked under each address that offers it.
  const shippingAddress = useCartProducts((cart) => cart.shippingAddress);
  // Also used in the accessibility labels of the edit link and the option group, so that a screen
  // reader can tell several addresses apart.
  const label = addressLabel(address, addressIndex);
  // The watch ref must sit on the outer view, which is rendered in each state. While loading,
  // isNear decides whether the skeleton is drawn; otherwise only the blank space reserved by the
  // loading style is shown.
  const { watch, isNear, isLoading, ...quote } = useDeliveryOptions(address, label);
  const { options, undeliverable, hasFailed, retry } = quote;
  const { street, number, neighborhood, complement, postalCode, city, state } = address;

  // Compare by id: a refetch of the addresses replaces their records.
  const isChosen = ({ id }: DeliveryOption) =>
    shippingAddress !== '' &&
    shippingAddress.id === id &&
    shippingAddress.address.id === address.id;

  // Hands over the whole address record, with the cart as the place to go back to.
  const edit = () =>
    navigation.navigate('user', {
      screen: 'user-edit-adresses',
      params: { ad: address, isCart: true, back: { name: 'Carrinho', screen: 'carrinho' } },
    });

  // The messages depend on the state of the quote. Undeliverable products can be listed together
  // with options for the rest. The text saying that no delivery is available needs a finished,
  // successful quote, a postal code and two empty lists, so a failed quote shows the retry instead
  // of a wrong claim. Pressing the chosen option again sends undefined, which clears it.
  return (
    <View ref={watch} style={styles.address}>
      <View style={styles.heading}>
        <Text style={styles.label}>{label}</Text>
        <Text onPress={edit} accessibilityLabel={`Editar ${label}`} style={styles.link}>
          Editar
        </Text>
      </View>
      <Text style={styles.line}>
        {street}, {number || 'S/N'} - {neighborhood}
      </Text>
      {complement ? <Text style={styles.line}>{complement}</Text> : null}
      <Text style={styles.line}>
        CEP {postalCode || 'não informado'} - {city}/{state}
      </Text>
      {!isLoading && undeliverable.length > 0 && (
        <Text style={styles.undeliverable}>
          Não entregamos neste endereço: {undeliverable.map(({ name }) => name).join(', ')}. Escolha
          outro endereço ou remova do carrinho.
        </Text>
      )}
      {isLoading ? (
        <View style={styles.loading}>{isNear && <ShippingOptionsSkeleton />}</View>
      ) : (
        <View role="group" aria-label={`Entrega em ${label}`} style={styles.options}>
          {options.map((option) => (
            <Option
              key={option.id}
              option={option}
              isChosen={isChosen(option)}
              onPress={() => setShippingData(isChosen(option) ? undefined : option, address)}
            />
          ))}
        </View>
      )}
      {!isLoading && !hasFailed && postalCode && !options.length && !undeliverable.length && (
        <Text style={styles.line}>Não há entrega disponível para este endereço.</Text>
      )}
      {hasFailed && <LoadFailure text="Não foi possível calcular o frete." onRetry={retry} />}
    </View>
  );
}

interface OptionProps {
  option: DeliveryOption;
  isChosen: boolean;
  onPress(): void;
}

/**
 * Row and check box share one onPress, so a press on either does the same thing.
 */
function Option({ option, isChosen, onPress }: OptionProps) {
  const { name, price, shippingEstimate } = option;
  // A price of 0 is falsy and reads as free; the same test below turns the text green.
  const cost = price ? formatPriceReal(price) : 'Frete GRÁTIS';
  // The time is drawn outside the check box, so it is also joined into the check box's label;
  // otherwise a screen reader would not get it with the option.
  const time = deliveryTime(shippingEstimate);
  return (
    // Screen readers and the keyboard use the check box; the row only enlarges the touch target.
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={onPress}
      style={({ pressed }) => [styles.option, (isChosen || pressed) && styles.chosen]}
    >
      <CircleCheckBox
        value={isChosen}
        onChange={onPress}
        accessibilityLabel={`${name}, ${cost}, ${time}`}
      >
        <View style={styles.words}>
          <Text family={fonts.bold}>{name}</Text>
          <Text color={price ? colors.black : colors.greenBadgeColor}>{cost}</Text>
        </View>
      </CircleCheckBox>
      <Text style={styles.time}>{time}</Text>
    </Pressable>
  );
}

/**
 * Shared by the option rows and the loading placeholder: 2 * 56 plus the gap of 8 reserves 120. If
 * the gap in the options style changes, the 8 in the loading style must change with it.
 */
const OPTION_HEIGHT = 56;

/**
 * The border width belongs to the base option style and chosen only changes colours, so selecting
 * an option does not shift the layout.
 */
const styles = StyleSheet.create({
  address: { gap: 4, paddingVertical: 16, borderTopWidth: 1, borderColor: colors.grayLightBorder },
  heading: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1, fontFamily: fonts.bold },
  line: { color: colors.blackGray, lineHeight: lengths[20] },
  link: { color: colors.greenBadgeColor, fontFamily: fonts.semibold },
  undeliverable: { color: colors.feedback.errorText, lineHeight: lengths[20] },
  // As high as two options, so that nothing moves when they arrive.
  loading: { minHeight: 2 * OPTION_HEIGHT + 8, marginTop: 8 },
  options: { gap: 8, marginTop: 8 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: OPTION_HEIGHT,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.grayBorder,
  },
  chosen: { borderColor: colors.greenBadgeColor, backgroundColor: colors.lighterGreen },
  words: { flexShrink: 1, gap: 2, marginLeft: 12 },
  time: { fontFamily: fonts.bold },
});
