/*
 * Club card of the menu, in one of three states: an invitation for guests, a pulsing placeholder,
 * or the points with the progress to the next level. The session decides between guest and
 * customer, and the customer's email starts the load whose result fills the card. All three states
 * share the `Card` frame and differ in its corner and content.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { menuCardStyle, menuLinkStyle } from '../parts/menuCardStyle';
import { clubLevels, loadClubLevels } from './clubLevels';
import { LevelProgress, LevelsPlaceholder, PulsingBar } from './LevelProgress';
import { type Glyph, Icon } from '@/components/Shared/Icon';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { useIsInFront } from '@/components/Shared/useIsInFront';
import { useLogin } from '@/contexts/Login/loginSession';
import type { AppNavigation } from '@/navigation/params';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * `onSignUp` comes from the menu page, which knows where the sign-up has to return to.
 */
interface Props {
  navigation: AppNavigation;
  onSignUp(): void;
}

export function ClubCard({ navigation, onSignUp }: Props) {
  // Selects just the email, so other changes to the customer's data don't render the card again.
  const email = useLogin(({ userData }) => userData && userData.email);
  // Judged by the token, not by the customer data: a session can have a token while `userData` is
  // still absent.
  const isGuest = useLogin(({ userToken }) => !userToken);
  const isRestoring = useLogin((session) => session.isLoading);
  const isInFront = useIsInFront();
  // Loads again at every return to the menu.
  const { data, error, isLoading } = useLoad(
    email && isInFront ? () => loadClubLevels(email) : null,
    [email],
    { forCustomer: true },
  );
  // Three outcomes: loaded data wins, even next to an error; a failure without data shows zeros
  // instead of pulsing forever; neither of them leaves `levels` undefined, which selects the
  // placeholder.
  const levels = data ?? (error === undefined ? undefined : clubLevels(undefined, []));

  // The `back` param names the menu as the place the club page returns to.
  const openClub = () =>
    navigation.navigate('norvclubStack', {
      screen: 'norvClub',
      params: { back: { name: 'menu', screen: 'menu' } },
    });
  // Shared by the guest card and the loaded card, which place it at different points.
  const more = (
    <NorvButton variant="compact" isPrimary={false} onPress={openClub}>
      Ver mais
    </NorvButton>
  );

  // Both conditions are needed. A token without an email falls through to the placeholder, so a
  // customer whose data is still missing is not invited to sign up.
  if (!email && isGuest) {
    return (
      <Card>
        <View style={styles.tiles}>
          <Tile glyph={{ set: 'material', name: 'star-border' }} size={24}>
            Ganhe pontos ao comprar e troque por benefícios
          </Tile>
          <Tile glyph={{ set: 'community', name: 'ticket' }} size={20}>
            Obtenha cupons com descontos de até R$500
          </Tile>
        </View>
        {more}
        <Text onPress={onSignUp} style={menuLinkStyle}>
          Cadastre-se e ganhe 150 pontos
        </Text>
      </Card>
    );
  }
  if (!levels) {
    // Restoring counts as well, because no load can start before the email is known. Once neither
    // is running, the bars stand still.
    const isPulsing = isLoading || isRestoring;
    return (
      <Card corner={<PulsingBar width={80} isPulsing={isPulsing} />}>
        <LevelsPlaceholder isPulsing={isPulsing} />
      </Card>
    );
  }
  return (
    <Card
      corner={
        <View style={styles.chip}>
          <Icon set="material" name="star" size={16} color={colors.greenLime} />
          <Text style={styles.chipText}>{`Seus pontos: ${levels.currentPoints}`}</Text>
        </View>
      }
    >
      <LevelProgress {...levels} />
      {more}
    </Card>
  );
}

/**
 * The title has `flexGrow`, which pushes `corner` to the right edge; the guest card leaves it out.
 * The header wraps when both don't fit in one row.
 */
const Card = ({ corner, children }: { corner?: ReactNode; children: ReactNode }) => (
  <View style={styles.card}>
    <View style={styles.header}>
      <Icon set="material" name="card-giftcard" size={32} color={colors.greenLime} />
      <Text accessibilityRole="header" style={styles.title}>
        NORVCLUB
      </Text>
      {corner}
    </View>
    {children}
  </View>
);

/**
 * The icon box has a fixed height of 24, so the texts of neighbouring tiles start level although
 * their icons measure 24 and 20.
 */
const Tile = ({ glyph, size, children }: { glyph: Glyph; size: number; children: string }) => (
  <View style={styles.tile}>
    <View style={styles.tileIcon}>
      <Icon {...glyph} size={size} color={colors.primaryColorDark} />
    </View>
    <Text style={styles.tileText}>{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { ...menuCardStyle, gap: 16, padding: 16 },
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  title: {
    flexGrow: 1,
    color: colors.grayTitle,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.subtitle,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 5,
    borderWidth: 1,
    borderColor: colors.greenLime,
    borderRadius: 16,
  },
  chipText: {
    color: colors.grayTitle,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.smallText,
  },
  tiles: { flexDirection: 'row', gap: 12 },
  tile: { flex: 1, gap: 6, padding: 12, borderRadius: 8, backgroundColor: colors.lighterGreen },
  tileIcon: { height: 24, justifyContent: 'center' },
  tileText: { color: colors.grayTitle, fontSize: fontSizes.fixed.smallText, lineHeight: 18 },
});
