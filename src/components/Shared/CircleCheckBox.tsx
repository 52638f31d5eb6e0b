import { StyleSheet, View } from 'react-native';
import { ChoiceRow, type ChoiceProps } from './ChoiceRow';
import { Icon } from './Icon';
import { colors } from '@/theme/colors';

export function CircleCheckBox(props: ChoiceProps) {
  const { value, disabled, checkColor: borderColor = colors.gray } = props;
  return (
    <ChoiceRow
      {...props}
      style={styles.row}
      mark={
        <View style={[styles.circle, { borderColor }, value && !disabled && styles.filled]}>
          {value && (
            <Icon
              set="feather"
              name="check"
              size={disabled ? 20 : 18}
              color={disabled ? colors.gray : colors.white}
            />
          )}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  filled: { backgroundColor: colors.sushi },
});
