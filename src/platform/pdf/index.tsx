import { Asset } from 'expo-asset';
import { File, Paths } from 'expo-file-system';
import { useCallback, useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { Pdf } from './types';
import { printError } from '@/utils/printError';

/** The library's web types omit these members. */
interface Copyable {
  uri: string;
  copy(to: File, options: { overwrite: boolean }): Promise<void>;
}

const copyBundledPdf: Pdf['copyBundledPdf'] = async (asset, name) => {
  const { localUri } = await Asset.fromModule(asset).downloadAsync();
  const original = new File(localUri!) as File & Copyable;
  const copy = new File(Paths.document, name) as File & Copyable;
  await original.copy(copy, { overwrite: true });
  return copy.uri;
};

/** Opens the PDF in the device's viewer; the button opens it again. */
const PdfView: Pdf['PdfView'] = ({ source, title }) => {
  const open = useCallback(() => {
    if (!source) return;
    File.preview(new File(source), { mimeType: 'application/pdf' }).catch((error) =>
      printError('Error opening a document:', error),
    );
  }, [source]);
  useEffect(open, [open]);

  return (
    <View style={styles.place}>
      {source && (
        <Pressable accessibilityRole="button" onPress={open} style={styles.button}>
          <Text style={styles.label}>Abrir {title}</Text>
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  button: { padding: 16, borderWidth: 1, borderRadius: 8, borderColor: '#ffffff' },
  label: { color: '#ffffff', fontFamily: 'Figtree-SemiBold', fontSize: 16, textAlign: 'center' },
});

export const pdf: Pdf = { copyBundledPdf, PdfView };
