import { StyleSheet, View } from 'react-native';
import { FilterBarButton } from './FilterBarButton';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props {
  openFilterMenu(): void;
  /** Shows "Filtro". */
  showFilter?: boolean;
  /** Shows "Comparar". */
  showCompare?: boolean;
  /** Compare mode is on. */
  showToCompare?: boolean;
  openToCompare?(): void;
  closeFilter?(): void;
  /** The label of the applied sort. */
  sorting?: string;
}

/** The bar above a listing with its filter and compare buttons. */
export function FixedFilterBar({
  openFilterMenu,
  showFilter = true,
  showCompare = true,
  showToCompare = false,
  openToCompare,
  closeFilter,
  sorting,
}: Props) {
  if (!showFilter && !showToCompare) return null;
  return (
    <View style={styles.bar}>
      <FilterBarButton label="Filtro" onPress={openFilterMenu}>
        <Icon set="material" name="filter-list" size={32} color={colors.greenLime} />
      </FilterBarButton>
      {showToCompare ? (
        <FilterBarButton label="Parar de comparar" isIconLast onPress={closeFilter}>
          <Icon set="feather" name="x" size={25} color={colors.greenLime} />
        </FilterBarButton>
      ) : (
        <>
          {showCompare && (
            <FilterBarButton label="Comparar" onPress={openToCompare}>
              <Icon set="material" name="compare-arrows" size={32} color={colors.greenLime} />
            </FilterBarButton>
          )}
          {sorting ? <Text style={styles.sorting}>{sorting}</Text> : null}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: colors.white,
  },
  sorting: {
    flexShrink: 1,
    marginRight: 16,
    color: colors.blackGray,
    fontSize: fontSizes.fixed.text,
  },
});
