import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { handleRequestError } from '@/components/Shared/messages';
import { Text } from '@/components/Shared/Text';
import { clipboard } from '@/platform/clipboard';
import { showSnackbar } from '@/platform/snackbar';
import { colors } from '@/theme/colors';

async function copy(code: string): Promise<void> {
  try {
    await clipboard.copy(code);
    showSnackbar({ text: 'Código copiado com sucesso!' });
  } catch {
    handleRequestError('Não foi possível copiar o código.');
  }
}

/** A payment code with a copy button. */
export const CodeCopy = ({ code }: { code: string }) => (
  <View style={styles.box}>
    <Text selectable style={styles.code}>
      {code}
    </Text>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Copiar código"
      onPress={() => copy(code)}
      style={styles.button}
    >
      <Icon set="community" name="content-copy" size={18} color={colors.greenBadgeColor} />
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderWidth: 1,
    borderColor: colors.grayBorder,
    borderRadius: 8,
  },
  code: {
    flex: 1,
    paddingLeft: 12,
    paddingVertical: 12,
    color: colors.blackGray,
    fontSize: 13,
    lineHeight: 18,
    overflowWrap: 'anywhere',
  } as object,
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
