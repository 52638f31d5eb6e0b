/*
 * Lays out the club page: a points header, two tabs, and a window opened from the header. The
 * member's email and points are read here once and handed down, so the header and both tabs work
 * from the same data. The header sets openType, which mounts ClubWindow until it is closed.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Objectives } from './Objectives/Objectives';
import { ClubWindow, type WindowType } from './parts/ClubWindow';
import { PointsHeader } from './parts/PointsHeader';
import { Rewards } from './Rewards/Rewards';
import { clubStyles } from './shared/clubStyles';
import { useMemberEmail } from './shared/useClubLogin';
import { useCustomerPoints } from './useCustomerPoints';
import { Text } from '@/components/Shared/Text';
import { PostLoginPrompt } from '@/components/Shop/Login/PostLoginPrompt';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * The first entry of each pair is the tab's internal name and the second its label. The state type
 * below is derived from these names, so as const is needed to keep them literal.
 */
const TABS = [
  ['rewards', 'Recompensas'],
  ['objectives', 'Ganhe Pontos'],
] as const;

export function NorvClubPage({ navigation, route }: ScreenProps<'norvClub'>) {
  const email = useMemberEmail();
  const points = useCustomerPoints(email);
  const [tab, setTab] = useState<(typeof TABS)[number][0]>('rewards');
  const [openType, setOpenType] = useState<WindowType | null>(null);
  // The history needs a member, so it closes once the email is empty. Setting state while
  // rendering makes React render again before showing anything, and the null stops the condition
  // from repeating.
  if (openType === 'history' && !email) setOpenType(null);

  // The tab as key gives each tab a fresh ScrollView, which starts at the top. The email as key
  // does the same for Objectives, dropping its state when the member changes.
  return (
    <View style={styles.page}>
      <PointsHeader isLogged={email !== ''} points={points} onOpen={setOpenType} />
      <View accessibilityRole="tablist" style={styles.tabs}>
        {TABS.map(([name, label]) => (
          <Pressable
            key={name}
            accessibilityRole="tab"
            aria-selected={name === tab}
            onPress={() => setTab(name)}
            style={[styles.tab, name === tab && styles.selectedTab]}
          >
            <Text color={name === tab ? colors.primaryColor : colors.gray} style={styles.label}>
              {label}
            </Text>
          </Pressable>
        ))}
      </View>
      {/* On a phone, this also decides whether a tap in a dialog only closes the keyboard. */}
      <ScrollView
        key={tab}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={clubStyles.list}
      >
        {tab === 'rewards' ? (
          <Rewards
            customerData={points.customerData}
            handleCustomerData={points.handleCustomerData}
          />
        ) : (
          <Objectives key={email} points={points} />
        )}
      </ScrollView>
      {openType && <ClubWindow type={openType} onClose={() => setOpenType(null)} />}
      <PostLoginPrompt navigation={navigation} justLoggedIn={route.params?.justLoggedIn} />
    </View>
  );
}

/**
 * Each tab reserves a transparent bottom border, so selecting one changes the color without moving
 * its label.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.backgroundHome },
  tabs: { flexDirection: 'row', backgroundColor: colors.white },
  tab: {
    flex: 1,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 3,
    borderColor: 'transparent',
  },
  selectedTab: { borderColor: colors.primaryColor },
  label: { fontFamily: fonts.semibold, fontSize: fontSizes.fixed.mediumText },
});
