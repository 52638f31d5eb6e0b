import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import type { ScreenProps } from '@/navigation/params';
import { specText } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export function TechSheetPage({ route }: ScreenProps<'TechSheet'>) {
  const { product } = route.params;
  return (
    // Focusable, so that a keyboard can scroll a page without controls.
    <ScrollView tabIndex={0} showsVerticalScrollIndicator={false} style={styles.page}>
      <Text
        accessibilityRole="header"
        aria-level={1}
        size={fontSizes.priceHighlight}
        style={styles.title}
      >
        Ficha técnica
      </Text>
      <View role="table">
        {product['Ficha técnica']?.map((name, at) => (
          <View key={at} role="row" style={[styles.row, at % 2 === 1 && styles.oddRow]}>
            <Text role="rowheader" style={[styles.cell, styles.name]}>
              {name}
            </Text>
            <Text role="cell" style={[styles.cell, styles.value]}>
              {specText(product, name)}
            </Text>
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.white },
  title: { padding: 16, fontFamily: fonts.bold },
  row: { flexDirection: 'row', borderBottomWidth: 1, borderColor: colors.background },
  oddRow: { backgroundColor: colors.background },
  cell: { paddingHorizontal: 8, paddingVertical: 14, fontSize: fontSizes.fixed.text },
  name: { width: '35%', fontFamily: fonts.heading, textAlign: 'right' },
  value: { width: '65%', paddingRight: 16, color: colors.subtitle },
});
