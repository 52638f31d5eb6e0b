import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { CollapsibleText, Heading } from './CollapsibleText';
import { LEGAL_TEXTS } from './legalTexts';
import { Dialog } from '@/components/Shared/Dialog';
import { Icon } from '@/components/Shared/Icon';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { pdf as pdfs } from '@/platform/pdf';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  visible: boolean;
  /** Shows the PDF of the general conditions instead of the list of terms. */
  pdf: boolean;
  onCloseTerms(): void;
  onOpenPdf(): void;
  onClosePdf(): void;
  /** The URI of the PDF. */
  source?: string;
}

const CONDITIONS = 'Condições Gerais do Seguro';

/** The insurance terms, shown over the warranty modal. */
export function TermsOverlayComponent(props: Props) {
  const { visible, pdf, onCloseTerms, onOpenPdf, onClosePdf, source } = props;
  if (!visible) return null;
  const close = pdf ? onClosePdf : onCloseTerms;
  const title = pdf ? CONDITIONS : 'Termos e Condições';
  return (
    <Dialog
      visible
      isSheet
      label={title}
      onBack={close}
      backdropColor="rgba(0, 0, 0, 0.55)"
      style={styles.sheet}
    >
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Pressable
          key={title}
          accessibilityRole="button"
          accessibilityLabel={pdf ? 'Voltar aos termos' : 'Fechar os termos'}
          hitSlop={12}
          onPress={close}
        >
          <Icon set="community" name="close" />
        </Pressable>
      </View>
      {pdf ? (
        <View style={styles.document}>
          <pdfs.PdfView source={source} title={CONDITIONS} />
        </View>
      ) : (
        <ScrollView style={styles.body} contentContainerStyle={styles.content}>
          <Heading title={CONDITIONS} onPress={onOpenPdf} />
          {LEGAL_TEXTS.map((text) => (
            <CollapsibleText key={text.title} {...text} />
          ))}
        </ScrollView>
      )}
      <NorvButton key={title} variant="sheet" margin={16} onPress={close}>
        {pdf ? 'Voltar' : 'Fechar'}
      </NorvButton>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  sheet: { height: '88%', overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  title: { flex: 1, fontFamily: fonts.bold, fontSize: fontSizes.fixed.heading },
  body: { flex: 1, backgroundColor: colors.background },
  content: { gap: 10, padding: 16 },
  document: { flex: 1, backgroundColor: colors.darkColor },
});
