/*
 * Draws two cards about the customer's account: ProfileCard shows the initials, name and email
 * from a customer record, and LoginCard invites the reader to log in or sign up. Neither card
 * checks the session, so the caller picks the one to render and supplies LoginCard's callbacks.
 * ProfileCard adds a notice that opens the divergence modal when getPurchaseRestriction returns
 * 'unverified'. Both cards take their look from the stylesheet at the end, which builds on
 * menuCardStyle.
 */
import { StyleSheet, View } from 'react-native';
import { menuCardStyle, menuLinkStyle } from './menuCardStyle';
import { Icon } from '@/components/Shared/Icon';
import { Message } from '@/components/Shared/Message';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { openDivergenceModal } from '@/contexts/AgeVerification/AgeVerificationContext';
import {
  ACCOUNT_BLOCKED_NOTICE,
  ACCOUNT_PENDING_NOTICE,
} from '@/contexts/AgeVerification/ageTexts';
import type { CustomerRecord } from '@/services/customers/masterData';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { getPurchaseRestriction, isAgeVerificationBlocked } from '@/utils/ageRules';

export function ProfileCard({ customer }: { customer: CustomerRecord }) {
  const { firstName, lastName, email, ageVerificationStatus } = customer;
  // Without a first name the last name is ignored too and the placeholder stands alone, so the
  // list is never empty.
  const names = firstName ? [firstName, ...(lastName ? [lastName] : [])] : ['Usuário'];
  // "Ana" and "Silva" give "AS", "Ana" alone gives "A", and the placeholder gives "U".
  const initials = names.map((name) => name.charAt(0).toUpperCase()).join('');
  // Selects the wording of the notice below. Whether the notice appears at all depends on
  // getPurchaseRestriction.
  const isBlocked = isAgeVerificationBlocked(ageVerificationStatus);

  // The avatar is hidden from screen readers because its initials only repeat the name beside it.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View aria-hidden style={[styles.avatar, styles.filled]}>
          <Text style={styles.initials}>{initials}</Text>
        </View>
        <View style={styles.texts}>
          <Text accessibilityRole="header" numberOfLines={2} style={styles.title}>
            {names.join(' ')}
          </Text>
          <Text numberOfLines={1} style={styles.text}>
            {email || 'E-mail não informado'}
          </Text>
        </View>
      </View>
      {getPurchaseRestriction(customer) === 'unverified' && (
        <Message variant="alert" onPress={() => void openDivergenceModal()}>
          {isBlocked ? ACCOUNT_BLOCKED_NOTICE : ACCOUNT_PENDING_NOTICE}
        </Message>
      )}
    </View>
  );
}

/**
 * Holds no state: both actions go straight to the caller's callbacks.
 */
export function LoginCard({ onLogin, onSignUp }: { onLogin(): void; onSignUp(): void }) {
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={styles.avatar}>
          <Icon set="community" name="account-off-outline" size={40} color={colors.grayText} />
        </View>
        <View style={styles.texts}>
          <Text accessibilityRole="header" style={styles.title}>
            Acesse sua conta
          </Text>
          <Text style={styles.text}>
            Assim você consegue visualizar suas compras, editar suas informações e visualizar seus
            benefícios do Norv Club
          </Text>
        </View>
      </View>
      <NorvButton variant="action" onPress={onLogin}>
        Fazer login
      </NorvButton>
      <Text onPress={onSignUp} style={menuLinkStyle}>
        Não tem uma conta? Cadastre-se
      </Text>
    </View>
  );
}

/**
 * The avatar's radius of 32 is half its 64 side, which makes it a circle. In ProfileCard, filled
 * comes after avatar in the style array, so its background replaces the grey one.
 */
const styles = StyleSheet.create({
  card: { ...menuCardStyle, gap: 16, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  avatar: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: colors.lightGrayBackground,
  },
  filled: { backgroundColor: colors.userInitials },
  initials: { color: colors.white, fontFamily: fonts.bold, fontSize: fontSizes.fixed.largeTitle },
  texts: { flex: 1, gap: 2 },
  title: { color: colors.grayTitle, fontFamily: fonts.bold, fontSize: fontSizes.fixed.heading },
  text: { color: colors.blackGray, fontSize: fontSizes.fixed.text, lineHeight: 19 },
});
