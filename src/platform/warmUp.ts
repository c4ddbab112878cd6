/** Fetches, once the first screen is up, what must be at hand without network. A phone has it all in its bundle. */
export async function warmUpPlatform(): Promise<void> {}
