import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Overlay } from './Overlay';
import { colors } from '@/theme/colors';

interface Props {
  visible: boolean;
  /** What a screen reader calls it: its title, as a rule. */
  label: string;
  /** The phone's back key, and Escape in a browser. Without it neither does anything. */
  onBack?(): void;
  onPressOutside?(): void;
  /** A sheet comes up from the foot of the screen, across its whole width. */
  isSheet?: boolean;
  /** The white card's own look: its width, the space inside. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The card over the dimmed screen that every notice and question is built on. */
export function Dialog(props: Props) {
  const { visible, label, onBack, onPressOutside, isSheet = false, style, children } = props;
  return (
    <Overlay
      visible={visible}
      label={label}
      onBack={onBack}
      animationType={isSheet ? 'slide' : 'fade'}
      style={[styles.screen, isSheet && styles.atFoot]}
    >
      {/* Not a Pressable: the browser would set the focus on it before anything in the card. */}
      <View
        aria-hidden
        onStartShouldSetResponder={() => true}
        onResponderRelease={onPressOutside}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
      />
      <View accessibilityViewIsModal style={[styles.card, isSheet && styles.sheet, style]}>
        {children}
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  atFoot: { justifyContent: 'flex-end' },
  backdrop: { backgroundColor: colors.modal.backdrop },
  card: { maxWidth: '100%', maxHeight: '100%', borderRadius: 16, backgroundColor: colors.white },
  sheet: { width: '100%', borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
});
