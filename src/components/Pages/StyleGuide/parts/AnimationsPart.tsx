/*
 * Shows the three payment animations in one column.
 */
import { StyleSheet, View } from 'react-native';
import {
  ErrorLoad,
  PaymentLoader,
  SuccessLoader,
} from '@/components/Shop/PaymentResult/CheckoutAnimations';

export const AnimationsPart = () => (
  <View style={styles.column}>
    <PaymentLoader />
    <SuccessLoader />
    <ErrorLoad />
  </View>
);

/**
 * A scroll view sets no limit to its content's height, so the column brings its own.
 */
const styles = StyleSheet.create({ column: { height: 600 } });
