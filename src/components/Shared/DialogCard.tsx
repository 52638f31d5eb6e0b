import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { colors } from '@/theme/colors';

export interface DialogCardProps {
  onPressOutside?(): void;
  /** A sheet slides up from the bottom and is as wide as the screen. */
  isSheet?: boolean;
  /** How far the keyboard may reach into the area in which the card is centred. */
  keyboardOverlap?: number;
  backdropColor?: string;
  /** The white card's style, such as its width and padding. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The backdrop and the card of a dialog, clear of the keyboard and of the bottom safe area. */
export function DialogCard(props: DialogCardProps) {
  const { onPressOutside, isSheet = false, keyboardOverlap = 0, style, children } = props;
  const { backdropColor = colors.modal.backdrop } = props;
  const { top = 0, bottom = 0 } = useContext(SafeAreaInsetsContext) ?? {};
  const lift = Math.max(0, useKeyboardHeight(true) - keyboardOverlap);
  const area = isSheet
    ? [styles.atBottom, { paddingBottom: lift }]
    : { paddingTop: top, paddingBottom: Math.max(lift, bottom) };

  return (
    <View style={[styles.area, area]}>
      {/* Not a Pressable: the browser would focus it before anything in the card. */}
      <View
        aria-hidden
        onStartShouldSetResponder={() => true}
        onResponderRelease={() => onPressOutside?.()}
        style={[StyleSheet.absoluteFill, { backgroundColor: backdropColor }]}
      />
      <View accessibilityViewIsModal style={[styles.card, isSheet && styles.sheet, style]}>
        {children}
        {isSheet && !lift && bottom > 0 && <View style={{ height: bottom }} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  atBottom: { justifyContent: 'flex-end' },

  card: {
    flexShrink: 1,
    maxWidth: '100%',
    maxHeight: '100%',
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  sheet: { width: '100%', borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
});
