import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { fonts } from '@/theme/fonts';

interface Props {
  total: number;
  style?: StyleProp<TextStyle>;
}

/** The closing line of a fully loaded list. */
export const AllSeen = ({ total, style }: Props) => (
  <Text style={[styles.line, style]}>
    {total === 1 ? 'Você já viu o ' : 'Você já viu todos os '}
    <Text family={fonts.bold}>{total}</Text>
    {total === 1 ? ' item' : ' itens'}
  </Text>
);

const styles = StyleSheet.create({ line: { textAlign: 'center' } });
