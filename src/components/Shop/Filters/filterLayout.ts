import { Dimensions, StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';

const isTall = Dimensions.get('window').height > 1020;

/** Column styles shared by the filter sheet and its skeleton. */
export const filterLayout = StyleSheet.create({
  body: { flex: 1, flexDirection: 'row' },
  groups: { flexGrow: 0, flexBasis: '44%', backgroundColor: '#F7F7F7' },
  group: {
    minHeight: isTall ? 100 : 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderLeftWidth: 4,
    borderLeftColor: colors.primaryColor,
  },
  openGroup: { backgroundColor: colors.lightGreen },
  options: { flex: 1 },
  option: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
});
