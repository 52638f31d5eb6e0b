import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { BarButton } from '@/components/Shop/Filters/FixedFilterBar';
import { colors } from '@/theme/colors';

interface Props {
  onFilterPress(): void;
  onSortPress(): void;
}

export const FilterBar = ({ onFilterPress, onSortPress }: Props) => (
  <View style={styles.bar}>
    <BarButton label="Filtro" onPress={onFilterPress}>
      <Icon set="material" name="filter-list" size={32} color={colors.greenLime} />
    </BarButton>
    <BarButton label="Ordenar" onPress={onSortPress}>
      <Icon
        set="material"
        name="compare-arrows"
        size={32}
        color={colors.greenLime}
        style={styles.turned}
      />
    </BarButton>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    height: 48,
    flexDirection: 'row',
    justifyContent: 'space-between',
    backgroundColor: colors.white,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.08)',
  },
  turned: { transform: [{ rotate: '90deg' }] },
});
