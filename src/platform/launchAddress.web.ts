/** Must run before the router is loaded, which reads the page's address once. */
export function rewriteLaunchAddress(rewrite: (address: string) => string): void {
  const address = window.location.pathname + window.location.search;
  const rewritten = rewrite(address);
  if (rewritten !== address) window.history.replaceState(null, "", rewritten);
}
