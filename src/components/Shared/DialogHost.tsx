import { useState, useSyncExternalStore } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { createTopmostHook } from './createTopmostHook';
import { DialogCard } from './DialogCard';
import { QueuedModal } from './Overlay/QueuedModal';
import { Text } from './Text';
import { type DialogButton, dialogs } from '@/platform/dialog';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const useIsTopmost = createTopmostHook();

/**
 * Shows the alerts of `showDialog`, one after the other. There is a host at the root and one in
 * each open overlay that isn't a prompt; the topmost one shows the alert.
 */
export function DialogHost({ isActive = true }: { isActive?: boolean }) {
  const isTopmost = useIsTopmost(isActive);
  const first = useSyncExternalStore(dialogs.subscribe, dialogs.current);
  const current = isTopmost ? first : null;
  // Keeps the last alert's content during the fade-out.
  const [drawn, setDrawn] = useState(current);
  if (current && current !== drawn) setDrawn(current);
  if (!drawn) return null;

  const { title, text, buttons } = drawn;
  const press = (button?: DialogButton) => current && dialogs.dismiss(button);
  return (
    <QueuedModal
      visible={Boolean(current)}
      label={title}
      onBack={() => press(buttons[0])}
      style={styles.screen}
    >
      <DialogCard style={styles.card}>
        <ScrollView contentContainerStyle={styles.words}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {text ? <Text style={styles.text}>{text}</Text> : null}
        </ScrollView>
        <View style={styles.buttons}>
          {buttons.map((button) => (
            <Pressable
              key={button.label}
              accessibilityRole="button"
              onPress={() => press(button)}
              style={({ pressed }) => [styles.button, pressed && styles.pressed]}
            >
              <Text style={styles.label}>{button.label}</Text>
            </Pressable>
          ))}
        </View>
      </DialogCard>
    </QueuedModal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  card: { width: '80%', maxWidth: 400, maxHeight: '80%', overflow: 'hidden' },
  words: { gap: 12, padding: 24 },
  title: { fontFamily: fonts.bold, fontSize: fontSizes.fixed.subtitle, textAlign: 'center' },
  text: {
    color: colors.blackGray,
    fontSize: fontSizes.fixed.text,
    lineHeight: 20,
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: colors.grayLightBorder },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 48, padding: 8 },
  pressed: { backgroundColor: colors.lightGray },
  label: {
    color: colors.greenBadgeColor,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.text,
    textAlign: 'center',
  },
});
