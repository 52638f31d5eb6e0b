import { Pressable, StyleSheet, View } from 'react-native';
import { usePalette } from '../usePalette';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { fontSizes } from '@/theme/sizes';

interface Props {
  label: string;
  value: string;
  isChosen: boolean;
  disabled?: boolean;
  onPress(): void;
}

/** A field whose value is chosen on a sheet or on another screen. */
export function ChoiceField({ label, value, isChosen, disabled = false, onPress }: Props) {
  const { background, border, text, icons } = usePalette();
  const look = { borderColor: border.dropdown, backgroundColor: background.dropdown };
  return (
    <View style={styles.field}>
      <Pressable
        role="button"
        aria-label={`${label} ${value}`}
        disabled={disabled}
        onPress={onPress}
        style={[styles.box, look, disabled && styles.disabled]}
      >
        <Text
          color={isChosen ? text.primary : text.placeholder}
          size={fontSizes.fixed.subtitle}
          style={styles.value}
        >
          {value}
        </Text>
        <Icon set="feather" name="chevron-right" color={icons.arrow} />
      </Pressable>
      <BorderLabel text={label} />
    </View>
  );
}

/** Sits on the top border of its parent's box, like the label of a text field. */
export function BorderLabel({ text }: { text: string }) {
  const palette = usePalette();
  const backgroundColor = palette.background.main;
  return (
    <Text aria-hidden color={palette.text.label} style={[styles.label, { backgroundColor }]}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: 16 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 8,
  },
  disabled: { opacity: 0.5 },
  value: { flex: 1 },
  label: {
    position: 'absolute',
    top: -10,
    left: 9,
    paddingHorizontal: 4,
    fontSize: fontSizes.fixed.subtitle,
    lineHeight: 20,
    pointerEvents: 'none',
  },
});
