import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/Shared/Icon';
import { Overlay } from '@/components/Shared/Overlay';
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
    <Overlay label={label} onBack={onClose} style={styles.ground}>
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
    </Overlay>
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
