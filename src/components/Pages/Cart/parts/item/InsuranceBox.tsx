import { Pressable, StyleSheet, View } from 'react-native';
import { insuranceInForce } from './insuranceInForce';
import { Icon } from '@/components/Shared/Icon';
import { Shimmer } from '@/components/Shared/Shimmer';
import { Text } from '@/components/Shared/Text';
import {
  type InsuranceSelection,
  setActiveInsuranceProd,
  useCartProducts,
} from '@/contexts/Cart/useCartProducts';
import type { OrderFormItem } from '@/services/checkout/orderForm';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes, lengths } from '@/theme/sizes';
import { formatPriceReal, getMinimumValidPrice } from '@/utils/prices';

interface Props {
  /** The product's selections, one for each risk that can be insured. */
  insuranceData: InsuranceSelection[];
  /** The order form's warranty lines. */
  insuranceItems: OrderFormItem[];
  openModalInsurance?(): void;
  onlyRead?: boolean;
}

/** The strip that shows a product's warranty and opens the warranty modal. */
export function InsuranceBox(props: Props) {
  const { insuranceData, insuranceItems, openModalInsurance, onlyRead = false } = props;
  const insuranceProds = useCartProducts((cart) => cart.insuranceProds);
  const isLoadingInsurance = useCartProducts((cart) => cart.isLoadingInsurance);

  if (isLoadingInsurance) {
    return (
      <View accessible role="progressbar" aria-label="Atualizando o seguro" style={styles.loading}>
        <Shimmer height={35} />
      </View>
    );
  }

  const inForce = insuranceInForce(insuranceData, insuranceProds, insuranceItems);
  const startingAt = getMinimumValidPrice(
    insuranceData.flatMap((entry) => [entry.pricePeriodOfCover1, entry.pricePeriodOfCover2]),
  );
  const open = () => {
    setActiveInsuranceProd(insuranceData[0]!.productId);
    openModalInsurance?.();
  };

  return (
    <Pressable
      accessibilityRole="button"
      disabled={onlyRead}
      onPress={open}
      style={({ pressed }) => [
        styles.strip,
        inForce ? styles.insured : styles.offer,
        pressed && styles.pressed,
      ]}
    >
      <Icon
        set="community"
        name={inForce ? 'shield-check-outline' : 'shield-outline'}
        color={inForce ? colors.greenBadgeColor : colors.white}
      />
      {inForce ? (
        <Text style={styles.text}>
          Seguro de {inForce.label} aplicado{' '}
          <Text family={fonts.bold}>{formatPriceReal(inForce.amount)}</Text>
        </Text>
      ) : (
        <Text color={colors.white} style={styles.text}>
          Contrate o seguro
          <Text family={fonts.bold}> a partir de {formatPriceReal(startingAt)}</Text>
        </Text>
      )}
      {!onlyRead && (
        <Icon
          set="feather"
          name="chevron-right"
          size={20}
          color={inForce ? colors.greenBadgeColor : colors.white}
        />
      )}
    </Pressable>
  );
}

/** Shared with the placeholder, to avoid a layout shift. */
const HEIGHT = 56;

const around = { marginHorizontal: 16, marginBottom: 16, borderRadius: 8, minHeight: HEIGHT };

const styles = StyleSheet.create({
  loading: {
    ...around,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: colors.lightGray,
  },
  strip: {
    ...around,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: colors.greenBadgeColor,
  },
  insured: { backgroundColor: colors.white },
  offer: { backgroundColor: colors.greenBadgeColor },
  pressed: { opacity: 0.7 },
  text: { flex: 1, fontSize: fontSizes.smallText, lineHeight: lengths[18] },
});
