/** Nothing to do on a phone: the router passes every link through "+native-intent" by itself. */
export function rewriteLaunchAddress(_rewrite: (address: string) => string): void {}
