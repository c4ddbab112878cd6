/** The local cloud serves the page itself, so one build works on any port. */
export function developmentMachineOrigin(_defaultPort: number): string {
  return window.location.origin;
}
