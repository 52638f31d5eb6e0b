import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { QuantityButton } from './QuantityButton';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes, lengths } from '@/theme/sizes';

interface Props {
  quantity: number;
  /** A quantity change is running. */
  isBusy: boolean;
  /** The product's name, for screen readers. */
  name: string;
  onLess(): void;
  onMore(): void;
}

export const Quantity = ({ quantity, isBusy, name, onLess, onMore }: Props) => (
  <View style={styles.row}>
    <QuantityButton title="-" label={`Diminuir a quantidade de ${name}`} onPress={onLess} />
    <ReadAloud
      accessible
      text={isBusy ? `Quantidade: ${quantity}` : undefined}
      accessibilityLabel={`Quantidade: ${quantity}`}
      aria-busy={isBusy}
    >
      <Text style={[styles.number, isBusy && styles.asked]}>{quantity}</Text>
      {isBusy && <ActivityIndicator size={12} color={colors.darkGreen} style={styles.busy} />}
    </ReadAloud>
    <QuantityButton title="+" label={`Aumentar a quantidade de ${name}`} onPress={onMore} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  number: {
    minWidth: lengths[36],
    fontFamily: fonts.semibold,
    fontSize: fontSizes.subtitle,
    lineHeight: lengths[22],
    textAlign: 'center',
  },
  asked: { color: colors.blackGray },
  busy: { position: 'absolute', left: 0, right: 0, bottom: -11 },
});
