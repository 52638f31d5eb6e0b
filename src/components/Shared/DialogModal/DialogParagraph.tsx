/*
 * Renders one paragraph of a dialog's body in grey text with a fixed line height of 22, aligned to
 * the centre only when `centered` is set.
 */
import { StyleSheet } from 'react-native';
import { Text } from '../Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props {
  /** May contain line breaks: "\n\n" gives a blank line. */
  children: string;
  centered?: boolean;
}

export function DialogParagraph({ children, centered = false }: Props) {
  return <Text style={[styles.text, centered && styles.centered]}>{children}</Text>;
}

const styles = StyleSheet.create({
  text: { color: colors.blackGray, fontSize: fontSizes.fixed.text, lineHeight: 22 },
  centered: { textAlign: 'center' },
});
