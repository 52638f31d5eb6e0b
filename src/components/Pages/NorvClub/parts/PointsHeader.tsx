/*
 * Shows the top band of the club page: the balance of a logged customer, or the programme's title
 * with a button for a guest or a failed load. The login session and the points result passed in by
 * the parent decide together which of the two appears and what the button does. The corner icons
 * only report the chosen window type through onOpen, so the parent owns the open window.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useOpenLogin } from '../shared/useClubLogin';
import type { useCustomerPoints } from '../useCustomerPoints';
import { WINDOW_TITLES, type WindowType } from './ClubWindow';
import { Icon } from '@/components/Shared/Icon';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Shimmer } from '@/components/Shared/Shimmer';
import { Text } from '@/components/Shared/Text';
import { checkLogin } from '@/contexts/Login/checkLogin';
import { useLogin } from '@/contexts/Login/loginSession';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  isLogged: boolean;
  /**
   * The type follows the return value of the hook, so a field renamed there fails to compile here.
   */
  points: ReturnType<typeof useCustomerPoints>;
  onOpen(type: WindowType): void;
}

/**
 * The constant assertion keeps the names as literals instead of widening them to string.
 */
const WINDOW_ICONS = { terms: 'file-text', history: 'clock' } as const;

export function PointsHeader({ isLogged, points, onOpen }: Props) {
  const { customerData, isLoading, hasFailed, handleCustomerData } = points;
  const openLogin = useOpenLogin();
  // The session of a customer whose record has not loaded, or could not be loaded.
  const hasSession = useLogin(({ userToken }) => userToken !== '');
  // The hook call stands first in the condition on purpose: after an && it could be skipped in
  // some renders, which would break React's order of hooks.
  const isRestoring = useLogin((session) => session.isLoading) && hasSession && !isLogged;
  // A logged customer reloads the points, and a session without a customer record checks the login
  // again. A guest gets undefined, which turns the button into the one that opens the login.
  const retry = isLogged ? handleCustomerData : hasSession ? checkLogin : undefined;
  // The history is read by the customer's e-mail, so a guest is offered only the terms.
  const windows: WindowType[] = isLogged ? ['terms', 'history'] : ['terms'];

  // A failed load hides the balance only if there is no earlier data. Logged with hasFailed true
  // and no customerData gives the retry button, while the same failure with customerData present
  // keeps the balance on screen. A session being restored takes the balance layout with a shimmer,
  // so that the login button does not flash first.
  return (
    <View style={styles.header}>
      {isRestoring || (isLogged && (customerData || !hasFailed)) ? (
        <>
          <Text style={styles.text}>Você tem</Text>
          <View style={styles.balanceBox}>
            {isLoading || isRestoring ? (
              <Shimmer width={110} height={40} radius={8} />
            ) : (
              <Text style={styles.balance}>{customerData?.PointsBalance}</Text>
            )}
          </View>
          <Text style={[styles.text, styles.unit]}>Pontos</Text>
        </>
      ) : (
        <>
          <Text accessibilityRole="header" style={styles.title}>
            Programa de pontos
          </Text>
          <NorvButton
            variant="compact"
            isPrimary={false}
            uppercase
            padding={[0, 32]}
            onPress={retry ?? openLogin}
          >
            {retry ? 'Tentar novamente' : 'Acessar'}
          </NorvButton>
        </>
      )}
      <View style={styles.corner}>
        {windows.map((type) => (
          <Pressable
            key={type}
            accessibilityRole="button"
            accessibilityLabel={WINDOW_TITLES[type]}
            onPress={() => onOpen(type)}
            style={styles.iconButton}
          >
            <Icon set="feather" name={WINDOW_ICONS[type]} size={22} color={colors.white} />
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    minHeight: 132,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 16,
    backgroundColor: colors.primaryColor,
  },
  title: {
    marginTop: 20,
    marginBottom: 12,
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.title,
  },
  text: { color: colors.white, fontFamily: fonts.semibold, fontSize: fontSizes.fixed.mediumText },
  unit: { letterSpacing: 1, textTransform: 'uppercase' },
  balanceBox: { minHeight: 56, justifyContent: 'center' },
  balance: { color: colors.white, fontFamily: fonts.bold, fontSize: fontSizes.fixed.largeDisplay },
  corner: { position: 'absolute', top: 0, right: 4, flexDirection: 'row' },
  iconButton: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
