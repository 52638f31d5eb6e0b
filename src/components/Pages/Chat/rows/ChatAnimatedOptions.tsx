/*
 * Lists answer options as buttons that appear one after another, and hands the pressed label to
 * `chat`. ChatRow renders it while the row has no `selectedOption`, so the buttons go away once
 * one is recorded.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { ChatAnimatedEntrance } from './ChatAnimatedEntrance';
import { Text } from '@/components/Shared/Text';
import { chat } from '@/contexts/Chat/chat';
import { useChatSessionStore } from '@/stores/useChatSessionStore';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * Gap between the starts of two neighbouring options: with a `baseDelay` of 200, three options
 * start after 200, 290 and 380 ms.
 */
const STEP_MS = 90;

interface Props {
  options: string[];
  baseDelay?: number;
}

export function ChatAnimatedOptions({ options, baseDelay = 0 }: Props) {
  // Disables the buttons while a reply is pending, so that a second option cannot be pressed in
  // the meantime.
  const isLoading = useChatSessionStore((session) => session.isLoading);
  return (
    <View style={styles.column}>
      {options.map((label, at) => (
        <ChatAnimatedEntrance key={at} variant="option" delay={baseDelay + at * STEP_MS}>
          <Pressable
            accessibilityRole="button"
            disabled={isLoading}
            onPress={() => chat.handleOptionPress(label)}
            style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
          >
            <Text
              size={fontSizes.fixed.mediumText}
              color={colors.primaryColor}
              family={fonts.semibold}
            >
              {label}
            </Text>
          </Pressable>
        </ChatAnimatedEntrance>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 8 },
  pill: {
    alignSelf: 'flex-end',
    maxWidth: '100%',
    paddingHorizontal: 18,
    paddingVertical: 11,
    borderWidth: 1,
    borderRadius: 999,
    borderColor: colors.primaryColor,
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.7 },
});
