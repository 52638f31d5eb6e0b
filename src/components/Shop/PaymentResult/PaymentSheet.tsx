import type { ReactNode } from 'react';
import { PanResponder, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseButton } from '@/components/Shared/CloseButton';
import { Dialog } from '@/components/Shared/Dialog';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  visible: boolean;
  title: string;
  /** Called by the close button and by a downward fling on the header. */
  onClose(): void;
  /** Called by the phone's back key. Without it the sheet stays open. */
  onBack?(): void;
  /** Fixed below the scrolling body. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A checkout sheet with a title, a close button and a scrolling body. */
export function PaymentSheet({ visible, title, onClose, onBack, footer, children }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <Dialog isSheet visible={visible} label={title} onBack={onBack} style={{ marginTop: top }}>
      <View {...flingDown(onClose)} style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <CloseButton onPress={onClose} />
      </View>
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={[styles.body, !footer && styles.last]}
      >
        {children}
      </ScrollView>
      {footer && <View style={[styles.footer, styles.last]}>{footer}</View>}
    </Dialog>
  );
}

const isDown = (dx: number, dy: number) => dy > 12 && dy > Math.abs(dx);

const flingDown = (onFling: () => void) =>
  PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => isDown(dx, dy),
    onPanResponderRelease: (_event, { dx, dy, vy }) => {
      if (isDown(dx, dy) && vy > 0.2) onFling();
    },
  }).panHandlers;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 64,
    paddingLeft: 20,
    paddingRight: 8,
    // Dragging the sheet down with a mouse must not select its title.
    userSelect: 'none',
  },
  title: { flexShrink: 1, fontFamily: fonts.bold, fontSize: fontSizes.fixed.heading },
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { gap: 16, paddingHorizontal: 20, paddingTop: 4 },
  last: { paddingBottom: 24 },
  footer: {
    gap: 12,
    paddingHorizontal: 20,
    paddingTop: 16,
    borderTopWidth: 1,
    borderTopColor: colors.grayLightBorder,
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.08)',
  },
});
