import { type ComponentRef, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Loading } from '../parts/Loading';
import { ChoiceField } from './parts/ChoiceField';
import { ContactFields } from './parts/ContactFields';
import { DescriptionField } from './parts/DescriptionField';
import { PhotosField } from './parts/PhotosField';
import { SubjectField } from './parts/SubjectField';
import { useCreateProtocol } from './useCreateProtocol';
import { usePalette } from './usePalette';
import { type TicketForm, useTicketForm } from './useTicketForm';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { PostLoginPrompt } from '@/components/Shop/Login/PostLoginPrompt';
import { useReturnToChatOnBack } from '@/contexts/CustomerSupport/chatSupportNavigation';
import type { ScreenProps } from '@/navigation/params';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { clock } from '@/utils/clock';

export function NewProtocol(screen: ScreenProps<'NewProtocol'>) {
  const { navigation, route } = screen;
  const { background, border, text } = usePalette();
  const form = useTicketForm();
  const { values, setValue, problem } = form;
  const { submit, isSubmitting } = useCreateProtocol(form, screen);
  const scroll = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);

  useReturnToChatOnBack(navigation, Boolean(route.params?.fromChat));

  const setSelectedProduct = (orderId: string) => setValue('order', orderId);

  if (isSubmitting) return <Loading title="Abrindo protocolo" />;

  return (
    <KeyboardAwareScrollView
      ref={scroll}
      style={{ backgroundColor: background.main }}
      contentContainerStyle={styles.content}
      bottomOffset={24}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    >
      <Text
        color={text.primary}
        style={[styles.info, { borderColor: border.info, backgroundColor: background.info }]}
      >
        Preencha as informações abaixo para criar um novo protocolo de atendimento{' '}
        <Text family={fonts.bold}>pós-venda</Text> e em breve entraremos em contato com você.
      </Text>
      <ContactFields control={form.control} businessType={form.businessType} />
      <SubjectField value={values.subject} onChange={(subject) => setValue('subject', subject)} />
      <ChoiceField
        label={form.hasOrders ? 'Pedido*' : 'Pedido'}
        value={orderText(form)}
        isChosen={Boolean(values.order)}
        disabled={!form.hasOrders}
        onPress={() => navigation.navigate('MyRequestsScreen', { setSelectedProduct })}
      />
      <DescriptionField
        value={values.description}
        onChange={(description) => setValue('description', description)}
        onFocus={() => clock.after(300, () => scroll.current?.scrollTo({ y: 500, animated: true }))}
      />
      <PhotosField
        attachments={values.attachments}
        onPick={form.handleOpenGallery}
        onChange={(attachments) => setValue('attachments', attachments)}
      />
      <NorvButton
        variant="compact"
        margin={[12, 0, 0]}
        disabled={Boolean(problem)}
        onPress={submit}
        style={[
          { borderColor: background.button, backgroundColor: background.button },
          problem ? styles.inert : null,
        ]}
      >
        Enviar solicitação
      </NorvButton>
      <PostLoginPrompt
        navigation={navigation}
        justLoggedIn={route.params?.justLoggedIn}
        isCorporate={form.businessType === 'B2B'}
      />
    </KeyboardAwareScrollView>
  );
}

function orderText({ isCheckingOrders, hasOrders, values: { order } }: TicketForm): string {
  if (order && !isCheckingOrders) return `N°${order}`;
  return isCheckingOrders || hasOrders ? 'Selecione um pedido' : 'Nenhum pedido disponível';
}

const styles = StyleSheet.create({
  content: { gap: 8, padding: 16, paddingBottom: 50 },
  info: {
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    fontSize: fontSizes.fixed.text,
    lineHeight: 20,
  },
  inert: { opacity: 0.5 },
});
