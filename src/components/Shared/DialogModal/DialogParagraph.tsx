import { StyleSheet } from 'react-native';
import { Text } from '../Text';
import { colors } from '@/theme/colors';

interface Props {
  /** Lines may be broken: "\n\n" makes a blank line. */
  children: string;
  centered?: boolean;
}

/** The words of a dialog's body. */
export function DialogParagraph({ children, centered = false }: Props) {
  return <Text style={[styles.text, centered && styles.centered]}>{children}</Text>;
}

const styles = StyleSheet.create({
  text: { color: colors.blackGray, fontSize: 14, lineHeight: 22 },
  centered: { textAlign: 'center' },
});
