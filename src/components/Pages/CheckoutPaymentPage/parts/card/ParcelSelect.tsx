import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseButton } from '@/components/Shared/CloseButton';
import { Dialog } from '@/components/Shared/Dialog';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import type { InstallmentOffer } from '@/services/checkout/orderForm';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { formatPriceReal } from '@/utils/prices';

interface Props {
  parcels: InstallmentOffer[];
  /** The offer that is marked initially. */
  parcel: InstallmentOffer;
  /** Called with the marked offer however the sheet is closed. */
  closeSelectModal(chosen: InstallmentOffer): void;
}

const TITLE = 'Nº de parcelas';

/** The sheet for choosing the number of installments. */
export function ParcelSelect({ parcels, parcel, closeSelectModal }: Props) {
  const { top } = useSafeAreaInsets();
  const [marked, setMarked] = useState(parcel);
  const close = () => closeSelectModal(marked);
  return (
    <Dialog visible isSheet label={TITLE} onBack={close} style={styles.page}>
      <View style={[styles.header, { paddingTop: Math.max(12, top) }]}>
        <Text accessibilityRole="header" style={styles.title}>
          {TITLE}
        </Text>
        <CloseButton onPress={close} />
      </View>
      <ScrollView accessibilityRole="radiogroup" aria-label={TITLE} style={styles.list}>
        {parcels.map((each) => {
          const isMarked = each.count === marked.count;
          return (
            <Pressable
              key={each.count}
              accessibilityRole="radio"
              aria-checked={isMarked}
              onPress={() => setMarked(each)}
              style={[styles.row, isMarked && styles.marked]}
            >
              <Text style={styles.count}>{each.count}x</Text>
              <Text style={styles.value}>{formatPriceReal(each.value)}</Text>
            </Pressable>
          );
        })}
      </ScrollView>
      <NorvButton variant="sheet" borderRadius={5} margin={16} onPress={close}>
        Selecionar
      </NorvButton>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  page: { height: '100%', borderRadius: 0, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16 },
  title: { flex: 1, fontFamily: fonts.bold, fontSize: fontSizes.fixed.heading },
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: colors.grayLightBorder,
  },
  marked: { backgroundColor: colors.lightGreen },
  count: { fontFamily: fonts.semibold, fontSize: fontSizes.fixed.subtitle },
  value: { color: colors.blackGray, fontSize: fontSizes.fixed.text },
});
