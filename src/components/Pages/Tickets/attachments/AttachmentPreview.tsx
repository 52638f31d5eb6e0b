/*
 * Shows an opened attachment over the whole screen, as an image or as a PDF with a download
 * button. It renders nothing while there is no file, so the caller can keep it mounted and control
 * it through `file` alone. A PDF is first turned from base64 into a source that the viewer can
 * read, and the download works from the same base64, so it remains available when the display
 * fails.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { OpenedFile } from './useAttachmentPreview';
import { FullScreen } from '@/components/Shared/FullScreen';
import { Loader } from '@/components/Shared/Loader';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { showDialog } from '@/platform/dialog';
import { openFile } from '@/platform/openFile';
import { pdf } from '@/platform/pdf';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';
import { clock } from '@/utils/clock';
import { useSubmit } from '@/stores/useSubmit';

export function AttachmentPreview({ file, onClose }: { file?: OpenedFile; onClose(): void }) {
  if (!file) return null;
  const label = file.name || 'Anexo';
  return (
    <FullScreen label={label} onClose={onClose}>
      {file.isPdf ? (
        <PdfPreview {...file} />
      ) : (
        <Image
          accessible
          role="img"
          aria-label={label}
          source={{ uri: `data:image/jpeg;base64,${file.base64}` }}
          resizeMode="contain"
          style={styles.image}
        />
      )}
    </FullScreen>
  );
}

async function performPdfDownload(base64: string, name = ''): Promise<void> {
  // Only the last part of a path is kept: 'docs/nota.pdf' becomes 'nota.pdf'. An empty name, or
  // one that ends in a slash, falls back to a name with the current time.
  const fileName = name.split('/').pop() || `anexo-${clock.now()}.pdf`;
  try {
    await openFile({ name: fileName, type: 'application/pdf', base64 });
  } catch {
    // The failure ends here in a dialog, so the promise given to `useSubmit` still resolves.
    showDialog({ title: 'Erro', text: 'Não foi possível baixar o arquivo.' });
  }
}

function PdfPreview({ name = 'PDF', base64 }: OpenedFile) {
  const { data: source, isLoading } = useLoad(() => pdf.fromBase64(base64), [base64]);
  // The effect does nothing but return `release` as its cleanup. It therefore runs when another
  // source replaces this one or the preview closes, not while the viewer still shows it.
  useEffect(() => source?.release, [source]);
  const { submit, isSubmitting } = useSubmit(() => performPdfDownload(base64, name));

  return (
    <>
      <View style={styles.panel}>
        {isLoading && <Loader />}
        {source && <pdf.PdfView source={source.uri} title={name} />}
        {!isLoading && !source && (
          <Text color={colors.tundora} style={styles.failure}>
            Não foi possível exibir o PDF aqui. Baixe o arquivo para abri-lo.
          </Text>
        )}
      </View>
      <NorvButton variant="action" disabled={isSubmitting} onPress={submit} style={styles.download}>
        {isSubmitting ? 'Baixando...' : 'Baixar PDF'}
      </NorvButton>
    </>
  );
}

const styles = StyleSheet.create({
  image: { width: '90%', height: '70%' },
  panel: {
    width: '90%',
    height: '75%',
    justifyContent: 'center',
    marginTop: 40,
    backgroundColor: colors.white,
  },
  failure: { padding: 24, fontSize: fontSizes.fixed.subtitle, textAlign: 'center' },
  download: { width: '90%', marginTop: 12 },
});
