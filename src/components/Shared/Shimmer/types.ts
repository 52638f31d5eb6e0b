import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';

export interface ShimmerProps {
  width?: DimensionValue;
  height: number;
  radius?: number;
  style?: StyleProp<ViewStyle>;
}
