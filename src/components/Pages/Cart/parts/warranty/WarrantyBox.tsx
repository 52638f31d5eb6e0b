import { Pressable, StyleSheet, View } from 'react-native';
import { shortLabel } from './planLabels';
import { Text } from '@/components/Shared/Text';
import type { InsurancePlan } from '@/services/checkout/insurances';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import {
  formatPriceReal,
  getClusterInstallmentOverride,
  type ProductClusters,
} from '@/utils/prices';

interface Props {
  warranty: InsurancePlan;
  /** The code of the plan's risk type. */
  code: string;
  active: boolean;
  onPress(): void;
  /** The insured product's clusters, which set the number of installments. */
  productClusters?: ProductClusters;
}

export function WarrantyBox({ warranty, code, active, onPress, productClusters }: Props) {
  const { label, price, periodOfCover } = warranty;
  const isOneYear = Number(periodOfCover) === 1;
  const title =
    code === 'EW'
      ? `${isOneYear ? '+12 meses' : '+24 meses'} de garantia`
      : `${shortLabel(label)} ${isOneYear ? 'de 1 ano' : 'de 2 anos'}`;
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={active}
      onPress={onPress}
      style={({ pressed }) => [styles.card, active && styles.active, pressed && styles.pressed]}
    >
      {!isOneYear && <Text style={styles.ribbon}>Melhor custo-benefício</Text>}
      <View style={styles.row}>
        <View style={[styles.circle, active && styles.filled]} />
        <Text size={fontSizes.fixed.text} style={styles.title}>
          {title}
        </Text>
        <View style={styles.price}>
          <Text style={styles.amount}>{formatPriceReal(price)}</Text>
          <Text style={styles.installments}>
            à vista ou em até {getClusterInstallmentOverride(productClusters) ?? 12}x sem juros
          </Text>
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: 8,
    borderColor: colors.grayLightBorder,
    backgroundColor: colors.white,
  },
  active: { borderColor: colors.greenLime },
  pressed: { backgroundColor: colors.lighterGreen },
  ribbon: {
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderBottomRightRadius: 8,
    color: colors.white,
    backgroundColor: colors.greenBadgeColor,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.caption,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, padding: 12 },
  circle: { width: 20, height: 20, borderWidth: 2, borderRadius: 10, borderColor: colors.gray },
  filled: { borderWidth: 6, borderColor: colors.greenBadgeColor },
  title: { flex: 1, fontFamily: fonts.semibold, lineHeight: 20 },
  price: { flexShrink: 1, alignItems: 'flex-end', maxWidth: '50%' },
  amount: { fontFamily: fonts.bold, fontSize: fontSizes.fixed.subtitle },
  installments: { color: colors.blackGray, fontSize: fontSizes.fixed.caption, textAlign: 'right' },
});
