import { StyleSheet } from 'react-native';
import { ResultsBar } from '@/components/Shop/Filters/ResultsBar';
import { colors } from '@/theme/colors';

interface Props {
  onFilterPress(): void;
  onSortPress(): void;
}

export const FilterBar = ({ onFilterPress, onSortPress }: Props) => (
  <ResultsBar onFilter={onFilterPress} onSort={onSortPress} style={styles.bar} />
);

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    height: 48,
    backgroundColor: colors.white,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.08)',
  },
});
