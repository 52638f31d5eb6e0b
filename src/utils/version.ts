/** An incomplete version on either side counts as outdated. Non-numeric parts are ignored. */
export function validateIfAppNeedsToUpdate(currentVersion: string, storeVersion: string): boolean {
  const current = currentVersion.split('.').slice(0, 3);
  const store = storeVersion.split('.').slice(0, 3);
  if ([...current, ...store].filter(Boolean).length < 6) return true;

  const difference = store
    .map((part, at) => Number(part) - Number(current[at]))
    .find((each) => each !== 0);
  return difference !== undefined && difference > 0;
}
