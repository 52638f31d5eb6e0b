import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/Shared/Icon';
import { colors } from '@/theme/colors';

interface Props {
  label: string;
  onClose(): void;
  children: ReactNode;
}

/** A picture or a film over the whole screen, closed by its cross, the back key or Escape. */
export function FullScreen({ label, onClose, children }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <Modal
      transparent
      statusBarTranslucent
      visible
      animationType="fade"
      accessibilityLabel={label}
      onRequestClose={onClose}
    >
      <View style={styles.ground}>
        {children}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Fechar"
          hitSlop={16}
          onPress={onClose}
          style={[styles.close, { top }]}
        >
          <Icon set="community" name="close" size={25} color={colors.white} />
        </Pressable>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  ground: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.darkColor,
  },
  close: { position: 'absolute', right: 0, padding: 16 },
});
