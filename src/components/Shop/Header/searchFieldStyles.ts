import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

/** Styles shared by the search field and the button that opens the search screen. */
export const searchField = StyleSheet.create({
  // Outside a header the box has a border, on a grey band.
  band: { backgroundColor: '#e0e0e0' },
  box: {
    width: '100%',
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: colors.white,
  },
  framed: { borderWidth: 1, borderColor: '#bdbdbd' },
  text: { flexShrink: 1, width: '90%', color: colors.gray, fontSize: fontSizes.fixed.subtitle },
});
