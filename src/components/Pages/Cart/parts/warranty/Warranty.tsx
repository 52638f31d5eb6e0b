import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { shortLabel } from './planLabels';
import { contractedPick, orderedRisks, type Pick, proposedPick } from './planPicks';
import { WarrantyBox } from './WarrantyBox';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { buildSettings } from '@/config/environmentConstants';
import { updateInsurance } from '@/contexts/Cart/warranties';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { openAddress } from '@/platform/openAddress';
import { type InsuredItem, plansOf, type RiskType } from '@/services/checkout/insurances';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import type { ProductClusters } from '@/utils/prices';
import { printError } from '@/utils/printError';

interface Props {
  insurance: InsuredItem;
  /** Called once on mount with the plan that the cart holds; 0 for none. */
  setPrevActive(selected: number): void;
  productClusters?: ProductClusters;
}

/** A product's plans as radio buttons. */
export function Warranty({ insurance, setPrevActive, productClusters }: Props) {
  const selectedInsurances = useCartProducts((cart) => cart.selectedInsurances);
  const { productId, riskTypes } = insurance;

  const pick = (picked?: Pick) => {
    for (const { code } of riskTypes) {
      updateInsurance(productId, code, code === picked?.code ? picked.selected : 0);
    }
  };

  const open = useEffectEvent(() => {
    const contracted = contractedPick(insurance, selectedInsurances);
    setPrevActive(contracted?.selected ?? 0);
    pick(contracted ?? proposedPick(insurance));
  });
  useEffect(() => open(), []);

  const isPicked = (code: string, selected: number) =>
    selectedInsurances.some(
      (entry) =>
        entry.productId === productId && entry.code === code && entry.selected === selected,
    );

  return orderedRisks(insurance).map((riskType) => (
    <View key={riskType.code} style={styles.section}>
      <View accessibilityRole="radiogroup" style={styles.plans}>
        {plansOf(riskType).map((plan, at) => (
          <WarrantyBox
            key={plan.id}
            warranty={plan}
            code={riskType.code}
            active={isPicked(riskType.code, at + 1)}
            onPress={() => pick({ code: riskType.code, selected: at + 1 })}
            productClusters={productClusters}
          />
        ))}
      </View>
      <Benefits {...riskType} />
    </View>
  ));
}

function Benefits({ code, label, benefits = [] }: RiskType) {
  const isExtended = code === 'EW';
  const openPage = () =>
    openAddress(buildSettings.INSURER_SITE_URL).catch((error) =>
      printError('Error opening the insurer’s page:', error),
    );
  return (
    <>
      <Text size={fontSizes.fixed.text} family={fonts.semibold}>
        Incluso no Seguro {isExtended ? 'Garantia Estendida' : shortLabel(label)}:
      </Text>
      {benefits.map((benefit) => (
        <View key={benefit.id} style={styles.benefit}>
          <Icon set="feather" name="check" size={18} color={colors.greenBadgeColor} />
          <Text size={fontSizes.fixed.text} style={styles.words}>
            {benefit.label.trim()}
          </Text>
        </View>
      ))}
      <Pressable accessibilityRole="link" onPress={openPage} style={styles.more}>
        <Text size={fontSizes.fixed.text} style={styles.link}>
          {isExtended
            ? 'Saiba mais sobre o seguro garantia estendida'
            : 'Saiba mais sobre o seguro'}
        </Text>
        <Icon set="feather" name="arrow-right" size={18} color={colors.greenBadgeColor} />
      </Pressable>
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, padding: 16, borderRadius: 8, backgroundColor: colors.white },
  plans: { gap: 10, marginBottom: 4 },
  benefit: { flexDirection: 'row', gap: 8 },
  words: { flex: 1, color: colors.blackGray, lineHeight: 20 },
  more: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 8 },
  link: { flexShrink: 1, color: colors.greenBadgeColor, fontFamily: fonts.semibold },
});
