import type { ReactNode } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, View } from 'react-native';
import { BOLETO, CARD, PIX } from '../../paymentOptions';
import { PaymentIcon } from './PaymentIcon';
import { Shimmer } from '@/components/Shared/Shimmer';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  group: string;
  isSelected?: boolean;
  /** Missing while the option is still being priced. */
  onPress?(event: GestureResponderEvent): void;
  /** Rendered below the option while it is selected. */
  details?: ReactNode;
  /** The prices. */
  children?: ReactNode;
}

/** The wallet has no entry: its icon shows its name. */
const NAMES: Record<string, string | undefined> = {
  [PIX]: 'PIX',
  [BOLETO]: 'Boleto',
  [CARD]: 'Crédito',
};

const look = colors.cartPayment.paymentOption;

/** One payment option. Its height is the same with and without prices. */
export function PaymentCard({ group, isSelected = false, onPress, details, children }: Props) {
  return (
    <View style={[styles.card, isSelected && styles.selected]}>
      <Pressable
        accessibilityRole="radio"
        aria-checked={isSelected}
        aria-disabled={!onPress}
        disabled={!onPress}
        onPress={onPress}
        style={styles.row}
      >
        <View style={styles.icon}>
          <PaymentIcon group={group} isActive={isSelected} />
        </View>
        <View style={styles.label}>
          <Text style={styles.words}>
            {group === CARD && 'Cartão de \n'}
            <Text family={fonts.bold}>{NAMES[group]}</Text>
          </Text>
        </View>
        <View style={styles.prices}>
          {children ?? (
            <>
              <Shimmer width="50%" height={14} />
              <Shimmer width="80%" height={14} />
            </>
          )}
        </View>
      </Pressable>
      {isSelected && details}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderWidth: 2,
    borderRadius: 8,
    borderColor: look.borderUnselected,
    backgroundColor: look.backgroundUnselected,
  },
  selected: { borderColor: look.borderSelected, backgroundColor: look.background },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 102, padding: 10 },
  icon: { width: '15%' },
  // Fits "Crédito" in a narrow window with large text.
  label: { width: '25%' },
  words: { fontSize: fontSizes.fixed.text, lineHeight: 18 },
  prices: { width: '60%', alignItems: 'flex-end', gap: 4 },
});
