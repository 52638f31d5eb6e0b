import { StyleSheet, View, type ViewStyle } from 'react-native';
import { ChoiceRow, type ChoiceProps } from './ChoiceRow';
import { Icon } from './Icon';
import { colors } from '@/theme/colors';

interface Props extends ChoiceProps {
  borderRadius?: number;
  borderWidth?: number;
  alignItems?: ViewStyle['alignItems'];
}

export function CheckBox({ borderRadius = 0, borderWidth = 2, alignItems, ...props }: Props) {
  const { value, disabled, checkColor: borderColor = colors.primaryColor } = props;
  return (
    <ChoiceRow
      {...props}
      style={[styles.row, { alignItems: alignItems ?? 'center' }]}
      mark={
        <View style={[styles.box, { borderRadius, borderWidth, borderColor }]}>
          {value && (
            <Icon
              set="feather"
              name="check"
              size={disabled ? 20 : 18}
              color={disabled ? colors.gray : colors.sushi}
            />
          )}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { marginLeft: 15 },
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
});
