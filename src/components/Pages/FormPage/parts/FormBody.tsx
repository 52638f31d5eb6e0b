/*
 * Draws a form from the back end's field list and collects its answers. Each field's key is turned
 * into an input name for the form library, the schema and the error lookup, and turned back into
 * the key when the answers are sent. The field's type picks the keyboard and mask, whereas its key
 * picks the validation rule and the character filter.
 */
import { yupResolver } from '@hookform/resolvers/yup';
import { useWatch } from 'react-hook-form';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { filterAnswer, getSchemaFormAnswers, headerHeight, inputName } from '../formRules';
import { InputForm } from '@/components/Shared/InputForm';
import { NorvButton } from '@/components/Shared/NorvButton';
import type { NorvInputProps } from '@/components/Shared/NorvInput';
import { Picture } from '@/components/Shared/Picture';
import { naturalSize } from '@/components/Shared/Picture/naturalSize';
import { Text } from '@/components/Shared/Text';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import type { DynamicForm } from '@/services/content/forms';
import { useForm } from '@/stores/useForm';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { handleImgURL } from '@/utils/productImages';

type InputOptions = Pick<
  NorvInputProps,
  'multiline' | 'maxLength' | 'mask' | 'keyboardType' | 'autoCapitalize'
>;

/**
 * Keyed by the field's type. The phone mask gives the same layout that the rule for the key
 * "phone_number" demands.
 */
const INPUTS = new Map<string | undefined, InputOptions>([
  ['text_area', { multiline: true, maxLength: 250 }],
  ['phone_number', { mask: '(00) 11111-1111', keyboardType: 'numeric' }],
  ['email', { keyboardType: 'email-address', autoCapitalize: 'none' }],
]);
/**
 * Used for a type that is not in the map, and for a field without a type.
 */
const ONE_LINE: InputOptions = { autoCapitalize: 'words' };

interface Props {
  form: DynamicForm;
  onSend(answers: Record<string, string>): Promise<void>;
}

export function FormBody({ form: { title, description, image_url, fields }, onSend }: Props) {
  // While the keyboard is open the button moves to the end of the scrolled content; otherwise it
  // stays fixed below it.
  const isKeyboardShown = useKeyboardHeight(true) > 0;
  // Every input starts as an empty string, so the rules get text even for an untouched field.
  // After a failed attempt, the fields are checked again only at the next sending, not while
  // typing.
  const { control, formState, handleSubmit } = useForm({
    defaultValues: Object.fromEntries(fields.map(({ field }) => [inputName(field), ''])),
    resolver: yupResolver(getSchemaFormAnswers(fields)),
    reValidateMode: 'onSubmit',
  });
  // Watching the values renders the form at each change, which the button's disabled state depends
  // on.
  const values = useWatch({ control });
  const answerTo = (field: string) => values[inputName(field)] ?? '';
  // Runs only when the schema accepts the values. The answers go out under the original keys, so
  // "address_46city" is sent as "address.city", and an optional field left blank is sent as an
  // empty string.
  const send = handleSubmit(() =>
    onSend(Object.fromEntries(fields.map(({ field }) => [field, answerTo(field)]))),
  );

  // Only tests that required fields aren't empty. "Jo" as a name enables the button, and the
  // message about 3 characters appears after pressing it.
  const button = (
    <NorvButton
      variant="form"
      borderRadius={10}
      margin={[12, 20]}
      disabled={fields.some(({ field, required }) => required && !answerTo(field))}
      onPress={() => send()}
    >
      Enviar formulário
    </NorvButton>
  );

  // Taps are handled while the keyboard is open, so the button reacts to the first press instead
  // of just closing the keyboard. A field without a title shows its key as the question; the
  // visible text is hidden from screen readers because the input carries it as its label.
  return (
    <View style={styles.page}>
      <KeyboardAwareScrollView
        bottomOffset={24}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      >
        {!!image_url && <HeaderImage uri={image_url} />}
        <View style={styles.content}>
          <View style={styles.intro}>
            {!!title && (
              <Text accessibilityRole="header" family={fonts.bold} size={fontSizes.title}>
                {title}
              </Text>
            )}
            <Text color={colors.blackGray}>{description}</Text>
          </View>
          {fields.map(({ field, title: question = field, type, required }, at) => (
            <View key={at}>
              {/* Above the field, because a label on its border can't wrap. */}
              <Text
                aria-hidden
                size={fontSizes.fixed.subtitle}
                color={colors.blackGray}
                style={styles.question}
              >
                {question}
                {required && <Text color={colors.feedback.errorText}> *</Text>}
              </Text>
              <InputForm
                smallMargin
                control={control}
                name={inputName(field)}
                accessibilityLabel={question}
                required={required}
                error={formState.errors[inputName(field)]?.message}
                filter={(text) => filterAnswer(field, text)}
                {...(INPUTS.get(type) ?? ONE_LINE)}
              />
            </View>
          ))}
        </View>
        {isKeyboardShown && button}
      </KeyboardAwareScrollView>
      {!isKeyboardShown && button}
    </View>
  );
}

/**
 * Until the natural size is known its height counts as 0, which gives the small format. At a width
 * of 1080 the header starts at 232 and becomes 1144 once an image 1000 pixels high or more has
 * been measured.
 */
function HeaderImage({ uri }: { uri: string }) {
  const { width } = useWindowDimensions();
  const { data: size } = useLoad(() => naturalSize(handleImgURL(uri)), [uri]);
  const height = headerHeight(width, size?.height ?? 0);
  return <Picture isFirst uri={uri} width={width} height={height} fit="cover" />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { padding: 20, paddingBottom: 0 },
  intro: {
    gap: 8,
    marginBottom: 8,
    paddingBottom: 16,
    borderBottomWidth: 1,
    borderColor: colors.alto,
  },
  // Less the room that the field leaves for a label of its own.
  question: { marginTop: 8, marginBottom: -8 },
});
