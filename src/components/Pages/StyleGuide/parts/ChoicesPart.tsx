/*
 * Shows check boxes and radio buttons in their states, driven by two pieces of local state. One
 * boolean feeds all the enabled check boxes, and one text holds the chosen radio answer.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CheckBox, CircleCheckBox, RadioButton } from '@/components/Shared';
import { Text } from '@/components/Shared/Text';
import { fonts } from '@/theme/fonts';

/**
 * Each text is at once the label, the React key and the value kept in answer. The initial answer
 * has to be one of them, or no radio button starts out selected.
 */
const ANSWERS = ['Sim', 'Não'];

export function ChoicesPart() {
  const [isOn, setIsOn] = useState(true);
  const [answer, setAnswer] = useState('Sim');
  // Spread into three controls, so a press on one toggles them all. The disabled examples don't
  // get it: their value is fixed and they have no onChange.
  const choice = { value: isOn, onChange: () => setIsOn(!isOn) };
  return (
    <View style={styles.column}>
      <CheckBox {...choice} label="CheckBox" />
      <CheckBox {...choice} borderRadius={2} borderWidth={1}>
        Aceito receber informações por e-mail, sms, push e Whatsapp sobre produtos e ofertas da
        Norv.
      </CheckBox>
      <CheckBox value disabled label="CheckBox desativado" />
      <View style={styles.row}>
        <CircleCheckBox {...choice}>
          <Text family={fonts.bold} style={styles.beside}>
            CircleCheckBox
          </Text>
        </CircleCheckBox>
        <CircleCheckBox value disabled label="Desativado" />
      </View>
      <View accessibilityRole="radiogroup" style={styles.row}>
        {ANSWERS.map((text) => (
          <Pressable
            key={text}
            accessibilityRole="radio"
            aria-checked={answer === text}
            onPress={() => setAnswer(text)}
            style={styles.radio}
          >
            <RadioButton selected={answer === text} />
            <Text>{text}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 16 },
  row: { flexDirection: 'row', gap: 24 },
  radio: { flexDirection: 'row', alignItems: 'center' },
  beside: { marginLeft: 10 },
});
