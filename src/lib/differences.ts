/** What `after` says otherwise than `before`. */
export function differences<Fields extends object>(before: Fields, after: Fields): Partial<Fields> {
  const changed: Partial<Fields> = {};
  for (const name in after) if (!Object.is(after[name], before[name])) changed[name] = after[name];
  return changed;
}
