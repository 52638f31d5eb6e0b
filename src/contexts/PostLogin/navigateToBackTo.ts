interface Navigation {
  navigate(name: string, params?: object): void;
}

/** The tab of each `backTo` destination. */
const PLACES: Record<string, string> = {
  norvClub: 'norvclubStack',
  myRequestsList: 'myRequests',
  personalData: 'user',
  'user-adresses': 'user',
  myCareProtocols: 'user',
};

/** Navigates from the home screen to the login's `backTo` destination. */
export function navigateToBackTo(navigation: Navigation, backTo?: string): void {
  if (!backTo || backTo === 'home' || backTo === 'initial') return;
  const tab = PLACES[backTo];
  if (tab) navigation.navigate(tab, { screen: backTo });
  else navigation.navigate(backTo);
}
