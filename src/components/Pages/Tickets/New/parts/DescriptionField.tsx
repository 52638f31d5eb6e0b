import { StyleSheet, View } from 'react-native';
import { usePalette } from '../usePalette';
import { NorvInput } from '@/components/Shared/NorvInput';
import { Text } from '@/components/Shared/Text';
import { fontSizes } from '@/theme/sizes';

const MAX_LENGTH = 1000;

interface Props {
  value: string;
  onChange(value: string): void;
  onFocus(): void;
}

export function DescriptionField({ value, onChange, onFocus }: Props) {
  const { background, text } = usePalette();
  return (
    <View>
      <NorvInput
        label="Descrição"
        multiline
        smallMargin
        blurOnSubmit
        // Without a handler, a browser inserts the line break before it ends editing.
        onSubmitEditing={() => {}}
        inputHeight={120}
        textAlignVertical="top"
        returnKeyType="default"
        inputValue={value}
        // Not `maxLength`, which would cut a pasted text instead of refusing it.
        onChange={(next) => next.length <= MAX_LENGTH && onChange(next)}
        onFocus={onFocus}
      />
      <Text
        color={value.length >= MAX_LENGTH ? text.errorCounter : text.counter}
        style={[styles.counter, { backgroundColor: background.characterCounter }]}
      >
        {`${value.length}/${MAX_LENGTH}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // On the border: inside the field it would cover the text being typed.
  counter: {
    position: 'absolute',
    right: 8,
    bottom: -8,
    paddingHorizontal: 4,
    borderRadius: 4,
    fontSize: fontSizes.fixed.caption,
    lineHeight: 16,
  },
});
