import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AutocompleteRedirect } from './AutocompleteRedirect';
import { HeaderBar } from './HeaderBar';
import { fixedHeaderSide, HEADER_SEARCH_GAP, HEADER_SIDE_SLOT_WIDTH } from './headerMetrics';
import type { AppNavigation } from '@/navigation/params';

interface Props {
  /** Without it, the field starts at the bar's left edge. */
  left?: ReactNode;
  leftWidth?: number;
  right: ReactNode;
  /** The search field; defaults to the one that opens the search screen. */
  children?: ReactNode;
}

/** A header bar with the search field between its buttons. */
export function SearchBar({ left, leftWidth = HEADER_SIDE_SLOT_WIDTH, right, children }: Props) {
  const navigation = useNavigation<AppNavigation>();
  return (
    <HeaderBar>
      {left && <View style={[styles.side, fixedHeaderSide(leftWidth)]}>{left}</View>}
      <View style={[styles.search, left ? styles.besideLeft : null]}>
        {children ?? <AutocompleteRedirect isHeader navigation={navigation} />}
      </View>
      <View style={[styles.side, fixedHeaderSide(HEADER_SIDE_SLOT_WIDTH)]}>{right}</View>
    </HeaderBar>
  );
}

const styles = StyleSheet.create({
  side: { minHeight: 32, alignItems: 'center', justifyContent: 'center' },
  // Stays above the neighbouring buttons, whose touch areas overlap its ends.
  search: {
    zIndex: 1,
    flex: 1,
    minWidth: 0,
    marginRight: HEADER_SEARCH_GAP,
    overflow: 'hidden',
  },
  besideLeft: { marginLeft: HEADER_SEARCH_GAP },
});
