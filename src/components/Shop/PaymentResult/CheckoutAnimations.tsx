import { StyleSheet, View } from 'react-native';
import { type Drawing, DrawnAnimation, type DrawnStroke } from '@/components/Shared/DrawnAnimation';
import { errorAnimation } from '@/components/Shared/DrawnAnimation/errorAnimation';
import { successCheckAnimation } from '@/components/Shared/DrawnAnimation/successCheckAnimation';
import { colors } from '@/theme/colors';

const SIZE = 200;

const CARD = 'M12 16h40a4 4 0 0 1 4 4v24a4 4 0 0 1-4 4h-40a4 4 0 0 1-4-4v-24a4 4 0 0 1 4-4';
const green = (d: string, length: number, from: number, to: number): DrawnStroke => ({
  d,
  length,
  color: colors.greenLime,
  width: 3,
  from,
  to,
});

/** A card, then its stripe and its number. */
const paymentAnimation: Drawing = {
  size: 64,
  duration: 2000,
  strokes: [
    green(CARD, 153.2, 0, 0.5),
    green('M8 26h48', 48, 0.45, 0.7),
    green('M16 38h14', 14, 0.65, 0.85),
  ],
};

/** The checkout animations. Each fills its parent. */
export const ErrorLoad = () => (
  <View style={[styles.area, styles.above]}>
    <DrawnAnimation animation={errorAnimation} size={SIZE} />
  </View>
);

export const PaymentLoader = () => (
  <View style={[styles.area, styles.above]}>
    <DrawnAnimation animation={paymentAnimation} size={SIZE} loop />
  </View>
);

export const SuccessLoader = () => (
  <View style={styles.area}>
    <DrawnAnimation animation={successCheckAnimation} size={SIZE} />
  </View>
);

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  above: { zIndex: 1 },
});
