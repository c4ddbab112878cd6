type Situation = {
  segments: readonly string[];
  mustAcceptTerms: boolean;
  firstLaunch: boolean;
};

/** Where the user has to go before anything else, or null when the current route may stay. */
export function startupRoute({ segments, mustAcceptTerms, firstLaunch }: Situation): string | null {
  if (mustAcceptTerms) return segments.includes("accept-terms") ? null : "/(auth)/accept-terms";
  if (firstLaunch && segments[0] !== "(auth)") return "/(auth)/tutorial";
  return null;
}
