interface Navigation {
  navigate(name: string, params?: object): void;
}

/** The places that a login may name, each with its tab. */
const PLACES: Record<string, string> = {
  norvClub: 'norvclubStack',
  myRequestsList: 'myRequests',
  personalData: 'user',
  'user-adresses': 'user',
  myCareProtocols: 'user',
};

/** Goes on from the home screen to the place that the login was asked for. */
export function navigateToBackTo(navigation: Navigation, backTo?: string): void {
  if (!backTo || backTo === 'home' || backTo === 'initial') return;
  const tab = PLACES[backTo];
  if (tab) navigation.navigate(tab, { screen: backTo });
  else navigation.navigate(backTo);
}
