import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { useCollapsible } from '@/components/Shared/useCollapsible';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  title: string;
  paragraphs: string[];
}

export function CollapsibleText({ title, paragraphs }: Props) {
  const { isOpen, toggle } = useCollapsible();
  return (
    <View style={styles.card}>
      <Heading title={title} isOpen={isOpen} onPress={toggle} />
      {isOpen && (
        <View style={styles.text}>
          {paragraphs.map((paragraph) => (
            <Text
              size={fontSizes.fixed.text}
              key={paragraph}
              color={colors.blackGray}
              style={styles.paragraph}
            >
              {paragraph}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
}

interface HeadingProps {
  title: string;
  isOpen?: boolean;
  onPress(): void;
}

export const Heading = ({ title, isOpen, onPress }: HeadingProps) => (
  <Pressable
    accessibilityRole="button"
    aria-expanded={isOpen}
    onPress={onPress}
    style={({ pressed }) => [styles.heading, pressed && styles.pressed]}
  >
    <Text size={fontSizes.fixed.text} style={styles.title}>
      {title}
    </Text>
    <Icon set="feather" name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} />
  </Pressable>
);

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: 8, backgroundColor: colors.white },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    padding: 16,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  pressed: { backgroundColor: colors.lighterGreen },
  title: { flex: 1, fontFamily: fonts.semibold },
  text: { gap: 10, padding: 16, paddingTop: 0 },
  paragraph: { lineHeight: 20 },
});
