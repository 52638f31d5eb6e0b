/*
 * Draws a grey placeholder on the frame, picture box and text column of a real row, so the layout
 * shifts little when the rows arrive.
 */
import { StyleSheet, View } from 'react-native';
import { rowStyles } from './rowStyles';
import { colors } from '@/theme/colors';

export const OrderNotificationSkeleton = () => (
  <View style={[rowStyles.frame, rowStyles.row]}>
    <View style={[rowStyles.picture, styles.square]} />
    <View style={rowStyles.texts}>
      <View style={[styles.bar, { width: '60%', height: 16, marginBottom: 4 }]} />
      <View style={[styles.bar, { width: '90%', height: 14 }]} />
      <View style={[styles.bar, { width: '50%', height: 12 }]} />
    </View>
  </View>
);

/**
 * `square` sets only the colour; its size comes from `rowStyles.picture`.
 */
const styles = StyleSheet.create({
  square: { backgroundColor: colors.grayBackground },
  bar: { borderRadius: 4, backgroundColor: colors.grayBackground, opacity: 0.5 },
});
