/*
 * Renders the terms of the exchange campaign as a stack of cards that open and close. Company
 * names and the store address come from the build settings, so a build for another partner needs
 * no change to the wording. Each `Section` asks `useCollapsible` for its open state and receives
 * its text as children, which it renders only while open.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { openLink } from '@/components/Shared/openLink';
import { Text } from '@/components/Shared/Text';
import { useCollapsible } from '@/components/Shared/useCollapsible';
import { buildSettings } from '@/config/environmentConstants';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { lengths } from '@/theme/sizes';

/**
 * Read once when the module loads. The partner appears under two settings: the company is named in
 * the opening section, and the shorter `PARTNER` in the running text.
 */
const { MAKER_COMPANY, TRADE_IN_PARTNER_COMPANY, TRADE_IN_PARTNER_NAME: PARTNER } = buildSettings;
/**
 * Used both as the visible text of the link and as its target, so the address shown can't differ
 * from the one opened.
 */
const TRADE_IN_PAGE = `${buildSettings.STORE_WEB_URL}/troca-inteligente`;

/**
 * A plain string, with the partner's name already filled in. Two sections render it, so an edit
 * here shows in both.
 */
const RESPONSIBILITIES = `O ${PARTNER} é o único responsável por receber e analisar o aparelho e por emitir o voucher. A Norv responde apenas pela compra feita na Norv Store. Demandas sobre a campanha devem ser dirigidas ao ${PARTNER}. O usuário é o único responsável pelas informações que fornece, inclusive seus dados pessoais e os dados do aparelho.`;

/** The campaign's terms. The store's operator is responsible for their wording. */
export const Terms = () => (
  <>
    <Section title="Termos e condições de uso">
      A campanha Troca Inteligente é oferecida na Norv Store por {MAKER_COMPANY}, em parceria com{' '}
      {TRADE_IN_PARTNER_COMPANY}. Ao usar este serviço, o usuário declara ser maior de 18 anos e ter
      lido, compreendido e aceitado estes termos. Quem não concordar com eles não deve usar o site.
    </Section>
    <Section title="Sistemática da ação">
      O usuário preenche o formulário em{' '}
      <Text style={styles.link} onPress={() => openLink(TRADE_IN_PAGE)}>
        {TRADE_IN_PAGE}
      </Text>{' '}
      e recebe uma estimativa de desconto, sujeita à conferência do {PARTNER} na chegada do
      aparelho. O envio é feito pelo correio, sem custo. Em até 72 horas úteis após a chegada, o{' '}
      {PARTNER} analisa o aparelho e confirma o valor, que pode ser maior ou menor que o estimado.
      Se o usuário aceitar, recebe por e-mail um voucher de uso exclusivo na Norv Store, válido por
      30 dias e não cumulativo com outros descontos ou cupons. Se recusar, o aparelho é devolvido.
    </Section>
    <Section title="Dados pessoais">{RESPONSIBILITIES}</Section>
    <Section title="Responsabilidades">{RESPONSIBILITIES}</Section>
    <Section title="Disposição geral">
      A Norv pode alterar estes termos a qualquer momento e a seu exclusivo critério. Salvo
      indicação em contrário, as alterações passam a valer quando publicadas no site.
    </Section>
  </>
);

/**
 * The children end up inside a single `Text`, so they must be strings or inline `Text` such as the
 * link, which then wraps with its sentence. JSX drops a line break together with its indentation,
 * which is why the callers write `{' '}` where a space falls at the end of a line. A closed
 * section leaves its text out of the tree, so screen readers don't reach it, and `aria-expanded`
 * tells them that there is more to open.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  const { isOpen, toggle } = useCollapsible();
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        style={styles.header}
        onPress={toggle}
      >
        <Text style={styles.title}>{title}</Text>
        <Icon set="feather" name="chevron-down" size={20} color={colors.greenLime} />
      </Pressable>
      {isOpen && <Text style={styles.text}>{children}</Text>}
    </View>
  );
}

/**
 * The title's `flex: 1` pushes the icon to the right edge and lets a long title wrap. The body has
 * no top padding because the 16 below the header already separates the two.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderColor: colors.greenLime, borderRadius: 8 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  title: { flex: 1, color: colors.grayTitle, fontFamily: fonts.semibold },
  text: { padding: 16, paddingTop: 0, color: colors.blackGray, lineHeight: lengths[20] },
  link: { textDecorationLine: 'underline' },
});
