import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TermsOverlayComponent } from './TermsOverlayComponent';
import { useGeneralConditions } from './useGeneralConditions';
import { Warranty } from './Warranty';
import { CloseButton } from '@/components/Shared/CloseButton';
import { Dialog } from '@/components/Shared/Dialog';
import { Icon } from '@/components/Shared/Icon';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { updateInsurance, updateInsuranceCart } from '@/contexts/Cart/warranties';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { productList, productsAddress } from '@/services/catalogue/products';
import { useFetch } from '@/services/http/useFetch';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** The warranty modal for the active product. Mount it only while it is open. */
export function ExtendedWarranty({ onClose }: { onClose(): void }) {
  const activeInsuranceProd = useCartProducts((cart) => cart.activeInsuranceProd);
  const insuranceProds = useCartProducts((cart) => cart.insuranceProds);
  const selectedInsurances = useCartProducts((cart) => cart.selectedInsurances);
  const [atOpening] = useState(() =>
    selectedInsurances.filter(({ productId }) => productId === activeInsuranceProd),
  );
  const contracted = useRef(0);
  const [isTermsOpen, setIsTermsOpen] = useState(false);
  const [isPdfOpen, setIsPdfOpen] = useState(false);
  const conditions = useGeneralConditions();
  const { data } = useFetch(
    activeInsuranceProd && productsAddress([activeInsuranceProd]),
    productList,
  );
  const offers = insuranceProds.filter(({ productId }) => productId === activeInsuranceProd);

  function leaveAsItWas() {
    for (const { productId, code, selected } of atOpening) {
      updateInsurance(productId, code, selected);
    }
    onClose();
  }

  function goWithout() {
    for (const { code } of offers[0]?.riskTypes ?? [])
      updateInsurance(activeInsuranceProd, code, 0);
    if (contracted.current) updateInsuranceCart(onClose);
    else onClose();
  }

  function openTerms() {
    setIsPdfOpen(false);
    setIsTermsOpen(true);
  }

  return (
    <Dialog visible isSheet label="Seguro" onBack={leaveAsItWas} style={styles.sheet}>
      <View style={styles.header}>
        <Icon set="community" name="shield-outline" color={colors.greenBadgeColor} />
        <Text accessibilityRole="header" style={styles.title}>
          Seguro
        </Text>
        <CloseButton onPress={leaveAsItWas} style={styles.close}>
          <Icon set="community" name="close" />
        </CloseButton>
      </View>
      <ScrollView style={styles.body} contentContainerStyle={styles.content}>
        <Text family={fonts.semibold} size={fontSizes.fixed.subtitle}>
          Garanta a proteção para o seu produto.
        </Text>
        <Text size={fontSizes.fixed.text} style={styles.invitation}>
          Adicione algum dos <Text family={fonts.bold}>Seguros </Text>para proteger seu produto por
          mais tempo, além da cobertura original oferecida pelo fabricante.
        </Text>
        {offers.map((offer) => (
          <Warranty
            key={offer.id}
            insurance={offer}
            setPrevActive={(selected) => {
              contracted.current = selected;
            }}
            productClusters={data?.[0]?.productClusters}
          />
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <Text style={styles.terms}>
          Ao continuar, você declara que aceita os{' '}
          <Text onPress={openTerms} style={styles.link}>
            Termos e Condições
          </Text>{' '}
          de Contratação do Seguro selecionado
        </Text>
        <NorvButton variant="sheet" onPress={() => updateInsuranceCart(onClose)}>
          Adicionar seguro
        </NorvButton>
        <NorvButton variant="sheet" isPrimary={false} onPress={goWithout}>
          Continuar sem seguro
        </NorvButton>
      </View>
      <TermsOverlayComponent
        visible={isTermsOpen}
        pdf={isPdfOpen}
        onCloseTerms={() => setIsTermsOpen(false)}
        onOpenPdf={() => setIsPdfOpen(true)}
        onClosePdf={() => setIsPdfOpen(false)}
        source={conditions}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  // The negative margin keeps the larger touch target from affecting the layout.
  close: { margin: -12 },
  sheet: { height: '94%', overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 16 },
  title: { flex: 1, fontFamily: fonts.bold, fontSize: fontSizes.fixed.heading },
  body: { flex: 1, backgroundColor: colors.background },
  content: { gap: 12, padding: 16 },
  invitation: { color: colors.blackGray, lineHeight: 20 },
  footer: {
    gap: 10,
    paddingHorizontal: 16,
    paddingTop: 12,
    paddingBottom: 16,
    borderTopWidth: 1,
    borderColor: colors.grayLightBorder,
  },
  terms: {
    color: colors.blackGray,
    fontSize: fontSizes.fixed.caption,
    lineHeight: 18,
    textAlign: 'center',
  },
  link: { color: colors.greenBadgeColor, textDecorationLine: 'underline' },
});
