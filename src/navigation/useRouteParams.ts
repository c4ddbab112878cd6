import { useLocalSearchParams } from "expo-router";

/**
 * The parameters of the current route as plain texts. Any link can supply them, so each may be absent,
 * and one that is given twice counts once.
 */
export function useRouteParams(): Record<string, string | undefined> {
  const params = useLocalSearchParams();
  return Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, Array.isArray(value) ? value[0] : value]),
  );
}
