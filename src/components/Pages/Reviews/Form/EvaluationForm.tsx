import type { ReactNode } from 'react';
import { type Control, Controller, useController } from 'react-hook-form';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PhotoChoice, RecommendationChoice, StarChoice } from './choices';
import { ReviewedProduct } from './ReviewedProduct';
import { type ReviewFields, useEvaluationForm } from './useEvaluationForm';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { TextInput, type TextInputProps } from '@/components/Shared/TextInput';
import type { KnownProduct } from '@/navigation/params';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  product: KnownProduct;
  /** Called with false after the review was stored. */
  setNewAval(isShown: boolean): void;
}

const sizes = fontSizes.productEvaluation;

export function EvaluationForm({ product, setNewAval }: Props) {
  const { control, ...form } = useEvaluationForm(product, () => setNewAval(false));
  return (
    <KeyboardAwareScrollView bottomOffset={50} keyboardShouldPersistTaps="handled">
      <View style={styles.section}>
        <ReviewedProduct product={product} />
      </View>
      <Section title="Avalie este produto" label="Dê uma nota geral para o produto:">
        <Controller
          control={control}
          name="rating"
          render={({ field }) => <StarChoice value={field.value} onChange={field.onChange} />}
        />
      </Section>
      <TextSection
        control={control}
        name="text"
        label="Escreva sua avaliação"
        multiline
        maxLength={1000}
        style={styles.area}
      />
      <Section label="Você indicaria esse produto para um amigo?">
        <Controller
          control={control}
          name="recommendation"
          render={({ field }) => (
            <RecommendationChoice value={field.value} onChange={field.onChange} />
          )}
        />
      </Section>
      <Section label="Insira imagens do produto na sua avaliação:">
        <PhotoChoice chosen={form.chosen} onPress={form.handleChoosePhoto} />
      </Section>
      <TextSection
        control={control}
        name="name"
        label="Qual nome que você quer que seja exibido na sua avaliação?"
        maxLength={40}
        returnKeyType="done"
        style={styles.line}
      />
      <NorvButton
        variant="compact"
        accessibilityLabel="Enviar avaliação"
        aria-busy={form.isBusy}
        borderRadius={5}
        height={34}
        font={fontSizes.fixed.subtitle}
        margin={[16, 16, 32]}
        onPress={() => void form.onSubmit()}
      >
        {form.isBusy ? <ActivityIndicator aria-hidden color={colors.white} /> : 'Enviar avaliação'}
      </NorvButton>
    </KeyboardAwareScrollView>
  );
}

interface SectionProps {
  title?: string;
  label: string;
  children: ReactNode;
}

const Section = ({ title, label, children }: SectionProps) => (
  <View style={styles.section}>
    {title ? (
      <Text accessibilityRole="header" family={fonts.bold} size={sizes.formTitle}>
        {title}
      </Text>
    ) : null}
    <Text family={fonts.semibold} size={sizes.formLabel}>
      {label}
    </Text>
    {children}
  </View>
);

interface TextSectionProps extends TextInputProps {
  control: Control<ReviewFields>;
  name: 'text' | 'name';
  label: string;
}

function TextSection({ control, name, label, style, ...input }: TextSectionProps) {
  const { field } = useController({ control, name });
  return (
    <Section label={label}>
      <TextInput
        {...input}
        accessibilityLabel={label}
        value={field.value}
        onChangeText={field.onChange}
        style={[styles.input, style]}
      />
    </Section>
  );
}

const styles = StyleSheet.create({
  section: {
    gap: 12,
    padding: 16,
    borderBottomWidth: 1,
    borderColor: colors.productEvaluation.border,
  },
  input: {
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.productEvaluation.formInputBorder,
    borderRadius: 6,
  },
  area: { minHeight: 150, paddingVertical: 12, textAlignVertical: 'top' },
  line: { height: 40, paddingVertical: 0 },
});
