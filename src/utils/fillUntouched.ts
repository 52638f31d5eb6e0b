/** The values with what a lookup found, except in the fields that have changed since `before`. */
export function fillUntouched<Values extends object>(
  values: Values,
  before: Values,
  found: Partial<Values>,
): Values {
  const names = Object.keys(found) as (keyof Values)[];
  const untouched = names.filter((name) => values[name] === before[name]);
  return { ...values, ...Object.fromEntries(untouched.map((name) => [name, found[name]])) };
}
