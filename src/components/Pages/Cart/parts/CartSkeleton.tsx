/*
 * Draws a placeholder cart of itemCount rows followed by a delivery placeholder; only the first
 * row includes the insurance part.
 */
import { StyleSheet, View } from 'react-native';
import { AddressShippingSkeleton } from './delivery/AddressShippingSkeleton';
import { CartItemRowSkeleton } from './item/CartItemRowSkeleton';

export const CartSkeleton = ({ itemCount = 3 }: { itemCount?: number }) => (
  <View>
    {Array.from({ length: itemCount }, (_, at) => (
      <View key={at} style={styles.row}>
        <CartItemRowSkeleton withInsurance={at === 0} />
      </View>
    ))}
    <AddressShippingSkeleton />
  </View>
);

const styles = StyleSheet.create({ row: { marginTop: 15 } });
