import type { AnyNavigation, Places } from '@/navigation/params';

/** The tab of each screen that `backTo` can name. Any other word is the name of a place itself. */
const TABS: Record<string, keyof Places> = {
  norvClub: 'norvclubStack',
  myRequestsList: 'myRequests',
  personalData: 'user',
  'user-adresses': 'user',
  myCareProtocols: 'user',
};

/** Navigates from the home screen to the login's `backTo` destination. */
export function navigateToBackTo(
  navigation: Pick<AnyNavigation, 'navigate'>,
  backTo?: string,
): void {
  if (!backTo || backTo === 'home' || backTo === 'initial') return;
  const tab = TABS[backTo];
  if (tab) navigation.navigate(tab, { screen: backTo });
  else navigation.navigate(backTo as keyof Places);
}
