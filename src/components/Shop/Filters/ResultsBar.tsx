import { StyleSheet, View, type ViewStyle } from 'react-native';
import { FilterBarButton } from './FilterBarButton';
import { Icon } from '@/components/Shared/Icon';
import { colors } from '@/theme/colors';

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
    <FilterBarButton
      label="Filtro"
      choice={filters ? `${filters} em uso` : undefined}
      onPress={onFilter}
    >
      <Icon set="material" name="filter-list" size={32} color={colors.greenLime} />
    </FilterBarButton>
    <FilterBarButton label="Ordenar" choice={sorting} onPress={onSort}>
      <Icon
        set="material"
        name="compare-arrows"
        size={32}
        color={colors.greenLime}
        style={styles.upright}
      />
    </FilterBarButton>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    height: 50,
    flexDirection: 'row',
    justifyContent: 'space-between',
    backgroundColor: colors.lightColor,
  },
  upright: { transform: [{ rotate: '90deg' }] },
});
