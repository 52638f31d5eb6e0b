import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  /** The number of applied filters. */
  filters?: number;
  /** The label of the applied sort. */
  sorting?: string;
  onFilter(): void;
  onSort(): void;
  style?: ViewStyle;
}

/** The fixed bar above the results. Its buttons show the applied filters and sort. */
export const ResultsBar = ({ filters, sorting, onFilter, onSort, style }: Props) => (
  <View style={[styles.bar, style]}>
    <BarButton label="Filtro" choice={filters ? `${filters} em uso` : undefined} onPress={onFilter}>
      <Icon set="material" name="filter-list" size={32} color={colors.greenLime} />
    </BarButton>
    <BarButton label="Ordenar" choice={sorting} onPress={onSort}>
      <Icon
        set="material"
        name="compare-arrows"
        size={32}
        color={colors.greenLime}
        style={styles.upright}
      />
    </BarButton>
  </View>
);

interface ButtonProps {
  label: string;
  choice?: string;
  onPress(): void;
  children: ReactNode;
}

const BarButton = ({ label, choice, onPress, children }: ButtonProps) => (
  <Pressable
    accessibilityRole="button"
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    onPress={onPress}
  >
    {children}
    <View>
      <Text style={styles.label}>{label}</Text>
      {choice && <Text style={styles.choice}>{choice}</Text>}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  bar: {
    height: 50,
    flexDirection: 'row',
    justifyContent: 'space-between',
    backgroundColor: colors.lightColor,
  },
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 16 },
  pressed: { opacity: 0.6 },
  upright: { transform: [{ rotate: '90deg' }] },
  label: { color: colors.subtitle, fontFamily: fonts.semibold, fontSize: fontSizes.fixed.subtitle },
  choice: { color: colors.subtitle, fontSize: fontSizes.fixed.caption },
});
