/*
 * Gives `NorvButton` two looks for the chat: filled, with bold white text on the primary colour,
 * or unfilled, with semibold text in that colour.
 */
import { StyleSheet } from 'react-native';
import { NorvButton } from '@/components/Shared/NorvButton';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

interface Props {
  label: string;
  isFilled?: boolean;
  height?: number;
  /**
   * Called without arguments, because the component wraps it and drops whatever the button passes.
   */
  onPress(): void;
}

/** The full-width buttons of the footer and the survey. */
export const ChatButton = ({ label, isFilled = false, height = 44, onPress }: Props) => (
  <NorvButton
    variant="action"
    isPrimary={isFilled}
    height={height}
    borderRadius={8}
    textColor={isFilled ? colors.white : colors.primaryColor}
    fontFamily={isFilled ? fonts.bold : fonts.semibold}
    style={isFilled && styles.filled}
    onPress={() => onPress()}
  >
    {label}
  </NorvButton>
);

const styles = StyleSheet.create({ filled: { backgroundColor: colors.primaryColor } });
